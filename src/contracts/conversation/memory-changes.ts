/*
 * Describes what happened to memories during a conversation, with guards for one change and for a
 * list of up to 50, and a count of the changes by action.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, recordGuard, textUpTo } from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';

export const CONVERSATION_MEMORY_CHANGES_ITEM_TYPE = 'memory-changes';
export const CONVERSATION_MEMORY_CHANGE_ACTIONS = [
  'saved',
  'updated',
  'forgotten',
  'notChanged',
] as const;
export const CONVERSATION_MEMORY_CHANGE_LIMIT = 50;

export type ConversationMemoryChangeAction = (typeof CONVERSATION_MEMORY_CHANGE_ACTIONS)[number];

export type ConversationMemoryChange = {
  memoryId: string;
  action: ConversationMemoryChangeAction;
  text: string;
  previousText?: string;
};

/**
 * The previous text is optional and has the same length limit as the current one.
 */
export const isConversationMemoryChange = recordGuard<ConversationMemoryChange>(
  {
    memoryId: isIdentifier,
    action: anyOf(CONVERSATION_MEMORY_CHANGE_ACTIONS),
    text: textUpTo(INPUT_LIMITS.storedMemoryText),
  },
  { previousText: textUpTo(INPUT_LIMITS.storedMemoryText) },
);

export const isConversationMemoryChanges = listOf(
  isConversationMemoryChange,
  CONVERSATION_MEMORY_CHANGE_LIMIT,
);

export function countConversationMemoryChanges(
  changes: readonly ConversationMemoryChange[],
): Record<ConversationMemoryChangeAction, number> {
  // Each action starts at 0, so an empty list still gives all four counts. Two saved and one
  // forgotten give 2, 0, 1 and 0. An action added to the list above must be added here too, or the
  // return type no longer fits.
  const counts = { saved: 0, updated: 0, forgotten: 0, notChanged: 0 };
  for (const { action } of changes) counts[action] += 1;
  return counts;
}
