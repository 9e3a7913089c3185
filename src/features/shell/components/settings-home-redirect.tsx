import { router } from 'expo-router';
import { useEffect } from 'react';

/** All settings are reached from the user's own tab, which lies beneath. */
export function SettingsHomeRedirect() {
  useEffect(() => router.dismissTo('/me'), []);
  return null;
}
