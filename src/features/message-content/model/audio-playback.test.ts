/*
 * Checks the clock's text, the waveform's bars and the rule that one player is heard at a time.
 * The active player and the app's lock outlive a single test, so each test makes new players and
 * the last one opens the lock again.
 */
import { expect, test, vi } from 'vitest';
import { createFormat } from '#/i18n/formats';
import { appAccess } from '#/platform/app-access';
import { createPlayback, type MediaPlayer } from '#/platform/media-playback';
import {
  barCount,
  barHeights,
  forgetPlayer,
  pausePlayback,
  playAlone,
  playbackTime,
} from './audio-playback';
import { isLatestWish, makePlayWish } from './latest-playing';

// Rounding comes before splitting: 59.5 becomes 60 and reads 1:00, not 0:60.
test.each([
  [-3, '0:00'],
  [59.5, '1:00'],
  [65.4, '1:05'],
  [3600, '1:00:00'],
  [3725, '1:02:05'],
])('%s seconds', (seconds, text) => {
  expect(playbackTime(seconds, createFormat('en'))).toBe(text);
});

test('the bars share out the levels, and all are the lowest without any', () => {
  // The cards are 280, 240 and 120 wide. Less 130 for the controls and at 5 a bar, that gives 30,
  // 22 and -2, which the minimum raises to 8.
  expect([390, 320, 200].map((width) => barCount(Math.min(280, width - 80), 48))).toEqual([
    30, 22, 8,
  ]);
  expect(barHeights([0, 1, 0.5], 6)).toEqual([3, 3, 24, 24, 12, 12]);
  expect(barHeights([], 2)).toEqual([3, 3]);
});

const player = (): MediaPlayer => ({
  ...createPlayback(),
  play: vi.fn(),
  pause: vi.fn(),
  seek: vi.fn(),
  setSpeed: vi.fn(),
  release: vi.fn(),
});

test('what starts pauses what has played, unless its view has gone', () => {
  const [first, second, third] = [player(), player(), player()];
  playAlone(first);
  playAlone(first);
  expect(first.pause).not.toHaveBeenCalled();
  playAlone(second);
  expect(first.pause).toHaveBeenCalledOnce();
  // Changes nothing, as the second player is active by now. Forgetting that one leaves the third
  // with nobody to pause.
  forgetPlayer(first);
  forgetPlayer(second);
  playAlone(third);
  expect(second.pause).not.toHaveBeenCalled();
});

test('a recording that arrives late does not interrupt whoever has begun to speak', () => {
  const wish = makePlayWish();
  playAlone(player());
  // Starting a player leaves the wish standing; `pausePlayback` outdates it.
  expect(isLatestWish(wish)).toBe(true);
  pausePlayback();
  expect(isLatestWish(wish)).toBe(false);
});

test('behind the app’s lock, nothing is heard', () => {
  const [playing, late] = [player(), player()];
  playAlone(playing);
  appAccess.set('closed');
  expect(playing.pause).toHaveBeenCalledOnce();
  playAlone(late);
  expect(late.play).not.toHaveBeenCalled();
  appAccess.set('open');
});
