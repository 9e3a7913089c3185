import { isDynamicRecord, isString } from '../../values/value-guards';
import { mapConversationMessages } from '../adapters/conversation-merges';

/** In characters of JSON text, for all values that one call copies. */
const COPY_BUDGET = 1_000_000;

/** From the newest message to the oldest, then those that the messages refer to. */
function newestFirst({ messages, references }: Record<string, unknown>): unknown[] {
  const newestMessages = Array.isArray(messages) ? [...messages].reverse() : [];
  return newestMessages.concat(isDynamicRecord(references) ? Object.values(references) : []);
}

/**
 * Copies a member that the decoder of a protocol version leaves out from the messages of the wire to the
 * decoded ones of the same id. `prepare` gives what to copy, or undefined to leave it; it throws for a
 * malformed value, also where the value would not be copied. Where the budget does not suffice for all,
 * the newest messages come first, but a smaller value may still fit after a larger one did not.
 */
export function copyByMessageId<Conversation>(
  decoded: Conversation,
  wire: unknown,
  member: string,
  prepare: (value: unknown) => unknown,
): Conversation {
  if (!isDynamicRecord(decoded) || !isDynamicRecord(wire)) return decoded;
  const copies = new Map<unknown, unknown>();
  let size = 0;
  for (const message of newestFirst(wire)) {
    if (!isDynamicRecord(message) || message[member] === undefined) continue;
    const copy = prepare(message[member]);
    if (copy === undefined || !isString(message.id) || copies.has(message.id)) continue;
    const sizeWithCopy = size + JSON.stringify(copy).length;
    if (sizeWithCopy > COPY_BUDGET) continue;
    size = sizeWithCopy;
    copies.set(message.id, copy);
  }
  if (copies.size === 0) return decoded;
  return mapConversationMessages(decoded, (message) =>
    copies.has(message.id) ? { ...message, [member]: copies.get(message.id) } : message,
  );
}
