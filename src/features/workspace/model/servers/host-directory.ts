import { replaceEqualDeep } from '@tanstack/react-query';
import * as Effect from 'effect/Effect';
import { currentText } from '#/i18n/text-bundle';
import { createRemoteAccountRefresh } from '#/team-client/directory/account-refresh';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import type { WorkspaceServer } from '../workspace-types';
import type { HeldWorkspaceStore } from './held-workspace';
import type { KnownHosts } from './known-hosts';
import { serverFromHost, serverKind } from './server-records';

type Needs = {
  held: HeldWorkspaceStore;
  known: KnownHosts;
  listHosts(): Effect.Effect<RemoteHost[], unknown>;
  pairedHostId: string | undefined;
  sortByPreference(servers: readonly WorkspaceServer[]): readonly WorkspaceServer[];
  /** Removes what the phone has of the servers. */
  purge(serverIds: ReadonlySet<string>): void;
  /** The user will not come back to the server. */
  serverLeft(serverId: string): void;
  /** The user no longer looks at what is being loaded. */
  leaveConversations(): void;
};

export type HostDirectory = ReturnType<typeof createHostDirectory>;

/** Keeps the workspace's servers in step with the account's. Nothing is read in the background. */
export function createHostDirectory(needs: Needs) {
  const { held, known, pairedHostId, sortByPreference } = needs;
  const directoryRefresh = createRemoteAccountRefresh(
    Effect.tryPromise({ try: loadHosts, catch: (error) => error }),
  );
  /** Rises when a list that is being read has been overtaken. */
  let directoryGeneration = 0;
  let isDisposed = false;

  async function loadHosts(): Promise<void> {
    directoryGeneration += 1;
    const startedIn = directoryGeneration;
    held.setState({ serverDirectoryState: 'loading', serverDirectoryError: null });
    try {
      const hosts = await runTeamEffect(needs.listHosts());
      if (directoryGeneration !== startedIn) return;
      applyHosts(hosts);
      held.setState({ serverDirectoryState: 'ready' });
    } catch (error) {
      if (!isDisposed && held.getState().serverDirectoryState === 'loading') {
        const { t, errorMessage } = currentText();
        held.setState({
          serverDirectoryState: 'error',
          serverDirectoryError: errorMessage(
            error,
            t('mobile.workspace.error.directoryUnavailable'),
          ),
        });
      }
      throw error;
    }
  }

  const firstServerId = (servers: readonly WorkspaceServer[]) =>
    sortByPreference(servers)[0]?.id ?? null;

  function applyHosts(hosts: readonly RemoteHost[]): void {
    const listed = new Set(hosts.map(({ hostId }) => hostId));
    const gone = held.getState().servers.filter(({ id }) => !listed.has(id));
    needs.purge(new Set(gone.map(({ id }) => id)));
    for (const hostId of listed) known.admit(hostId);
    held.setState(({ servers: before, activeServerId }) => {
      const listedNow = hosts.map((host) =>
        serverFromHost(
          host,
          serverKind(host.hostId, pairedHostId),
          before.find(({ id }) => id === host.hostId),
        ),
      );
      // What has not changed stays the same object: else all that shows a server would be drawn anew.
      const servers = replaceEqualDeep(before, listedNow);
      const isListed = activeServerId !== null && listed.has(activeServerId);
      return { servers, activeServerId: isListed ? activeServerId : firstServerId(servers) };
    });
  }

  /** What is being read now, or was read last, no longer holds. */
  function invalidate(): void {
    directoryGeneration += 1;
    directoryRefresh.invalidate();
  }

  const refresh = () => runTeamEffect(directoryRefresh.refresh(true));

  return {
    /** Reads the account's list now. */
    refresh,

    membershipChanged(): Promise<void> {
      invalidate();
      return refresh();
    },

    /** Lists a server that the user has just joined. One that was listed before keeps its link, and stays online. */
    join(host: RemoteHost): void {
      invalidate();
      known.admit(host.hostId);
      held.setState(({ servers }) => {
        const before = servers.find(({ id }) => id === host.hostId);
        const others = servers.filter((server) => server !== before);
        return { servers: [...others, serverFromHost(host, before?.kind ?? 'remote', before)] };
      });
      // The server is there already; only its logo and the like are still to come.
      refresh().catch(() => {});
    },

    /** For a server that the user has left or removed. */
    forget(serverId: string): void {
      needs.purge(new Set([serverId]));
      invalidate();
      if (held.getState().activeServerId === serverId) needs.leaveConversations();
      held.setState((state) => {
        const servers = state.servers.filter(({ id }) => id !== serverId);
        return {
          servers,
          activeServerId:
            state.activeServerId === serverId ? firstServerId(servers) : state.activeServerId,
          serverDirectoryState: 'ready',
          serverDirectoryError: null,
        };
      });
      needs.serverLeft(serverId);
    },

    setActive: directoryRefresh.setActive,

    dispose(): void {
      directoryGeneration += 1;
      isDisposed = true;
      directoryRefresh.dispose();
    },
  };
}
