/*
 * Draws the creature in two ways: an animated view whose shapes follow a moving frame, and a still
 * one built from the rest frame of its seed. Both take their colour from seed and hue, and both
 * show a lost connection by weaker colour and lower opacity. The animated view reads these from a
 * shared appearance value, the still one from fixed constants.
 */
import { memo, useMemo, useState } from 'react';
import Animated, {
  convertToRGBA,
  type DerivedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { getQuobaAvatarColor } from './avatar-hues';
import { DISCONNECTED_APPEARANCE, useConnectionAppearance } from './connection-appearance';
import { quobaRestEngineFrame } from './engine/frames';
import { quobaActivityGeometry } from './engine/geometry';
import { EYE_COLOR, VIEW_BOX } from './engine/quoba-frame';
import type { AvatarMood } from './mood-table';
import { AnimatedThumbnailBody, MovingQuoba } from './moving-quoba';
import { useQuobaActivityFrame } from './quoba-frame-clock';

/** Takes colour out as the saturate filter does, so that drawings and photos fade alike. */
function saturateColor(color: string, saturation: number): string {
  'worklet';
  // At full saturation the colour string goes back as it came, without being parsed.
  if (saturation >= 1) return color;
  const [red, green, blue, alpha] = convertToRGBA(color);
  // The weights add up to 1, so a grey stays the same grey whatever the saturation.
  const grey = 0.213 * red + 0.715 * green + 0.072 * blue;
  // Channels run from 0 to 1 until here. Pure red at saturation 0.5 has grey 0.213, so red becomes
  // 0.6065 × 255 = 155 and the others 27.
  const [r, g, b] = [red, green, blue].map((channel) =>
    Math.round((grey + (channel - grey) * saturation) * 255),
  );
  return `rgba(${r}, ${g}, ${b}, ${alpha})`;
}

/** A colour as a disconnected avatar shows it. */
export function thumbnailColor(color: string, disconnected: boolean): string {
  return disconnected ? saturateColor(color, DISCONNECTED_APPEARANCE.saturation) : color;
}

export type QuobaLook = {
  seed: string;
  hue?: number | null;
  size?: number;
  disconnected?: boolean;
};

export type AnimatedAvatarProps = QuobaLook & {
  mood?: AvatarMood;
  /** It also moves while nothing happens. */
  animateIdle?: boolean;
  /** The body follows this colour instead of its own. */
  animatedColor?: DerivedValue<string>;
};

export function AnimatedAvatarPreview({
  seed,
  hue,
  size = 54,
  disconnected = false,
  mood = 'idle',
  animateIdle = true,
  animatedColor,
}: AnimatedAvatarProps) {
  const appearance = useConnectionAppearance(disconnected);
  // A disconnected avatar loses only its idle motion here; a busy mood is still passed on.
  const frame = useQuobaActivityFrame(seed, mood, animateIdle && !disconnected);
  const color = getQuobaAvatarColor(seed, hue);
  // Only the body follows the colour from outside; the dots below keep the avatar's own.
  const bodyColor = useDerivedValue(() =>
    saturateColor(animatedColor?.get() ?? color, appearance.get().saturation),
  );
  const dotColor = useDerivedValue(() => saturateColor(color, appearance.get().saturation));
  const faded = useAnimatedStyle(() => ({ opacity: appearance.get().opacity }));
  // Each shape that may move costs a phone as much as a line of text. Once there, the dots have to leave in peace.
  const [hasDots, setHasDots] = useState(false);
  // Setting state while rendering makes React render again before the children, so the dots are
  // there from the first busy frame. The check on hasDots prevents an endless loop, and nothing
  // sets it back.
  if (mood !== 'idle' && !hasDots) setHasDots(true);
  return (
    <Animated.View pointerEvents="none" style={[{ width: size, height: size }, faded]}>
      <MovingQuoba
        size={size}
        frame={frame}
        bodyColor={bodyColor}
        dotColor={dotColor}
        hasDots={hasDots}
      />
    </Animated.View>
  );
}

export type AvatarThumbnailProps = QuobaLook & {
  /** A new colour glides in. */
  animateColor?: boolean;
};

/** The still drawing. */
export const AvatarThumbnail = memo(function AvatarThumbnail({
  seed,
  hue,
  size = 48,
  disconnected = false,
  animateColor = false,
}: AvatarThumbnailProps) {
  // The shape depends on the seed alone, so a new hue or connection state does not build it again.
  const { bodyPath, bodyAlpha, eyes } = useMemo(
    () => quobaRestEngineFrame(quobaActivityGeometry(seed)),
    [seed],
  );
  const color = thumbnailColor(getQuobaAvatarColor(seed, hue), disconnected);
  const Body = animateColor ? AnimatedThumbnailBody : Path;
  return (
    <Svg
      width={size}
      height={size}
      viewBox={VIEW_BOX}
      aria-hidden
      pointerEvents="none"
      style={{ opacity: disconnected ? DISCONNECTED_APPEARANCE.opacity : 1 }}
    >
      <Body d={bodyPath} opacity={bodyAlpha} fill={color} />
      {eyes.map(({ d, alpha, matrix }, place) => (
        <Path key={place} d={d} fill={EYE_COLOR} opacity={alpha} transform={matrix} />
      ))}
    </Svg>
  );
});
