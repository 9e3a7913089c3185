import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import { RADII } from '#/ui/tokens';

// The frames of pictures, films and sound in messages. They take their size before there is anything to show.

export const MAX_FRAME_WIDTH = 280;
export const FRAME_RADIUS = RADII.xl;
/** Covers the frame that it stands in. */
export const FILL = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

const FRAME_HEIGHT = 240;
const MIN_WIDTH = 72;
/** Stays free beside a frame. */
const SIDE_MARGIN = 80;

export type FrameSize = { width: number; height: number };

/** How wide a frame may be in a window. */
export const frameWidthIn = (windowWidth: number): number =>
  Math.min(MAX_FRAME_WIDTH, windowWidth - SIDE_MARGIN);

/** The frame of a picture of the given size; where that is unknown, of the fallback's width over height. */
export function attachmentFrame(
  size: ImageDimensions | null | undefined,
  maxWidth: number,
  fallbackRatio: number,
): FrameSize {
  const ratio = size ? size.width / size.height : fallbackRatio;
  const width = FRAME_HEIGHT * ratio;
  return width > maxWidth
    ? { width: maxWidth, height: Math.round(maxWidth / ratio) }
    : { width: Math.max(MIN_WIDTH, Math.round(width)), height: FRAME_HEIGHT };
}
