import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { StoredFile } from '../connection/incoming-files';
import { ATTACK_PAGE } from './exhibits/attack-page';
import { sampleFile } from './files';

type MadeFile = Omit<StoredFile, 'path' | 'name'> & { make(): Buffer };

const PICTURE_BYTES = 12 * 1024 * 1024;
const LOG_CHARACTERS = 300_000;

const textFile = (mimeType: string, text: string): MadeFile => ({
  mimeType,
  size: Buffer.byteLength(text),
  make: () => Buffer.from(text),
});

const WINDS = ['west', 'south-west', 'north', 'calm'];

/** Plain letters, so that every character is a byte. */
function harbourLog(): string {
  const lines: string[] = [];
  for (let length = 0; length < LOG_CHARACTERS; length += lines.at(-1)?.length ?? 0) {
    const number = lines.length + 1;
    const time = `${String(number % 24).padStart(2, '0')}:${String((number * 7) % 60).padStart(2, '0')}`;
    lines.push(
      `${time} ferry ${61 + (number % 13)} left pier ${number % 9}, wind ${WINDS[number % 4]}\n`,
    );
  }
  return lines.join('').slice(0, LOG_CHARACTERS);
}

/** Files that are too large, or too odd, to lie in the folder. They are made when a phone wants them. */
const MADE_FILES: ReadonlyMap<string, MadeFile> = new Map([
  ['attack.html', textFile('text/html', ATTACK_PAGE)],
  ['__init__.py', textFile('text/x-python', '"""Ferries."""\n\nfrom .pier import Pier\n')],
  [
    'harbour-log.txt',
    {
      mimeType: 'text/plain',
      size: LOG_CHARACTERS,
      make: () => Buffer.from(harbourLog()),
    },
  ],
  [
    'panorama.jpg',
    {
      mimeType: 'image/jpeg',
      size: PICTURE_BYTES,
      // What follows the end of a picture doesn't show.
      make: () => Buffer.concat([readFileSync(sampleFile('harbour-dusk.jpg').path)], PICTURE_BYTES),
    },
  ],
]);

export const isMadeFile = (name: string): boolean => MADE_FILES.has(name);

/** As messages show it; nothing is made yet. */
export function describeFile(name: string): Omit<StoredFile, 'path'> {
  const made = MADE_FILES.get(name);
  return made ? { name, mimeType: made.mimeType, size: made.size } : sampleFile(name);
}

export function makeFile(name: string, folder: string): StoredFile {
  const made = MADE_FILES.get(name);
  if (!made) throw new Error(`Nobody knows how to make "${name}".`);
  const path = join(folder, name);
  if (!existsSync(path)) writeFileSync(path, made.make());
  return { path, name, mimeType: made.mimeType, size: made.size };
}
