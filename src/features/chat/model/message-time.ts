import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { parseDateTime } from '#/contracts/values/date-time-text';

/** In milliseconds since the epoch, null when it can't be read. */
export const messageTime = ({ createdAt }: ConversationMessage): number | null =>
  parseDateTime(createdAt);
