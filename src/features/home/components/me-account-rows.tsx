import { useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { endQueueEdits } from '#/features/queue/api/end-queue-edits';
import { useMobileWorkspaceReader } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { IconTile, List, Note, Row } from '#/ui';
import { LinkRow } from '#/ui/blocks/link-row';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The account, and the way out of it. */
export function AccountRows() {
  const { t } = useText();
  const { isSigningOut, failure, signOutNow } = useSignOut();
  const confirm = () =>
    showWarningAlert(
      'settings',
      t('mobile.settings.profile.signOutTitle'),
      t('mobile.settings.profile.signOutBody'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('mobile.settings.profile.signOut'),
          style: 'destructive',
          onPress: () => void signOutNow(),
        },
      ],
    );
  return (
    <>
      <List grouped={failure === null}>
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
          disabled={isSigningOut}
          onPress={confirm}
        />
      </List>
      {failure !== null && <Note tone="bad">{failure}</Note>}
    </>
  );
}

function useSignOut() {
  const { t, errorMessage } = useText();
  const { session, signOut } = useMobileSession();
  const workspace = useMobileWorkspaceReader();
  const { isBusy: isSigningOut, run } = useOneAtATime();
  const [failure, setFailure] = useState<string | null>(null);

  const signOutNow = async () => {
    setFailure(null);
    try {
      if (session) await endQueueEdits(workspace(), session.user.id);
      await signOut();
    } catch (error) {
      setFailure(errorMessage(error, t('mobile.start.me.signOutFailed')));
      haptics.notification('error');
    }
  };
  return { isSigningOut, failure, signOutNow: () => run(signOutNow) };
}
