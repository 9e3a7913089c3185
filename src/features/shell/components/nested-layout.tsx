import { Stack } from 'expo-router';

/** A folder of screens that belong together; each draws its own header. */
export function NestedLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
