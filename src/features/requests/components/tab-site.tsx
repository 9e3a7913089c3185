import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import { browserTabHost } from '#/features/workspace/model/live/browser-tabs';
import { useAgentBrowserTab } from '#/features/workspace/model/live/use-live-workspace';
import { Text } from '#/ui/primitives/text';

type Props = { serverId: string; request: BrowserTakeoverRequest };

/** Tells apart two requests of one agent: which site its browser shows. Never cut, as its end tells whose it is. */
export function TabSite({ serverId, request }: Props) {
  const { agentId, tabId, threadId } = request;
  const tab = useAgentBrowserTab(serverId, agentId, tabId, threadId);
  // For a tab that is not known, another one of the agent would do elsewhere.
  const site = tab?.id === tabId ? browserTabHost(tab) : '';
  if (site === '') return null;
  return (
    <Text variant="caption" weight="600">
      {site}
    </Text>
  );
}
