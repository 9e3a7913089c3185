import { isConversationMessageSender } from '../../conversation/conversation-messages';
import { isConversationPlan } from '../../conversation/conversation-plans';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';

// An older version's projection keeps only the members that the version knows. These functions copy
// newer members back from the raw wire value, message by message.

type Merge = {
  /** What to remember of a wire message, undefined when it lacks the member; throws when malformed. */
  read: (message: DynamicRecord) => unknown;
  restore: (message: DynamicRecord, remembered: unknown) => DynamicRecord;
};

/** Changes each message, those that the messages refer to included. */
export function mapConversationMessages<Conversation extends DynamicRecord>(
  conversation: Conversation,
  change: (message: DynamicRecord) => DynamicRecord,
): Conversation {
  const changed = (message: unknown) => (isDynamicRecord(message) ? change(message) : message);
  const mapped: DynamicRecord = { ...conversation };
  if (Array.isArray(conversation.messages)) mapped.messages = conversation.messages.map(changed);
  if (isDynamicRecord(conversation.references)) {
    mapped.references = Object.fromEntries(
      Object.entries(conversation.references).map(([id, message]) => [id, changed(message)]),
    );
  }
  return mapped as Conversation;
}

export function mergeMessages<Conversation>(
  decoded: Conversation,
  wire: unknown,
  { read, restore }: Merge,
): Conversation {
  if (!isDynamicRecord(decoded) || !isDynamicRecord(wire)) return decoded;
  const remembered = new Map<unknown, unknown>();
  const remember = (message: unknown) => {
    if (!isDynamicRecord(message)) return;
    const member = read(message);
    if (member !== undefined && typeof message.id === 'string') remembered.set(message.id, member);
  };
  if (Array.isArray(wire.messages)) wire.messages.forEach(remember);
  if (isDynamicRecord(wire.references)) Object.values(wire.references).forEach(remember);
  if (remembered.size === 0) return decoded;

  return mapConversationMessages(decoded, (message) =>
    remembered.has(message.id) ? restore(message, remembered.get(message.id)) : message,
  );
}

/** The team members who wrote the messages. */
export function withConversationSenders<Conversation>(
  decoded: Conversation,
  wire: unknown,
): Conversation {
  return mergeMessages(decoded, wire, {
    read: ({ senderMember }) => {
      if (senderMember === undefined) return undefined;
      if (!isConversationMessageSender(senderMember)) {
        throw new Error('Invalid conversation sender.');
      }
      return { id: senderMember.id, name: senderMember.name };
    },
    restore: (message, senderMember) => ({ ...message, senderMember }),
  });
}

export function withConversationPlans<Conversation>(
  decoded: Conversation,
  wire: unknown,
): Conversation {
  return mergeMessages(decoded, wire, {
    read: ({ plan }) => {
      if (plan === undefined) return undefined;
      if (!isConversationPlan(plan)) throw new Error('Invalid conversation plan.');
      return structuredClone(plan);
    },
    restore: (message, plan) => ({ ...message, plan }),
  });
}

/** Whether a message between agents waits for a reply. */
export function withExchangeExpectsReply<Conversation>(
  decoded: Conversation,
  wire: unknown,
): Conversation {
  return mergeMessages(decoded, wire, {
    read: ({ exchange }) => {
      if (!isDynamicRecord(exchange) || exchange.expectsReply === undefined) return undefined;
      if (typeof exchange.expectsReply !== 'boolean') {
        throw new Error('Invalid exchange reply mark.');
      }
      return exchange.expectsReply;
    },
    restore: (message, expectsReply) =>
      isDynamicRecord(message.exchange)
        ? { ...message, exchange: { ...message.exchange, expectsReply } }
        : message,
  });
}

/** The member in which an event carries a conversation; null for events without one. */
export function eventConversationKey(type: unknown): 'snapshot' | 'page' | null {
  if (type === 'conversation') return 'snapshot';
  return type === 'conversation-page' ? 'page' : null;
}
