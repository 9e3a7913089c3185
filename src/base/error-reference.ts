const MAX_REFERENCE_LENGTH = 160;
const MAX_PART_LENGTH = 48;
const REFERENCE_PART = /^[a-z0-9][a-z0-9_-]*$/;

/**
 * An error reference is a short code that a user can quote to support, such as "http/503" or
 * "webrtc/ice/failed": parts from the general to the particular. Null when the parts make none.
 */
export function referenceFrom(...parts: (string | number | null | undefined)[]): string | null {
  const present = parts.filter((part) => part !== null && part !== undefined);
  return safeReference(present.map((part) => String(part).toLowerCase()).join('/'));
}

/** Checks a reference that came from outside. */
export function safeReference(value: unknown): string | null {
  if (typeof value !== 'string' || value.length > MAX_REFERENCE_LENGTH) return null;
  const parts = value.split('/');
  return /^[a-z]/.test(value) &&
    parts.every((part) => part.length <= MAX_PART_LENGTH && REFERENCE_PART.test(part))
    ? value
    : null;
}

/** The reference that an error, or a plain record in its place, carries. */
export function errorReference(error: unknown): string | null {
  return typeof error === 'object' && error !== null && 'reference' in error
    ? safeReference(error.reference)
    : null;
}

/** The server does not have, or no longer has, what was asked for. */
export const isNotFound = (error: unknown): boolean =>
  errorReference(error)?.startsWith('http/404') ?? false;
