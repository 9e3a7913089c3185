/*
 * Draws one heading through Reanimated, so this start includes that library.
 */
import Animated from 'react-native-reanimated';

export default function EmptyScreen() {
  return <Animated.Text role="heading">Empty</Animated.Text>;
}
