import { memo } from 'react';
import type { PromptResolution } from '#/contracts/conversation/question-prompts';
import type { ChatQuestionRow } from '#/features/message-content/model/chat-rows';
import { ChatUiBlock } from './chat-ui-block';
import { LegacyQuestionPrompt, type LegacyQuestionPromptProps } from './legacy-question-prompt';

export type ChatQuestionPromptProps = LegacyQuestionPromptProps &
  Pick<ChatQuestionRow, 'uiBlock'> & {
    /** Nobody waits for an answer any more, though the server has not said so. */
    isPast?: boolean;
    /** Makes this the row whose questions can be answered, where a chat has several. */
    onActivate?: () => void;
  };

const EXPIRED: PromptResolution = { status: 'expired' };

/** What an agent asks the user. */
export const ChatQuestionPrompt = memo(function ChatQuestionPrompt({
  uiBlock,
  isPast = false,
  onActivate,
  ...plain
}: ChatQuestionPromptProps) {
  if (!uiBlock) return <LegacyQuestionPrompt {...plain} />;
  const { prompt, controller, serverId } = plain;
  return (
    <ChatUiBlock
      // What was begun for another prompt must not be sent with this one.
      key={JSON.stringify([serverId, controller?.scopeId, prompt.requestId, uiBlock.blockId])}
      block={uiBlock}
      controller={controller}
      serverId={serverId}
      onActivate={onActivate}
      resolved={prompt.resolution ?? (isPast ? EXPIRED : undefined)}
    />
  );
});
