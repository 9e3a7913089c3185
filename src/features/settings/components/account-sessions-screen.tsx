/*
 * Lists the sessions of the account and lets the user end those of other phones. The screen draws
 * what useAccountSessions reads, and a press on a row goes back to its disconnect, which asks,
 * revokes and then reads the list again. One change object holds the progress and the error for
 * the whole list, so all rows are disabled while one session is being ended.
 */
import {
  listMobileAccountSessions,
  type MobileAccountSession,
  revokeMobileAccountSession,
} from '#/features/auth/api/mobile-auth/account-devices';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import { useAccountRead } from '#/features/auth/model/use-account-read';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { readState } from '#/features/pages/model/page-state';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The devices on which the account is signed in. Other phones can be signed out here. */
export function AccountSessionsScreen() {
  const { t } = useText();
  const { sessions, change, disconnect } = useAccountSessions();
  // Undefined until a list has been read, which is not the same as empty: only a list of length 0
  // brings up the empty state.
  const { data: devices, refetch } = sessions;
  const state = readState(sessions);
  // A pull to refresh also drops the error of an earlier disconnect, which would otherwise stay
  // above a fresh list.
  const refresh = () => {
    change.forgetError();
    return refetch();
  };
  return (
    <SettingsPage
      title={t('mobile.app.route.accountSessions')}
      obstacle={state === 'ready' ? null : state}
      texts={{ failed: 'mobile.settings.sessions.updateFailed' }}
      onRefresh={refresh}
      form={change}
    >
      {devices?.length === 0 && (
        <EmptyState glyph={GLYPHS.devices} title={t('mobile.settings.sessions.empty')} />
      )}
      {devices && devices.length > 0 && (
        <ToolsSection title={t('mobile.settings.sessions.title')}>
          {devices.map((device) => (
            <DeviceRow
              key={device.sessionId}
              device={device}
              disabled={change.isBusy}
              onPress={() => disconnect(device)}
            />
          ))}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}

/**
 * One session as a row. It can be pressed, and has a chevron, only if it can be disconnected from
 * here.
 */
function DeviceRow({
  device,
  disabled,
  onPress,
}: {
  device: MobileAccountSession;
  disabled: boolean;
  onPress: () => void;
}) {
  const { t, format } = useText();
  const { name, kind, current, hostedServer } = device;
  const isPhone = kind === 'mobile';
  // The phone in use is left out, so of this phone, another phone and a desktop only the second
  // can be pressed.
  const canDisconnect = isPhone && !current;
  const ownKind = isPhone
    ? 'mobile.settings.sessions.kindMobile'
    : 'mobile.settings.sessions.kindDesktop';
  // A hosted server is named as such whatever its kind; any other session that is not 'mobile'
  // counts as a desktop.
  const details = {
    kind: t(hostedServer ? 'mobile.settings.sessions.kindHostedServer' : ownKind),
    date: format.date(device.lastActiveAt, {
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    }),
  };
  const subtitle = () => {
    // Must come first: the phone in use is a phone too, and would otherwise get the text of a row
    // that can be disconnected.
    if (current) return t('mobile.settings.sessions.rowCurrent', details);
    return isPhone
      ? t('mobile.settings.sessions.rowRevocable', details)
      : t('mobile.settings.sessions.row', details);
  };
  return (
    <Row
      leading={<IconTile glyph={isPhone ? GLYPHS.phone : GLYPHS.devices} />}
      title={name}
      subtitle={subtitle()}
      wrap
      disabled={disabled}
      chevron={canDisconnect}
      onPress={canDisconnect ? onPress : undefined}
    />
  );
}

function useAccountSessions() {
  const { t } = useText();
  const withSession = useAccountCall();
  const change = useChange();

  // The query scope is part of the key, so that a list cached under one scope does not turn up
  // under another.
  const sessions = useAccountRead(
    queryKeys.accountSessions(useQueryScope()),
    listMobileAccountSessions,
  );
  const { refetch } = sessions;

  async function disconnect(device: MobileAccountSession): Promise<void> {
    const { name, sessionId } = device;
    const question = {
      title: t('mobile.settings.sessions.disconnectTitle', { name }),
      body: t('mobile.settings.sessions.disconnectBody'),
      yes: t('mobile.settings.sessions.disconnect'),
    };
    // Nothing has been sent or marked as busy yet, so a "no" leaves no trace.
    if (!(await askFirst(question))) return;
    const revoke = () => withSession((current) => revokeMobileAccountSession(current, device));
    const hasWorked = await change.run(revoke, {
      failed: 'mobile.settings.sessions.updateFailed',
      // Tells from a fresh list whether the session is gone, even if the revoke call itself gave
      // no clear answer. With sessions A and B and B to be ended, a list of only A gives true, and
      // so does an empty one; no list at all gives false. A failed read has to throw, or an old
      // list could pass for an answer.
      async isGone() {
        const { data } = await refetch({ throwOnError: true });
        return data?.every((other) => other.sessionId !== sessionId) ?? false;
      },
    });
    // Takes the ended session off the list. Nobody waits for this read, so the change is over
    // before it returns.
    if (hasWorked) void refetch();
  }
  return { sessions, change, disconnect };
}
