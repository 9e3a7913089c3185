/*
 * Drives the frame clock with a player moved by hand and with fake timers, so that each test
 * decides when sequences are ready and which frame is on screen. The tests begin one situation
 * after another, run the timers to deliver prepared frames, and then look at what the player was
 * told to show and whether it runs. They cover the changes between idling, working and morphing,
 * late reports of an end, and avatars that are not watched.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import { FRAME_COUNT, quobaRestFrame } from './engine/frames';
import { quobaActivityGeometry, quobaMorphGeometry } from './engine/geometry';
import { type AvatarMood, avatarMoodIsBusy } from './mood-table';
import type { FramePlayer, QuobaPlayback } from './playback';
import { QuobaFrameClock } from './quoba-frame-clock';

vi.mock('expo-router', () => ({ useNavigation: vi.fn() }));

/**
 * Records what the clock asks for and never advances by itself; tests set the index or report the
 * end.
 */
class HandPlayer implements FramePlayer {
  shown: QuobaPlayback;
  running = false;
  finish = () => {};

  constructor(geometry = quobaActivityGeometry('mira')) {
    this.shown = { frames: [quobaRestFrame(geometry)], index: 0, loopStart: null };
  }
  playback = () => this.shown;
  frameOnScreen = () => this.shown.frames[this.shown.index] ?? quobaRestFrame(MIRA);
  replace = (playback: QuobaPlayback) => {
    // A copy, because tests write to the index and the clock's own object should not change with
    // it.
    this.shown = { ...playback };
  };
  run = (running: boolean) => {
    this.running = running;
  };
  whenFinished = (listener: () => void) => {
    this.finish = listener;
  };
  /**
   * The index has to move first: the clock ignores a reported end while the playback is not at its
   * last frame.
   */
  playToEnd() {
    this.shown.index = this.shown.frames.length - 1;
    this.finish();
  }
}

const MIRA = quobaActivityGeometry('mira');

function watch(player = new HandPlayer()) {
  const clock = new QuobaFrameClock(player, MIRA);
  let end = () => {};
  // Ends the former situation before it begins the next, which is the order the clock requires.
  const show = (mood: AvatarMood, { seed = 'mira', watched = true, animateIdle = true } = {}) => {
    end();
    const geometry = quobaActivityGeometry(seed, mood);
    end = clock.begin({ geometry, busy: avatarMoodIsBusy(mood), animateIdle, watched });
  };
  return { player, show };
}

const rest = (seed: string, mood: AvatarMood) => quobaRestFrame(quobaActivityGeometry(seed, mood));

beforeEach(() => vi.useFakeTimers());
// The app state outlives a single test, so it is put back for the next one.
afterEach(() => {
  vi.useRealTimers();
  setAppState('active');
});

test('a new avatar stands still until its idle loop is made', () => {
  const { player, show } = watch();
  show('idle');
  expect(player).toMatchObject({ running: false, shown: { index: 0, loopStart: null } });
  vi.runAllTimers();
  expect(player).toMatchObject({ running: true, shown: { loopStart: 0, idle: true } });
});

test('work begins at once from rest, and ends in a morph from the frame on screen', () => {
  const { player, show } = watch();
  show('idle');
  vi.runAllTimers();
  // A place inside the idle loop, to show that work does not wait for the loop to end.
  player.shown.index = 30;
  show('working');
  expect(player.shown.frames).toEqual([rest('mira', 'working')]);
  vi.runAllTimers();
  expect(player).toMatchObject({ running: true, shown: { loopStart: FRAME_COUNT } });

  player.shown.index = 70;
  const onScreen = player.frameOnScreen();
  show('idle');
  // The held frame counts as preparing, which keeps the idle loop from starting before the
  // transition has been shown.
  expect(player).toMatchObject({ running: false, shown: { frames: [onScreen], preparing: true } });
  vi.runAllTimers();
  expect(player.shown.frames[0]).toEqual(onScreen);
  expect(player.shown.frames.at(-1)?.body.d).toBe(rest('mira', 'idle').body.d);
  player.playToEnd();
  expect(player).toMatchObject({ running: true, shown: { index: 0, idle: true } });
});

test('a morph that is cut short turns back from the shape it has reached', () => {
  const { player, show } = watch();
  show('idle');
  vi.runAllTimers();
  show('idle', { seed: 'otto' });
  // The news of an earlier sequence's end may arrive only now.
  player.finish();
  vi.runAllTimers();
  player.shown.index = 12;
  show('idle', { seed: 'nora' });
  vi.runAllTimers();
  // Frame 12 at 60 a second is 0.2 s into the first morph; the second has to start from the shape
  // at that time, not from either creature.
  const reached = quobaMorphGeometry(MIRA, quobaActivityGeometry('otto'), 12 / 60);
  expect(player.shown.frames[0]?.body.d).toBe(quobaRestFrame(reached).body.d);
  const next = quobaMorphGeometry(reached, quobaActivityGeometry('nora'), 1 / 60);
  expect(player.shown.frames[1]?.body.d).toBe(quobaRestFrame(next).body.d);
});

// The activity sequence has a loop start, so it never counts as finished and the report is
// dropped.
test('the late end of a morph does not end the work that has begun since', () => {
  const { player, show } = watch();
  show('idle');
  show('working');
  vi.runAllTimers();
  player.finish();
  expect(player).toMatchObject({ running: true, shown: { loopStart: FRAME_COUNT } });
});

test('nothing is made or moved for an avatar that nobody watches', () => {
  const { player, show } = watch();
  show('working');
  // Ending the first situation cancels its preparation before the timers run, so no working frames
  // arrive.
  show('working', { watched: false });
  vi.runAllTimers();
  expect(player.running).toBe(false);
  expect(player.shown.frames).toEqual([rest('mira', 'working')]);
});

test('without idle animation the end of work shows the rest frame at once', () => {
  const { player, show } = watch();
  show('working', { animateIdle: false });
  vi.runAllTimers();
  show('idle', { animateIdle: false });
  vi.runAllTimers();
  expect(player.shown.frames).toEqual([rest('mira', 'idle')]);
  expect(player.running).toBe(false);
});

test('an app that is not in use keeps the frame, and goes on from there', () => {
  const { player, show } = watch();
  show('idle');
  vi.runAllTimers();
  player.shown.index = 17;
  setAppState('background');
  expect(player).toMatchObject({ running: false, shown: { index: 17 } });
  // The wish to play survives the pause, so coming back needs no new sequence.
  setAppState('active');
  expect(player).toMatchObject({ running: true, shown: { index: 17 } });
});
