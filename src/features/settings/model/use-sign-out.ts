import { useMobileSession } from '#/features/auth/model/mobile-session';
import { endQueueEdits } from '#/features/queue/api/end-queue-edits';
import { useMobileWorkspaceReader } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';

/** The way out of the account, for every page that offers it. */
export function useSignOut() {
  const { t } = useText();
  const { session, signOut } = useMobileSession();
  const workspace = useMobileWorkspaceReader();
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
      if (!(await askFirst(question))) return;
      const leave = async () => {
        if (session) await endQueueEdits(workspace(), session.user.id);
        await signOut();
      };
      await run(leave, { failed: 'mobile.start.me.signOutFailed' });
    },
  };
}
