import { router, Stack } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useSystemLinks } from '#/platform/system-links';
import { useAppearance } from '#/ui/appearance';
import { useFontsReady } from '#/ui/fonts';
import { useMotionPreferences } from '#/ui/motion-preferences';
import { takeSignedOutSteps } from '../model/start-up';
import { redirectSystemPath } from '../model/system-path';
import { AppStack } from './app-stack';
import { StartSplash } from './start-splash';

/** The app's screens, once it knows who uses it and how it should look; until then the splash. */
export function RootNavigator() {
  const { loading, session } = useMobileSession();
  const conditions = [
    !loading,
    useAppearance((state) => state.ready),
    useMotionPreferences((state) => state.ready),
  ];
  const progress = conditions.filter(Boolean).length / conditions.length;

  const hadSession = useRef(false);
  useEffect(() => {
    if (loading) return;
    if (!session) takeSignedOutSteps({ hasSignedOut: hadSession.current });
    hadSession.current = session !== null;
  }, [loading, session]);

  // In a browser the fonts arrive after the page.
  if (!useFontsReady()) return null;
  return (
    <>
      {progress === 1 && <RootStack />}
      <StartSplash progress={progress} />
    </>
  );
}

function followLink(link: string): void {
  const route = redirectSystemPath({ path: link, initial: false });
  if (route?.startsWith('/')) router.navigate(route);
}

/** Whoever signs in or out is moved on: the router leaves screens that have closed. */
function RootStack() {
  const { session } = useMobileSession();
  useSystemLinks(followLink);
  return (
    <AppStack>
      <Stack.Protected guard={session === null}>
        <Stack.Screen name="index" options={{ animation: 'fade' }} />
        <Stack.Screen name="scan-qr-code" />
        <Stack.Screen name="sign-in" />
      </Stack.Protected>
      <Stack.Protected guard={session !== null}>
        <Stack.Screen name="(app)" options={{ animation: 'fade', gestureEnabled: false }} />
      </Stack.Protected>
      <Stack.Screen name="incoming-link" />
      <Stack.Screen name="incoming-share" />
    </AppStack>
  );
}
