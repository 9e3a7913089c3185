import { useEffect, useState, useSyncExternalStore } from 'react';
import { type MediaPlayer, NO_PLAYBACK, type Playback } from '#/platform/media-playback';
import { createMediaPlayer } from '#/platform/media-player';
import { forgetPlayer } from './audio-playback';

/** A player for a file on the phone, which goes with its view; null until there is a file. */
export function useMediaPlayer(uri: string | undefined): MediaPlayer | null {
  const [player, setPlayer] = useState<MediaPlayer | null>(null);
  useEffect(() => {
    if (uri === undefined) return;
    const created = createMediaPlayer(uri);
    setPlayer(created);
    return () => {
      setPlayer(null);
      forgetPlayer(created);
      created.release();
    };
  }, [uri]);
  return player;
}

const NOTHING = { subscribe: () => () => {}, current: () => NO_PLAYBACK };

export function usePlayback(player: MediaPlayer | null): Playback {
  const { subscribe, current } = player ?? NOTHING;
  return useSyncExternalStore(subscribe, current, current);
}
