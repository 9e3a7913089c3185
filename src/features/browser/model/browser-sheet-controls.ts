import { useEffect, useState, useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';

/** What a browser screen lends to the sheet of its tabs. */
export type BrowserSheetControls = {
  /** The tab that is shown. */
  tabId: string | null;
  unseenTabIds: ReadonlySet<string>;
  /** It is live. */
  canUseTab: boolean;
  openingTab: boolean;
  /** Why the last tab that the user wanted to close is still open. */
  closeError: string | null;
  navigate(direction: 'back' | 'forward'): void;
  reload(): void;
  loadUrl(url: string): void;
  openTab(): void;
  closeTab(tabId: string): void;
  chooseTab(tabId: string): void;
};

const SHOWN = ['tabId', 'unseenTabIds', 'canUseTab', 'openingTab', 'closeError'] as const;

const keyOf = (serverId: string, agentId: string) => `${serverId}:${agentId}`;

/** The controls of each open screen. The one that was opened last is in front. */
const screens = new Map<object, { key: string; controls: BrowserSheetControls }>();
const changes = createListenerSet<void>();

export function latestBrowserSheetControls(
  serverId: string,
  agentId: string,
): BrowserSheetControls | null {
  const key = keyOf(serverId, agentId);
  return [...screens.values()].findLast((screen) => screen.key === key)?.controls ?? null;
}

/** Tells who follows them only when something changes that is shown. */
export function lendBrowserSheetControls(
  screen: object,
  serverId: string,
  agentId: string,
  controls: BrowserSheetControls,
): void {
  const key = keyOf(serverId, agentId);
  const last = screens.get(screen);
  screens.set(screen, { key, controls });
  const isSame = last?.key === key && SHOWN.every((name) => last.controls[name] === controls[name]);
  if (!isSame) changes.tell();
}

export function withdrawBrowserSheetControls(screen: object): void {
  if (screens.delete(screen)) changes.tell();
}

/** Lends them for as long as the calling screen is there. */
export function useProvideBrowserSheetControls(
  serverId: string,
  agentId: string,
  controls: BrowserSheetControls,
): void {
  const [screen] = useState(() => ({}));
  // After each drawing: what they do depends on what is shown.
  useEffect(() => lendBrowserSheetControls(screen, serverId, agentId, controls));
  useEffect(() => () => withdrawBrowserSheetControls(screen), [screen]);
}

/** Null while no screen shows that browser. To do something, take the latest ones instead. */
export function useBrowserSheetControls(
  serverId: string,
  agentId: string,
): BrowserSheetControls | null {
  const read = () => latestBrowserSheetControls(serverId, agentId);
  return useSyncExternalStore(changes.add, read, read);
}
