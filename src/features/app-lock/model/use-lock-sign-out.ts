import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useText } from '#/i18n/text-bundle';
import { systemAlert } from '#/platform/system-alert';
import { haptics } from '#/shared/lib/haptics';
import { forgetAppLockAndSignOut } from './app-lock';

const OF_LOCK = { isOfLock: true } as const;

/** The only way on without the PIN. `run` does one thing at a time. */
export function useLockSignOut(
  run: (work: () => Promise<unknown>) => Promise<void>,
  onFailure: (message: string) => void,
) {
  const { t } = useText();
  const { signOut } = useMobileSession();

  async function leave(): Promise<boolean> {
    try {
      await forgetAppLockAndSignOut(signOut);
      return true;
    } catch {
      onFailure(t('mobile.auth.error.signOutUnconfirmed'));
      haptics.notification('error');
      return false;
    }
  }

  return {
    async signOutAfterFailures(): Promise<void> {
      const title = t('mobile.appLock.lock.signedOut');
      if (await leave()) systemAlert.show(title, undefined, undefined, OF_LOCK);
    },
    askToSignOut(): void {
      systemAlert.show(
        t('mobile.appLock.lock.signOutTitle'),
        t('mobile.appLock.lock.signOutBody'),
        [
          { text: t('common.cancel'), style: 'cancel' },
          {
            text: t('mobile.appLock.lock.signOut'),
            style: 'destructive',
            onPress: () => void run(leave),
          },
        ],
        OF_LOCK,
      );
    },
  };
}
