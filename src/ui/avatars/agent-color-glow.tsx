/*
 * Draws a soft radial light whose colour changes by cross-fading stacked layers, and offers a
 * shared value that glides between colours. A new colour puts a layer on top, and the layers below
 * turn to fading out. Each faded layer reports its key back, and the parent then drops it from the
 * state.
 */
import { memo, useEffect, useId, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

/** A colour's change is no movement: it glides however little motion the user wants. */
const GLIDE = {
  duration: 400,
  easing: Easing.bezier(0.23, 1, 0.32, 1),
  reduceMotion: ReduceMotion.Never,
};

/** A colour that glides to each new one from wherever it is. */
export function useAgentColorTransition(color: string): SharedValue<string> {
  const shown = useSharedValue(color);
  useEffect(() => {
    // The animation starts from the value shown at that moment, so a change in mid-glide does not
    // jump.
    shown.set(withTiming(color, GLIDE));
  }, [shown, color]);
  return shown;
}

/**
 * The stops multiply this by their share: the one at 0.35 has an opacity of 0.38 × 0.6 = 0.228.
 */
const PEAK_OPACITY = 0.38;
const FALL_OFF = [
  { offset: 0, share: 1 },
  { offset: 0.35, share: 0.6 },
  { offset: 0.7, share: 0.16 },
  { offset: 1, share: 0 },
];

type GlowLayerProps = {
  layerKey: number;
  color: string;
  shown: boolean;
  width: number;
  height: number;
  onHidden: (key: number) => void;
};

const GlowLayer = memo(function GlowLayer({
  layerKey,
  color,
  shown,
  width,
  height,
  onHidden,
}: GlowLayerProps) {
  // Several layers are mounted at once, so each gradient needs an id of its own.
  const gradient = `${useId()}-glow`;
  // The first glow is there at once; later layers have higher keys and fade in from 0.
  const opacity = useSharedValue(layerKey === 0 ? 1 : 0);
  useEffect(() => {
    opacity.set(
      withTiming(shown ? 1 : 0, GLIDE, (finished) => {
        'worklet';
        // An interrupted fade calls back with finished false and must not remove the layer. The
        // callback runs on the UI thread, so the state change is handed to the RN thread.
        if (finished && !shown) scheduleOnRN(onHidden, layerKey);
      }),
    );
  }, [opacity, shown, layerKey, onHidden]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fading]}>
      <Svg width={width} height={height}>
        <Defs>
          <RadialGradient id={gradient} cx="50%" cy="50%" r="50%">
            {FALL_OFF.map(({ offset, share }) => (
              <Stop
                key={offset}
                offset={offset}
                stopColor={color}
                stopOpacity={PEAK_OPACITY * share}
              />
            ))}
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill={`url(#${gradient})`} />
      </Svg>
    </Animated.View>
  );
});

const MAX_WIDTH = 460;
/** The current glow, and those before it that still fade out. */
const MAX_LAYERS = 3;

export type AgentColorGlowProps = {
  color: string;
  /** In the parent's coordinates. */
  centerY: number;
  height: number;
};

/** A wide, soft light behind an avatar; a new colour fades in while the old one fades out. */
export function AgentColorGlow({ color, centerY, height }: AgentColorGlowProps) {
  // A window 400 wide gives 440; from about 418 on the cap holds.
  const width = Math.min(useWindowDimensions().width * 1.1, MAX_WIDTH);
  const [layers, setLayers] = useState([{ key: 0, color }]);
  // Kept in state so that its identity never changes: a new function would defeat the memo and
  // start the fades of all layers again.
  const [hide] = useState(
    () => (key: number) => setLayers((all) => all.filter((layer) => layer.key !== key)),
  );
  const current = layers.at(-1);
  if (current && current.color !== color) {
    // Set while rendering, so React renders again before it draws the children. The last two
    // layers stay and the new one joins them: keys 3, 4, 5 become 4, 5, 6.
    setLayers([...layers.slice(1 - MAX_LAYERS), { key: current.key + 1, color }]);
  }
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[styles.glow, { top: centerY - height / 2, width, height, marginLeft: -width / 2 }]}
    >
      {layers.map((layer) => (
        <GlowLayer
          key={layer.key}
          layerKey={layer.key}
          color={layer.color}
          shown={layer === current}
          width={width}
          height={height}
          onHidden={hide}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ glow: { position: 'absolute', left: '50%' } });
