import { createVideoPlayer, type VideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import { phoneAddress } from './file-addresses';
import { createPlayback, type MediaPlayer } from './media-playback';
import { isAndroid } from './platform-flags';

const UPDATE_SECONDS = 0.25;

const videoPlayers = new WeakMap<MediaPlayer, VideoPlayer>();

/** It loads at once and waits for `play`. Release it when its view goes. */
export function createMediaPlayer(address: string): MediaPlayer {
  const { current, subscribe, change } = createPlayback();
  const video = createVideoPlayer(phoneAddress(address));
  video.timeUpdateEventInterval = UPDATE_SECONDS;

  const statusChanged = (status: VideoPlayerStatus) => {
    if (status === 'error') change({ failed: true, playing: false });
    if (status !== 'readyToPlay') return;
    change({ ready: true, ...(video.duration > 0 && { duration: video.duration }) });
  };
  const seek = (time: number) => {
    video.currentTime = time;
    // While it pauses, it doesn't tell the time.
    change({ time });
  };
  const subscriptions = [
    video.addListener('playingChange', ({ isPlaying }) => change({ playing: isPlaying })),
    video.addListener('timeUpdate', ({ currentTime }) => change({ time: currentTime })),
    video.addListener('sourceLoad', ({ duration }) => change({ ready: true, duration })),
    video.addListener('statusChange', ({ status }) => statusChanged(status)),
    video.addListener('playToEnd', () => {
      video.pause();
      seek(0);
      change({ playing: false });
    }),
  ];

  // It may have been quicker than the listeners.
  statusChanged(video.status);

  const player: MediaPlayer = {
    play: () => video.play(),
    pause: () => video.pause(),
    seek,
    setSpeed: (speed) => {
      video.playbackRate = speed;
    },
    current,
    subscribe,
    release() {
      for (const subscription of subscriptions) subscription.remove();
      video.release();
    },
  };
  videoPlayers.set(player, video);
  return player;
}

export type MediaPlayerViewProps = {
  player: MediaPlayer;
  label: string;
  /** The app's lock is on. */
  isLockable: boolean;
};

/** The film with the phone's own controls; it fills its parent. */
export function MediaPlayerView({ player, label, isLockable }: MediaPlayerViewProps) {
  return (
    <VideoView
      accessibilityLabel={label}
      player={videoPlayers.get(player)}
      nativeControls
      contentFit="contain"
      // On Android, that is a window of its own: it would lie above the lock, and the app count as left.
      fullscreenOptions={{ enable: !(isAndroid && isLockable) }}
      // The other kind of surface shows through layers that fade.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
