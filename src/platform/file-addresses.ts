import { shortFileName } from '#/shared/lib/file-names';

const LONE_SURROGATE = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

/** The name as one segment of an address. */
function segment(name: string): string {
  if (name === '' || name === '.' || name === '..') {
    throw new Error('A file needs a name of its own.');
  }
  return encodeURIComponent(shortFileName(name.replace(LONE_SURROGATE, '_')));
}

/** The address of a file in a folder, or in folders below it. A name may hold any character. */
export function fileAddress(folder: string, ...names: readonly string[]): string {
  return `${folder.replace(/\/$/, '')}/${names.map(segment).join('/')}`;
}

/** As `fileAddress`, for a folder: its address ends in "/". */
export function folderAddress(folder: string, ...names: readonly string[]): string {
  return `${fileAddress(folder, ...names)}/`;
}

/** The address of the folder that holds a file or folder. */
export function parentFolder(address: string): string {
  return address.replace(/[^/]*\/?$/, '');
}

/** The name of a file or folder, as `fileAddress` took it. */
export function fileName(address: string): string {
  const [, last = ''] = /([^/]*)\/?$/.exec(address) ?? [];
  return decodeURIComponent(last);
}

/**
 * Phones take an escaped "/" in an address for one between folders. Escaping it once more keeps a
 * name such as "https%3A%2F%2Fexample.com" whole.
 */
export function phoneAddress(address: string): string {
  if (!address.startsWith('file:')) return address;
  return address.replace(/[^/]*%2f[^/]*/gi, (name) => name.replaceAll('%', '%25'));
}
