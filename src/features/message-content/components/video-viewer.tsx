/*
 * Shows one film in a full-screen viewer and starts it as soon as its player exists. `playAlone`
 * starts the player and pauses whatever was heard before, while the frame's buttons lead to the
 * caller's handlers. Closing and sharing pause the film first; saving lets it run on.
 */
import { useEffect, useState } from 'react';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { appLockEnabled } from '#/features/app-lock/model/app-lock-storage';
import { useText } from '#/i18n/text-bundle';
import { MediaPlayerView } from '#/platform/media-player';
import { haptics } from '#/shared/lib/haptics';
import { playAlone } from '../model/audio-playback';
import { useMediaPlayer } from '../model/use-media-player';
import { ViewerActions, ViewerFrame } from './viewer-frame';

export type VideoViewerProps = {
  uri: string;
  name: string;
  busy: boolean;
  onShare: () => void;
  /** Resolves to whether the film was saved. */
  onSave: () => Promise<boolean>;
  onClose: () => void;
};

/** Plays a film on the whole screen, at once. */
export function VideoViewer({ uri, name, busy, onShare, onSave, onClose }: VideoViewerProps) {
  const { t } = useText();
  const player = useMediaPlayer(uri);
  const isLockable = useAppLock(({ config }) => appLockEnabled(config));
  const [saved, setSaved] = useState(false);
  // Waits until there is a player, and runs again only for another one: the render after a save
  // must not restart a film that the user has paused.
  useEffect(() => {
    if (player) playAlone(player);
  }, [player]);

  const save = async () => {
    // After false the button stays ready for another try. After true it keeps its check mark until
    // the viewer goes.
    if (!(await onSave())) return;
    haptics.notification('success');
    setSaved(true);
  };
  const close = () => {
    player?.pause();
    onClose();
  };
  const share = () => {
    player?.pause();
    onShare();
  };
  return (
    <ViewerFrame
      onClose={close}
      actions={
        <ViewerActions
          shareLabel={t('mobile.chat.video.share', { name })}
          saveLabel={t('mobile.chat.video.save', { name })}
          busy={busy}
          saved={saved}
          onShare={share}
          onSave={save}
        />
      }
    >
      {player && <MediaPlayerView player={player} label={name} isLockable={isLockable} />}
    </ViewerFrame>
  );
}
