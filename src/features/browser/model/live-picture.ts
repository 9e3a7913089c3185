import { decodeFramePicture, type FramePicture } from '#/platform/frame-picture';
import { imageDimensionsFromBytes, megapixels } from '#/shared/pictures/image-dimensions';

/** Far more than any window has. A few kilobytes can hold a picture that takes all the memory of a phone. */
const MOST_MEGAPIXELS = 25;

/** A picture of the page, as its server sends it. Fails for what is none, and for what no phone can draw. */
export async function decodeLivePicture(jpeg: Uint8Array): Promise<FramePicture> {
  const size = imageDimensionsFromBytes(jpeg);
  if (!size || megapixels(size) > MOST_MEGAPIXELS) throw new Error('The phone can’t draw this.');
  return decodeFramePicture(jpeg);
}
