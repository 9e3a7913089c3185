/** Nothing but a picture, a film or a sound. Of other types, "+xml" is enough for a page with scripts. */
const PLAIN_MEDIA = /^(?:image|audio|video)\/[\w.-]+$/i;

/**
 * The type under which a browser may have a file at an address of the app's own. Somebody may open it in a tab by
 * itself, where the scripts of a page or a drawing would be the app's.
 */
export const viewType = (mimeType = ''): string =>
  PLAIN_MEDIA.test(mimeType) ? mimeType : 'application/octet-stream';

/** It has no look without its type, and so needs an address that belongs to nobody. */
export const isDrawing = (mimeType = ''): boolean => /^image\/svg\+xml$/i.test(mimeType);
