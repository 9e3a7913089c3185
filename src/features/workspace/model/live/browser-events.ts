import { replaceEqualDeep } from '@tanstack/react-query';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { withEntry } from '#/shared/lib/read-only-maps';
import type { LiveStore, MobileBrowserTab } from '../live-types';
import { decodeMobileBrowserTabs } from './browser-tabs';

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

/** Follows the tabs of a server's browser. */
export function applyBrowserEvent(liveState: LiveStore, serverId: string, event: AgentEvent): void {
  if (event.type !== 'browser-changed') return;
  const tabs = decodeMobileBrowserTabs(event.tabs);
  const { activeTabId } = event;
  liveState.update('browserTabs', (all) =>
    withEntry(all, serverId, replaceEqualDeep(all.get(serverId), { tabs, activeTabId })),
  );
}
