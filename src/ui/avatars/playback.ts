import { FPS, IDLE_FPS } from './engine/frames';
import type { QuobaFrame } from './engine/quoba-frame';

/** A sequence of frames and the place in it that is on screen. */
export type QuobaPlayback = {
  /** Never empty. */
  readonly frames: readonly QuobaFrame[];
  index: number;
  /** Where playback goes on after the last frame; null plays once and stops there. */
  readonly loopStart: number | null;
  /** These are the frames of the idle loop, which has a pace of its own. */
  readonly idle?: boolean;
  /** The frame on screen waits for a sequence that is still being made. */
  readonly preparing?: boolean;
};

/** Shows a sequence; on phones the animation thread does, in a browser its compositor. */
export type FramePlayer = {
  playback(): Readonly<QuobaPlayback>;
  frameOnScreen(): QuobaFrame;
  replace(playback: QuobaPlayback): void;
  /** Stopped, it keeps the frame that is on screen. */
  run(running: boolean): void;
  whenFinished(listener: () => void): void;
};

export function isFinished({ frames, index, loopStart }: Readonly<QuobaPlayback>): boolean {
  'worklet';
  return loopStart === null && index >= frames.length - 1;
}

export function frameRate({ idle }: Readonly<QuobaPlayback>): number {
  'worklet';
  return idle ? IDLE_FPS : FPS;
}

/** How many frames the gathered milliseconds are worth, in whole steps. */
export function framesDue(gathered: number, rate: number, step: number): number {
  'worklet';
  return Math.floor((gathered * rate) / 1000 / step) * step;
}

/** The place some frames further on: a loop goes round, a single sequence stops at its end. */
export function placeAfter(
  { frames, index, loopStart }: Readonly<QuobaPlayback>,
  advance: number,
): number {
  'worklet';
  const next = index + advance;
  if (next < frames.length) return next;
  if (loopStart === null) return frames.length - 1;
  return loopStart + ((next - loopStart) % (frames.length - loopStart));
}
