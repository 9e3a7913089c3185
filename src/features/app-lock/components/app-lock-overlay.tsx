/*
 * Decides what lies over the app of a signed-in user and tells appAccess how far the app may be
 * used. overlayOf and accessOf each reduce the app lock state to a single word, one for what is
 * drawn and one for what is reported. The session feeds that state through followLockOwner, once
 * loading has ended. Both effects are layout effects, so they run before the screen is painted.
 */
import { usePathname } from 'expo-router';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { type AppAccess, appAccess } from '#/platform/app-access';
import { backButton } from '#/platform/back-button';
import { isIOS } from '#/platform/platform-flags';
import { WindowOverlay } from '#/platform/window-overlay';
import { AppMark } from '#/ui/blocks/screen-frame';
import { cancelOwnerConfirmation, followLockOwner, useAppLock } from '../model/app-lock';
import { type AppLockState, isAppOpen } from '../model/app-lock-rules';
import { appLockEnabled } from '../model/app-lock-storage';
import { LockScreen } from './lock-screen';
import { LockSurface } from './lock-surface';

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** What lies over the app of a signed-in user. */
function overlayOf({ status, config, locked, covered }: AppLockState): 'lock' | 'cover' | null {
  const isOn = appLockEnabled(config);
  // A failed load locks whatever the config says; a ready state locks only with a method turned
  // on, so locked alone gives null here.
  if (status === 'failed' || (status === 'ready' && isOn && locked)) return 'lock';
  return status === 'loading' || (isOn && covered) ? 'cover' : null;
}

/**
 * An open app still counts as undecided while the cover lies over it.
 */
function accessOf(state: AppLockState): AppAccess {
  if (isAppOpen(state)) return overlayOf(state) === 'cover' ? 'undecided' : 'open';
  return state.status === 'loading' ? 'undecided' : 'closed';
}

/** Stands above all screens, and hides them while the app is locked or out of use. */
export function AppLockOverlay() {
  const { loading, session } = useMobileSession();
  const isSignedIn = session !== null;
  const { apiUrl, user: { id: userId } = {} } = session ?? {};
  const overlay = useAppLock(overlayOf);
  const access = useAppLock(accessOf);
  const path = usePathname();
  const isStart = useRef(true);

  // Before anybody sees the lock.
  useLayoutEffect(() => {
    if (loading) return;
    // The second argument is false for the first owner found after loading and true for each later
    // change, such as a sign-out.
    followLockOwner(apiUrl && userId ? { apiUrl, userId } : null, !isStart.current);
    isStart.current = false;
  }, [loading, apiUrl, userId]);

  useLayoutEffect(() => {
    if (isSignedIn) appAccess.set(access);
    else appAccess.signedOut();
  }, [isSignedIn, access]);

  if (!isSignedIn || overlay === null) return null;
  return (
    <WindowOverlay
      // On iOS, a screen that opens while the app is locked would lie above the lock.
      key={isIOS && overlay === 'lock' ? path : ''}
      onBack={goBack}
    >
      <LockSurface>{overlay === 'lock' ? <LockScreen /> : <PrivacyCover />}</LockSurface>
    </WindowOverlay>
  );
}

/**
 * Back never reaches the screens beneath: it ends a running confirmation or leaves the app.
 */
function goBack(): void {
  if (useAppLock.getState().confirming) cancelOwnerConfirmation();
  else backButton.leaveApp();
}

function PrivacyCover() {
  return (
    <View style={styles.centre}>
      <AppMark size={64} />
    </View>
  );
}
