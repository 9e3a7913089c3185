import { useState } from 'react';
import {
  type DerivedValue,
  type SharedValue,
  useDerivedValue,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import { runOnUISync, scheduleOnRN } from 'react-native-worklets';
import { isAndroid } from '#/platform/platform-flags';
import type { QuobaFrame } from './engine/quoba-frame';
import {
  type FramePlayer,
  frameRate,
  framesDue,
  isFinished,
  placeAfter,
  type QuobaPlayback,
} from './playback';

/** What a drawing follows; the animation thread reads it. */
export type MovingFrame = DerivedValue<QuobaFrame>;

/** Every second frame at the same pace halves the redraws where they cost most. */
const FRAME_STEP = isAndroid ? 2 : 1;
/** After a stall the creature slows down for a moment instead of jumping ahead. */
const LONGEST_FRAME_MS = 64;

type NumberedPlayback = QuobaPlayback & { readonly number: number };

/**
 * The app's thread keeps the frames it has handed over and asks the animation thread only for the
 * place: reading the whole sequence back would copy all of it.
 */
function createPlayer(
  playback: SharedValue<NumberedPlayback>,
  setTicking: (on: boolean) => void,
  ending: { tell: () => void },
  rest: QuobaFrame,
): FramePlayer {
  let current: NumberedPlayback = { frames: [rest], index: 0, loopStart: null, number: 0 };
  const readPlace = () => {
    const [number, index] = runOnUISync((shared) => {
      'worklet';
      const { number, index } = shared.get();
      return [number, index] as const;
    }, playback);
    // A sequence that the animation thread has not seen yet is at its beginning.
    return number === current.number ? index : current.index;
  };
  return {
    playback: () => ({ ...current, index: readPlace() }),
    frameOnScreen: () => current.frames[readPlace()] ?? rest,
    replace(next) {
      current = { ...next, number: current.number + 1 };
      playback.set(current);
    },
    run: setTicking,
    whenFinished(listener) {
      ending.tell = listener;
    },
  };
}

export function useFramePlayer(rest: QuobaFrame): { player: FramePlayer; frame: MovingFrame } {
  const playback = useSharedValue<NumberedPlayback>({
    frames: [rest],
    index: 0,
    loopStart: null,
    number: 0,
  });
  /** Milliseconds that were not enough for a frame yet; they count for the next sequence too. */
  const elapsed = useSharedValue(0);
  const [ending] = useState(() => ({ tell: () => {} }));
  const [tellFinished] = useState(() => () => ending.tell());
  const ticking = useFrameCallback(({ timeSincePreviousFrame }) => {
    const current = playback.get();
    if (isFinished(current)) return;
    const rate = frameRate(current);
    const gathered = elapsed.get() + Math.min(timeSincePreviousFrame ?? 0, LONGEST_FRAME_MS);
    const advance = framesDue(gathered, rate, current.idle ? 1 : FRAME_STEP);
    elapsed.set(gathered - (advance * 1000) / rate);
    if (advance === 0) return;
    const index = placeAfter(current, advance);
    if (index !== current.index) {
      playback.modify((shown) => {
        'worklet';
        shown.index = index;
        return shown;
      });
    }
    if (isFinished(playback.get())) scheduleOnRN(tellFinished);
  }, false);
  const frame = useDerivedValue(() => {
    const { frames, index } = playback.get();
    return frames[index] ?? rest;
  });
  const [player] = useState(() => createPlayer(playback, ticking.setActive, ending, rest));
  return { player, frame };
}
