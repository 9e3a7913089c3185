/*
 * Lists the account's servers with the state of their links, lets one be made active, and offers
 * the sessions page and signing out below. The workspace gives the servers and the state of their
 * directory; while there are no servers, that state chooses between a skeleton, an error and an
 * empty page. A connection failure takes one of two ways: if all servers share it, a note above
 * the list tells it and the rows keep silent, otherwise each row tells its own. Signing out passes
 * through a warning first.
 */
import { router } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspace,
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { serverStatusLabel } from '#/features/workspace/model/hosts/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { showFailureAlert, showWarningAlert } from '#/shared/lib/failure-alert';
import { haptics } from '#/shared/lib/haptics';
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

/**
 * The account's hosts with the state of their connections, to choose the active one from, and the way out of
 * the account. The content stands above them.
 */
export function AccountHostsScreen({ children }: { children?: ReactNode }) {
  const { t, sourceText } = useText();
  const { session } = useMobileSession();
  const { servers, serverDirectoryState, serverDirectoryError, refreshServers } =
    useMobileWorkspace();
  // Covers only a refresh that was started here, by pulling or by trying again, not a load that
  // began elsewhere.
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    // What went wrong stands on the screen.
    await refreshServers().catch(() => {});
    // Reached after a failure too, since the catch above swallows the rejection; without it the
    // page would keep refreshing.
    setRefreshing(false);
  };
  // A shared connection failure goes before the directory's error. It is a source text and has to
  // pass through `sourceText`, while the directory's error is shown as it comes.
  const shared = sharedFailure(servers);
  const note = shared ? sourceText(shared) : serverDirectoryError;
  return (
    <Screen
      header={<Header title={t('mobile.server.drawer.title')} mark />}
      onRefresh={refresh}
      refreshing={isRefreshing}
    >
      {children}
      {servers.length === 0 && serverDirectoryState === 'loading' && (
        <Skeleton rows={3} leading="icon" />
      )}
      {servers.length === 0 && serverDirectoryError && (
        <ErrorState message={serverDirectoryError} onRetry={refresh} />
      )}
      {servers.length === 0 && serverDirectoryState === 'ready' && (
        <EmptyState
          glyph={GLYPHS.layers}
          title={t('mobile.agent.home.noServers')}
          body={t('mobile.agent.home.noServersBody')}
        />
      )}
      {servers.length > 0 && (
        <>
          {note && <Note tone="warn">{note}</Note>}
          <List>
            {servers.map((server) => (
              <HostRow key={server.id} server={server} hidesFailure={shared !== null} />
            ))}
          </List>
        </>
      )}
      {session && <AccountSection email={session.user.email} />}
    </Screen>
  );
}

/** Without a network, all links say the same: once is enough. */
function sharedFailure(servers: readonly WorkspaceServer[]): string | null {
  // An empty list leaves `message` undefined and gives null. So does a single server, whose own
  // row tells its failure. Of three servers, two with the same message and one without a failure
  // give null as well, because `every` meets a different value.
  const [message, ...others] = servers.map(({ connectionFailure }) => connectionFailure?.message);
  return message && others.length > 0 && others.every((other) => other === message)
    ? message
    : null;
}

/**
 * Typed as a full record, so a new state doesn't compile until it has a tone.
 */
const TONES: Record<WorkspaceServer['state'], ColorToken> = {
  unknown: 'text3',
  connecting: 'accentText',
  online: 'ok',
  offline: 'warn',
  error: 'bad',
};

type HostRowProps = { server: WorkspaceServer; hidesFailure: boolean };

function HostRow({ server, hidesFailure }: HostRowProps) {
  const { t, sourceText } = useText();
  const { selectServer } = useMobileWorkspaceActions();
  const isActive = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id === server.id);
  // A failure that isn't hidden takes the place of the status label. The tone still follows
  // `state`, so a row whose failure is told above keeps its colour.
  const failure = server.connectionFailure?.message;
  return (
    <Row
      selected={isActive}
      onPress={() => selectServer(server.id)}
      leading={<IconTile glyph={GLYPHS.monitor} />}
      title={server.name}
      wrap
      subtitle={
        <StatusLine
          wrap
          tone={TONES[server.state]}
          label={failure && !hidesFailure ? sourceText(failure) : serverStatusLabel(server, t)}
        />
      }
    />
  );
}

function AccountSection({ email }: { email: string }) {
  const { t, errorMessage } = useText();
  const { signOut } = useMobileSession();

  // Takes care of failure only: the user feels it and gets an alert whose title is fixed and whose
  // message is made from the error.
  const leave = () =>
    signOut().catch((error) => {
      const title = t('mobile.start.me.signOutFailed');
      haptics.notification('error');
      showFailureAlert(error, 'settings', title, errorMessage(error, ''));
    });

  // Nothing is signed out before the destructive button is pressed; the cancel button has no
  // handler and just closes the alert.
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
