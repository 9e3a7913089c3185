import { useState } from 'react';
import type { ChatQuestionRow } from '#/features/message-content/model/chat-rows';
import { useQuestionPrompt } from '#/features/requests/model/question-prompt';
import { useAnswerInChat } from '#/features/requests/model/use-chat-question';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { ChannelChatRow } from './channel-types';

const openQuestion = (row: ChannelChatRow): ChatQuestionRow[] =>
  row.kind === 'chat' && row.message.kind === 'question' && row.message.prompt.resolution === null
    ? [row.message]
    : [];

/** Of all that the agents ask, the questions that the user answers now: the first, until another is chosen. */
export function useChannelQuestion(
  serverId: string,
  channelId: string,
  {
    rows,
    isOnline,
    isWritable,
  }: {
    rows: readonly ChannelChatRow[];
    isOnline: boolean;
    isWritable: boolean;
  },
) {
  const { channelStore } = useMobileWorkspaceActions();
  const [selectedId, select] = useState<string | null>(null);
  const open = rows.flatMap(openQuestion);
  const current = open.find(({ id }) => id === selectedId) ?? open[0];
  // An older question, loaded later, would else take its place and what was answered so far.
  if (current && current.id !== selectedId) select(current.id);
  const controller = useQuestionPrompt(
    channelId,
    current,
    isOnline && isWritable,
    (_, { answers }) =>
      channelStore.respondToPrompt(serverId, channelId, current?.id ?? '', answers),
    `${serverId}:${channelId}`,
    isWritable,
  );
  return { ...useAnswerInChat(controller), select };
}
