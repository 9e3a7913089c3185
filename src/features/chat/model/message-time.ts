import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { parseDateTime } from '#/contracts/values/date-time-text';

const known = new WeakMap<ConversationMessage, number | null>();

/** In milliseconds since the epoch, null when it can't be read. Long chats ask for all of them often. */
export function messageTime(message: ConversationMessage): number | null {
  let time = known.get(message);
  if (time === undefined) {
    time = parseDateTime(message.createdAt);
    known.set(message, time);
  }
  return time;
}
