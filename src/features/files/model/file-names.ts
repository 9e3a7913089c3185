import { attachmentFileExtension } from '#/contracts/conversation/attachment-file-types';

/** A name of letters, digits, "_", "." and "-" that any system takes. */
export function fileSegment(name: string): string {
  const plain = name.replace(/[^A-Za-z0-9_.-]/g, '_').replace(/^\.+/, '_');
  return plain.slice(-120) || 'file';
}

export function storedExtension(name: string): string {
  const extension = name.slice(name.lastIndexOf('.') + 1);
  return extension.replace(/[^A-Za-z0-9]/g, '').slice(0, 16) || 'bin';
}

const EXTENSIONS = new Map([
  ['video/quicktime', 'mov'],
  ['video/mp4', 'mp4'],
  ['audio/mpeg', 'mp3'],
  ['audio/mp4', 'm4a'],
  ['text/markdown', 'md'],
]);

/** What ends a folder's name, what nobody can write, and what turns a name around: "exe.pdf" may be a program. */
const UNSAFE = /[/\\\u0000-\u001f\u007f-\u009f\u202a-\u202e\u2066-\u2069]/g;

/** The server's name of a file, with an extension by which players know what it is. */
export function mediaFileName({ name, mimeType }: { name: string; mimeType: string }): string {
  const own = name.replace(UNSAFE, '_').replace(/^\.+/, '_') || 'file';
  if (attachmentFileExtension(own) !== null) return own;
  const subtype = mimeType.split('/')[1]?.replace(UNSAFE, '_');
  return `${own}.${EXTENSIONS.get(mimeType) ?? (subtype || 'bin')}`;
}
