/*
 * Starts the app and stacks up the providers that its screens rely on. The start-up steps run as
 * the module loads; RootLayout then sets up gestures, keyboard, queries and theme, and ThemedRoot
 * adds what depends on the theme, followed by the session and the navigator.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { ThemeProvider as NavigationThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { AppLockOverlay } from '#/features/app-lock/components/app-lock-overlay';
import { MobileSessionProvider } from '#/features/auth/model/mobile-session';
import { SoftKeyboardProvider } from '#/platform/soft-keyboard';
import { SystemAlertHost } from '#/platform/system-alert-host';
import { setWindowColor } from '#/platform/window-color';
import { queryClient } from '#/shared/lib/query-client';
import { AppBoundary } from '#/ui/blocks/page-boundary';
import { useMotionPreferences } from '#/ui/motion-preferences';
import { ThemeProvider, useTheme } from '#/ui/theme';
import { useNavigationTheme } from '../model/navigation-theme';
import { takeFirstSteps, takeForegroundSteps } from '../model/start-up';
import { MobileAnalyticsLifecycle } from './mobile-analytics-lifecycle';
import { RootNavigator } from './root-navigator';

// Runs on import, ahead of the first render. The second call returns a promise that is not
// awaited, so drawing does not wait for it.
takeFirstSteps();
void takeForegroundSteps();

export function RootLayout() {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SoftKeyboardProvider>
        <QueryClientProvider client={queryClient}>
          <ThemeProvider>
            <AppBoundary>
              <ThemedRoot />
            </AppBoundary>
            <SystemAlertHost />
          </ThemeProvider>
        </QueryClientProvider>
      </SoftKeyboardProvider>
    </GestureHandlerRootView>
  );
}

/**
 * A component of its own because useTheme needs the ThemeProvider that RootLayout puts above it.
 * The session provider encloses analytics, navigator and lock overlay, so that all three read the
 * same session.
 */
function ThemedRoot() {
  const { scheme, colors } = useTheme();
  // When this is false, Reanimated is told to reduce motion whatever the system says; otherwise no
  // such setting is mounted.
  const allAnimations = useMotionPreferences((state) => state.allAnimations);
  useEffect(() => setWindowColor(colors.canvas), [colors]);
  return (
    <NavigationThemeProvider value={useNavigationTheme()}>
      {!allAnimations && <ReducedMotionConfig mode={ReduceMotion.Always} />}
      <StatusBar style={scheme === 'dark' ? 'light' : 'dark'} />
      <MobileSessionProvider>
        <MobileAnalyticsLifecycle />
        <RootNavigator />
        <AppLockOverlay />
      </MobileSessionProvider>
    </NavigationThemeProvider>
  );
}
