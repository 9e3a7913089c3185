import { type Ref, useEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type View,
} from 'react-native';
import { createStrayTaps } from './stray-taps';

const isStray = createStrayTaps();

/** A phone's pressable, which takes no stray taps. */
export function PressTarget({ onPress, ...rest }: PressableProps & { ref?: Ref<View> }) {
  const { accessibilityLabel: label } = rest;
  const shownAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: under another label, it is another button.
  useEffect(() => {
    shownAt.current = performance.now();
  }, [label]);
  const press = (event: GestureResponderEvent) => {
    const { pageX, pageY, timestamp } = event.nativeEvent;
    const shownMs = performance.now() - shownAt.current;
    const control = event.currentTarget;
    if (!isStray({ control, label, shownMs, pageX, pageY, timestamp })) onPress?.(event);
  };
  return <Pressable {...rest} onPress={onPress && press} />;
}
