/*
 * Gives pressables their visible feedback and disabled look, and leaves the press itself to the
 * target beneath. The plain variant takes its opacity from the pressed state at render; the
 * scaling one keeps its progress in a shared value, which the press events drive and the animated
 * style reads. Both tell assistive technology when they are disabled.
 */
import { memo, type ReactNode, type Ref } from 'react';
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useReduceMotion } from '#/platform/accessibility-settings';
import { MOTION } from '../tokens';
import { PressTarget } from './press-target';

export const DISABLED_OPACITY = 0.45;

export type PressProps = Omit<PressableProps, 'style' | 'disabled'> & {
  ref?: Ref<View>;
  disabled?: boolean;
  /**
   * No function of the pressed state, unlike a Pressable's own style: the components here add
   * their feedback to it themselves.
   */
  style?: StyleProp<ViewStyle>;
};

/** A disabled control says so, whatever other state its caller gives it. */
function stateOf({ disabled, accessibilityState }: PressProps) {
  return disabled ? { ...accessibilityState, disabled } : accessibilityState;
}

/** A pressable container that fades while pressed. */
export const Press = memo(function Press({ disabled, style, ...rest }: PressProps) {
  return (
    <PressTarget
      {...rest}
      disabled={disabled}
      accessibilityState={stateOf({ disabled, ...rest })}
      style={({ pressed }) => [
        style,
        pressed && !disabled && { opacity: MOTION.pressedOpacity },
        disabled && { opacity: DISABLED_OPACITY },
      ]}
    />
  );
});

type OptionalPressProps = Pick<
  PressProps,
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityLiveRegion'
  | 'accessibilityState'
  | 'hitSlop'
  | 'onPress'
  | 'style'
> & { children?: ReactNode };

/** A button where there is something to press; elsewhere a plain block that is read as one text. */
export function OptionalPress({
  onPress,
  accessibilityHint,
  hitSlop,
  ...block
}: OptionalPressProps) {
  // The hint and the touch margin are dropped here, as they only make sense for something that can
  // be pressed.
  if (!onPress) return <View accessible {...block} />;
  return (
    <Press
      {...block}
      accessibilityRole="button"
      accessibilityHint={accessibilityHint}
      hitSlop={hitSlop}
      onPress={onPress}
    />
  );
}

const AnimatedTarget = Animated.createAnimatedComponent(PressTarget);

const PRESS_IN = {
  duration: MOTION.pressInMs,
  easing: Easing.out(Easing.quad),
  reduceMotion: ReduceMotion.System,
};

/** A pressable container that shrinks and fades while pressed. */
export const PressScale = memo(function PressScale({
  disabled,
  style,
  onPressIn,
  onPressOut,
  ...rest
}: PressProps) {
  const reduceMotion = useReduceMotion();
  const pressed = useSharedValue(0);
  // Runs again as the shared value changes, without a React render for each frame.
  const feedback = useAnimatedStyle(() => {
    // Fixed values, so a control that is disabled in the middle of a press doesn't stay shrunken.
    if (disabled) return { opacity: DISABLED_OPACITY, transform: [{ scale: 1 }] };
    // Progress 0 gives full size and 1 gives the pressed scale. Were that scale 0.9, half way
    // would be 1 - 0.5 * 0.1 = 0.95. With reduced motion the size stays and only the opacity
    // changes.
    const scale = reduceMotion ? 1 : 1 - pressed.get() * (1 - MOTION.pressScale);
    return {
      opacity: 1 - pressed.get() * (1 - MOTION.pressedOpacity),
      transform: [{ scale }],
    };
  });
  // This handler takes the place of the caller's on the target, so it has to call that one itself.
  const pressIn = (event: GestureResponderEvent) => {
    pressed.set(withTiming(1, PRESS_IN));
    onPressIn?.(event);
  };
  const pressOut = (event: GestureResponderEvent) => {
    // Starts from wherever the value stands, so a quick tap springs back before it was fully
    // pressed in.
    pressed.set(withSpring(0, MOTION.pressOutSpring));
    onPressOut?.(event);
  };
  return (
    <AnimatedTarget
      {...rest}
      disabled={disabled}
      accessibilityState={stateOf({ disabled, ...rest })}
      onPressIn={pressIn}
      onPressOut={pressOut}
      style={[style, feedback]}
    />
  );
});
