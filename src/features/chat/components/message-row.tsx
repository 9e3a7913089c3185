/*
 * Picks the component that draws one chat row, going by the `kind` of its message. Markers and
 * plans need little more than the message itself, while exchanges and questions also draw on
 * `props.shared`. The memo skips a render as long as every prop is identical, so it only helps
 * callers that keep objects and functions stable between renders.
 */
import { memo } from 'react';
import { ChatQuestionPrompt } from '#/features/requests/components/chat-question-prompt';
import type { MessageRowProps } from '../model/chat-types';
import { BubbleRow } from './bubble-row';
import { ChatExchangeGroup, ChatExchangeMarker } from './chat-exchange';
import { ChatPlan } from './chat-plan';
import { ContextResetRow, RoutineMarkerRow } from './marker-rows';

/** One row of a chat. */
export const MessageRow = memo(function MessageRow(props: MessageRowProps) {
  // `shared` is read on the next line but not taken out here, so it stays in `bubble` and reaches
  // BubbleRow with the other props.
  const { message, questionForm, isPastQuestion, ...bubble } = props;
  const { agentsById, canSend, serverId } = props.shared;
  switch (message.kind) {
    case 'message':
      return <BubbleRow message={message} {...bubble} />;
    case 'routine':
      return <RoutineMarkerRow row={message} />;
    case 'context-reset':
      return <ContextResetRow />;
    case 'exchange':
      return <ChatExchangeMarker message={message} agentsById={agentsById} />;
    case 'exchange-group':
      return <ChatExchangeGroup group={message} agentsById={agentsById} />;
    case 'plan':
      return <ChatPlan plan={message} />;
    case 'question':
      return (
        <ChatQuestionPrompt
          prompt={message.prompt}
          uiBlock={message.uiBlock}
          controller={questionForm}
          isPast={isPastQuestion}
          canSend={canSend}
          serverId={serverId}
        />
      );
    // A kind without a case draws nothing, and the list goes on.
    default:
      return null;
  }
});
