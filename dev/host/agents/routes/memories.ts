/*
 * Serves an agent's memories in two ways: whole, with routes to add, rewrite and remove one, and
 * in pages, along with the selection and the choice of what is included. `AgentMemories` holds the
 * data, and `pageAfter` does the paging for both page routes.
 */
import {
  AGENT_MEMORIES_CAPABILITY,
  AGENT_MEMORIES_PAGE_ROUTE,
  AGENT_MEMORIES_PAGE_SIZE,
  AGENT_MEMORY_INCLUSION_ROUTE,
  AGENT_MEMORY_SELECTION_PAGE_ROUTE,
} from '#/contracts/team-protocol/features/agents/agent-memories-v1';
import { type Call, feature } from '../../feature';
import { AgentMemories, type InclusionChange } from '../state/agent-memories';

type PageRequest = Call<{ agentId: string; after: string | null }>;
type OfMemory = Call<{ text: string }, 'agentId' | 'memoryId'>;

export const memories = feature({
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/memories': ({ state, ids }) => state.of(AgentMemories).of(ids.agentId),
    'POST /v1/agents/:agentId/memories': ({ state, ids, body }: Call<{ text: string }>) =>
      state.of(AgentMemories).add(ids.agentId, body.text),
    'PATCH /v1/agents/:agentId/memories/:memoryId': ({ state, ids, body }: OfMemory) =>
      state.of(AgentMemories).rewrite(ids.agentId, ids.memoryId, body.text),
    'DELETE /v1/agents/:agentId/memories/:memoryId': ({ state, ids }) =>
      state.of(AgentMemories).remove(ids.agentId, ids.memoryId),
  },
});

/** The entries after a cursor, which is the id of the last one before them. */
function pageAfter<Entry>(
  entries: readonly Entry[],
  after: string | null,
  idOf: (entry: Entry) => string,
) {
  // Ids are compared as strings, so the entries must come in ascending order of id; otherwise
  // pages would skip or repeat some. A cursor still works when its entry has been removed
  // meanwhile, as nothing looks for that entry.
  const rest = after === null ? entries : entries.filter((entry) => idOf(entry) > after);
  const page = rest.slice(0, AGENT_MEMORIES_PAGE_SIZE);
  const last = page.at(-1);
  // With a page size of 2 and the ids a, b, c, the first page is a, b with cursor b. The next is c
  // alone, nothing is left after it, and the cursor is null, as it is for an empty list.
  return { page, nextCursor: last && rest.length > page.length ? idOf(last) : null };
}

export const memorySelection = feature({
  capabilities: [AGENT_MEMORIES_CAPABILITY],
  posts: {
    [AGENT_MEMORIES_PAGE_ROUTE]: ({ state, body }: PageRequest) => {
      const all = state.of(AgentMemories).of(body.agentId);
      const { page, nextCursor } = pageAfter(all, body.after, ({ id }) => id);
      return { memories: page, nextCursor };
    },

    [AGENT_MEMORY_SELECTION_PAGE_ROUTE]: ({ state, body }: PageRequest) => {
      // Everything besides the selections lands in `budget` and goes out with each page.
      const { selections, ...budget } = state.of(AgentMemories).selection(body.agentId);
      const { page, nextCursor } = pageAfter(selections, body.after, ({ memoryId }) => memoryId);
      return { agentId: body.agentId, selections: page, ...budget, nextCursor };
    },

    [AGENT_MEMORY_INCLUSION_ROUTE]: ({
      state,
      body,
    }: Call<{ agentId: string; changes: InclusionChange[] }>) =>
      state.of(AgentMemories).choose(body.agentId, body.changes),
  },
});
