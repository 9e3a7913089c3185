/*
 * Searches all chats of a host, for messages by their text and for files by their name. Both
 * searches collect the matches first and then cut one page out of them at the cursor, so a later
 * page repeats the whole search.
 */
import {
  CONVERSATION_FILE_SEARCH_CAPABILITY,
  CONVERSATION_FILE_SEARCH_PAGE_LIMIT,
  CONVERSATION_FILE_SEARCH_ROUTES,
} from '#/contracts/team-protocol/features/conversation/conversation-file-search-v1';
import { type Call, feature } from '../../feature';
import { filesNamed, messagesWith, pageOf } from '../state/search';

const MESSAGE_LIMIT = 50;

export const messageSearch = feature({
  isCore: true,
  routes: {
    'GET /v1/messages/search': ({ state, query }) => {
      // A missing, zero or unreadable limit gives 50, and so does 200: the constant is both
      // default and ceiling.
      const limit = Math.min(Number(query.get('limit')) || MESSAGE_LIMIT, MESSAGE_LIMIT);
      const found = messagesWith(query.get('q') ?? '', state.chats);
      // `total` counts all matches, not just those on this page.
      return { ...pageOf(found, query.get('cursor'), limit), total: found.length };
    },
  },
});

/**
 * Without a limit, the largest page allowed is given.
 */
type FileSearch = { query: string; cursor: string | null; limit?: number };

export const fileSearch = feature({
  capabilities: [CONVERSATION_FILE_SEARCH_CAPABILITY],
  posts: {
    [CONVERSATION_FILE_SEARCH_ROUTES.search]: ({
      state,
      body: { query, cursor, limit = CONVERSATION_FILE_SEARCH_PAGE_LIMIT },
    }: Call<FileSearch>) =>
      pageOf(
        filesNamed(query, state.chats),
        cursor,
        Math.min(limit, CONVERSATION_FILE_SEARCH_PAGE_LIMIT),
      ),
  },
});
