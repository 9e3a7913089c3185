import { textMatching } from './record-guard';

const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i;

/** A random UUID in its 36-character form, in either case. */
export const isUuidV4 = textMatching(UUID_V4);
