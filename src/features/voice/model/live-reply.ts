import {
  type ConversationMessage,
  type ConversationSnapshot,
  latestTurnAnswer,
} from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';

/** The agent's chat, as far as the phone knows it. */
export type LiveChat = {
  conversation: Pick<ConversationSnapshot, 'messages' | 'activeTurnId'> | null;
  deliveries: readonly QueueDelivery[];
  outboxMessages: readonly OutboxMessage[];
};

/** What the user has said last, on its way to an answer. */
export type SpokenMessage = {
  clientMessageId: string;
  /** The server's id, once it has the message. */
  messageId: string | null;
  turnId: string | null;
  /** It was among those that the outbox keeps. */
  wasInOutbox: boolean;
  /** What stood in the chat before the message. None of it is an answer. */
  earlier: ReadonlySet<string>;
};

export const spokenMessage = ({ clientMessageId, messageId }: OutboxMessage): SpokenMessage => ({
  clientMessageId,
  messageId,
  turnId: null,
  wasInOutbox: false,
  earlier: new Set(),
});

/** The answer to a question of the agent, which then goes on in the same turn. */
export const spokenAnswer = ({ conversation }: LiveChat): SpokenMessage => ({
  clientMessageId: '',
  messageId: null,
  turnId: conversation?.activeTurnId ?? null,
  wasInOutbox: false,
  earlier: new Set(conversation?.messages.map(({ id }) => id)),
});

export type ReplyNews =
  | { kind: 'awaited' }
  /** The message lies still on the phone. */
  | { kind: 'unsent'; text: string }
  /** Nobody will answer. */
  | { kind: 'over' }
  /** The turn has ended without an answer, unless that is still on its way. */
  | { kind: 'silent' }
  | { kind: 'answer'; id: string; text: string; isFinal: boolean };

const placeOf = (messages: readonly ConversationMessage[], messageId: string | null) =>
  messages.findIndex(({ id }) => id === messageId);

/** The turn in which the agent answers a message; null while nobody knows. */
export function liveReplyTurn(
  messages: readonly ConversationMessage[],
  deliveries: readonly QueueDelivery[],
  messageId: string,
): string | null {
  const place = placeOf(messages, messageId);
  const turnId = messages[place]?.turnId;
  if (turnId !== undefined) return turnId;
  const delivery = deliveries.find((one) => one.messageId === messageId);
  if (delivery) return delivery.turnId;
  // What comes after a message that still waits answers somebody else.
  if (place < 0 || messages[place]?.delivery?.status === 'queued') return null;
  const answer = messages
    .slice(place + 1)
    .find((message) => message.author === 'assistant' && message.turnId !== undefined);
  return answer?.turnId ?? null;
}

/** Looks again what is known of the message. */
export function traceSpoken(
  spoken: SpokenMessage,
  { conversation, deliveries, outboxMessages }: LiveChat,
): SpokenMessage {
  const kept = outboxMessages.find((one) => one.clientMessageId === spoken.clientMessageId);
  const messageId = kept?.messageId ?? spoken.messageId;
  const traced = { ...spoken, messageId, wasInOutbox: spoken.wasInOutbox || kept !== undefined };
  if (conversation === null || spoken.turnId !== null) return traced;
  const { messages } = conversation;
  const place = placeOf(messages, messageId);
  const before = place < 0 ? messages : messages.slice(0, place);
  return {
    ...traced,
    turnId: messageId === null ? null : liveReplyTurn(messages, deliveries, messageId),
    earlier: new Set(before.map(({ id }) => id)),
  };
}

/** The message may have joined a turn that had answered something else already. */
function messagesAfter(
  { messageId, earlier }: SpokenMessage,
  messages: readonly ConversationMessage[],
): readonly ConversationMessage[] {
  const place = placeOf(messages, messageId);
  return place < 0 ? messages.filter(({ id }) => !earlier.has(id)) : messages.slice(place + 1);
}

const GIVEN_UP: ReadonlySet<QueueDelivery['status']> = new Set([
  'failed',
  'interrupted',
  'cancelled',
]);

/** What became of the message by now. */
export function replyNews(
  spoken: SpokenMessage,
  { conversation, deliveries, outboxMessages }: LiveChat,
): ReplyNews {
  const { clientMessageId, messageId, turnId, wasInOutbox } = spoken;
  const kept = outboxMessages.find((one) => one.clientMessageId === clientMessageId);
  if (kept && (kept.state === 'failed' || kept.returned || kept.stopped)) {
    return { kind: 'unsent', text: kept.text };
  }
  // The user has taken it back.
  if (!kept && wasInOutbox && messageId === null) return { kind: 'over' };
  if (conversation === null) return { kind: 'awaited' };
  if (turnId === null) {
    const delivery = deliveries.find((one) => one.messageId === messageId);
    return { kind: delivery && GIVEN_UP.has(delivery.status) ? 'over' : 'awaited' };
  }
  const { messages } = conversation;
  const isActive = turnId === conversation.activeTurnId;
  // What the agent writes to other agents is no answer to the user.
  const toUser = messagesAfter(spoken, messages).filter(({ exchange }) => !exchange);
  const answer = latestTurnAnswer(toUser, turnId);
  if (!answer && isActive) return { kind: 'awaited' };
  if (!answer) {
    const hasFailed = messages[placeOf(messages, messageId)]?.status === 'failed';
    return { kind: hasFailed ? 'over' : 'silent' };
  }
  const { id, text, status } = answer;
  if (status === 'failed' || status === 'interrupted') return { kind: 'over' };
  return { kind: 'answer', id, text, isFinal: status === 'completed' && !isActive };
}
