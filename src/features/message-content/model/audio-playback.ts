import { createListenerSet } from '#/base/listener-set';
import type { Format } from '#/i18n/formats';
import { appAccess } from '#/platform/app-access';
import type { MediaPlayer } from '#/platform/media-playback';
import { outdatePlayWish } from './latest-playing';

/** The player that was started last. */
let active: MediaPlayer | null = null;
let unfollowActive = () => {};

const begun = createListenerSet<void>();

/** Calls each time that a film or sound begins to be heard, also by the phone's own controls. */
export const whenPlaybackBegins = (listener: () => void): (() => void) => begun.add(listener);

const pauseActive = (): void => active?.pause();

/** For whoever wants to speak, or to hear something else. A file that is still on its way stays silent, too. */
export function pausePlayback(): void {
  outdatePlayWish();
  pauseActive();
}

function follow(player: MediaPlayer): void {
  unfollowActive();
  let wasPlaying = false;
  unfollowActive = player.subscribe(() => {
    const { playing } = player.current();
    if (playing && !wasPlaying) begun.tell();
    wasPlaying = playing;
  });
}

const isLocked = () => appAccess.current() === 'closed';

appAccess.subscribe(() => {
  if (isLocked()) pauseActive();
});

/** Starts a film or sound; whatever has played until then pauses. Behind the app's lock, nothing is heard. */
export function playAlone(player: MediaPlayer): void {
  if (active !== player) {
    pauseActive();
    follow(player);
  }
  active = player;
  if (!isLocked()) player.play();
}

/** Its view has gone. */
export function forgetPlayer(player: MediaPlayer): void {
  if (active !== player) return;
  unfollowActive();
  active = null;
}

/** As clocks write it: 1:05, or 1:02:05. */
export function playbackTime(seconds: number, { number }: Pick<Format, 'number'>): string {
  const whole = Math.max(0, Math.round(seconds));
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor((whole % 3600) / 60);
  const pair = (value: number) => number(value, { minimumIntegerDigits: 2 });
  const rest = pair(whole % 60);
  return hours > 0 ? `${number(hours)}:${pair(minutes)}:${rest}` : `${number(minutes)}:${rest}`;
}

const SPEEDS: readonly number[] = [1, 1.5, 2, 0.5];

export function nextSpeed(speed: number): number {
  const place = SPEEDS.indexOf(speed);
  return SPEEDS[(place + 1) % SPEEDS.length] ?? 1;
}

// The waveform, in points.
export const WAVEFORM_HEIGHT = 24;
export const BAR_WIDTH = 3;
const BAR_PITCH = 5;
const LOWEST_BAR = 3;
/** What stands beside the waveform takes so much of the card. */
const OTHER_CONTROLS = 130;
const FEWEST_BARS = 8;

export function barCount(cardWidth: number, mostBars: number): number {
  const fitting = Math.floor((cardWidth - OTHER_CONTROLS) / BAR_PITCH);
  return Math.max(FEWEST_BARS, Math.min(mostBars, fitting));
}

export const waveformWidth = (bars: number): number => bars * BAR_PITCH - (BAR_PITCH - BAR_WIDTH);

/** The heights of the bars; all are the lowest as long as nobody knows the levels. */
export function barHeights(levels: readonly number[], bars: number): number[] {
  return Array.from({ length: bars }, (_, index) => {
    const level = levels[Math.floor((index * levels.length) / bars)] ?? 0;
    return Math.max(LOWEST_BAR, Math.round(level * WAVEFORM_HEIGHT));
  });
}
