import type { NativeStackNavigationOptions } from 'expo-router';
import type { ReactNode } from 'react';

type ScreenEntranceProps = {
  animation: NativeStackNavigationOptions['animation'];
  children: ReactNode;
};

/** Lets a new screen come in. On a phone its router does that. */
export function ScreenEntrance({ children }: ScreenEntranceProps): ReactNode {
  return children;
}
