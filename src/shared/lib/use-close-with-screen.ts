import { useNavigation } from 'expo-router';
import { useEffect } from 'react';
import { useLatestCallback } from '#/platform/use-latest-callback';

/**
 * Closes a layer together with its screen. It would lie above the next one too, which may open by
 * itself: for a link, or a tap outside the app.
 */
export function useCloseWithScreen(isOpen: boolean, close: () => void): void {
  const navigation = useNavigation();
  const screenLeft = useLatestCallback(() => {
    if (isOpen) close();
  });
  useEffect(() => navigation.addListener('blur', screenLeft), [navigation]);
}
