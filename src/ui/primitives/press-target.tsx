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

let last: { control: unknown; pageX: number; pageY: number; timestamp: number } | undefined;

/**
 * The second tap of a double one may meet what the first has brought beneath the finger, which nobody has chosen:
 * the next row of a list that moved up, or a switch of the next page. A screen reader tells no place.
 */
function isStray({ currentTarget, nativeEvent }: GestureResponderEvent): boolean {
  const { pageX, pageY, timestamp } = nativeEvent;
  const strays =
    last !== undefined &&
    last.control !== currentTarget &&
    timestamp - last.timestamp < SECOND_TAP_MS &&
    Math.hypot(pageX - last.pageX, pageY - last.pageY) < SECOND_TAP_DISTANCE;
  if (!strays) last = { control: currentTarget, pageX, pageY, timestamp };
  return strays;
}

export function PressTarget({ onPress, ...rest }: PressableProps & { ref?: Ref<View> }) {
  const press = (event: GestureResponderEvent) => {
    if (!isStray(event)) onPress?.(event);
  };
  return <Pressable {...rest} onPress={onPress && press} />;
}
