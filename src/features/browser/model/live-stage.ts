import type { BrowserViewPointerInput } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { haptics } from '#/shared/lib/haptics';
import { clamp } from '#/shared/pictures/image-viewer-geometry';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import {
  clampFraction,
  type FrameFraction,
  fractionInView,
  fromFraction,
  type LiveViewZoom,
  NO_ZOOM,
  type Point,
  pointsPerPixel,
  revealFraction,
  type Size,
  shownRect,
  visibleCenter,
} from './live-view-geometry';
import {
  type LiveViewGestureTarget,
  type LiveViewPointerMode,
  placeIn,
} from './live-view-gesture-target';

/** What a stage shows at the moment, and where it passes things on. */
export type LiveStageView = {
  /** In points; without any before its first layout. */
  stage: Size;
  /** In pixels of the picture; null before the first. */
  frame: Size | null;
  mode: LiveViewPointerMode;
  /** Touches drive the browser; otherwise they only zoom and pan its picture. */
  interactive: boolean;
  /** The picture that the person sees. */
  drawnSequence: () => number | null;
  send: (input: LiveViewInput) => void;
  onWatchedPress: () => void;
};

/** Where the display gets what moves on it, without React. */
type Display = {
  showZoom(zoom: LiveViewZoom): void;
  showPointer(place: FrameFraction): void;
};

export const FRAME_CENTER: FrameFraction = { x: 0.5, y: 0.5 };
/** How far the pointer stays inside the stage, where the picture can still be moved. */
const REVEAL_MARGIN = 32;
const MOST_CLICKS = 3;

/** Turns what gestures mean into inputs for the page, and keeps zoom and pointer. */
export function createLiveStage(view: () => LiveStageView, display: Display) {
  let zoom = NO_ZOOM;
  let pointer = FRAME_CENTER;
  /** What the zoom belongs to. */
  let fitted: { stage: Size; frame: Size } | null = null;

  function setZoom(next: LiveViewZoom): void {
    zoom = next;
    display.showZoom(next);
  }

  function setPointer(place: FrameFraction): void {
    const { stage, frame, mode, interactive } = view();
    if (!interactive) return;
    pointer = place;
    display.showPointer(place);
    if (mode === 'trackpad' && frame) {
      setZoom(revealFraction(stage, frame, zoom, place, REVEAL_MARGIN));
    }
  }

  function point(
    { x, y }: FrameFraction,
    what: Pick<BrowserViewPointerInput, 'action'> & Partial<BrowserViewPointerInput>,
  ): void {
    const { interactive, drawnSequence, send } = view();
    if (!interactive) return;
    const sequence = drawnSequence();
    const rest = { button: 'left', clickCount: 1, deltaX: 0, deltaY: 0, modifiers: 0 } as const;
    send({ type: 'pointer', x, y, ...(sequence !== null && { sequence }), ...rest, ...what });
  }

  /** Nobody clicks with a pointer that they can't see. */
  function keepPointerInView(): void {
    const layout = target.layout();
    const { mode, interactive } = view();
    // Without one, another screen may cover the stage: the pointer stays for when that has gone.
    if (mode !== 'trackpad' || !interactive || !layout) return;
    const place = fractionInView(layout.stage, layout.frame, zoom, pointer, REVEAL_MARGIN);
    if (Math.hypot(place.x - pointer.x, place.y - pointer.y) < 1e-6) return;
    pointer = place;
    display.showPointer(place);
    point(place, { action: 'move' });
  }

  const target: LiveViewGestureTarget = {
    layout() {
      const { stage, frame } = view();
      return frame && stage.width > 0 ? { stage, frame, zoom } : null;
    },
    mode: () => view().mode,
    pointer: () => pointer,
    setPointer,
    press(action, place, button, clickCount) {
      if (action === 'down' && !view().interactive) view().onWatchedPress();
      point(place, { action, button, clickCount: clamp(clickCount, 1, MOST_CLICKS) });
    },
    wheel: (place, deltaX, deltaY) => point(place, { action: 'wheel', deltaX, deltaY }),
    setZoom(next) {
      setZoom(next);
      keepPointerInView();
    },
    feedback(kind) {
      if (!view().interactive) return;
      if (kind === 'secondary-click') haptics.impact('medium');
      else haptics.selection();
    },
  };

  return {
    target,
    keepPointerInView,
    /**
     * After the stage or the picture has changed its size. What the person is at stays where it was, and in
     * sight: the keyboard rises over the very field that it was opened for.
     */
    fitZoom(stage: Size, frame: Size): void {
      // Covered by another screen.
      if (stage.width === 0 || stage.height === 0) return;
      const before = fitted ?? { stage, frame };
      fitted = { stage, frame };
      const focus = view().interactive ? pointer : visibleCenter(before.stage, before.frame, zoom);
      const stood = fromFraction(focus, shownRect(before.stage, before.frame, zoom));
      const stands = fromFraction(focus, shownRect(stage, frame, zoom));
      const kept = {
        scale: zoom.scale,
        x: zoom.x + stood.x - stands.x,
        y: zoom.y + stood.y - stands.y,
      };
      setZoom(revealFraction(stage, frame, kept, focus, REVEAL_MARGIN));
    },
    /** A wheel turns above that point, by so many points. */
    turnWheel(at: Point, deltaX: number, deltaY: number): void {
      const layout = target.layout();
      if (!layout) return;
      const points = pointsPerPixel(layout.stage, layout.frame, layout.zoom);
      target.wheel(clampFraction(placeIn(layout, at)), deltaX / points, deltaY / points);
    },
    /** Brings the pointer back to the middle of what can be seen. */
    recenterPointer(): void {
      const { stage, frame } = view();
      if (!frame) return;
      const center = visibleCenter(stage, frame, zoom);
      setPointer(center);
      point(center, { action: 'move' });
    },
  };
}
