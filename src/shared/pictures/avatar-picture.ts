import { imageDimensionsFromBytes, megapixels } from './image-dimensions';

/** Far more than any avatar needs. A few kilobytes can hold a picture that takes all the memory of a phone. */
const MOST_MEGAPIXELS = 16;

/** Whether a phone can draw the picture in many places at once. What can't be measured is none. */
export function isDrawableAvatar(bytes: Uint8Array): boolean {
  const size = imageDimensionsFromBytes(bytes);
  return size !== null && megapixels(size) <= MOST_MEGAPIXELS;
}
