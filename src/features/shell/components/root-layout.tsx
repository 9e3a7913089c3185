import { QueryClientProvider } from '@tanstack/react-query';
import { ThemeProvider as NavigationThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { MobileSessionProvider } from '#/features/auth/model/mobile-session';
import { loadAppLanguage } from '#/i18n/app-language';
import * as addresses from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { SystemAlertHost } from '#/platform/system-alert-host';
import { systemSplash } from '#/platform/system-splash';
import { untilForeground } from '#/shared/lib/app-foreground';
import { loadHapticsPreference } from '#/shared/lib/haptics';
import { queryClient } from '#/shared/lib/query-client';
import { pruneDownloads } from '#/team-client/files/cache-file-sink';
import { ThemeProvider, useTheme } from '#/ui';
import { loadAppearance, loadAppearanceSync } from '#/ui/appearance';
import { loadMotionPreferences, useMotionPreferences } from '#/ui/motion-preferences';
import { useNavigationTheme } from '../model/navigation-theme';
import { RootNavigator } from './root-navigator';

// Before the first screen: in the user's colours from the first frame on.
loadAppearanceSync();
systemSplash.hold();

const PREFERENCES = [loadAppearance, loadHapticsPreference, loadMotionPreferences, loadAppLanguage];

async function takeFirstSteps(): Promise<void> {
  // A phone that is still locked gives nothing out to an app in the background.
  await untilForeground();
  for (const load of PREFERENCES) {
    // Whatever can't be read keeps its default.
    load().catch(() => {});
  }
  pruneDownloads({ files, addresses });
}

export function RootLayout() {
  useEffect(() => {
    takeFirstSteps();
  }, []);
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <ThemedRoot />
          <SystemAlertHost />
        </ThemeProvider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  );
}

function ThemedRoot() {
  const { scheme } = useTheme();
  const allAnimations = useMotionPreferences((state) => state.allAnimations);
  return (
    <NavigationThemeProvider value={useNavigationTheme()}>
      {!allAnimations && <ReducedMotionConfig mode={ReduceMotion.Always} />}
      <StatusBar style={scheme === 'dark' ? 'light' : 'dark'} />
      <MobileSessionProvider>
        <RootNavigator />
      </MobileSessionProvider>
    </NavigationThemeProvider>
  );
}
