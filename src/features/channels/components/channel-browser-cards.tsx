import { router } from 'expo-router';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { BrowserTakeoverCard } from '#/features/chat/components/browser-request-cards';
import { FooterPane } from '#/features/chat/components/footer-pane';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import type { ChannelChatModel } from '../model/use-channel-chat';

type Props = { serverId: string; chat: ChannelChatModel };

/** What the user has to do in the browsers of the channel's agents, such as to sign in. */
export function ChannelBrowserCards({ serverId, chat }: Props) {
  const { t } = useText();
  const { respondToBrowserTakeover } = useMobileWorkspaceActions();
  const hasBrowsers = useBrowserView(serverId);
  const { agents, browserRequests } = chat;
  if (browserRequests.length === 0) return null;
  const nameOf = (agentId: string) =>
    agents.find(({ id }) => id === agentId)?.name ?? t('mobile.chat.exchange.unknownAgent');
  return (
    <FooterPane>
      {browserRequests.map((request) => {
        const { requestId, agentId, tabId } = request;
        const params = { agentId, serverId, tabId };
        const openBrowser = () => router.push({ pathname: '/browser/[agentId]', params });
        return (
          <BrowserTakeoverCard
            key={requestId}
            request={request}
            agentName={nameOf(agentId)}
            respondToTakeover={(decision) =>
              respondToBrowserTakeover(serverId, { requestId, decision })
            }
            openBrowser={hasBrowsers ? openBrowser : undefined}
          />
        );
      })}
    </FooterPane>
  );
}
