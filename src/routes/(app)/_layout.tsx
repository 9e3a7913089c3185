import { Stack } from 'expo-router';

/** Lies beneath every screen that is opened directly. */
export const unstable_settings = { anchor: '(tabs)/connected' };

export default function AuthenticatedLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
