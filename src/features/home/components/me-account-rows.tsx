/*
 * Lists links to the account pages and ends with a row that signs the user out. The links only
 * navigate, while signing out runs through useSignOut, whose busy flag and error come back into
 * this list.
 */
import { useSignOut } from '#/features/settings/model/use-sign-out';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The account, and the way out of it. */
export function AccountRows() {
  const { t } = useText();
  // While isBusy holds, the row is disabled, so a second press cannot start another sign-out. A
  // null error means there is nothing to tell; any other value ungroups the list and puts a note
  // under it.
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
