import { createListenerSet } from '#/base/listener-set';

/** Where a player is; times are in seconds. */
export type Playback = {
  /** It can play. */
  ready: boolean;
  /** It can't play this file. */
  failed: boolean;
  playing: boolean;
  time: number;
  /** 0 until it is known. */
  duration: number;
};

/** Plays one file from the phone, sound or film. */
export type MediaPlayer = {
  play(): void;
  pause(): void;
  seek(time: number): void;
  /** 1 is normal. */
  setSpeed(speed: number): void;
  /** A new object with each change, as React's stores want it. */
  current(): Playback;
  subscribe(listener: () => void): () => void;
  /** Ends it for good. */
  release(): void;
};

/** Before anything has happened. */
export const NO_PLAYBACK: Playback = {
  ready: false,
  failed: false,
  playing: false,
  time: 0,
  duration: 0,
};

/** What both kinds of players keep of their playback. */
export function createPlayback() {
  const changes = createListenerSet<void>();
  let playback = NO_PLAYBACK;
  return {
    current: () => playback,
    subscribe: (listener: () => void) => changes.add(listener),
    change(change: Partial<Playback>): void {
      playback = { ...playback, ...change };
      changes.tell();
    },
  };
}
