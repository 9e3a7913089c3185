/*
 * Connects the open question of a chat, or of a thread beside it, to the prompt controller and to
 * the composer. The rows and the turn give the question, the workspace actions send its answers,
 * and the result tells the composer when to take over and when to focus.
 */
import { useState } from 'react';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { openQuestion } from './open-question';
import { useQuestionPrompt } from './question-prompt';
import type { QuestionPromptController } from './request-types';

export type ChatQuestion = {
  controller: QuestionPromptController;
  /** What the user writes in the composer answers the question. */
  isAnsweredInChat: boolean;
  /** Rises each time that this begins. */
  focusVersion: number;
};

export function useChatQuestion(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  rows: readonly ChatRowItem[],
  turnId: string | null,
  { isOnline, mayAnswer }: { isOnline: boolean; mayAnswer: boolean },
  /** Of a thread beside the chat. */
  taskId?: string,
): ChatQuestion {
  const { respondToPrompt, respondToQuestions } = useMobileWorkspaceActions();
  // Being offline only stops sending: `mayAnswer` alone decides whether the user may write. The
  // key contains the server and the thread, so progress in one thread does not show up in another.
  const controller = useQuestionPrompt(
    agentId,
    openQuestion(rows, turnId),
    isOnline && mayAnswer,
    (id, response) =>
      taskId === undefined
        ? respondToPrompt(id, response, serverId)
        : respondToQuestions(
            serverId,
            { agentId, turnId: turnId ?? undefined, requestId: response.requestId },
            response.answers,
          ),
    `${serverId}:${agentId}:${taskId ?? 'main'}`,
    mayAnswer,
  );
  return useAnswerInChat(controller);
}

/** Whether the composer answers the question, for which it then gets the keyboard. */
export function useAnswerInChat(controller: QuestionPromptController): ChatQuestion {
  const { question, replyInChat } = controller;
  // Compared with false on purpose: without a question the value is undefined, and the composer
  // must not take over. Secret questions stay out of the composer too.
  const isAnsweredInChat = replyInChat && question?.isSecret === false;
  const [begun, setBegun] = useState({ isAnsweredInChat: false, focusVersion: 0 });
  // Counts only the change from false to true. From version 0 it becomes 1 when the composer takes
  // over, stays 1 while it goes on and after it ends, and becomes 2 the next time.
  const focusVersion = begun.focusVersion + (isAnsweredInChat && !begun.isAnsweredInChat ? 1 : 0);
  // Set during render, so React renders again before anything shows. Both flags are equal then,
  // which ends the loop and leaves the version as it is.
  if (isAnsweredInChat !== begun.isAnsweredInChat) setBegun({ isAnsweredInChat, focusVersion });
  return { controller, isAnsweredInChat, focusVersion };
}
