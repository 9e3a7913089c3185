import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { RegistryOperation } from '#/contracts/providers/agent-registry';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { READ_ANEW } from '#/shared/lib/query-states';
import { type AskedInstall, installNow, isUnderWay } from './agent-registry';
import { reachable } from './reachable';

export type AgentRegistryAdmin = ProviderAdmin['registry'];

const POLL_MS = 1000;

/**
 * Follows what a server installs from the registry, whoever asked for it. `onEnd` hears how the server says that
 * it ended, and the install counts as running until that is done.
 */
export function useInstallStatus(
  serverId: string,
  registry: AgentRegistryAdmin,
  onEnd: (end: RegistryOperation | undefined) => Promise<unknown>,
) {
  const [asked, setAsked] = useState<AskedInstall | null>(null);
  const [followed, setFollowed] = useState<string | null>(null);
  const status = useQuery({
    ...READ_ANEW,
    queryKey: queryKeys.agentRegistry(useQueryScope(), serverId, 'status'),
    queryFn: () => reachable(registry).status(),
    enabled: registry !== null,
    refetchInterval: followed !== null && POLL_MS,
  });
  const { data: operations = [], dataUpdatedAt } = status;
  const running = installNow({ operations, readAt: dataUpdatedAt }, asked, followed);
  if (followed === null && running !== null) setFollowed(running);

  const settle = useLatestCallback(async (registryId: string) => {
    await onEnd(operations.find((operation) => operation.registryId === registryId));
    setFollowed((current) => (current === registryId ? null : current));
  });
  const hasEnded = followed !== null && running !== followed;
  useEffect(() => {
    if (hasEnded) void settle(followed);
  }, [hasEnded, followed]);

  return {
    status,
    installing: followed,
    /** Asks the server whether it installs this one now. */
    async isRunning(registryId: string): Promise<boolean> {
      const { data = [] } = await status.refetch({ throwOnError: true });
      return isUnderWay(data, registryId);
    },

    /** The request for an install goes out. */
    ask: (registryId: string) => setAsked({ registryId, answeredAt: null }),
    /** The server has taken it: from now on, what it tells is about this install. */
    hearAnswer(registryId: string): void {
      setAsked({ registryId, answeredAt: Date.now() });
      void status.refetch();
    },
    /** The request has failed, and nothing is installed. */
    giveUp(): void {
      setAsked(null);
      setFollowed(null);
    },
  };
}
