/*
 * Shows the open browser requests of a channel's agents in a footer, one card each. An answer goes
 * to the workspace action together with its server and request, while opening the browser pushes a
 * route.
 */
import { router } from 'expo-router';
import { SECOND_TAP_MS } from '#/base/second-tap';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { BrowserTakeoverCard } from '#/features/requests/components/browser-request-cards';
import { FooterPane } from '#/features/requests/components/footer-pane';
import { ReadFirst } from '#/features/requests/components/read-first';
import { browserRequestKey } from '#/features/workspace/model/live/open-requests';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { ChannelChatModel } from '../model/use-channel-chat';

type Props = { serverId: string; chat: ChannelChatModel };

/** What the user has to do in the browsers of the channel's agents, such as to sign in. */
export function ChannelBrowserCards({ serverId, chat }: Props) {
  const { respondToBrowserTakeover } = useMobileWorkspaceActions();
  // When false, the card gets no `openBrowser`, but the request can still be answered.
  const hasBrowsers = useBrowserView(serverId);
  const { nameOf } = chat;
  // Requests for a secret are left out before the count, so a channel that has nothing else shows
  // no empty footer.
  const requests = chat.browserRequests.filter((request) => !asksForSecret(request));
  // Has to stay below the hooks, as React needs the same ones called on each render.
  if (requests.length === 0) return null;
  return (
    <FooterPane>
      {/* Once one is answered, another one may stand in its place. */}
      <ReadFirst shown={requests.map(browserRequestKey).join()} changeMs={SECOND_TAP_MS}>
        {requests.map((request) => {
          // A request belongs to one tab of one agent, so the route gets both ids and not just the
          // agent.
          const { agentId, tabId } = request;
          const params = { agentId, serverId, tabId };
          const openBrowser = () => router.push({ pathname: '/browser/[agentId]', params });
          return (
            <BrowserTakeoverCard
              key={browserRequestKey(request)}
              request={request}
              serverId={serverId}
              agentName={nameOf(agentId)}
              respondToTakeover={(decision) =>
                respondToBrowserTakeover(serverId, request, decision)
              }
              openBrowser={hasBrowsers ? openBrowser : undefined}
            />
          );
        })}
      </ReadFirst>
    </FooterPane>
  );
}
