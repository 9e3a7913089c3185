/*
 * Asks before signing out and keeps the progress and the error of the attempt for the page that
 * shows them.
 */
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';

/** The way out of the account, for every page that offers it. */
export function useSignOut() {
  const { t } = useText();
  const { signOut } = useMobileSession();
  const { run, isBusy, error } = useChange();
  return {
    isBusy,
    error,
    async signOut(): Promise<void> {
      const question = {
        title: t('mobile.settings.profile.signOutTitle'),
        body: t('mobile.settings.profile.signOutBody'),
        yes: t('mobile.settings.profile.signOut'),
      };
      // The page is not busy while the question is open, only from run onwards. A "no" ends here,
      // with the session untouched.
      if (await askFirst(question)) await run(signOut, { failed: 'mobile.start.me.signOutFailed' });
    },
  };
}
