import { isNotFound } from '#/base/error-reference';
import { parseWebAddress } from '#/contracts/values/web-address';
import type { BrowserTabCommand } from '#/features/workspace/api/browser-actions';
import { BROWSER_START_PAGE, browserTabHost } from '#/features/workspace/model/live/browser-tabs';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import type { AgentTabs } from './use-agent-tabs';
import { type BrowserNotice, onlyFailure, useNoticedChange } from './use-browser-notice';

/** The host and path of a tab's address: no query, which is long and may hold secrets. */
export function shownAddress(tab: Pick<MobileBrowserTab, 'url'>): string {
  const address = parseWebAddress(tab.url);
  if (!address) return browserTabHost(tab) || tab.url;
  return address.host + address.pathname.replace(/\/$/, '') || tab.url;
}

type Needs = AgentTabs & {
  agent: Pick<WorkspaceAgent, 'id' | 'serverId'>;
  /** The server can load another address in a tab. */
  canLoad: boolean;
  /** The tab that the user has chosen. */
  preferredTabId: string | null;
  onChooseTab: (tabId: string | null) => void;
  notice: BrowserNotice;
};

export type BrowserTabCommands = ReturnType<typeof useBrowserTabCommands>;

/** Opens and closes the agent's tabs, and goes from page to page in the one that is shown. */
export function useBrowserTabCommands(needs: Needs) {
  const { agent, tabs, tab, threadId, canLoad, onChooseTab, notice } = needs;
  const { id: ownerAgentId, serverId } = agent;
  const { t } = useText();
  const { controlBrowserTab } = useMobileWorkspaceActions();
  const opening = useNoticedChange(notice.show);
  const closing = useNoticedChange(notice.show);
  const chosenTab = useLatestCallback(() => needs.preferredTabId);

  /** Not one at a time: whoever presses twice goes back by two pages. */
  const steer = (toCommand: (tabId: string) => BrowserTabCommand) => {
    if (!tab) return;
    haptics.impact('soft');
    controlBrowserTab(serverId, toCommand(tab.id)).catch(() =>
      notice.fail(t('mobile.browser.notice.navigateFailed')),
    );
  };
  const openTab = (url = BROWSER_START_PAGE) => {
    const owned = tabs.find(({ ownerThreadId }) => ownerThreadId !== null);
    const ownerThreadId = threadId ?? owned?.ownerThreadId ?? null;
    return opening.run(
      async () => {
        const opened = await controlBrowserTab(serverId, {
          type: 'open',
          url,
          ownerAgentId,
          ownerThreadId,
        });
        if (opened) onChooseTab(opened.id);
      },
      { failed: 'mobile.browser.notice.openTabFailed', isFelt: onlyFailure },
    );
  };
  return {
    openingTab: opening.isBusy,
    closeError: closing.error,
    openTab,
    navigate: (direction: 'back' | 'forward') =>
      steer((tabId) => ({ type: 'navigate', tabId, direction })),
    reload: () => steer((tabId) => ({ type: 'reload', tabId })),
    loadUrl(url: string) {
      if (tab && canLoad) steer((tabId) => ({ type: 'load', tabId, url }));
      else void openTab(url);
    },
    async closeTab(tabId: string) {
      const index = tabs.findIndex(({ id }) => id === tabId);
      const neighbour = tabs[index + 1] ?? tabs[index - 1];
      const chosen = chosenTab();
      const isClosed = await closing.run(
        async () => {
          try {
            await controlBrowserTab(serverId, { type: 'close', tabId });
          } catch (error) {
            // The agent may have closed it first.
            if (!isNotFound(error)) throw error;
          }
        },
        {
          failed: 'mobile.browser.notice.closeTabFailed',
          isFelt: onlyFailure,
          about: tabId,
        },
      );
      // Whoever has gone to another tab meanwhile stays there.
      if (isClosed && tabId === tab?.id && chosenTab() === chosen)
        onChooseTab(neighbour?.id ?? null);
    },
  };
}
