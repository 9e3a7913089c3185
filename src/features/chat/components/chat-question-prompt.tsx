import { memo } from 'react';
import { AskCard } from '#/ui/blocks/chat-blocks';
import type { ChatQuestionRow, QuestionPromptController } from '../model/chat-types';

export type ChatQuestionPromptProps = Pick<ChatQuestionRow, 'prompt' | 'uiBlock'> & {
  /** On the row that holds the open question. */
  controller?: QuestionPromptController;
  canSend: boolean;
  serverId: string;
};

/** What an agent asks the user. */
export const ChatQuestionPrompt = memo(function ChatQuestionPrompt({
  prompt: { questions },
}: ChatQuestionPromptProps) {
  return questions.map(({ id, question }) => <AskCard key={id} title={question} />);
});
