import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import type { MediaPlayer, Playback } from '#/platform/media-playback';
import { PressTarget } from '#/ui/primitives/press-target';
import { pressedAt } from '#/ui/primitives/pressed-at';
import { stepEvents } from '#/ui/primitives/step-events';
import { useColors } from '#/ui/theme';
import { RADII } from '#/ui/tokens';
import {
  BAR_WIDTH,
  barHeights,
  playbackTime,
  WAVEFORM_HEIGHT,
  waveformWidth,
} from '../model/audio-playback';

/** So far a screen reader or the keyboard moves: a share of the recording, but not less than some seconds. */
const STEP_SHARE = 1 / 20;
const SHORTEST_STEP = 5;

const styles = StyleSheet.create({
  bars: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: WAVEFORM_HEIGHT,
    // A press is measured from the edge of the waveform, not of a bar.
    pointerEvents: 'none',
  },
});

type AudioWaveformProps = {
  levels: readonly number[];
  bars: number;
  player: MediaPlayer | null;
  playback: Playback;
};

/** Shows how far a recording has been played; a press goes to another place in it. */
export function AudioWaveform({ levels, bars, player, playback }: AudioWaveformProps) {
  const { t, format } = useText();
  const colors = useColors();
  const { time, duration } = playback;
  const width = waveformWidth(bars);
  const progress = duration > 0 ? Math.min(1, time / duration) : 0;
  const isDisabled = !player || duration <= 0;
  const seek = (to: number) => player?.seek(Math.min(duration, Math.max(0, to)));
  const step = Math.max(SHORTEST_STEP, duration * STEP_SHARE);
  const position = t('mobile.chat.audio.positionValue', {
    elapsed: playbackTime(time, format),
    duration: playbackTime(duration, format),
  });
  return (
    <PressTarget
      role="slider"
      accessibilityLabel={t('mobile.chat.audio.position')}
      aria-valuemin={0}
      aria-valuemax={Math.round(duration)}
      aria-valuenow={Math.round(time)}
      aria-valuetext={position}
      disabled={isDisabled}
      {...(!isDisabled && stepEvents((direction) => seek(time + direction * step)))}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={({ nativeEvent }) => seek((pressedAt(nativeEvent) / width) * duration)}
      style={{ width }}
    >
      <View style={styles.bars}>
        {barHeights(levels, bars).map((height, index) => (
          <View
            key={index}
            style={{
              width: BAR_WIDTH,
              height,
              borderRadius: RADII.pill,
              backgroundColor: index / bars < progress ? colors.accentText : colors.text3,
            }}
          />
        ))}
      </View>
    </PressTarget>
  );
}
