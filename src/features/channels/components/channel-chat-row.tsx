/*
 * Turns a row id into the view for that row. ChannelRow looks the row up in the channel row store,
 * and ChannelChatRowView picks a component by the row's kind. A row of kind 'chat' goes on to
 * MessageRow, which switches a second time, on the kind of the message inside. Lookups and
 * callbacks such as agentsById, openOutboxMenu and selectQuestion come down in the row's context,
 * so these components reach the rest of the screen without knowing it.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChannelMessage } from '#/contracts/channels/channels';
import { ContextResetRow, RoutineMarkerRow } from '#/features/chat/components/marker-rows';

import type { ChatQuestionRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { ChatQuestionPrompt } from '#/features/requests/components/chat-question-prompt';
import { OneOfMany } from '#/ui/blocks/error-boundary';
import { Box } from '#/ui/primitives/box';
import { SPACE } from '#/ui/tokens';
import { useChannelRow } from '../model/channel-row-store';
import type { ChannelRowProps } from '../model/channel-types';
import { ChannelApprovalCard } from './channel-approval-card';
import { ChannelBubble, SpeakerLabel, UnsentBubble } from './channel-bubbles';
import { ChannelQuestionCard } from './channel-question-card';
import { ActivityRow, PlanRow, RoutingRow, ThinkingRow } from './channel-step-rows';

const styles = StyleSheet.create({
  row: { paddingHorizontal: SPACE.gutter, paddingVertical: SPACE.xs },
});

/** One row of the list: drawn again only when something changes that it shows. */
export const ChannelRow = memo(function ChannelRow({ id }: { id: string }) {
  // The list passes a bare id, and this lookup brings the content. If it yields nothing, nothing
  // is drawn, not even the padding around the row.
  const row = useChannelRow(id);
  return (
    row && (
      <View style={styles.row}>
        <OneOfMany>
          <ChannelChatRowView {...row} />
        </OneOfMany>
      </View>
    )
  );
});

/**
 * ChannelRow spreads the stored props, so memo compares them one by one: the row is drawn again
 * when its `row`, `context` or another prop is a new reference.
 */
export const ChannelChatRowView = memo(function ChannelChatRowView(props: ChannelRowProps) {
  const { row, context } = props;
  switch (row.kind) {
    case 'approval':
      return <ChannelApprovalCard approval={row.approval} context={context} />;
    case 'activity':
      return <ActivityRow activity={row.activity} agentsById={context.agentsById} />;
    case 'outbox':
      return (
        <UnsentBubble message={row.message} outbox={row.outbox} onMenu={context.openOutboxMenu} />
      );
    case 'chat':
      return <MessageRow {...props} message={row.message} source={row.source} />;
    default:
      // The list itself offers older messages.
      return null;
  }
});

type MessageProps<Message> = Omit<ChannelRowProps, 'row'> & { message: Message };

/**
 * `source` supplies the author's name and the streaming status. It may be absent: the name is then
 * '' and a plan counts as not streaming.
 */
type MessageRowProps = MessageProps<ChatRowItem> & { source?: ChannelMessage };

function MessageRow({ message, source, ...rest }: MessageRowProps) {
  const { agents, agentsById } = rest.context;
  const name = source?.author.name ?? '';
  switch (message.kind) {
    case 'message':
      return <ChannelBubble message={message} agents={agents} />;
    case 'question':
      return (
        <SaidBy name={name}>
          <QuestionRow message={message} {...rest} />
        </SaidBy>
      );
    case 'channel-routing':
      return <RoutingRow event={message.event} agentsById={agentsById} />;
    case 'routine':
      return <RoutineMarkerRow row={message} />;
    case 'context-reset':
      return <ContextResetRow />;
    case 'plan':
      return (
        <SaidBy name={name}>
          <PlanRow plan={message} isStreaming={source?.message.status === 'streaming'} />
        </SaidBy>
      );
    case 'thinking':
      return (
        <SaidBy name={name}>
          <ThinkingRow row={message} />
        </SaidBy>
      );
    default:
      return null;
  }
}

/** Says whose question, plan or thought it is. */
function SaidBy({ name, children }: { name: string; children: ReactNode }) {
  return (
    <Box gap="xxs">
      <SpeakerLabel name={name} />
      {children}
    </Box>
  );
}

/**
 * The uiBlock decides which form is drawn; both get the same question props. While questionForm is
 * undefined and the prompt has no resolution, ChannelQuestionCard shows a button that runs
 * `activate`, which hands this message's id to selectQuestion.
 */
function QuestionRow({ message, context, questionForm }: MessageProps<ChatQuestionRow>) {
  const { serverId, canSend, selectQuestion } = context;
  const { id, prompt, uiBlock } = message;
  const question = { prompt, controller: questionForm, canSend, serverId };
  const activate = () => selectQuestion(id);
  return uiBlock ? (
    <ChatQuestionPrompt {...question} uiBlock={uiBlock} onActivate={activate} />
  ) : (
    <ChannelQuestionCard {...question} onActivate={activate} />
  );
}
