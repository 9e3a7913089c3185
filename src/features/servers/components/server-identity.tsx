import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToolsServerAvatar } from '#/features/pages/components/tools-server-avatar';
import { serverStatusLabel } from '#/features/workspace/model/hosts/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { Field, Icon, Press, ProfileHeader, SIZES, themedStyles } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useDisabled } from '#/ui/primitives/fieldset';
import { SERVER_NAME_LENGTH } from '../model/server-identity';
import type { IdentityForm } from '../model/use-identity-form';
import { useDrawerMemberCount } from '../model/use-server-overview';
import { serverPageHref } from './server-settings-rows';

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
  const logo = form?.draft.logo ?? null;
  const name = form?.draft.name.trim() || server.name;
  const avatar = (
    <ToolsServerAvatar
      server={{ id: server.id, name, logoKey: server.logoKey }}
      size={SIZES.profileAvatar}
      logoUri={form && typeof logo !== 'string' ? (logo?.uri ?? null) : undefined}
    />
  );
  const isNameValid = form?.isValid ?? true;
  return (
    <>
      <ProfileHeader
        avatar={
          form ? (
            <LogoButton
              hasLogo={logo !== null}
              disabled={isLocked}
              onPick={form.pickLogo}
              onRemove={() => form.edit({ logo: null })}
            >
              {avatar}
            </LogoButton>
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
                  label: t('mobile.server.settings.members'),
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

const BADGE = 28;

const useLogoStyles = themedStyles((colors) =>
  StyleSheet.create({
    badge: {
      position: 'absolute',
      right: -BADGE / 4,
      bottom: -BADGE / 4,
      width: BADGE,
      height: BADGE,
      borderRadius: BADGE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surface,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.border,
    },
  }),
);

type LogoButtonProps = {
  hasLogo: boolean;
  disabled: boolean;
  onPick: () => void;
  onRemove: () => void;
  children: ReactNode;
};

function LogoButton({ hasLogo, disabled, onPick, onRemove, children }: LogoButtonProps) {
  const { t } = useText();
  const styles = useLogoStyles();
  const isOff = useDisabled(disabled);
  const choose = () => {
    haptics.impact('soft');
    if (!hasLogo) {
      onPick();
      return;
    }
    showWarningAlert('settings', t('mobile.server.settings.logo'), undefined, [
      { text: t('mobile.server.settings.changeLogo'), onPress: onPick },
      { text: t('mobile.server.settings.removeLogo'), style: 'destructive', onPress: onRemove },
      { text: t('common.cancel'), style: 'cancel' },
    ]);
  };
  return (
    <View>
      {children}
      {/* Lies over the logo, which keeps its colours while it can't be changed. */}
      <Press
        accessibilityRole="button"
        accessibilityLabel={t(
          hasLogo ? 'mobile.server.settings.editLogo' : 'mobile.server.settings.addLogo',
        )}
        disabled={isOff}
        onPress={choose}
        style={StyleSheet.absoluteFill}
      >
        {!isOff && (
          <View style={styles.badge}>
            <Icon glyph={GLYPHS.camera} size={SIZES.iconSmall} tone="accentText" />
          </View>
        )}
      </Press>
    </View>
  );
}
