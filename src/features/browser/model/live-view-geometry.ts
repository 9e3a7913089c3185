import { clamp } from '#/shared/pictures/image-viewer-geometry';

// Where the picture of an agent's browser shows on its stage. The display thread calls these as well: on a
// phone, such a function knows only those that are defined above it.

/** The stage in points, or a frame in its own pixels. */
export type Size = { readonly width: number; readonly height: number };

/** In points, from the top left corner of the stage. */
export type Point = { readonly x: number; readonly y: number };

export type Rect = Point & Size;

/** A place in the frame: (0, 0) is its top left corner, (1, 1) its bottom right one. */
export type FrameFraction = { readonly x: number; readonly y: number };

/** A point p of the fitted frame shows at p × scale + (x, y). */
export type LiveViewZoom = { readonly scale: number; readonly x: number; readonly y: number };

export const NO_ZOOM: LiveViewZoom = { scale: 1, x: 0, y: 0 };

export const MAX_ZOOM = 5;

/** The whole frame in the middle of the stage, as large as it can be; nothing while either has no size. */
export function fittedRect(stage: Size, frame: Size): Rect {
  'worklet';
  if (stage.width <= 0 || stage.height <= 0 || frame.width <= 0 || frame.height <= 0) {
    return { x: 0, y: 0, width: 0, height: 0 };
  }
  const scale = Math.min(stage.width / frame.width, stage.height / frame.height);
  const width = frame.width * scale;
  const height = frame.height * scale;
  return { x: (stage.width - width) / 2, y: (stage.height - height) / 2, width, height };
}

/** Where the zoomed frame lies; some of it may be outside the stage. */
export function shownRect(stage: Size, frame: Size, { scale, x, y }: LiveViewZoom): Rect {
  'worklet';
  const fitted = fittedRect(stage, frame);
  return {
    x: fitted.x * scale + x,
    y: fitted.y * scale + y,
    width: fitted.width * scale,
    height: fitted.height * scale,
  };
}

/** Beside the rectangle, it is below 0 or above 1. */
export function toFraction(point: Point, rect: Rect): FrameFraction {
  'worklet';
  return {
    x: rect.width > 0 ? (point.x - rect.x) / rect.width : 0.5,
    y: rect.height > 0 ? (point.y - rect.y) / rect.height : 0.5,
  };
}

export function fromFraction(fraction: FrameFraction, rect: Rect): Point {
  'worklet';
  return { x: rect.x + fraction.x * rect.width, y: rect.y + fraction.y * rect.height };
}

/** The nearest place inside the frame. */
export function clampFraction({ x, y }: FrameFraction): FrameFraction {
  'worklet';
  return { x: clamp(x, 0, 1), y: clamp(y, 0, 1) };
}

export function pointsPerPixel(stage: Size, frame: Size, zoom: LiveViewZoom): number {
  'worklet';
  return frame.width > 0 ? shownRect(stage, frame, zoom).width / frame.width : 1;
}

/** Brings what lay under `startPoint` under `point`, at a new scale. It may leave the stage: see `clampZoom`. */
export function pinchZoom(
  start: LiveViewZoom,
  startPoint: Point,
  point: Point,
  scale: number,
): LiveViewZoom {
  'worklet';
  const heldX = (startPoint.x - start.x) / start.scale;
  const heldY = (startPoint.y - start.y) / start.scale;
  return { scale, x: point.x - heldX * scale, y: point.y - heldY * scale };
}

/** On one axis: how far content moves that would begin at `start`. */
function clampShift(room: number, start: number, length: number, shift: number): number {
  'worklet';
  const position = length <= room ? (room - length) / 2 : clamp(start + shift, room - length, 0);
  return position - start;
}

/** Keeps the stage full where the frame is larger, and the frame in the middle where it is smaller. */
export function clampZoom(stage: Size, frame: Size, zoom: LiveViewZoom): LiveViewZoom {
  'worklet';
  const scale = clamp(zoom.scale, 1, MAX_ZOOM);
  const fitted = fittedRect(stage, frame);
  return {
    scale,
    x: clampShift(stage.width, fitted.x * scale, fitted.width * scale, zoom.x),
    y: clampShift(stage.height, fitted.y * scale, fitted.height * scale, zoom.y),
  };
}

/** The middle of what can be seen of the frame. */
export function visibleCenter(stage: Size, frame: Size, zoom: LiveViewZoom): FrameFraction {
  'worklet';
  const shown = shownRect(stage, frame, zoom);
  const start = clampFraction(toFraction({ x: 0, y: 0 }, shown));
  const end = clampFraction(toFraction({ x: stage.width, y: stage.height }, shown));
  return { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 };
}

/** On one axis: how far a position must move to be this far inside. */
function shiftInside(position: number, room: number, margin: number): number {
  'worklet';
  const nearest = Math.min(margin, room / 2);
  return clamp(position, nearest, room - nearest) - position;
}

/** Moves the frame until a place in it is this many points inside the stage, or as many as its edge allows. */
export function revealFraction(
  stage: Size,
  frame: Size,
  zoom: LiveViewZoom,
  fraction: FrameFraction,
  margin: number,
): LiveViewZoom {
  'worklet';
  const { x, y } = fromFraction(fraction, shownRect(stage, frame, zoom));
  return clampZoom(stage, frame, {
    scale: zoom.scale,
    x: zoom.x + shiftInside(x, stage.width, margin),
    y: zoom.y + shiftInside(y, stage.height, margin),
  });
}

/** On one axis: the nearest position that can be seen. Where no more of the frame is hidden, its edge can be reached. */
function positionInView(
  position: number,
  start: number,
  length: number,
  room: number,
  margin: number,
): number {
  const end = start + length;
  const first = Math.max(0, start) + clamp(-start, 0, margin);
  const last = Math.min(room, end) - clamp(end - room, 0, margin);
  return clamp(position, first, last);
}

/** The nearest place that is this many points inside the stage, while the frame stays where it is. */
export function fractionInView(
  stage: Size,
  frame: Size,
  zoom: LiveViewZoom,
  fraction: FrameFraction,
  margin: number,
): FrameFraction {
  const shown = shownRect(stage, frame, zoom);
  const { x, y } = fromFraction(fraction, shown);
  const place = {
    x: positionInView(x, shown.x, shown.width, stage.width, margin),
    y: positionInView(y, shown.y, shown.height, stage.height, margin),
  };
  // Rounding takes a place at the edge a hair outside, where a host lets nobody click.
  return clampFraction(toFraction(place, shown));
}
