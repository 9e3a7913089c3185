import type * as phone from './picture-cache';

/** A browser forgets pictures together with the page that showed them. */
export const clearPictureCache: typeof phone.clearPictureCache = () => {};
