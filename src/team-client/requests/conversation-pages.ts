/*
 * Turns unknown answers of a server into conversation pages and search pages, or throws an error
 * that tells which part was invalid. Guards check the shape first, then new objects are built from
 * the known members, so extra members of a page or a search result do not get through. Both page
 * decoders send their messages through the same message decoder.
 */
import {
  type ConversationMessage,
  type ConversationPage,
  isConversationMessage,
} from '#/contracts/conversation/conversation-messages';
import type { QueuedMessageReceipt } from '#/contracts/conversation/queue-deliveries';
import { integerFrom, nullableOf, recordGuard } from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';

const INVALID_CONVERSATION = 'The server returned an invalid conversation.';
const INVALID_MESSAGE = 'The server returned an invalid conversation message.';
const INVALID_PAGE = 'The server returned an invalid conversation page.';
const INVALID_RESULTS = 'The server returned invalid search results.';

const isNullableText = nullableOf(isString);

/**
 * The revision has to be a whole number from 0 up: 0 passes, 1.5 does not.
 */
const isConversationHead = recordGuard<
  Pick<ConversationPage, 'agentId' | 'threadId' | 'activeTurnId' | 'revision'>
>({
  agentId: isString,
  threadId: isNullableText,
  activeTurnId: isNullableText,
  revision: integerFrom(0),
});

const isPageInfo = recordGuard<ConversationPage['pageInfo']>({
  hasOlder: isBoolean,
  olderCursor: isNullableText,
});

/**
 * Hands back the same object, not a copy, so extra members of a message itself stay.
 */
function decodeMessage(value: unknown): ConversationMessage {
  if (!isConversationMessage(value)) throw new Error(INVALID_MESSAGE);
  return value;
}

export function decodeConversationPage(value: unknown): ConversationPage {
  // Anything but a record is treated as an empty one, whose missing members then fail the head
  // check with the conversation error.
  const page = isDynamicRecord(value) ? value : {};
  const { messages, pageInfo, references } = page;
  if (!isConversationHead(page) || !Array.isArray(messages)) throw new Error(INVALID_CONVERSATION);
  const { agentId, threadId, activeTurnId, revision } = page;
  const decoded = messages.map(decodeMessage);
  // A page that claims older messages must carry a cursor to reach them, so null or empty text is
  // refused there. Without older messages a null cursor is fine.
  if (
    !isPageInfo(pageInfo) ||
    (pageInfo.hasOlder && !pageInfo.olderCursor) ||
    !isDynamicRecord(references)
  ) {
    throw new Error(INVALID_PAGE);
  }
  const { hasOlder, olderCursor } = pageInfo;
  // `Object.fromEntries` defines own members, so a message under the id `__proto__` is kept.
  // Assigning the ids one by one would set the prototype and lose it.
  return {
    agentId,
    threadId,
    activeTurnId,
    revision,
    messages: decoded,
    pageInfo: { hasOlder, olderCursor },
    references: Object.fromEntries(
      Object.entries(references).map(([id, message]) => [id, decodeMessage(message)]),
    ),
  };
}

export type ConversationSearchResult = { agentId: string; message: ConversationMessage };

export type ConversationSearchPage = {
  results: ConversationSearchResult[];
  total: number;
  nextCursor: string | null;
};

/**
 * A result without an agent id gives the search error, but a faulty message within it gives the
 * message error.
 */
function decodeResult(value: unknown): ConversationSearchResult {
  if (!isDynamicRecord(value) || !isString(value.agentId)) throw new Error(INVALID_RESULTS);
  return { agentId: value.agentId, message: decodeMessage(value.message) };
}

export function decodeConversationSearchPage(value: unknown): ConversationSearchPage {
  const { results, total, nextCursor } = isDynamicRecord(value) ? value : {};
  if (!Array.isArray(results) || !isNumber(total) || !isNullableText(nextCursor)) {
    throw new Error(INVALID_RESULTS);
  }
  return { results: results.map(decodeResult), total, nextCursor };
}

/** The id that a sent message has in the conversation of one of its recipients. */
export function conversationMessageId(receipt: QueuedMessageReceipt, agentId: string): string {
  // The first delivery for the agent counts, if there should be several.
  const delivery = receipt.deliveries.find(({ recipientAgentId }) => recipientAgentId === agentId);
  if (delivery === undefined) throw new Error('The host returned no delivery for this agent.');
  return delivery.id;
}
