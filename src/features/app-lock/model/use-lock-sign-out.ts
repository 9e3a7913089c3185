/*
 * Gives the lock screen two ways to sign out: straight away after failures, or after a question.
 * Both go through `leave`, which forgets the lock, signs out and turns a failure into a message
 * and a buzz instead of throwing.
 */
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useText } from '#/i18n/text-bundle';
import { systemAlert } from '#/platform/system-alert';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { forgetAppLockAndSignOut } from './app-lock';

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
      // The notice appears only once signing out has worked; otherwise `leave` has already told of
      // the failure.
      if (await leave()) systemAlert.show(title, undefined, undefined, { isOfLock: true });
    },
    async askToSignOut(): Promise<void> {
      const isWanted = await askFirst({
        title: t('mobile.appLock.lock.signOutTitle'),
        body: t('mobile.appLock.lock.signOutBody'),
        yes: t('mobile.appLock.lock.signOut'),
        isOfLock: true,
      });
      // The question is asked outside `run`, which is therefore not held up while the user
      // decides.
      if (isWanted) await run(leave);
    },
  };
}
