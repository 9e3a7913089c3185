// Only the path is read; the name is reserved and never contacted.
const PLACEHOLDER_ORIGIN = 'http://placeholder.invalid';

const CACHE_SIZE = 64;
const cache = new Map<string, string>();

/**
 * The path of a request address, without query and fragment and with "." and ".." resolved.
 * Throws the URL parser's error for an address that cannot be resolved.
 */
export function requestPath(address: string): string {
  const known = cache.get(address);
  if (known !== undefined) return known;
  const path = new URL(address, PLACEHOLDER_ORIGIN).pathname;
  if (cache.size >= CACHE_SIZE) cache.clear();
  cache.set(address, path);
  return path;
}
