/*
 * Plays a file with a `<video>` element that exists apart from any view, so sound needs none. The
 * element's events are the source of the playback state: `play` and `pause` only ask, and the
 * state changes when the browser reports it. A view finds the element of its player through
 * `elements` and puts it on the page.
 */
import { useLayoutEffect, useRef } from 'react';
import { files } from './files';
import { createPlayback, type MediaPlayer } from './media-playback';
import type * as phone from './media-player';

const elements = new WeakMap<MediaPlayer, HTMLVideoElement>();

/** The browser's own player, which needs no place on the page. */
export const createMediaPlayer: typeof phone.createMediaPlayer = (address) => {
  const { current, subscribe, change } = createPlayback();
  const element = document.createElement('video');
  element.preload = 'auto';
  element.playsInline = true;

  // One signal for all listeners, so that `release` removes them together.
  const end = new AbortController();
  const on = (event: string, listener: () => void) =>
    element.addEventListener(event, listener, { signal: end.signal });
  const tellTime = () => change({ time: element.currentTime });
  on('playing', () => change({ playing: true }));
  on('pause', () => change({ playing: false }));
  on('timeupdate', tellTime);
  // A seek shows its new time at once, also while the player is paused.
  on('seeking', tellTime);
  on('canplay', () => change({ ready: true }));
  on('durationchange', () => {
    // Recordings may not say how long they are.
    const { duration } = element;
    // An unknown length is `NaN` or `Infinity`, and both become 0, the value for a duration not
    // yet known.
    change({ duration: Number.isFinite(duration) ? duration : 0 });
  });
  on('error', () => change({ failed: true, playing: false }));
  on('ended', () => {
    element.currentTime = 0;
    change({ playing: false, time: 0 });
  });
  element.src = files.viewAddress(address);

  const player: MediaPlayer = {
    play() {
      // The events say whether it plays; this fails as well when a pause comes first.
      element.play().catch(() => {});
    },
    pause: () => element.pause(),
    seek: (time) => {
      element.currentTime = time;
    },
    setSpeed(speed) {
      element.playbackRate = speed;
    },
    current,
    subscribe,
    release() {
      // The listeners go first, so that nothing below is told as a change. Without its address,
      // `load` makes the element let go of the file.
      end.abort();
      element.pause();
      element.removeAttribute('src');
      element.load();
    },
  };
  elements.set(player, element);
  return player;
};

export function MediaPlayerView({ player, label }: phone.MediaPlayerViewProps) {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = elements.get(player);
    if (!element) return;
    element.controls = true;
    element.ariaLabel = label;
    element.style.cssText = 'width: 100%; height: 100%; object-fit: contain';
    // Moves the element itself here, with its position and state, and takes out that of an earlier
    // player.
    place.current?.replaceChildren(element);
  }, [player, label]);
  return <div ref={place} style={{ position: 'absolute', inset: 0 }} />;
}
