import { useEffect } from 'react';
import {
  type DerivedValue,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

export type ConnectionAppearance = { readonly opacity: number; readonly saturation: number };

/** How an avatar looks while its agent's server can't be reached. */
export const DISCONNECTED_APPEARANCE: ConnectionAppearance = { opacity: 0.55, saturation: 0.2 };

const FADE_MS = 250;

/** Glides between the normal look and the disconnected one. */
export function useConnectionAppearance(disconnected: boolean): DerivedValue<ConnectionAppearance> {
  const target = disconnected ? 1 : 0;
  const away = useSharedValue(target);
  useEffect(() => {
    away.set(withTiming(target, { duration: FADE_MS }));
  }, [away, target]);
  return useDerivedValue(() => ({
    opacity: 1 - away.get() * (1 - DISCONNECTED_APPEARANCE.opacity),
    saturation: 1 - away.get() * (1 - DISCONNECTED_APPEARANCE.saturation),
  }));
}
