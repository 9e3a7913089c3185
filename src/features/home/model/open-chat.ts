import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from 'expo-router/react-navigation';
import { haptics } from '#/shared/lib/haptics';
import type { HomeChat } from './home-types';

/** Names the screen: for an address, the router would go through all that the app has. */
export function openChat(navigation: NavigationProp<ParamListBase>, chat: HomeChat): void {
  haptics.impact('soft');
  if (chat.kind === 'agent') {
    const { id: agentId, serverId } = chat.agent;
    navigation.dispatch(StackActions.push('chat/[agentId]', { agentId, serverId }));
  } else {
    const { id: channelId, serverId } = chat;
    navigation.dispatch(StackActions.push('channel/[channelId]', { channelId, serverId }));
  }
}
