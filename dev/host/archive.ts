import { readFileSync, writeFileSync } from 'node:fs';
import { crc32 } from 'node:zlib';

const ENTRY = 0x04034b50;
const DIRECTORY = 0x02014b50;
const END = 0x06054b50;
const ENTRY_BYTES = 30;

/** A zip archive with one file, stored as it is: enough for what hosts tell each other. */
export function writeArchive(path: string, fileName: string, content: Buffer): void {
  const name = Buffer.from(fileName);
  // Version, flags, method, time and date; then the checksum and the sizes.
  const facts = Buffer.alloc(26);
  facts.writeUInt16LE(20, 0);
  facts.writeUInt32LE(crc32(content), 10);
  facts.writeUInt32LE(content.length, 14);
  facts.writeUInt32LE(content.length, 18);
  facts.writeUInt16LE(name.length, 22);
  const entry = Buffer.concat([signature(ENTRY), facts, name, content]);
  const listed = Buffer.concat([
    signature(DIRECTORY),
    Buffer.from([20, 0]),
    facts,
    Buffer.alloc(14),
    name,
  ]);
  const end = Buffer.alloc(18);
  end.writeUInt16LE(1, 4);
  end.writeUInt16LE(1, 6);
  end.writeUInt32LE(listed.length, 8);
  end.writeUInt32LE(entry.length, 12);
  writeFileSync(path, Buffer.concat([entry, listed, signature(END), end]));
}

/** The file of an archive that was written here; null for any other. */
export function readArchive(path: string, fileName: string): Buffer | null {
  const archive = readFileSync(path);
  if (archive.length < ENTRY_BYTES || archive.readUInt32LE(0) !== ENTRY) return null;
  const nameEnd = ENTRY_BYTES + archive.readUInt16LE(26);
  if (archive.toString('utf8', ENTRY_BYTES, nameEnd) !== fileName) return null;
  return archive.subarray(nameEnd, nameEnd + archive.readUInt32LE(18));
}

function signature(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32LE(value);
  return bytes;
}
