import { addressPart } from '../values/address-part';

/**
 * An id as one segment of a request path. Throws for "." and "..", which no encoding protects: they
 * would lead to another route once the path is resolved.
 */
export function pathSegment(id: string): string {
  if (id === '.' || id === '..') throw new Error('Invalid path segment.');
  return addressPart(id);
}
