/*
 * Ties the link of one server to the life of a component that renders nothing. An effect binds the
 * link on mount, and binds it anew when the host, the key or another dependency changes.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { markHostQueriesStale } from '../model/events/event-query-sync';
import { MobileConnectionAnalytics } from '../model/servers/connection-analytics';
import { bindServerLink, type LinkOwner } from '../model/servers/link-binding';

type Props = Omit<LinkOwner, 'onOutdated'> & {
  hostId: string;
  /** A server with another key is connected anew. */
  publicKey: string;
  manager: ConnectionManager;
  register(serverId: string, reconnect: (() => void) | null): void;
};

/** Keeps one server connected for as long as it stands there, and draws nothing. */
export function ServerLink({ hostId, publicKey, manager, register, ...owner }: Props): null {
  const queryClient = useQueryClient();
  const [analytics] = useState(() => new MobileConnectionAnalytics());
  // The rest props are a new object on each render, so `owner` as a dependency would rebind the
  // link every time. The effect reads the newest one through this getter instead.
  const latestOwner = useLatestCallback(() => owner);

  useEffect(
    () =>
      bindServerLink({
        hostId,
        publicKey,
        manager,
        register,
        analytics,
        owner: {
          load: (...load) => latestOwner().load(...load),
          onStatus: (...status) => latestOwner().onStatus(...status),
          onTeamEvent: (...event) => latestOwner().onTeamEvent(...event),
          // Async, so that the caller gets a promise even when the owner has no such handler.
          onMembershipChanged: async () => latestOwner().onMembershipChanged?.(),
          onOutdated: (serverId) => markHostQueriesStale(queryClient, serverId),
        },
      }),
    [hostId, publicKey, manager, register, analytics, queryClient],
  );
  return null;
}
