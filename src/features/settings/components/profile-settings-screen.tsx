/*
 * Shows the user's photo, name and email, with the ways to the account's sessions and out of the
 * account. Photo and name go through useProfileForm, signing out through useSignOut, and the
 * controls are disabled while either of them is busy. The page gets the form for the name, whereas
 * an error in signing out shows beside its own row.
 */
import { PROFILE_NAME_LIMIT } from '#/contracts/values/account-text-rules';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { mobileUserName } from '#/features/auth/model/mobile-user-name';
import { PhotoButton, type PhotoTexts } from '#/features/pages/components/photo-button';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { ProfileHeader } from '#/ui/blocks/cards';
import { Field } from '#/ui/blocks/field';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import { useProfileForm } from '../model/use-profile-form';
import { useSignOut } from '../model/use-sign-out';

/**
 * Text keys and not texts, since there is no translation function outside a component.
 */
const PHOTO_TEXTS: PhotoTexts = {
  add: 'mobile.settings.profile.addPhoto',
  edit: 'mobile.settings.profile.editPhoto',
  title: 'mobile.settings.profile.photo',
  change: 'mobile.settings.profile.changePhoto',
  remove: 'mobile.settings.profile.removePhoto',
};

/** Who the user is to others: their photo and their name. And the way out of the account. */
export function ProfileSettingsScreen() {
  // Without a session there is nothing to show, for instance once the user has signed out. The
  // form is a component of its own so that its hooks can count on a user.
  const { session } = useMobileSession();
  return session && <ProfileForm session={session} />;
}

function ProfileForm({ session }: { session: MobileSession }) {
  const { t } = useText();
  // A photo address that is only a path is completed with apiUrl; a full address stays as it is.
  const { apiUrl, user } = session;
  const form = useProfileForm(user);
  const leaving = useSignOut();
  // Name and photo share the form's busy state, so a photo on its way also locks the name field
  // and the sign-out row. Signing out locks the form in turn, so that no edit starts in a session
  // that is about to end.
  const isOff = form.isBusy || leaving.isBusy;
  // Taken from the saved user and not from the draft, so the header does not follow the typing.
  const name = mobileUserName(user);
  return (
    <SettingsPage title={t('mobile.app.route.profile')} form={form}>
      <ProfileHeader
        avatar={
          <PhotoButton
            hasPhoto={user.avatarUrl !== null}
            texts={PHOTO_TEXTS}
            disabled={isOff}
            onPick={form.pickPhoto}
            onRemove={form.removePhoto}
          >
            <Avatar
              label={name}
              id={user.id}
              size={SIZES.profileAvatar}
              imageUri={user.avatarUrl ? new URL(user.avatarUrl, apiUrl).href : undefined}
            />
          </PhotoButton>
        }
        title={name}
      />
      <Field
        label={t('mobile.settings.profile.name')}
        placeholder={t('mobile.settings.profile.namePlaceholder')}
        value={form.draft.name}
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="done"
        editable={!isOff}
        error={nameErrorText()}
        onChangeText={(typed) => form.edit({ name: typed })}
        onSubmitEditing={form.save}
      />
      <ToolsSection title={t('mobile.settings.profile.email')}>
        <Row title={user.email} wrap />
      </ToolsSection>
      <ToolsSection title={t('mobile.settings.profile.security')}>
        <LinkRow
          glyph={GLYPHS.devices}
          title={t('mobile.settings.profile.accountSessions')}
          href="/settings/sessions"
          disabled={isOff}
        />
      </ToolsSection>
      <ToolsSection error={leaving.error ?? undefined}>
        <Row
          leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
          title={t('mobile.settings.profile.signOut')}
          wrap
          destructive
          disabled={isOff}
          onPress={leaving.signOut}
        />
      </ToolsSection>
    </SettingsPage>
  );

  // An unchanged name has an empty nameError, so a stored name that breaks today's rules is not
  // marked before the user edits it.
  function nameErrorText(): string | undefined {
    if (!form.nameError) return undefined;
    // Any error but 'unsafe' is reported as one of length, with the limit filled in.
    return form.nameError === 'unsafe'
      ? t('mobile.settings.profile.nameUnsafe')
      : t('mobile.settings.profile.nameLength', { max: PROFILE_NAME_LIMIT });
  }
}
