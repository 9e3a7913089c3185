/*
 * Draws the head of a server's page: logo, name, status and member count, with a name field
 * beneath for those who can change it. The draft in `form` feeds both the header and the field, so
 * an edit shows in the header before it is saved. Without a form the same header is drawn from the
 * server alone, and the logo can't be pressed.
 */
import { PhotoButton, type PhotoTexts } from '#/features/pages/components/photo-button';
import { ToolsServerAvatar } from '#/features/pages/components/tools-server-avatar';
import { serverStatusLabel } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { ProfileHeader } from '#/ui/blocks/cards';
import { Field } from '#/ui/blocks/field';
import { SIZES } from '#/ui/tokens';
import { SERVER_NAME_LENGTH } from '../model/server-identity';
import type { IdentityForm } from '../model/use-identity-form';
import { useDrawerMemberCount } from '../model/use-server-overview';
import { serverPageHref } from './server-settings-rows';

const LOGO_TEXTS: PhotoTexts = {
  add: 'mobile.server.settings.addLogo',
  edit: 'mobile.server.settings.editLogo',
  title: 'mobile.server.settings.logo',
  change: 'mobile.server.settings.changeLogo',
  remove: 'mobile.server.settings.removeLogo',
};

/**
 * `note` is drawn as the hint of the name field, so it is not seen when `form` is null. `isLocked`
 * stops the logo button and the field but leaves the draft visible.
 */
export type ServerIdentityProps = {
  server: WorkspaceServer;
  /** The user has left it: only what they have typed is still to be seen. */
  isLeft: boolean;
  /** Its name and logo as typed and picked; null for those who can't change them. */
  form: IdentityForm | null;
  /** Neither can be changed now. */
  isLocked: boolean;
  /** Why they can't be saved now. */
  note?: string;
};

/** Who a server is: its logo, its name, and how it stands. */
export function ServerIdentity({ server, isLeft, form, isLocked, note }: ServerIdentityProps) {
  const { t, format } = useText();
  const count = useDrawerMemberCount(server.id);
  // A draft logo has three forms: a string, a picked photo with a `uri`, or null for none. A
  // string passes no `logoUri`, which leaves the avatar with the server's `logoKey`; a photo
  // passes its `uri`, and null passes null, so that a removed logo is not mistaken for an
  // unchanged one.
  const logo = form?.draft.logo ?? null;
  // A blank draft falls back to the saved name, so the header is not left without a title. Typing
  // "  Lab " shows "Lab" here, while the field keeps the spaces as typed.
  const name = form?.draft.name.trim() || server.name;
  const avatar = (
    <ToolsServerAvatar
      server={{ id: server.id, name, logoKey: server.logoKey }}
      size={SIZES.profileAvatar}
      logoUri={form && typeof logo !== 'string' ? (logo?.uri ?? null) : undefined}
    />
  );
  // With no form there is nothing to check, so the name counts as valid.
  const isNameValid = form?.isValid ?? true;
  return (
    <>
      <ProfileHeader
        avatar={
          form ? (
            <PhotoButton
              hasPhoto={logo !== null}
              texts={LOGO_TEXTS}
              disabled={isLocked}
              onPick={form.pickLogo}
              onRemove={() => form.edit({ logo: null })}
            >
              {avatar}
            </PhotoButton>
          ) : (
            avatar
          )
        }
        title={name}
        subtitle={isLeft ? undefined : serverStatusLabel(server, t)}
        stats={
          count === null || isLeft
            ? []
            : [
                {
                  label: t(
                    count === 1 ? 'mobile.server.route.member' : 'mobile.server.settings.members',
                  ),
                  value: format.number(count),
                  onPress: () => openPage(serverPageHref(server.id, 'members')),
                },
              ]
        }
      />
      {form && (
        <Field
          label={t('mobile.server.settings.name')}
          value={form.draft.name}
          autoCapitalize="words"
          maxLength={SERVER_NAME_LENGTH.max}
          editable={!isLocked}
          hint={note}
          error={
            isNameValid ? undefined : t('mobile.server.settings.nameLength', SERVER_NAME_LENGTH)
          }
          onChangeText={(typed) => form.edit({ name: typed })}
        />
      )}
    </>
  );
}
