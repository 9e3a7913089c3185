/*
 * Reads the look from the address and passes it on to the stores and platform functions that the
 * components follow. It runs around all gallery routes, so a switch pressed on a page takes effect
 * here.
 */
import { Stack, useGlobalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { setColorScheme } from '#/platform/color-scheme';
import { SoftKeyboardProvider } from '#/platform/soft-keyboard';
import { SystemAlertHost } from '#/platform/system-alert-host';
import { useAppearance } from '#/ui/appearance';
import { useFontsReady } from '#/ui/fonts';
import { useMotionPreferences } from '#/ui/motion-preferences';
import { ThemeProvider } from '#/ui/theme';
import { readSettings, setTextScale } from '../settings';

/** The address carries the look, so that each page in each look has a link of its own. */
export default function GalleryLayout() {
  const { scheme, text, motion } = readSettings(useGlobalSearchParams());
  // The platform and the app's own store are set together, so that native parts and themed
  // components agree on the scheme. Each setting has its own effect, so changing one does not set
  // the others again.
  useEffect(() => {
    setColorScheme(scheme);
    useAppearance.setState({ value: scheme, ready: true });
  }, [scheme]);
  useEffect(() => setTextScale(text), [text]);
  useEffect(() => {
    // Only `full` allows all animations.
    useMotionPreferences.setState({ allAnimations: motion === 'full', ready: true });
  }, [motion]);
  // No page is mounted until the fonts are ready; the providers and the alert host are there from
  // the start.
  return (
    <SoftKeyboardProvider>
      <ThemeProvider>
        {useFontsReady() && <Stack screenOptions={{ headerShown: false, animation: 'none' }} />}
        <SystemAlertHost />
      </ThemeProvider>
    </SoftKeyboardProvider>
  );
}
