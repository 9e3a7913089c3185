import { SECOND_TAP_MS } from '#/base/second-tap';

/** On a slow phone, nothing happens for so long at most after a tap, and people tap once more. */
const SLOW_MS = 2000;
/** Nobody has seen sooner what has come beneath their finger. */
const SEEN_MS = 300;
/** As far as a finger strays between two taps, in points; neighbours are further apart. */
const DISTANCE = 24;

export type Tap = {
  control: unknown;
  label?: string;
  /** It switches back with each second press. */
  isSwitch?: boolean;
  /** For how long the control has been there under this label. */
  shownMs: number;
  pageX: number;
  pageY: number;
  timestamp: number;
};

/**
 * Tells a second tap that meets what the first has brought beneath the finger, which nobody has chosen: the next
 * row of a list that moved up, a switch of the next page, or "Cancel" in place of "Download". Nor does it undo what
 * the first has switched. A screen reader tells no place.
 */
export function createStrayTaps(): (tap: Tap) => boolean {
  let last: Tap | undefined;
  return (tap) => {
    const passedMs = tap.timestamp - (last?.timestamp ?? Number.NEGATIVE_INFINITY);
    const isSoon = passedMs < (tap.shownMs < SEEN_MS ? SLOW_MS : SECOND_TAP_MS);
    const isThere =
      last !== undefined && Math.hypot(tap.pageX - last.pageX, tap.pageY - last.pageY) < DISTANCE;
    const isSameControl = last?.control === tap.control;
    const isMeant = isSameControl && last?.label === tap.label && !tap.isSwitch;
    const strays = isSoon && isThere && !isMeant;
    // Whoever goes on to press a button that changes each time, such as that for the speed, means it.
    if (!strays || isSameControl) last = tap;
    return strays;
  };
}
