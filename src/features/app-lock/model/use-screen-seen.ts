import { useIsFocused } from 'expo-router';
import { useAppActive } from '#/shared/lib/use-app-active';
import { useAppLock } from './app-lock';
import { isAppInUse } from './app-lock-rules';

/** Whether the user sees the caller's screen: behind the app's lock, nobody has read anything. */
export const useScreenSeen = (): boolean =>
  [useIsFocused(), useAppActive(), useAppLock(isAppInUse)].every(Boolean);
