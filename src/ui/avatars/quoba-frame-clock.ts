/*
 * Chooses what an avatar plays as its mood, creature and visibility change, and hands the frames
 * to a player. Each situation is begun as a whole and returns one function that ends it; the old
 * one must end before the next begins. Sequences are prepared through callbacks, so until one
 * arrives the avatar shows a rest frame or holds the frame on screen. A transition that ends
 * passes on to the idle loop if that is ready. The hook ties this to React, the motion preference
 * and screen focus.
 */
import { useEffect, useMemo, useState } from 'react';
import { appState } from '#/platform/app-state';
import { useMotionPreference, useScreenFocus } from '../motion-preferences';
import {
  FPS,
  FRAME_COUNT,
  prepareQuobaActivityFrames,
  prepareQuobaIdleFrames,
  prepareQuobaMorphFrames,
  prepareQuobaSettlingFrames,
  quobaRestFrame,
} from './engine/frames';
import { type QuobaGeometry, quobaActivityGeometry, quobaMorphGeometry } from './engine/geometry';
import type { QuobaFrame } from './engine/quoba-frame';
import { type MovingFrame, useFramePlayer } from './frame-player';
import { type AvatarMood, avatarMoodIsBusy } from './mood-table';
import { type FramePlayer, isFinished } from './playback';

export type AvatarSituation = {
  geometry: QuobaGeometry;
  busy: boolean;
  animateIdle: boolean;
  /** Faces may move, and someone can see this one. */
  watched: boolean;
};

const nothingToCancel = () => {};

/** Decides which sequence an avatar plays. */
export class QuobaFrameClock {
  readonly #player: FramePlayer;
  /**
   * Whether the current sequence wants to move. It is kept apart from being awake, so that a pause
   * in the background does not forget it.
   */
  #playing = false;
  #awake = false;
  #previous: QuobaGeometry;
  /**
   * The morph under way, kept so that an interrupted one can be continued from the shape it has
   * reached.
   */
  #morph: { from: QuobaGeometry; to: QuobaGeometry } | null = null;
  /**
   * Null while the loop is being made or is not wanted; during work this stops a late end report
   * from starting it.
   */
  #idleFrames: readonly QuobaFrame[] | null = null;

  constructor(player: FramePlayer, geometry: QuobaGeometry) {
    this.#player = player;
    this.#previous = geometry;
    player.whenFinished(() => this.#finish());
  }

  /** The result ends all that was begun; it has to run before anything else begins. */
  begin(situation: AvatarSituation): () => void {
    // The order matters: being awake is settled first, because starting a sequence reads it. The
    // sequence is chosen before the idle loop is prepared, because the ready callback looks at the
    // playback to see whether it may take over.
    const endings = [
      this.#runWhile(situation.watched),
      this.#chooseSequence(situation),
      this.#prepareIdleLoop(situation),
    ];
    return () => {
      for (const end of endings) end();
    };
  }

  /** Frames advance only while the avatar is watched and the app is in use. */
  #runWhile(watched: boolean): () => void {
    const follow = () => {
      this.#awake = watched && appState.current() === 'active';
      this.#player.run(this.#playing && this.#awake);
    };
    follow();
    const stopFollowing = appState.subscribe(follow);
    return () => {
      stopFollowing();
      this.#awake = false;
      this.#player.run(false);
    };
  }

  #chooseSequence({ geometry, busy, animateIdle, watched }: AvatarSituation): () => void {
    const previous = this.#previous;
    this.#previous = geometry;
    // Nobody would see a transition, or motion is not wanted, so the rest frame of the new
    // geometry is shown directly.
    if (!watched || !(busy || animateIdle)) return this.#stand(geometry);
    if (!busy && previous.key !== geometry.key) return this.#morphInto(geometry, previous);
    this.#morph = null;
    if (busy) {
      this.#stand(geometry);
      return prepareQuobaActivityFrames(geometry, (frames) => this.#play(frames, FRAME_COUNT));
    }
    // Read before the frame is held, since holding replaces the playback and sets its index to 0.
    const { loopStart, idle, index } = this.#player.playback();
    // A loop that is not the idle one is work, which has to settle from the place it has reached.
    if (loopStart !== null && !idle) {
      const start = this.#holdFrame();
      return prepareQuobaSettlingFrames(geometry, index, start, (frames) => this.#play(frames));
    }
    this.#stand(geometry);
    this.#startIdleLoop();
    return nothingToCancel;
  }

  #prepareIdleLoop({ geometry, busy, animateIdle, watched }: AvatarSituation): () => void {
    this.#idleFrames = null;
    if (busy || !animateIdle || !watched) return nothingToCancel;
    const cancel = prepareQuobaIdleFrames(geometry, (frames) => {
      this.#idleFrames = frames;
      const playback = this.#player.playback();
      // A transition still playing or being prepared is left alone; its end starts the loop. If it
      // ended before these frames were ready, this is what starts them.
      if (isFinished(playback) && !playback.preparing) this.#startIdleLoop();
    });
    return () => {
      cancel();
      this.#idleFrames = null;
    };
  }

