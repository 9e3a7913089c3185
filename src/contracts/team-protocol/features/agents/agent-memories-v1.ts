/*
 * Defines which requests and answers are accepted when an agent's memories are paged through, when
 * the selections of those memories are paged through, and when their inclusion is changed. Small
 * field codecs are put together into page shapes, and the map at the end pairs each route with a
 * request codec and an answer codec. Both page routes take the same request, so a caller walks
 * them alike: start with null, then send back `nextCursor`.
 */
import type { AgentMemory, AgentMemorySelectionState } from '../../../agents/agent-memory';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const AGENT_MEMORIES_CAPABILITY = 'agent-memories-v1';

export const AGENT_MEMORIES_PAGE_ROUTE = '/v1/agent-memories/page';
export const AGENT_MEMORY_SELECTION_PAGE_ROUTE = '/v1/agent-memories/selection';
export const AGENT_MEMORY_INCLUSION_ROUTE = '/v1/agent-memories/inclusion';

/** The most memories, or selections, of one page. */
export const AGENT_MEMORIES_PAGE_SIZE = 256;
/** The most changes of one request. */
export const AGENT_MEMORY_INCLUSION_BATCH_SIZE = 25;

const time = string(64);

/** The first page comes after null, each other one after the last page's cursor. */
const pageRequest = fields({ agentId: identifier, after: nullable(identifier) });

/**
 * The `satisfies` check ties these codecs to `AgentMemory`, so the two have to be changed
 * together.
 */
const memory = fields({
  id: identifier,
  agentId: identifier,
  text: string(INPUT_LIMITS.agentMemoryText),
  origin: oneOf('automatic', 'manual'),
  sourceTurnId: nullable(identifier),
  createdAt: time,
  updatedAt: time,
} satisfies CodecsOf<AgentMemory>);

const memoryPage = fields({
  memories: list(memory, AGENT_MEMORIES_PAGE_SIZE),
  nextCursor: nullable(identifier),
});

const selection = fields({
  memoryId: identifier,
  inclusion: oneOf('essential', 'searchable'),
  userControlled: boolean,
  revision: count,
});

/**
 * The checked type adds `agentId` and the cursor to the selection state, as this page carries them
 * beside it.
 */
const selectionPage = fields({
  agentId: identifier,
  selections: list(selection, AGENT_MEMORIES_PAGE_SIZE),
  usedBytes: count,
  budgetBytes: count,
  nextCursor: nullable(identifier),
} satisfies CodecsOf<AgentMemorySelectionState & { agentId: string; nextCursor: string | null }>);

/**
 * `expectedRevision` has the same codec as the `revision` of a selection, so a number read from a
 * page can be sent back here.
 */
const inclusionChange = fields({
  memoryId: identifier,
  /** "automatic" hands the choice back to the host. */
  inclusion: oneOf('essential', 'searchable', 'automatic'),
  expectedRevision: count,
});

/**
 * The inclusion route answers with nothing, so a caller that needs the new revisions has to read
 * the selection page again.
 */
export const AGENT_MEMORIES_CODECS: RouteCodecs = new Map([
  [AGENT_MEMORY_SELECTION_PAGE_ROUTE, adminRoute(pageRequest, selectionPage)],
  [
    AGENT_MEMORY_INCLUSION_ROUTE,
    adminRoute(
      fields({
        agentId: identifier,
        changes: list(inclusionChange, AGENT_MEMORY_INCLUSION_BATCH_SIZE),
      }),
      empty,
    ),
  ],
  [AGENT_MEMORIES_PAGE_ROUTE, adminRoute(pageRequest, memoryPage)],
]);
