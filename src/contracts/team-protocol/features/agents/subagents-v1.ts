/*
 * Copies the subagent lists of a wire conversation onto the decoded one, matching messages by
 * their id.
 */
import {
  clampConversationSubagents,
  isConversationSubagents,
} from '../../../conversation/conversation-subagents';
import { copyByMessageId } from '../copy-by-message-id';

export const TEAM_SUBAGENTS_CAPABILITY = 'subagents-v1';

/** Puts the lists of subagents back into the messages. */
export function withConversationSubagents<Conversation>(
  decoded: Conversation,
  wire: unknown,
): Conversation {
  return copyByMessageId(decoded, wire, 'subagents', (subagents) => {
    // The check comes before the clamping, so a malformed list fails the call instead of being
    // shortened.
    if (!isConversationSubagents(subagents)) throw new Error('Invalid conversation subagents.');
    // When clamping yields null or undefined, the message gets an empty list.
    return clampConversationSubagents(subagents) ?? [];
  });
}
