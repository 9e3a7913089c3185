import { useState } from 'react';
import { blend } from './engine/blend';
import type { Matrix, QuobaDot, QuobaFrame, QuobaShape } from './engine/quoba-frame';
import {
  type FramePlayer,
  frameRate,
  isFinished,
  placeAfter,
  type QuobaPlayback,
} from './playback';

/** Dots are drawn at this radius and scaled, because a browser moves scaled shapes by itself. */
export const DOT_RADIUS = 16;

function dotShape({ cx, cy, r, opacity }: QuobaDot): QuobaShape {
  // From a matrix without size there is no way back.
  const scale = Math.max(r, 0.1) / DOT_RADIUS;
  return { d: '', opacity: r > 0 ? opacity : 0, matrix: [scale, 0, 0, scale, cx, cy] };
}

/** The shapes of a frame in the order in which they are drawn. */
const shapesOf = ({ body, eyes, dots }: QuobaFrame) => [body, ...eyes, ...dots.map(dotShape)];

const matrixText = (matrix: Matrix) => `matrix(${matrix.map((part) => part.toFixed(4)).join()})`;

type Track = {
  read(shape: QuobaShape): string | number;
  keyframe(value: string | number): Keyframe;
};

/** What a shape's frames change, each for itself: an outline that changes would hold up the rest. */
const TRACKS: readonly Track[] = [
  { read: ({ matrix }) => matrixText(matrix), keyframe: (transform) => ({ transform }) },
  { read: ({ opacity }) => opacity, keyframe: (opacity) => ({ opacity }) },
  { read: ({ d }) => d, keyframe: (d) => ({ d: `path("${d}")` }) },
];

/** A stretch of a sequence that plays in one go: a loop's way to its start, or one round of it. */
type Stretch = { readonly from: number; readonly to: number; readonly loops: boolean };

function stretchAt({ frames, index, loopStart }: Readonly<QuobaPlayback>): Stretch {
  if (loopStart === null) return { from: index, to: frames.length - 1, loops: false };
  if (index < loopStart) return { from: index, to: loopStart, loops: false };
  return { from: loopStart, to: frames.length, loops: true };
}

/**
 * Hands each sequence to the browser as keyframes. Its compositor then moves the shapes without
 * this thread; only a morph, whose outline changes, is drawn anew for its half second.
 */
export class BrowserPlayer implements FramePlayer {
  /** Its index is where the animations began. */
  #playback: QuobaPlayback;
  #elements: SVGElement[] = [];
  /** The first one always moves the body: it tells the time. */
  #animations: Animation[] = [];
  #running = false;
  #tellFinished = () => {};

  constructor(rest: QuobaFrame) {
    this.#playback = { frames: [rest], index: 0, loopStart: null };
  }

  /** From now on the shapes of this drawing show the frames. */
  readonly attach = (drawing: SVGElement | null): void => {
    const playback = this.playback();
    this.#elements = drawing ? Array.from(drawing.querySelectorAll('path, circle')) : [];
    this.replace(playback);
  };

  whenFinished(listener: () => void): void {
    this.#tellFinished = listener;
  }

  playback(): QuobaPlayback {
    return { ...this.#playback, index: Math.floor(this.#place()) };
  }

  frameOnScreen(): QuobaFrame {
    const place = this.#place();
    const shown = { ...this.#playback, index: Math.floor(place) };
    const frame = shown.frames[shown.index] as QuobaFrame;
    const next = shown.frames[placeAfter(shown, 1)] ?? frame;
    return place === shown.index ? frame : blend(frame, next, place - shown.index);
  }

  replace(playback: QuobaPlayback): void {
    this.#show(playback, 0);
  }

  run(running: boolean): void {
    if (running === this.#running) return;
    this.#running = running;
    if (!running) for (const animation of this.#animations) animation.pause();
    else if (this.#animations.length === 0) this.#start(0);
    else for (const animation of this.#animations) animation.play();
  }

  #milliseconds(frames: number): number {
    return (frames * 1000) / frameRate(this.#playback);
  }

  #place(): number {
    const [clock] = this.#animations;
    if (!clock) return this.#playback.index;
    const from = { ...this.#playback, index: stretchAt(this.#playback).from };
    // The compositor may have begun later than this thread's latest picture.
    const time = Math.max(0, Number(clock.currentTime));
    return placeAfter(from, time / this.#milliseconds(1));
  }

  #show(playback: QuobaPlayback, late: number): void {
    for (const animation of this.#animations) animation.cancel();
    this.#animations = [];
    this.#playback = playback;
    const shapes = shapesOf(playback.frames[playback.index] as QuobaFrame);
    this.#elements.forEach((element, place) => {
      const shape = shapes[place];
      if (!shape) return;
      if (shape.d) element.setAttribute('d', shape.d);
      element.style.transform = matrixText(shape.matrix);
      element.style.opacity = String(shape.opacity);
    });
    if (this.#running) this.#start(late);
  }

  #start(late: number): void {
    const { frames, index, loopStart } = this.#playback;
    const { from, to, loops } = stretchAt(this.#playback);
    if (from === to || this.#elements.length === 0) return;
    const shapes = frames.slice(from, to + 1).map(shapesOf);
    if (loops) shapes.push(shapesOf(frames[loopStart ?? 0] as QuobaFrame));
    this.#elements.forEach((element, place) => {
      for (const track of TRACKS) {
        const values = shapes.map((frame) => track.read(frame[place] as QuobaShape));
        const tellsTime = place === 0 && track === TRACKS[0];
        if (!tellsTime && values.every((value) => value === values[0])) continue;
        const animation = element.animate(values.map(track.keyframe), {
          duration: this.#milliseconds(to - from),
          iterations: loops ? Number.POSITIVE_INFINITY : 1,
          fill: 'forwards',
        });
        animation.currentTime = this.#milliseconds(index - from) + late;
        this.#animations.push(animation);
      }
    });
    const [clock] = this.#animations;
    if (clock && !loops) clock.onfinish = () => this.#arrive(clock, to);
  }

  /** Goes on with the loop, or leaves the last frame on screen without an animation to hold it. */
  #arrive(clock: Animation, index: number): void {
    const end = Number(clock.startTime) + this.#milliseconds(index - this.#playback.index);
    const late = Math.max(0, Number(document.timeline.currentTime) - end);
    this.#show({ ...this.#playback, index }, late);
    if (isFinished(this.#playback)) this.#tellFinished();
  }
}

export function useFramePlayer(rest: QuobaFrame): { player: FramePlayer; frame: BrowserPlayer } {
  const [player] = useState(() => new BrowserPlayer(rest));
  return { player, frame: player };
}
