/*
 * Plays a recording from a message and fetches its file only on demand. A press makes a wish, the
 * wish turns on the download, the file's address gives a player, and once that is ready an effect
 * uses up the wish and starts the sound. Failures of the download and of the player are treated as
 * one state, in which the same button tries again.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import type { Playback } from '#/platform/media-playback';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { PressTarget } from '#/ui/primitives/press-target';
import { Text } from '#/ui/primitives/text';
import { MOTION, SIZES } from '#/ui/tokens';
import { barCount, nextSpeed, playAlone, playbackTime } from '../model/audio-playback';
import { useAudioWaveform, WAVEFORM_BARS } from '../model/audio-waveforms';
import type { AttachmentFileAccess, AttachmentViewProps } from '../model/content-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { isLatestWish, type PlayWish, usePlayWishes } from '../model/latest-playing';
import { useAttachmentFile } from '../model/use-attachment-file';
import { useMediaPlayer, usePlayback } from '../model/use-media-player';
import { AudioWaveform } from './audio-waveform';
import { PlayDisc } from './play-disc';
import { useFrameWidth } from './use-frame-width';

/**
 * The button's hitSlop of 3 on each side brings this to 44 for the finger.
 */
const PLAY_BUTTON = 38;
const PLAY_ICON = 18;

// Two controls lie close above each other: each has its touch area on the side away from the other.
const ABOVE = { top: 14, left: 7, right: 7 };
const BELOW = { top: 10, bottom: 18, right: 12 };

/**
 * The share button is 30 wide with 7 added on each side, and 30 high with 14 added above: 44 both
 * ways. Nothing is added below it, where the speed control lies.
 */
const styles = StyleSheet.create({
  share: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  speed: { minWidth: SIZES.minTouch, alignItems: 'flex-end' },
});

/**
 * Used while there is no waveform or it has failed. The number of bars is worked out from the
 * width, so it doesn't depend on the levels.
 */
const NO_LEVELS: readonly number[] = [];

