import { useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useState } from 'react';
import {
  listMobileAccountSessions,
  type MobileAccountSession,
  revokeMobileAccountSession,
} from '#/features/auth/api/mobile-auth/account-devices';
import { MobileSessionExpiredError } from '#/features/auth/api/mobile-auth/auth-errors';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import {
  EmptyState,
  ErrorState,
  Header,
  IconTile,
  List,
  Note,
  Row,
  Screen,
  SectionLabel,
  Skeleton,
} from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';

const MOST_RETRIES = 2;

/** The devices on which the account is signed in. Other phones can be signed out here. */
export function AccountSessionsScreen() {
  const { t } = useText();
  const { query, disconnecting, disconnectFailed, disconnect, refresh } = useAccountSessions();
  const { data: devices, isPending, isError, isFetching } = query;

  const confirm = (device: MobileAccountSession) =>
    showWarningAlert(
      'settings',
      t('mobile.settings.sessions.disconnectTitle', { name: device.name }),
      t('mobile.settings.sessions.disconnectBody'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('mobile.settings.sessions.disconnect'),
          style: 'destructive',
          onPress: () => disconnect(device),
        },
      ],
    );

  return (
    <Screen
      header={<Header title={t('mobile.app.route.accountSessions')} back />}
      onRefresh={refresh}
      refreshing={isFetching && !isPending}
    >
      <SectionLabel title={t('mobile.settings.sessions.title')} />
      {isPending && <Skeleton rows={3} leading="icon" />}
      {isError && !devices && (
        <ErrorState message={t('mobile.settings.sessions.updateFailed')} onRetry={refresh} />
      )}
      {devices?.length === 0 && (
        <EmptyState glyph={GLYPHS.devices} title={t('mobile.settings.sessions.empty')} />
      )}
      {devices && devices.length > 0 && (
        <List>
          {devices.map((device) => (
            <DeviceRow
              key={device.sessionId}
              device={device}
              disabled={disconnecting}
              onPress={() => confirm(device)}
            />
          ))}
        </List>
      )}
      {devices && (isError || disconnectFailed) && (
        <Note tone="bad">{t('mobile.settings.sessions.updateFailed')}</Note>
      )}
    </Screen>
  );
}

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
  const canDisconnect = isPhone && !current;
  const ownKind = isPhone
    ? 'mobile.settings.sessions.kindMobile'
    : 'mobile.settings.sessions.kindDesktop';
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
  const { session, handleSessionError } = useMobileSession();
  const { isBusy: disconnecting, run } = useOneAtATime();
  const [disconnectFailed, setDisconnectFailed] = useState(false);

  /** A session that the service has ended ends in the app, too. */
  async function withSession<Result>(
    call: (current: MobileSession) => Promise<Result>,
  ): Promise<Result> {
    if (!session) throw new MobileSessionExpiredError();
    try {
      return await call(session);
    } catch (error) {
      handleSessionError(error, session);
      throw error;
    }
  }

  const query = useQuery({
    queryKey: queryKeys.accountSessions(useQueryScope()),
    enabled: session !== null,
    queryFn: ({ signal }) => withSession((current) => listMobileAccountSessions(current, signal)),
    retry: (failures, error) =>
      !(error instanceof MobileSessionExpiredError) && failures < MOST_RETRIES,
  });
  const { refetch } = query;
  useFocusEffect(() => {
    refetch({ cancelRefetch: false });
  });

  async function disconnect(device: MobileAccountSession): Promise<void> {
    try {
      await withSession((current) => revokeMobileAccountSession(current, device));
      haptics.notification('success');
      setDisconnectFailed(false);
      refetch();
    } catch {
      // Also shown when the list itself cannot be loaded: the user does the same about both.
      haptics.notification('error');
      setDisconnectFailed(true);
    }
  }

  return {
    query,
    disconnecting,
    disconnectFailed,
    refresh(): void {
      setDisconnectFailed(false);
      refetch();
    },
    disconnect: (device: MobileAccountSession) => run(() => disconnect(device)),
  };
}
