/*
 * Describes sample files on disk by name, with path, type and size. The folder is listed once,
 * when the module loads.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { attachmentMimeTypeForName } from '#/contracts/conversation/attachment-file-types';
import type { StoredFile } from '../connection/incoming-files';

const FOLDER = join(import.meta.dirname, 'files');

/** The files of the folder beside this file. Messages name them by their names. */
export const SAMPLE_FILES = readdirSync(FOLDER);

/**
 * Asked before the shared lookup, by extension without the dot.
 */
const OTHER_TYPES = new Map([
  ['html', 'text/html'],
  ['wav', 'audio/wav'],
]);

export function sampleFile(name: string): StoredFile {
  const path = join(FOLDER, name);
  const extension = name.slice(name.lastIndexOf('.') + 1);
  const mimeType = OTHER_TYPES.get(extension) ?? attachmentMimeTypeForName(name);
  // `statSync` throws if the folder has no such file.
  return { path, name, mimeType, size: statSync(path).size };
}
