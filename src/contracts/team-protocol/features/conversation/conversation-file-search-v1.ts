/*
 * Checks a page of found files in two ways: the route's codecs are made from fields, while
 * decodeConversationFileSearchResponse is made from value guards. Both take the page limit and the
 * lengths of cursor and time from the same constants, so these bounds cannot drift apart. Other
 * rules, such as those for an attachment, are stated separately for each.
 */
import { type AttachmentSummary, isAttachmentSummary } from '../../../conversation/attachments';
import { copyDecoder, listDecoder } from '../../../values/decoder-helpers';
import { recordGuard, textUpTo } from '../../../values/record-guard';
import {
  isDynamicRecord,
  isIdentifier,
  isNullableBoundedString,
} from '../../../values/value-guards';
import {
  adminRoute,
  type CodecsOf,
  count,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const CONVERSATION_FILE_SEARCH_CAPABILITY = 'conversation-file-search-v1';

export const CONVERSATION_FILE_SEARCH_ROUTES = { search: '/v1/conversation-files/search' } as const;

/** The most results of one page. */
export const CONVERSATION_FILE_SEARCH_PAGE_LIMIT = 100;

const CURSOR_LENGTH = 2048;
const TIME_LENGTH = 64;

export type ConversationFileSearchResult = {
  agentId: string;
  messageId: string;
  /**
   * Bounded in length only; neither check reads it as a date.
   */
  createdAt: string;
  attachment: AttachmentSummary;
};

export type ConversationFileSearchPage = {
  results: ConversationFileSearchResult[];
  /** Null on the last page. */
  nextCursor: string | null;
};

/**
 * Serves the request as well as the answer, so a nextCursor that was accepted can be sent back as
 * the cursor.
 */
const cursor = nullable(string(CURSOR_LENGTH));
const text = string(255);

/**
 * With satisfies, the compiler demands a codec for each member of AttachmentSummary, so a member
 * added to that type has to be added here too.
 */
const attachment = fields({
  id: identifier,
  name: text,
  size: count,
  kind: oneOf('image', 'file'),
  mimeType: text,
  previewKind: oneOf('image', 'pdf', 'text', 'none'),
  previewUrl: nullable(string(2048)),
} satisfies CodecsOf<AttachmentSummary>);

const result = fields({
  agentId: identifier,
  messageId: identifier,
  createdAt: string(TIME_LENGTH),
  attachment,
});

/**
 * The cursor has to be present, if only as null, while the limit may be left out.
 */
export const CONVERSATION_FILE_SEARCH_CODECS: RouteCodecs = new Map([
  [
    CONVERSATION_FILE_SEARCH_ROUTES.search,
    adminRoute(
      fields({ query: text, cursor }, { limit: count }),
      fields({ results: list(result, CONVERSATION_FILE_SEARCH_PAGE_LIMIT), nextCursor: cursor }),
    ),
  ],
]);

const INVALID_PAGE = 'Invalid conversation file search page.';

/**
 * A list that is too long fails as a page, a single bad entry as a result.
 */
const decodeResults = listDecoder(
  copyDecoder(
    recordGuard<ConversationFileSearchResult>({
      agentId: isIdentifier,
      messageId: isIdentifier,
      createdAt: textUpTo(TIME_LENGTH),
      attachment: isAttachmentSummary,
    }),
    'Invalid conversation file search result.',
  ),
  INVALID_PAGE,
  CONVERSATION_FILE_SEARCH_PAGE_LIMIT,
);

export function decodeConversationFileSearchResponse(value: unknown): ConversationFileSearchPage {
  // Runs before the results are looked at, so a missing cursor is reported even if they are wrong
  // too. Undefined is not accepted in place of null.
  if (!isDynamicRecord(value) || !isNullableBoundedString(value.nextCursor, CURSOR_LENGTH)) {
    throw new Error(INVALID_PAGE);
  }
  // Builds a new page, which leaves other members of the answer behind.
  return { results: decodeResults(value.results), nextCursor: value.nextCursor };
}
