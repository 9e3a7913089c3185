/** The longest name that phones store, in bytes. */
const NAME_BYTES = 255;

const LONE_SURROGATE = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

function cutToBytes(text: string, limit: number): string {
  const encoder = new TextEncoder();
  const characters = [...text];
  let bytes = encoder.encode(text).length;
  while (bytes > limit) bytes -= encoder.encode(characters.pop()).length;
  return characters.join('');
}

/** The name as one segment of an address. A name too long for the phone loses its end, not its extension. */
function segment(name: string): string {
  if (name === '' || name === '.' || name === '..') {
    throw new Error('A file needs a name of its own.');
  }
  const whole = name.replace(LONE_SURROGATE, '_');
  const [extension = ''] = /\.[A-Za-z0-9]{1,16}$/.exec(whole) ?? [];
  const base = whole.slice(0, whole.length - extension.length);
  return encodeURIComponent(cutToBytes(base, NAME_BYTES - extension.length) + extension);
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
