import { onlineManager } from '@tanstack/react-query';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { whenUnlocked } from '#/features/app-lock/model/app-lock';
import type { SignedInScreens } from '#/features/links/model/signed-in-screens';
import type { NotificationTarget } from '#/features/notifications/model/notification-taps';
import type { QuickActionRequest } from '#/features/quick-actions/model/quick-action-types';
import { messageCache } from '#/features/workspace/model/caches/message-cache';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { currentOpenChat } from '#/features/workspace/model/open-chat';
import { pause } from '#/shared/lib/pause';

/** How long a notification waits for the channels of its server. */
const CHANNEL_LIST_WAIT_MS = 8000;

/** What taps outside the app open in it, for as long as one account's screens are there. */
export function createExternalNavigation(
  screens: Omit<SignedInScreens, 'showFolder'>,
  channelStore: Pick<ChannelStore, 'whenListed' | 'list'>,
) {
  let hasEnded = false;
  let requests = 0;
  let isShareWaiting = false;

  /** Behind the app lock an action may outlast its account. */
  function open(action: () => void): void {
    requests += 1;
    whenUnlocked(() => {
      if (hasEnded) return;
      action();
      // Its screen lies above all others, so that a later request does not lose what was shared.
      if (isShareWaiting) screens.showShareScreen();
      isShareWaiting = false;
    });
  }

  /** Without a server, the agent is that of the first one that has it. */
  function openChat(agentId: string | null, serverId?: string | null): void {
    open(() => {
      const front = currentOpenChat();
      if (agentId === null) {
        screens.showChats();
      } else if (front?.agentId !== agentId || (serverId && front.serverId !== serverId)) {
        screens.show('chat/[agentId]', { agentId, ...(serverId && { serverId }) });
      }
    });
  }

  async function channelOf(
    agentId: string,
    serverId: string,
    threadId: string,
  ): Promise<string | undefined> {
    const hasThread = ({ archived, threads }: ChannelSummary) =>
      !archived && threads?.some((thread) => thread.threadId === threadId);
    // The agent's own chat is in no channel, and can show at once what the phone has of it.
    if (messageCache.read(serverId, agentId)?.threadId === threadId) return undefined;
    const { channels } = await channelStore.whenListed(serverId, CHANNEL_LIST_WAIT_MS);
    const known = channels.find(hasThread);
    if (known || !onlineManager.isOnline()) return known?.id;
    // It may have been made while the app was away.
    return (await channelStore.list(serverId)).find(hasThread)?.id;
  }

  return {
    /** Null opens the list of chats. */
    openChat,

    openQuickAction(request: QuickActionRequest): void {
      switch (request.type) {
        case 'chat':
          openChat(request.agentId, request.serverId);
          break;
        case 'routines':
          open(() => screens.show('server-routines/index', { serverId: request.serverId }));
          break;
        case 'search':
          open(() => screens.show('search'));
      }
    },

    openShareScreen(): void {
      isShareWaiting = true;
      open(() => {});
    },

    /** A thread may belong to a channel, which only the server's list tells. */
    async openNotification({ agentId, serverId, threadId }: NotificationTarget): Promise<void> {
      requests += 1;
      const ownRequest = requests;
      const channelId =
        serverId &&
        threadId &&
        (await Promise.race([
          channelOf(agentId, serverId, threadId).catch(() => {}),
          pause(CHANNEL_LIST_WAIT_MS),
        ]));
      if (requests !== ownRequest) return;
      if (channelId) open(() => screens.show('channel/[channelId]', { channelId, serverId }));
      else openChat(agentId, serverId);
    },

    end(): void {
      hasEnded = true;
    },
  };
}
