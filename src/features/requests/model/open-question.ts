/*
 * Picks the question that the user can answer now: the last unresolved one that belongs to the
 * running turn. Without a running turn there is none.
 */
import type { ChatQuestionRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { searchFor } from '#/shared/lib/long-list-search';

const findOpen = searchFor(
  (row: ChatRowItem): row is ChatQuestionRow =>
    row.kind === 'question' && row.prompt.resolution === null,
);

/** What the agent asks in its running turn. */
export const openQuestion = (
  rows: readonly ChatRowItem[],
  turnId: string | null,
): ChatQuestionRow | undefined =>
  turnId === null ? undefined : findOpen(rows).findLast((row) => row.turnId === turnId);
