import { useNavigation } from 'expo-router';
import { appAccess } from '#/platform/app-access';
import { hasOpenLayer } from '#/platform/modal-turns';

/**
 * Tells whether the user still looks at the screen around, with nothing above it, not even the app's lock. What they
 * asked for a while ago opens only then.
 */
export function useIsInFront(): () => boolean {
  const screen = useNavigation();
  return () => screen.isFocused() && !hasOpenLayer() && appAccess.current() === 'open';
}
