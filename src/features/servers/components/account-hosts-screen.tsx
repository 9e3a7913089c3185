import { router } from 'expo-router';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useText } from '#/i18n/text-bundle';
import { errorReference } from '#/shared/lib/error-reference';
import { showFailureAlert, showWarningAlert } from '#/shared/lib/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import type { ConnectionManager, LinkPhase } from '#/team-client/links/link-types';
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
  StatusLine,
} from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ColorToken } from '#/ui/tokens';
import { useAccountHosts, useLinkStatus } from '../model/account-hosts';

/** The account's hosts with the state of their connections, and the way out of the account. */
export function AccountHostsScreen() {
  const { session, sessionScope } = useMobileSession();
  return session && <AccountHosts key={sessionScope} session={session} />;
}

function AccountHosts({ session }: { session: MobileSession }) {
  const { t, errorMessage } = useText();
  const { hosts, manager, refresh, isRefreshing } = useAccountHosts(session);
  const { data, error, isPending } = hosts;
  return (
    <Screen
      header={<Header title={t('mobile.server.drawer.title')} mark />}
      onRefresh={refresh}
      refreshing={isRefreshing && !isPending}
    >
      {isPending && <Skeleton rows={3} leading="icon" />}
      {error && !data && (
        <ErrorState
          message={errorMessage(error, t('mobile.server.drawer.actionFailed'))}
          reference={errorReference(error) ?? undefined}
          onRetry={refresh}
        />
      )}
      {data?.length === 0 && (
        <EmptyState
          glyph={GLYPHS.layers}
          title={t('mobile.agent.home.noServers')}
          body={t('mobile.agent.home.noServersBody')}
        />
      )}
      {data?.[0] && (
        <>
          <OfflineNote manager={manager} hostId={data[0].hostId} />
          <List>
            {data.map((host) => (
              <HostRow key={host.hostId} host={host} manager={manager} />
            ))}
          </List>
        </>
      )}
      <AccountSection email={session.user.email} />
    </Screen>
  );
}

const PHASE_TONES: Record<LinkPhase, ColorToken> = {
  idle: 'text3',
  connecting: 'accentText',
  online: 'ok',
  reconnecting: 'warn',
  'waiting-for-host': 'warn',
  offline: 'text3',
  failed: 'bad',
};

/** Without a network, all links say the same. */
function OfflineNote({ manager, hostId }: { manager: ConnectionManager; hostId: string }) {
  const { phase, message } = useLinkStatus(manager, hostId);
  return phase === 'offline' && <Note tone="warn">{message}</Note>;
}

function HostRow({ host, manager }: { host: RemoteHost; manager: ConnectionManager }) {
  const { t, sourceText } = useText();
  const { phase, message } = useLinkStatus(manager, host.hostId);
  const state = t(
    phase === 'online' ? 'mobile.workspace.status.online' : 'mobile.workspace.status.notConnected',
  );
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.monitor} />}
      title={host.name}
      wrap
      subtitle={
        <StatusLine
          wrap
          tone={PHASE_TONES[phase]}
          label={message && phase !== 'offline' ? sourceText(message) : state}
        />
      }
    />
  );
}

function AccountSection({ email }: { email: string }) {
  const { t, errorMessage } = useText();
  const { signOut } = useMobileSession();

  const leave = () =>
    signOut().catch((error) => {
      const title = t('mobile.start.me.signOutFailed');
      haptics.notification('error');
      showFailureAlert(error, 'settings', title, errorMessage(error, ''));
    });

  const confirm = () =>
    showWarningAlert(
      'settings',
      t('mobile.settings.profile.signOutTitle'),
      t('mobile.settings.profile.signOutBody'),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('mobile.settings.profile.signOut'), style: 'destructive', onPress: leave },
      ],
    );

  return (
    <>
      <SectionLabel title={t('mobile.start.me.account')} />
      <List>
        <Row leading={<IconTile glyph={GLYPHS.user4} />} title={email} wrap />
        <Row
          leading={<IconTile glyph={GLYPHS.devices} />}
          title={t('mobile.app.route.accountSessions')}
          chevron
          onPress={() => {
            haptics.impact('soft');
            router.push('/settings/sessions');
          }}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
          title={t('mobile.settings.profile.signOut')}
          destructive
          onPress={confirm}
        />
      </List>
    </>
  );
}
