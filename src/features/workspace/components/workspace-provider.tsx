import { useQueryClient } from '@tanstack/react-query';
import {
  type ComponentType,
  type PropsWithChildren,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { useStore } from 'zustand';
import { setAccountListeners } from '#/features/auth/api/app-connection-manager';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { ErrorBoundary } from '#/ui/blocks/error-boundary';
import { connectAccount } from '../api/account-connection';
import { connectWorkspace } from '../api/connect-workspace';
import { type AccountWorkspace, createAccountWorkspace } from '../model/account-workspace';
import { RecoveryCountdownContext } from '../model/servers/recovery-countdowns';
import { useServerOrder } from '../model/servers/server-order';
import { createWorkspaceView } from '../model/servers/workspace-view';
import type { SurroundingsProps } from '../model/surroundings';
import type { WorkspaceValue } from '../model/workspace-value-types';
import { NotificationLevelsSync } from './notification-levels-sync';
import { ServerLink } from './server-link';
import { WorkspaceContexts } from './workspace-contexts';

type Props = {
  /** Keeps what the phone shows outside the app in step with the workspace. */
  Surroundings: ComponentType<SurroundingsProps>;
  /** The user has left the server for good, or has removed it. */
  onServerLeft(serverId: string): void;
};

/**
 * The signed-in account's servers, for every screen below. Key it by the account: another one begins
 * with nothing of this.
 */
export function MobileWorkspaceProvider({
  children,
  Surroundings,
  onServerLeft,
}: PropsWithChildren<Props>) {
  const { session } = useMobileSession();
  if (!session) {
    throw new Error('MobileWorkspaceProvider requires a signed-in mobile session.');
  }
  const [account] = useState(() => createAccountWorkspace(session));
  const held = useStore(account.held);
  const serversWithAgents = useSyncExternalStore(
    account.liveState.subscribe,
    () => account.liveState.get().agentListLoaded,
  );
  const { workspace, orderedServers } = useConnectedWorkspace(account, session, onServerLeft);
  const { manager, links, actions, checks } = workspace;

  const [viewOf] = useState(createWorkspaceView);
  const value = useMemo(
    (): WorkspaceValue => ({
      ...checks,
      ...viewOf(held, orderedServers),
      serversWithAgents,
      ...actions,
    }),
    [checks, viewOf, held, orderedServers, serversWithAgents, actions],
  );
  return (
    <WorkspaceContexts value={value} actions={actions}>
      <RecoveryCountdownContext value={account.recoveryCountdowns}>
        {children}
        {held.servers.map(({ id, publicKey }) =>
          publicKey === '' ? null : (
            <ServerLink key={id} hostId={id} publicKey={publicKey} manager={manager} {...links} />
          ),
        )}
        {/* In time for the first thing that a server tells. */}
        <ErrorBoundary of={orderedServers}>
          <Surroundings account={account} session={session} orderedServers={orderedServers} />
        </ErrorBoundary>
        <AfterFirstFrame>
          <NotificationLevelsSync servers={held.servers} />
        </AfterFirstFrame>
      </RecoveryCountdownContext>
    </WorkspaceContexts>
  );
}

/** When the session is renewed, what is known stays, and every server is connected anew. */
function useConnectedWorkspace(
  account: AccountWorkspace,
  session: MobileSession,
  onServerLeft: Props['onServerLeft'],
) {
  const { apiUrl, user, host } = session;
  const queryClient = useQueryClient();
  const queryScope = useQueryScope();
  const { refreshProfile } = useMobileSession();
  const servers = useStore(account.held, (held) => held.servers);
  const order = useServerOrder(apiUrl, user.id, host?.hostId, servers);

  const connect = () => ({
    queryScope,
    workspace: connectWorkspace(account, {
      ...connectAccount(session, () => void refreshProfile()),
      userId: user.id,
      pairedHostId: host?.hostId,
      queryClient,
      queryScope,
      sortByPreference: order.sortByPreference,
      reorderServers: order.reorderServers,
      onServerLeft,
    }),
  });
  const [connected, setConnected] = useState(connect);
  const connectAnew = useLatestCallback(() => setConnected(connect()));
  // Not while drawing: the servers tell at once that their connections have ended.
  useEffect(() => {
    if (connected.queryScope !== queryScope) connectAnew();
  }, [connected, queryScope]);
  const { workspace } = connected;
  useEffect(() => {
    // A list that can't be read now is read again later.
    const membership = () => workspace.links.onMembershipChanged().catch(() => {});
    setAccountListeners({ membership });
    const stop = workspace.start();
    return () => {
      stop();
      setAccountListeners({});
    };
  }, [workspace]);
  return { workspace, orderedServers: order.orderedServers };
}
