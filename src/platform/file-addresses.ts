import { shortFileName } from '#/base/file-names';
import { withWholeCharacters } from '#/contracts/values/address-part';

// Phones take an escaped "/" in an address for one between folders. In the names that they store, "∕1"
// stands for it, and "∕0" for the sign that begins both.
const SLASH = /%2f|%e2%88%95/gi;
const SLASH_ON_PHONE = encodeURIComponent('∕1');
const SIGN_ON_PHONE = encodeURIComponent('∕0');

/** The name as one segment of an address. */
function segment(name: string): string {
  if (name === '' || name === '.' || name === '..') {
    throw new Error('A file needs a name of its own.');
  }
  return encodeURIComponent(shortFileName(withWholeCharacters(name, '_')));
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

/** The address under which a phone keeps what the app has at this one: each name stays one name. */
export function phoneAddress(address: string): string {
  if (!address.startsWith('file:')) return address;
  return address.replace(SLASH, (found) => (found.length === 3 ? SLASH_ON_PHONE : SIGN_ON_PHONE));
}

/** The name that the app gave to what the phone keeps at an address. */
export function nameFromPhone(address: string): string {
  return fileName(address).replace(/∕([01])/g, (_, which) => (which === '1' ? '/' : '∕'));
}
