import {
  type AttachmentSupport,
  attachmentFileExtension,
  attachmentMimeTypeForName,
  isSupportedAttachmentName,
  isSupportedAttachmentNameFor,
} from '#/contracts/conversation/attachment-file-types';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import {
  copyIntoComposer,
  deleteComposerFile,
  describeFile,
  writeComposerText,
} from '#/features/files/model/composer-files';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { files } from '#/platform/files';
import type { PickedPhoto } from '#/platform/photo-library';
import type { PickedFile } from '#/platform/picked-file';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';
import type { ComposerAttachment } from './composer-types';

/** What the message's server takes. */
export type AttachmentRules = {
  /** Without it, every known kind of file. */
  support?: AttachmentSupport;
  byteLimit: number;
};

function checkName(name: string, support?: AttachmentSupport): void {
  const { t } = currentText();
  if (!isSupportedAttachmentName(name)) {
    throw new Error(t('mobile.chat.attachment.unsupported', { name }));
  }
  if (support && !isSupportedAttachmentNameFor(name, support)) {
    const type = attachmentFileExtension(name)?.toUpperCase();
    throw new Error(
      type
        ? t('mobile.chat.attachment.hostRejectsType', { name, type })
        : t('mobile.chat.attachment.hostRejects', { name }),
    );
  }
  if (name.trim() === '' || name.length > INPUT_LIMITS.attachmentName) {
    throw new Error(t('mobile.chat.attachment.nameTooLong'));
  }
}

function sizeOf({ uri, size }: Pick<PickedFile, 'uri' | 'size'>): number {
  // A browser tells the size of some files only once they are copied.
  if (uri.startsWith('blob:')) return size ?? 0;
  try {
    const known = files.size(uri);
    if (known !== null) return known;
  } catch {
    // It is said below.
  }
  throw textError('mobile.chat.attachment.damaged');
}

function checkSize(name: string, size: number, byteLimit: number): void {
  if (size <= byteLimit) return;
  const { t, format } = currentText();
  throw new Error(
    byteLimit === MOBILE_ATTACHMENT_BYTES
      ? t('mobile.chat.attachment.tooLarge', { name })
      : t('mobile.chat.attachment.tooLargeLimit', { name, limit: format.fileSize(byteLimit) }),
  );
}

/** Describes a new composer file, which goes again when that fails. */
async function describe(
  uri: string,
  described: Pick<ComposerAttachment, 'id' | 'name' | 'mimeType'>,
  byteLimit: number,
): Promise<ComposerAttachment> {
  try {
    checkSize(described.name, sizeOf({ uri }), byteLimit);
    return await describeFile(uri, described);
  } catch (error) {
    deleteComposerFile(uri);
    throw error;
  }
}

/** Copies a file for a message, if it can be sent. Fails with a text for the user. */
export async function importFile(
  file: PickedFile,
  id: string,
  { support, byteLimit }: AttachmentRules,
): Promise<ComposerAttachment> {
  const name = file.name.replace(/[/\\]/g, '_');
  checkName(name, support);
  checkSize(name, sizeOf(file), byteLimit);
  const uri = await copyIntoComposer(file.uri, name);
  return describe(uri, { id, name, mimeType: attachmentMimeTypeForName(name) }, byteLimit);
}

/** Makes a file of a text that is too long to be written in a message. */
export async function importText(
  name: string,
  text: string,
  id: string,
  { byteLimit }: AttachmentRules,
): Promise<ComposerAttachment> {
  const uri = await writeComposerText(name, text);
  return describe(uri, { id, name, mimeType: 'text/plain' }, byteLimit);
}

/** Some phones give a picture no name, or one of a format that it isn't in any more. Browsers do neither. */
export function photoName({ uri, name }: PickedPhoto): string {
  if (name && (isSupportedAttachmentName(name) || uri.startsWith('blob:'))) return name;
  const [, extension = 'jpg'] = /\.([^./]+)$/.exec(uri) ?? [];
  return `photo.${extension.toLowerCase()}`;
}
