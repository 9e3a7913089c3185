import { Stack } from 'expo-router';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { MobileWorkspaceProvider } from '#/features/workspace/components/workspace-provider';
import { useCachesReady } from '#/features/workspace/model/caches/use-caches-ready';

/** Lies beneath every screen that is opened directly. */
export const unstable_settings = { anchor: '(tabs)/connected' };

export default function AuthenticatedLayout() {
  const { session } = useMobileSession();
  const areCachesReady = useCachesReady();
  // Whoever has just signed out is on the way to another screen.
  if (!session || !areCachesReady) return null;
  return (
    <MobileWorkspaceProvider key={`${session.apiUrl}:${session.user.id}`}>
      <Stack screenOptions={{ headerShown: false }} />
    </MobileWorkspaceProvider>
  );
}
