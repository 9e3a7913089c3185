import { type NativeStackNavigationOptions, useNavigation } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

type ScreenEntranceProps = {
  animation: NativeStackNavigationOptions['animation'];
  children: ReactNode;
};

/**
 * Lets a new screen come in. On a phone its router does that, and the old screen is in reach meanwhile:
 * the second of two quick presses would open the new one again.
 */
export function ScreenEntrance({ children }: ScreenEntranceProps): ReactNode {
  const navigation = useNavigation();
  return (
    <View style={{ flex: 1 }} onStartShouldSetResponderCapture={() => !navigation.isFocused()}>
      {children}
    </View>
  );
}
