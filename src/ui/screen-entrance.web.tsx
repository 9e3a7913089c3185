import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type * as phone from './screen-entrance';

const APPEARING: CSSStyle<ViewStyle> = {
  flex: 1,
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 180,
};

/** The browser's router changes screens in one cut. */
export const ScreenEntrance: typeof phone.ScreenEntrance = ({ children }) => (
  <Animated.View style={APPEARING}>{children}</Animated.View>
);
