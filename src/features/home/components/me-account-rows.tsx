import { useMobileSession } from '#/features/auth/model/mobile-session';
import { endQueueEdits } from '#/features/queue/api/end-queue-edits';
import { useMobileWorkspaceReader } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { IconTile, List, Note, Row } from '#/ui';
import { LinkRow } from '#/ui/blocks/link-row';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The account, and the way out of it. */
export function AccountRows() {
  const { t } = useText();
  const { isBusy, error, signOut } = useSignOut();
  return (
    <>
      <List grouped={error === null}>
        <LinkRow
          glyph={GLYPHS.user4}
          title={t('mobile.app.route.profile')}
          href="/settings/profile"
        />
        <LinkRow
          glyph={GLYPHS.key}
          title={t('mobile.settings.profile.accountSessions')}
          href="/settings/sessions"
        />
        <LinkRow
          glyph={GLYPHS.questionMarkCircle}
          title={t('mobile.settings.home.support')}
          subtitle={t('mobile.settings.home.supportHint')}
          href="/settings/support"
        />
        <LinkRow
          glyph={GLYPHS.lightBulb}
          title={t('mobile.settings.home.about')}
          href="/settings/about"
        />
        <Row
          leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
          title={t('mobile.settings.profile.signOut')}
          wrap
          destructive
          disabled={isBusy}
          onPress={signOut}
        />
      </List>
      {error !== null && <Note tone="bad">{error}</Note>}
    </>
  );
}

function useSignOut() {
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
