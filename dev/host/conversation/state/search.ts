/*
 * Searches the messages and attachments of several chats by text, latest first, and cuts results
 * into pages. Both searches go through `allMessages`, which merges the chats and sorts by
 * `createdAt`, and through `contains`, which ignores case and the outer spaces of the query.
 */
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { AgentChat } from './agent-chat';

type FoundMessage = { agentId: string; message: ConversationMessage };
type FoundFile = {
  agentId: string;
  messageId: string;
  createdAt: string;
  attachment: AttachmentSummary;
};

const contains = (text: string, query: string) =>
  text.toLowerCase().includes(query.trim().toLowerCase());

/** The latest first. */
const allMessages = (chats: readonly AgentChat[]): FoundMessage[] =>
  chats
    .flatMap(({ agent, messages }) => messages.map((message) => ({ agentId: agent.id, message })))
    .sort((one, other) => (one.message.createdAt < other.message.createdAt ? 1 : -1));

/**
 * A blank query is stopped here because `contains` would match every text with it; `filesNamed`
 * relies on just that.
 */
export const messagesWith = (query: string, chats: readonly AgentChat[]): FoundMessage[] =>
  query.trim() === ''
    ? []
    : allMessages(chats).filter(
        ({ message }) => message.author !== 'system' && contains(message.text, query),
      );

/** All files, where no name is asked for. */
export const filesNamed = (query: string, chats: readonly AgentChat[]): FoundFile[] =>
  allMessages(chats).flatMap(({ agentId, message: { id, createdAt, attachments = [] } }) =>
    attachments
      .filter(({ name }) => contains(name, query))
      .map((attachment) => ({ agentId, messageId: id, createdAt, attachment })),
  );

/** The cursor counts what came before. */
export function pageOf<Result>(found: readonly Result[], cursor: string | null, limit: number) {
  // A null or non-numeric cursor starts at 0. With 45 results and a limit of 20, the cursors run
  // null, '20', '40'; the last page holds 5 and gives null, as 60 is not below 45.
  const start = Number(cursor) || 0;
  const end = start + limit;
  return {
    results: found.slice(start, end),
    nextCursor: end < found.length ? String(end) : null,
  };
}
