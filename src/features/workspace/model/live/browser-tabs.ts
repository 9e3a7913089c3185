import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { parseWebAddress } from '#/contracts/values/web-address';
import type { BrowserTabState, MobileBrowserTab } from '../live-types';

// The tabs of a server's browser. An agent sees its own, and in a thread also what the thread has opened.

function browserTab(value: unknown): MobileBrowserTab | null {
  if (!isDynamicRecord(value)) return null;
  const { id, title, url, ownerAgentId, ownerThreadId } = value;
  if (!isString(id) || !isString(title) || !isString(url)) return null;
  return {
    id,
    title,
    url,
    ownerAgentId: isString(ownerAgentId) ? ownerAgentId : null,
    ownerThreadId: isString(ownerThreadId) ? ownerThreadId : null,
  };
}

export function decodeMobileBrowserTab(value: unknown): MobileBrowserTab {
  const tab = browserTab(value);
  if (!tab) throw new Error('The host returned an invalid browser tab.');
  return tab;
}

/** A tab that can't be read is left out. */
export function decodeMobileBrowserTabs(value: unknown): MobileBrowserTab[] {
  if (!Array.isArray(value)) throw new Error('The host returned an invalid browser tab list.');
  return value.map(browserTab).filter((tab) => tab !== null);
}

export function agentBrowserTabs(
  state: BrowserTabState | undefined,
  agentId: string,
  threadId: string | null = null,
): readonly MobileBrowserTab[] {
  const isOwn = ({ ownerAgentId, ownerThreadId }: MobileBrowserTab) =>
    ownerAgentId === null
      ? threadId !== null && ownerThreadId === threadId
      : ownerAgentId === agentId;
  return state?.tabs.filter(isOwn) ?? [];
}

/** The tab with the id; else the one in front, if it is the agent's, or its last one. */
export function agentBrowserTab(
  state: BrowserTabState | undefined,
  agentId: string,
  tabId: string | null,
  threadId: string | null = null,
): MobileBrowserTab | null {
  const tabs = agentBrowserTabs(state, agentId, threadId);
  return (
    tabs.find(({ id }) => id === tabId) ??
    tabs.find(({ id }) => id === state?.activeTabId) ??
    tabs.at(-1) ??
    null
  );
}

export function withBrowserTab(
  state: BrowserTabState | undefined,
  tab: MobileBrowserTab,
): BrowserTabState {
  if (state?.tabs.some(({ id }) => id === tab.id)) return state;
  return { tabs: [...(state?.tabs ?? []), tab], activeTabId: state?.activeTabId ?? null };
}

export function withoutBrowserTab(
  state: BrowserTabState | undefined,
  tabId: string,
): BrowserTabState {
  const { tabs = [], activeTabId = null } = state ?? {};
  return {
    tabs: tabs.filter(({ id }) => id !== tabId),
    activeTabId: activeTabId === tabId ? null : activeTabId,
  };
}

/** With its port; empty when the tab has no web address. */
export function browserTabHost({ url }: Pick<MobileBrowserTab, 'url'>): string {
  return parseWebAddress(url)?.host ?? '';
}

export function browserTabTitle(
  tab: Pick<MobileBrowserTab, 'title' | 'url'>,
  fallback: string,
): string {
  return tab.title.trim() ? tab.title : browserTabHost(tab) || fallback;
}

const SCHEME = /^https?:\/\//i;
/** What a new tab shows, and where the address bar searches. */
export const BROWSER_START_PAGE = 'https://duckduckgo.com/';

/** Where the text of the address bar leads: to the address that it is, or to a web search for it. */
export function browserAddressUrl(text: string): string {
  const hasScheme = SCHEME.test(text);
  const address = hasScheme ? text : `https://${text}`;
  const hostname = /\s/.test(text) ? undefined : parseWebAddress(address)?.hostname;
  if (
    hostname !== undefined &&
    (hasScheme || hostname.includes('.') || hostname === 'localhost' || hostname.startsWith('['))
  ) {
    return address;
  }
  return `${BROWSER_START_PAGE}?q=${encodeURIComponent(text.replace(SCHEME, ''))}`;
}
