import type { PicturePart } from '#/platform/picture-editor';
import { clamp } from './image-viewer-geometry';

/** A picked picture, with its size in pixels. */
export type AvatarCropSource = { uri: string; width: number; height: number };

/** A square inside the picture, in whole pixels. */
export type AvatarCropRect = PicturePart;

/** How the picture lies beneath the crop square: its zoom, and how far its middle is from that of the square. */
export type PicturePlace = { scale: number; tx: number; ty: number };

type Size = Pick<AvatarCropSource, 'width' | 'height'>;

/** Points of the screen for each pixel while the shorter side just spans the square. */
const baseFactor = ({ width, height }: Size, side: number): number =>
  side / Math.max(1, Math.min(width, height));

/** The size on the screen before the user has scaled it. */
export function shownSize(picture: Size, side: number): Size {
  const factor = baseFactor(picture, side);
  return { width: picture.width * factor, height: picture.height * factor };
}

/** How far the middle of the picture may go from that of the square, which it still has to cover. */
export function cropBound(length: number, scale: number, side: number): number {
  'worklet';
  return Math.max(0, (length * scale - side) / 2);
}

/** What the user sees in the square. */
export function cropRect(picture: Size, side: number, place: PicturePlace): AvatarCropRect {
  const factor = baseFactor(picture, side) * place.scale;
  const width = Math.max(1, Math.floor(Math.min(side / factor, picture.width, picture.height)));
  const origin = (length: number, moved: number) =>
    Math.round(clamp(length / 2 - moved / factor - width / 2, 0, length - width));
  return {
    originX: origin(picture.width, place.tx),
    originY: origin(picture.height, place.ty),
    width,
    height: width,
  };
}
