import type { Ref } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type View,
} from 'react-native';
import { SECOND_TAP_MS } from '#/shared/time/second-tap';

/** As far as a finger strays between two taps, in points; neighbours are further apart. */
const SECOND_TAP_DISTANCE = 24;

type Tap = { control: unknown; label?: string; pageX: number; pageY: number; timestamp: number };

let last: Tap | undefined;

/**
 * The second tap of a double one may meet what the first has brought beneath the finger, which nobody has chosen:
 * the next row of a list that moved up, a switch of the next page, or "Cancel" in place of "Download". A screen
 * reader tells no place.
 */
function isStray({ currentTarget, nativeEvent }: GestureResponderEvent, label?: string): boolean {
  const { pageX, pageY, timestamp } = nativeEvent;
  const isSecond =
    last !== undefined &&
    timestamp - last.timestamp < SECOND_TAP_MS &&
    Math.hypot(pageX - last.pageX, pageY - last.pageY) < SECOND_TAP_DISTANCE;
  const isSameControl = last?.control === currentTarget;
  const strays = isSecond && !(isSameControl && last?.label === label);
  // Whoever goes on to press a button that changes each time, such as that for the speed, means it.
  if (!strays || isSameControl) last = { control: currentTarget, label, pageX, pageY, timestamp };
  return strays;
}

export function PressTarget({ onPress, ...rest }: PressableProps & { ref?: Ref<View> }) {
  const press = (event: GestureResponderEvent) => {
    if (!isStray(event, rest.accessibilityLabel)) onPress?.(event);
  };
  return <Pressable {...rest} onPress={onPress && press} />;
}
