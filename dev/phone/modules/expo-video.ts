/*
 * Plays the native side of the app's video player without any media. Its fields are the state that
 * the app reads, and they change only when a method or the app sets them: no clock moves
 * currentTime while playing is true. Starting and stopping both go through #set, which tells the
 * app of a change.
 */
import type { PlayModule } from '../native-side';

/** A player that is ready at once and plays nothing. */
export const video: PlayModule = ({ emit }) => {
  class VideoPlayer {
    playing = false;
    muted = false;
    volume = 1;
    currentTime = 0;
    duration = 10;
    playbackRate = 1;
    loop = false;
    status = 'readyToPlay';
    isLive = false;
    preservesPitch = true;
    bufferedPosition = 10;
    timeUpdateEventInterval = 0;
    audioMixingMode = 'auto';
    keepScreenOnWhilePlaying = true;
    staysActiveInBackground = false;
    showNowPlayingNotification = false;
    allowsExternalPlayback = true;
    isExternalPlaybackActive = false;
    currentLiveTimestamp = null;
    currentOffsetFromLive = null;
    targetOffsetFromLive = 0;
    videoTrack = null;
    subtitleTrack = null;
    audioTrack = null;
    availableVideoTracks = [];
    availableSubtitleTracks = [];
    availableAudioTracks = [];
    bufferOptions = {};
    seekTolerance = {};
    scrubbingModeOptions = {};

    #set(playing: boolean): void {
      // Without this, a second play() would emit again, and oldIsPlaying, which is just the
      // opposite of the new value, would be wrong.
      if (this.playing === playing) return;
      this.playing = playing;
      emit(this, 'playingChange', { isPlaying: playing, oldIsPlaying: !playing });
    }
    play(): void {
      this.#set(true);
    }
    pause(): void {
      this.#set(false);
    }
    /**
     * On a player that is already playing, this only goes back to 0 and emits nothing.
     */
    replay(): void {
      this.currentTime = 0;
      this.#set(true);
    }
    seekBy(seconds: number): void {
      // Keeps the time between 0 and duration: from 8, 5 seconds more give 10, and from 2, 5
      // seconds less give 0.
      this.currentTime = Math.min(this.duration, Math.max(0, this.currentTime + seconds));
    }
    replace(source: unknown): void {
      this.currentTime = 0;
      emit(this, 'sourceChange', { source });
      emit(this, 'statusChange', { status: 'readyToPlay' });
    }
    async replaceAsync(source: unknown): Promise<void> {
      this.replace(source);
    }
    async generateThumbnailsAsync(): Promise<object[]> {
      return [];
    }
  }

  return {
    isPictureInPictureSupported: () => false,
    getCurrentVideoCacheSize: () => 0,
    setVideoCacheSizeAsync: () => {},
    clearVideoCacheAsync: () => {},
    VideoPlayer,
  };
};
