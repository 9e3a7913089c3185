import { router } from 'expo-router';
import { haptics } from '#/shared/lib/haptics';
import type { HomeChat } from './home-types';

export function openChat(chat: HomeChat): void {
  haptics.impact('soft');
  if (chat.kind === 'agent') {
    const { id: agentId, serverId } = chat.agent;
    router.push({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
  } else {
    const { id: channelId, serverId } = chat;
    router.push({ pathname: '/channel/[channelId]', params: { channelId, serverId } });
  }
}
