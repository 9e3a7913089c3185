import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { isAccountUsage } from '#/contracts/agents/agent-status';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { queueFromHost } from '../conversations/host-messages';
import type { AgentEventOf } from '../live-types';
import { type PlanLimits, withUsageEvent } from '../plan-limits';
import { AGENT_SETTINGS_PARTS, FILE_KINDS, queryKeys } from '../query-keys';
import { applyTaskEvent } from './task-threads';

// What screens have fetched of a server follows its events: what an event carries is written into the
// cache, all else is fetched again by whoever shows it.

/** An answer that is older than the event must not arrive after it. */
export async function applyMobileQueueEvent(
  queryClient: QueryClient,
  serverId: string,
  event: AgentEventOf<'queue-changed' | 'queue-invalidated'>,
): Promise<void> {
  const { agentId } = event.type === 'queue-changed' ? event.snapshot : event;
  const queryKey = queryKeys.chatQueue(serverId, agentId);
  await queryClient.cancelQueries({ queryKey });
  if (event.type === 'queue-changed') {
    queryClient.setQueryData(queryKey, queueFromHost(event.snapshot));
  } else {
    await queryClient.invalidateQueries({ queryKey });
  }
}

/** What a change makes out of date: keys, or the keys below them that end in one of the parts. */
type Outdated = QueryKey | { below: QueryKey; endingIn: readonly string[] };

function outdatedBy(event: AgentEvent, scope: QueryScope, serverId: string): Outdated[] {
  const routines = [queryKeys.serverRoutines(scope, serverId), queryKeys.routineWebhooks(serverId)];
  const agentInfo = (...parts: string[]) => queryKeys.agentInfo(scope, serverId, ...parts);
  switch (event.type) {
    case 'channel-memories-changed':
      return [queryKeys.channelInfo(scope, serverId, event.channelId, 'memories')];
    case 'channel-routines-changed':
      return [...routines, queryKeys.channelInfo(scope, serverId, event.channelId, 'routines')];
    case 'routines-changed':
      return [...routines, agentInfo(event.agentId)];
    case 'turn-started':
      return event.origin === 'routine' ? routines : [];
    case 'turn-completed':
      return [...(event.origin === 'routine' ? routines : []), agentInfo(event.agentId)];
    case 'memories-changed':
    case 'skills-changed':
      return [agentInfo(event.agentId)];
    case 'agent-session-settings-changed':
      return [{ below: agentInfo(event.agentId), endingIn: ['session-settings'] }];
    case 'browser-profiles-changed':
      return [
        queryKeys.serverBrowserProfiles(scope, serverId),
        { below: agentInfo(), endingIn: ['browser-profile'] },
      ];
    case 'workflows-changed':
      return [
        queryKeys.workflowList(scope, serverId),
        queryKeys.workflow(scope, serverId, event.workflowId),
      ];
    case 'vault-changed':
      return [queryKeys.serverVault(scope, serverId)];
    case 'agent-access-changed':
      return [queryKeys.serverRoles(scope, serverId)];
    case 'agents-changed':
      return [
        ...routines,
        queryKeys.serverWorkflows(scope, serverId),
        queryKeys.serverRoles(scope, serverId),
        { below: agentInfo(), endingIn: AGENT_SETTINGS_PARTS },
      ];
    default:
      return [];
  }
}

export function syncEventQueries(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  event: AgentEvent,
): void {
  applyTaskEvent(queryClient, queryScope, serverId, event);
  switch (event.type) {
    case 'queue-changed':
    case 'queue-invalidated':
      void applyMobileQueueEvent(queryClient, serverId, event);
      return;
    case 'usage-changed': {
      const { usage } = event;
      if (!isAccountUsage(usage)) return;
      queryClient.setQueryData<PlanLimits>(
        queryKeys.planLimits(queryScope, serverId),
        (limits) => limits && { ...limits, usage: withUsageEvent(limits.usage, usage) },
      );
      return;
    }
    case 'channels-changed': {
      // The channel store reads the channel anyway; its settings can wait until they are opened.
      const queryKey = queryKeys.channelInfo(queryScope, serverId, event.channelId);
      void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
      return;
    }
  }
  for (const outdated of outdatedBy(event, queryScope, serverId)) {
    if (!('below' in outdated)) {
      void queryClient.invalidateQueries({ queryKey: outdated });
      continue;
    }
    const { below, endingIn } = outdated;
    void queryClient.invalidateQueries({
      queryKey: below,
      predicate: ({ queryKey }) => endingIn.includes(String(queryKey.at(-1))),
    });
  }
}

/** For a server whose events may have been missed: whatever a screen shows of it is fetched again. */
export function markHostQueriesStale(queryClient: QueryClient, serverId: string): void {
  void queryClient.invalidateQueries({
    predicate: ({ queryKey }) => queryKey.includes(serverId) && !FILE_KINDS.includes(queryKey[0]),
  });
}
