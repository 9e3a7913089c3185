/*
 * Puts a filter between a press and its handler: each press is described by its control, label,
 * place and time, and the handler runs only if the detector doesn't find it stray.
 */
import { type Ref, useEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type View,
} from 'react-native';
import { createStrayTaps } from './stray-taps';

/**
 * One detector for all targets, since the second tap may meet another control than the first.
 */
const isStray = createStrayTaps();

/** A phone's pressable, which takes no stray taps. */
export function PressTarget({ onPress, ...rest }: PressableProps & { ref?: Ref<View> }) {
  const { accessibilityLabel: label, accessibilityRole } = rest;
  const shownAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: under another label, it is another button.
  useEffect(() => {
    // Starts anew with each label, so a button that has just changed counts as just shown.
    shownAt.current = performance.now();
  }, [label]);
  const press = (event: GestureResponderEvent) => {
    const { pageX, pageY, timestamp } = event.nativeEvent;
    const shownMs = performance.now() - shownAt.current;
    const control = event.currentTarget;
    const isSwitch = accessibilityRole === 'switch';
    const tap = { control, label, isSwitch, shownMs, pageX, pageY, timestamp };
    if (!isStray(tap)) onPress?.(event);
  };
  return <Pressable {...rest} onPress={onPress && press} />;
}
