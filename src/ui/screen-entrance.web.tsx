import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type * as phone from './screen-entrance';

type Keyframe = Pick<ViewStyle, 'opacity' | 'transform'>;

const HERE: Keyframe = { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }] };

function comingFrom(translateX: number, translateY: number): CSSStyle<ViewStyle> {
  const from: Keyframe = { opacity: 0, transform: [{ translateX }, { translateY }] };
  return {
    animationName: { from, to: HERE },
    animationDuration: 220,
    animationTimingFunction: 'ease-out',
  };
}

const ENTRANCES: Record<string, CSSStyle<ViewStyle>> = {
  fade: { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 180 },
  slide_from_right: comingFrom(64, 0),
  slide_from_bottom: comingFrom(0, 96),
};

/**
 * The browser's router changes screens in one cut, and hides the old one. So the new one comes only the
 * last part of its way.
 */
export const ScreenEntrance: typeof phone.ScreenEntrance = ({ animation = 'fade', children }) => {
  const isNew = useIsNewScreen();
  return (
    <Animated.View style={[{ flex: 1 }, isNew && ENTRANCES[animation]]}>{children}</Animated.View>
  );
};

/** False once another screen has covered it: whoever goes back to it finds it where it was. */
export function useIsNewScreen(): boolean {
  const navigation = useNavigation();
  const [isNew, setNew] = useState(true);
  useEffect(() => navigation.addListener('blur', () => setNew(false)), [navigation]);
  return isNew;
}
