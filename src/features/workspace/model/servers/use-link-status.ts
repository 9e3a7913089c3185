/*
 * Turns what the connection manager knows of a server's link into state that a screen can render,
 * and into one line of text. `followLink` wraps the manager as a store that React can subscribe
 * to, `useLinkStatus` keeps one such store per server, and `useServerLinkText` picks the words
 * from the phase it gets there.
 */
import { useMemo, useSyncExternalStore } from 'react';
import { connectionManagerFor } from '#/features/auth/api/app-connection-manager';
import { useText } from '#/i18n/text-bundle';
import type { ConnectionManager, LinkStatus } from '#/team-client/links/link-types';
import { useMobileWorkspaceActions } from '../use-mobile-workspace';
import type { WorkspaceServer } from '../workspace-types';
import { serverStatusLabel } from './server-records';

/**
 * Capabilities are compared by position: the same ones in another order count as a change.
 */
function sameLink(one: LinkStatus, other: LinkStatus): boolean {
  return (
    one === other ||
    (one.phase === other.phase &&
      one.since === other.since &&
      one.message === other.message &&
      one.relayed === other.relayed &&
      one.protocolVersion === other.protocolVersion &&
      one.capabilities.length === other.capabilities.length &&
      one.capabilities.every((capability, index) => capability === other.capabilities[index]))
  );
}

function followLink(manager: ConnectionManager, serverId: string) {
  let held = manager.status(serverId);
  return {
    subscribe: (listener: () => void) => manager.subscribeStatus(serverId, listener),
    read(): LinkStatus {
      const status = manager.status(serverId);
      // React compares snapshots by identity. If `status` were a new object on each read,
      // returning it as it is would render without end.
      if (!sameLink(held, status)) held = status;
      return held;
    },
  };
}

/** How the link to a server stands. The same object while nothing that a screen shows has changed. */
export function useLinkStatus(serverId: string): LinkStatus {
  const { teamDirectory } = useMobileWorkspaceActions();
  // A new `subscribe` on each render would make React subscribe again each time, and `held` would
  // be lost.
  const { subscribe, read } = useMemo(
    () => followLink(connectionManagerFor(teamDirectory), serverId),
    [teamDirectory, serverId],
  );
  return useSyncExternalStore(subscribe, read, read);
}

/** The server's link in one line. */
export function useServerLinkText(server: WorkspaceServer): string {
  const { t, sourceText } = useText();
  const { phase, message } = useLinkStatus(server.id);
  switch (phase) {
    case 'offline':
      return t('mobile.home.link.offline');
    case 'waiting-for-host':
      return t(`mobile.home.link.${server.isStarting ? 'starting' : 'waitingForHost'}`);
    case 'connecting':
    case 'reconnecting':
      return t(`mobile.home.link.${server.isStarting ? 'starting' : 'reconnecting'}`);
    default: {
      // An empty `message` still wins over `connectionMessage`, since `??` passes over null and
      // undefined alone; the line is then the status label.
      const said = message ?? server.connectionMessage;
      return said ? sourceText(said) : serverStatusLabel(server, t);
    }
  }
}
