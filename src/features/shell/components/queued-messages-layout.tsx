import { Redirect, useGlobalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useQueuedChat } from '#/features/queue/model/queued-chats';
import { firstOf } from '#/shared/lib/route-parameter';
import { NestedLayout } from './nested-layout';

/** The pages of waiting messages lie above their chat, which reads the queue for them. */
export function QueuedMessagesLayout() {
  const { chat } = useGlobalSearchParams<{ chat?: string }>();
  const named = firstOf(chat) ?? '';
  // On the way to the chat, the address is another one already.
  const [chatId, setChatId] = useState(named);
  // When the app starts here, the router may know the address only after the first screen was made.
  if (chatId === '' && named !== '') setChatId(named);
  const { queue } = useQueuedChat(chatId);
  // A browser that loads the page anew opens it without the chat.
  const [isAlone, setAlone] = useState<boolean>();
  if (isAlone === undefined && chatId !== '') setAlone(queue === null);
  if (!isAlone) return <NestedLayout />;
  const [serverId = '', ...agentId] = chatId.split(':');
  const params = { serverId, agentId: agentId.join(':') };
  return <Redirect href={{ pathname: '/chat/[agentId]', params }} />;
}