  #stand(geometry: QuobaGeometry): () => void {
    this.#morph = null;
    this.#setPlaying(false);
    this.#player.replace({ frames: [quobaRestFrame(geometry)], index: 0, loopStart: null });
    return nothingToCancel;
  }

  #morphInto(geometry: QuobaGeometry, previous: QuobaGeometry): () => void {
    const { index } = this.#player.playback();
    // At 60 frames a second, index 12 is 0.2 s into the morph. Both the index and the old morph
    // are needed here, before they are replaced below.
    const from = this.#morph
      ? quobaMorphGeometry(this.#morph.from, this.#morph.to, index / FPS)
      : previous;
    this.#morph = { from, to: geometry };
    const start = this.#holdFrame();
    return prepareQuobaMorphFrames(from, geometry, start, (frames) => this.#play(frames));
  }

  /** Keeps what is on screen until the next sequence is made. */
  #holdFrame(): QuobaFrame {
    const frame = this.#player.frameOnScreen();
    this.#setPlaying(false);
    this.#player.replace({ frames: [frame], index: 0, loopStart: null, preparing: true });
    return frame;
  }

  /**
   * The frames are replaced before the player runs, so it does not advance the old sequence.
   */
  #play(frames: readonly QuobaFrame[], loopStart: number | null = null): void {
    this.#player.replace({ frames, index: 0, loopStart });
    this.#setPlaying(true);
  }

  #startIdleLoop(): boolean {
    if (!this.#idleFrames) return false;
    this.#morph = null;
    this.#player.replace({ frames: this.#idleFrames, index: 0, loopStart: 0, idle: true });
    this.#setPlaying(true);
    return true;
  }

  /** Another sequence may have taken over since the animation side saw the end. */
  #finish(): void {
    const playback = this.#player.playback();
    // A held frame is a sequence of one and would pass as finished, hence the second check.
    if (!isFinished(playback) || playback.preparing) return;
    this.#morph = null;
    if (!this.#startIdleLoop()) this.#setPlaying(false);
  }

  #setPlaying(playing: boolean): void {
    this.#playing = playing;
    // Also called when nothing changes, since a replaced sequence may need the player started
    // again.
    this.#player.run(playing && this.#awake);
  }
}

/** Moves an avatar; the result is for a drawing to follow. */
export function useQuobaActivityFrame(
  seed: string,
  mood: AvatarMood,
  animateIdle = true,
): MovingFrame {
  const busy = avatarMoodIsBusy(mood);
  const moves = useMotionPreference('agentFaces') && (busy || animateIdle);
  const geometry = useMemo(() => quobaActivityGeometry(seed, mood), [seed, mood]);
  const rest = useMemo(() => quobaRestFrame(geometry), [geometry]);
  const { player, frame } = useFramePlayer(rest);
  // One clock for the life of the component; later geometries reach it through begin.
  const [clock] = useState(() => new QuobaFrameClock(player, geometry));
  const focus = useScreenFocus();
  // Not by drawing: a list of avatars would be drawn anew whenever a screen covers it or leaves.
  useEffect(() => {
    const isWatched = () => moves && focus.isFocused();
    let watched = isWatched();
    const begin = () => clock.begin({ geometry, busy, animateIdle, watched });
    let end = begin();
    const stopFollowing = focus.subscribe(() => {
      // Focus news that leaves the outcome unchanged must not restart the sequence.
      if (isWatched() === watched) return;
      watched = !watched;
      end();
      end = begin();
    });
    return () => {
      // Unsubscribing comes first, so that no new situation can begin after the last one has
      // ended.
      stopFollowing();
      end();
    };
  }, [clock, geometry, busy, animateIdle, moves, focus]);
  return frame;
}