/** A recording; it is downloaded when somebody wants to hear it, and then starts by itself. */
export const ChatAudioAttachment = memo(function ChatAudioAttachment({
  attachment,
  serverId,
}: AttachmentViewProps) {
  const text = useText();
  const awayText = useAwayText();
  const { t, format } = text;
  const width = useFrameWidth();
  // From the press until it plays, however long the file takes.
  const [wish, setWish] = useState<PlayWish | null>(null);
  const makeWish = usePlayWishes();
  // Kept here and not only in the player, since the user can change it before there is a player.
  const [speed, setSpeed] = useState(1);
  // The last argument is true only while a wish stands, so merely showing the message asks for no
  // file.
  const file = useAttachmentFile(serverId, attachment, wish !== null);
  const player = useMediaPlayer(file.uri);
  const playback = usePlayback(player);
  const waveform = useAudioWaveform(`${serverId}:${attachment.id}`, file.uri);
  const { playing, ready } = playback;
  const { name } = attachment;
  const { error } = file.query;
  const hasFailed = playback.failed || error !== null;
  // Also covers the time between the download and the player being ready. Failure has to rule it
  // out: the button is disabled while fetching, so a player that failed before it was ready could
  // otherwise never be retried.
  const isFetching = !hasFailed && (file.query.isFetching || (player !== null && !ready));

  useEffect(() => {
    // The file may come later, once its server is back. By then, nobody waits for the sound.
    if (error) setWish((failed) => failed && { ...failed });
  }, [error]);
  // Resuming after a pause takes this path too; the player is ready by then, so it starts at once.
  useEffect(() => {
    if (!wish || !player || !ready) return;
    // Used up before anything else, because this effect also runs when the speed changes: a wish
    // left standing would start a paused recording again.
    setWish(null);
    // If two recordings are pressed while both are still loading, only the one wished for last
    // starts.
    if (!isLatestWish(wish)) return;
    player.setSpeed(speed);
    playAlone(player);
  }, [wish, player, ready, speed]);

  const press = () => {
    // The earlier wish may be used up already, so a retry needs a new one besides the reload.
    if (hasFailed) {
      setWish(makeWish());
      file.reload();
      return;
    }
    haptics.impact('soft');
    if (playing) player?.pause();
    else setWish(makeWish());
  };
  const changeSpeed = () => {
    // Worked out once for both uses: after setSpeed, the speed in this closure is still the old
    // one.
    const next = nextSpeed(speed);
    setSpeed(next);
    player?.setSpeed(next);
  };
  const shownSpeed = t('mobile.chat.audio.speedValue', { speed: format.number(speed) });
  const button = buttonOf(hasFailed, playing);

  return (
    <Box bg="surface" border radius="list" p="l" gap="s" width={width} maxWidth="100%">
      <HStack gap="ml" justify="space-between">
        <PressTarget
          accessibilityRole="button"
          accessibilityLabel={t(button.label, { name })}
          accessibilityState={{ disabled: isFetching, busy: isFetching }}
          disabled={isFetching}
          hitSlop={3}
          onPress={press}
          style={({ pressed }) => ({ opacity: pressed ? MOTION.pressedOpacity : 1 })}
        >
          <PlayDisc
            glyph={button.glyph}
            size={PLAY_BUTTON}
            iconSize={PLAY_ICON}
            busy={isFetching}
          />
        </PressTarget>
        <AudioWaveform
          levels={waveform === undefined || waveform === 'failed' ? NO_LEVELS : waveform}
          bars={barCount(width, WAVEFORM_BARS)}
          player={player}
          playback={playback}
        />
        <Press
          accessibilityRole="button"
          accessibilityLabel={t('mobile.chat.video.share', { name })}
          disabled={file.busy}
          hitSlop={ABOVE}
          onPress={file.share}
          style={styles.share}
        >
          <Icon glyph={GLYPHS.share} tone="text2" size={SIZES.iconLarge} />
        </Press>
      </HStack>
      <HStack gap="m">
        <Text variant="meta" tone="text2" numberOfLines={hasFailed ? 3 : 1} flex={1}>
          {statusOf(name, file, playback, text, awayText)}
        </Text>
        <Press
          accessibilityRole="button"
          accessibilityLabel={t('mobile.chat.audio.speed', { speed: shownSpeed })}
          hitSlop={BELOW}
          onPress={changeSpeed}
          style={styles.speed}
        >
          <Text variant="chip" tone="text2">
            {shownSpeed}
          </Text>
        </Press>
      </HStack>
    </Box>
  );
});

/**
 * Failure comes first, so that the button offers the retry whatever the player says. The constant
 * types keep the labels exact text keys for t.
 */
function buttonOf(hasFailed: boolean, playing: boolean) {
  if (hasFailed) return { glyph: GLYPHS.refresh, label: 'mobile.chat.audio.retry' } as const;
  return playing
    ? ({ glyph: GLYPHS.pause, label: 'mobile.chat.audio.pause' } as const)
    : ({ glyph: GLYPHS.play, label: 'mobile.chat.audio.play' } as const);
}

function statusOf(
  name: string,
  { query, waiting }: AttachmentFileAccess,
  { failed, time, duration }: Playback,
  { t, format, errorMessage }: TextBundle,
  awayText: TextBundle['t'],
): string {
  // The player can fail without any query error, for instance on a file that arrived but can't be
  // played; the second argument is the text for that.
  if (failed || query.error) return errorMessage(query.error, t('mobile.chat.audio.unplayable'));
  if (waiting) return awayText('mobile.chat.history.waiting');
  // Until the player knows the length, there is no time to show, so the name stands here.
  if (duration <= 0) return showHiddenSigns(name);
  return `${playbackTime(time, format)} / ${playbackTime(duration, format)}`;
}
