import type { ImageDimensions } from '#/shared/pictures/image-dimensions';

/** A file that the composer has copied into its working folder. */
export type LocalAttachment = {
  id: string;
  name: string;
  mimeType: string;
  /** In bytes. */
  size: number;
  /** The local copy. */
  uri: string;
  /** Lower-case hexadecimal; empty when it is not known. */
  sha256: string;
  dimensions?: ImageDimensions;
};
