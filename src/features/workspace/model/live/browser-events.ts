import { replaceEqualDeep } from '@tanstack/react-query';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { RequestId } from '#/contracts/values/value-guards';
import { withEntry } from '#/shared/lib/read-only-maps';
import { reconcilePendingRequests } from '#/team-client/links/remote-reads';
import type { LiveStore, MobileBrowserTab } from '../live-types';
import { decodeMobileBrowserTabs } from './browser-tabs';
import { keepItems, sameRequestId } from './open-requests';

type Requests = readonly BrowserTakeoverRequest[];

const without = (requests: Requests, requestId: RequestId) =>
  keepItems(requests, (request) => !sameRequestId(request.requestId, requestId));

function takeoversAfter(requests: Requests, event: AgentEvent): Requests {
  switch (event.type) {
    case 'runtime-snapshot': {
      const { pendingBrowserTakeovers, attentionComplete } = event.snapshot;
      return reconcilePendingRequests(requests, pendingBrowserTakeovers, attentionComplete);
    }
    case 'browser-takeover-requested':
      return [...without(requests, event.request.requestId), event.request];
    case 'browser-takeover-resolved':
      return without(requests, event.requestId);
    case 'turn-completed':
      return keepItems(
        requests,
        ({ agentId, turnId }) => agentId !== event.agentId || turnId !== event.turnId,
      );
    default:
      return requests;
  }
}

/** Takes the tabs that the server answers with, unless it has told of others since it was asked. */
export async function readBrowserTabs(
  liveState: LiveStore,
  serverId: string,
  read: () => Promise<readonly MobileBrowserTab[]>,
  isCurrent: () => boolean = () => true,
): Promise<void> {
  const before = liveState.get().browserTabs.get(serverId);
  const tabs = await read();
  if (!isCurrent() || liveState.get().browserTabs.get(serverId) !== before) return;
  const state = { tabs, activeTabId: before?.activeTabId ?? null };
  liveState.update('browserTabs', (all) =>
    withEntry(all, serverId, replaceEqualDeep(before, state)),
  );
}

/** Follows the tabs of a server's browser, and who is asked to take it over. */
export function applyBrowserEvent(liveState: LiveStore, serverId: string, event: AgentEvent): void {
  if (event.type === 'browser-changed') {
    const tabs = decodeMobileBrowserTabs(event.tabs);
    const { activeTabId } = event;
    liveState.update('browserTabs', (all) =>
      withEntry(all, serverId, replaceEqualDeep(all.get(serverId), { tabs, activeTabId })),
    );
    return;
  }
  liveState.update('browserRequests', (all) => {
    const requests = all.get(serverId) ?? [];
    const next = takeoversAfter(requests, event);
    return next === requests
      ? all
      : withEntry(all, serverId, replaceEqualDeep(all.get(serverId), next));
  });
}
