/*
 * Reads an agent's memories and their selection from a host, and changes which memories are
 * included. A single loop reads pages of both sorts; a page kind tells it the route, how to decode
 * an answer and which id orders the items. Each page is checked as it is decoded, and the ids must
 * rise across page borders, so a host can't lead the loop in circles. A change is followed by a
 * fresh read of the selection. Hosts without pages are asked for one plain list, and for no
 * selection.
 */
import * as Effect from 'effect/Effect';
import {
  type AgentMemory,
  type AgentMemorySelection,
  type AgentMemorySelectionState,
  isAgentMemory,
  isAgentMemorySelectionState,
} from '#/contracts/agents/agent-memory';
import {
  AGENT_MEMORIES_PAGE_ROUTE,
  AGENT_MEMORIES_PAGE_SIZE,
  AGENT_MEMORY_INCLUSION_ROUTE,
  AGENT_MEMORY_SELECTION_PAGE_ROUTE,
} from '#/contracts/team-protocol/features/agents/agent-memories-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { TeamApiOperation, TeamRequestError } from './request-types';

// Some hosts give an agent's memories in pages, and know which of them are essential. `paged` tells
// whether this host does.

/** Far more than an agent can remember: a host that still has a next page will never end. */
const MAX_PAGES = 64;

type Page<Item> = { items: Item[]; nextCursor: string | null };

/**
 * What the page loop must know about one sort of item. Answer may carry more than items and a
 * cursor, such as the byte counts of a selection. The decoder throws on an answer it can't accept.
 */
type PageKind<Item, Answer extends Page<Item>> = {
  route: string;
  decode(answer: unknown, agentId: string): Answer;
  idOf(item: Item): string;
  invalidCursor: string;
};

const isCursor = (value: unknown): value is string | null => value === null || isString(value);

/** Ids rise from page to page, compared by code units as hosts sort them. */
function follows(ids: readonly string[], after: string | null, nextCursor: string | null): boolean {
  // Each id must be greater than the one before, and the first greater than the cursor, which also
  // rules out duplicates. After "a", the ids "b" and "c" pass with the next cursor "c" or null,
  // but not with "b". An empty page passes only with null, as it has no last id to match.
  return (
    ids.length <= AGENT_MEMORIES_PAGE_SIZE &&
    ids.every((id, index) => {
      const previous = index === 0 ? after : ids[index - 1];
      return previous === null || previous === undefined || id > previous;
    }) &&
    (nextCursor === null || nextCursor === ids.at(-1))
  );
}

/** The last page, with the items of all. */
function readPages<Item, Answer extends Page<Item>>(
  request: TeamApiOperation,
  agentId: string,
  { route, decode, idOf, invalidCursor }: PageKind<Item, Answer>,
): Effect.Effect<Answer, TeamRequestError> {
  return Effect.gen(function* () {
    const items: Item[] = [];
    let after: string | null = null;
    // The loop has no condition of its own: it ends with the page that has no next cursor, or when
    // a request fails. The limit below makes sure that one of these happens.
    for (let count = 1; ; count += 1) {
      const cursor: string | null = after;
      // The cursor is checked inside the decoder, so a page out of order fails the request just as
      // an unreadable one does.
      const decodeNext = (answer: unknown): Answer => {
        const page = decode(answer, agentId);
        // The 64th page may still be the last one. It is refused only when it names another.
        const isEndless = count === MAX_PAGES && page.nextCursor !== null;
        if (isEndless || !follows(page.items.map(idOf), cursor, page.nextCursor)) {
          throw new Error(invalidCursor);
        }
        return page;
      };
      const page: Answer = yield* request('POST', route, decodeNext, { agentId, after: cursor });
      items.push(...page.items);
      // Everything but the items comes from the last page, so byte counts on earlier pages are
      // dropped, not added up.
      if (page.nextCursor === null) return { ...page, items };
      after = page.nextCursor;
    }
  });
}

/**
 * Serves both the pages and the plain list. One memory that is malformed or belongs to another
 * agent refuses the whole answer; an empty list is fine.
 */
function decodeMemories(answer: unknown, agentId: string): AgentMemory[] {
  const isOfAgent = (value: unknown): value is AgentMemory =>
    isAgentMemory(value) && value.agentId === agentId;
  if (!Array.isArray(answer) || !answer.every(isOfAgent)) {
    throw new Error('The host returned invalid memories.');
  }
  return answer;
}

const MEMORY_PAGES: PageKind<AgentMemory, Page<AgentMemory>> = {
  route: AGENT_MEMORIES_PAGE_ROUTE,
  decode(answer, agentId) {
    if (!isDynamicRecord(answer) || !isCursor(answer.nextCursor)) {
      throw new Error('The host returned an invalid memory page.');
    }
    return { items: decodeMemories(answer.memories, agentId), nextCursor: answer.nextCursor };
  },
  idOf: ({ id }) => id,
  invalidCursor: 'The host returned an invalid memory cursor.',
};

type SelectionPage = Page<AgentMemorySelection> & Omit<AgentMemorySelectionState, 'selections'>;

const SELECTION_PAGES: PageKind<AgentMemorySelection, SelectionPage> = {
  route: AGENT_MEMORY_SELECTION_PAGE_ROUTE,
  decode(answer, agentId) {
    // An answer that is no record becomes an empty one. It then has no agentId and fails the check
    // below with the same message as other bad answers.
    const page = isDynamicRecord(answer) ? answer : {};
    const { nextCursor } = page;
    if (page.agentId !== agentId || !isCursor(nextCursor) || !isAgentMemorySelectionState(page)) {
      throw new Error('The host returned invalid memory selection.');
    }
    // The selections are renamed to items for the page loop; readSelection turns them back.
    const { selections, usedBytes, budgetBytes } = page;
    return { items: selections, usedBytes, budgetBytes, nextCursor };
  },
  idOf: ({ memoryId }) => memoryId,
  invalidCursor: 'The host returned an invalid selection cursor.',
};

/** The last changed first. */
function compareMemories(a: AgentMemory, b: AgentMemory): number {
  if (a.updatedAt !== b.updatedAt) return a.updatedAt > b.updatedAt ? -1 : 1;
  // There is no case for equal ids: only paged memories are sorted, and their ids have been
  // checked to rise strictly.
  return a.id < b.id ? -1 : 1;
}

export function readAgentMemories(
  request: TeamApiOperation,
  agentId: string,
  paged: boolean,
): Effect.Effect<AgentMemory[], TeamRequestError> {
  // Pages come in the order of ids, so the order of change can be made only once all are there.
  // The plain list keeps the order the host gave it.
  const memories = paged
    ? Effect.map(readPages(request, agentId, MEMORY_PAGES), ({ items }) =>
        items.sort(compareMemories),
      )
    : request('GET', TEAM_API_ROUTES.agent.memories(agentId), (answer) =>
        decodeMemories(answer, agentId),
      );
  return Effect.withSpan(memories, 'TeamClient.readAgentMemories');
}

/**
 * The result holds the selections of all pages, with the byte counts of the last.
 */
const readSelection = (
  request: TeamApiOperation,
  agentId: string,
): Effect.Effect<AgentMemorySelectionState, TeamRequestError> =>
  Effect.map(readPages(request, agentId, SELECTION_PAGES), ({ items, usedBytes, budgetBytes }) => ({
    selections: items,
    usedBytes,
    budgetBytes,
  }));

/** Null where the host makes no selection. */
export const readAgentMemorySelection = (
  request: TeamApiOperation,
  agentId: string,
  paged: boolean,
): Effect.Effect<AgentMemorySelectionState | null, TeamRequestError> =>
  (paged ? readSelection(request, agentId) : Effect.succeed(null)).pipe(
    Effect.withSpan('TeamClient.readAgentMemorySelection'),
  );

/**
 * Several memories can be changed in one request, each with its own expected revision.
 */
export type SetAgentMemoryInclusionInput = {
  agentId: string;
  changes: {
    memoryId: string;
    /** "automatic" hands the choice back to the host. */
    inclusion: AgentMemorySelection['inclusion'] | 'automatic';
    expectedRevision: number;
  }[];
};

/** Gives the selection after the change. */
export function setAgentMemoryInclusion(
  request: TeamApiOperation,
  { agentId, changes }: SetAgentMemoryInclusionInput,
): Effect.Effect<AgentMemorySelectionState, TeamRequestError> {
  // Copies the known fields one by one, so whatever else a caller's objects carry is not sent to
  // the host.
  const body = {
    agentId,
    changes: changes.map(({ memoryId, inclusion, expectedRevision }) => ({
      memoryId,
      inclusion,
      expectedRevision,
    })),
  };
  // The selection is read only after the change has succeeded. If that read fails, the whole
  // operation fails although the host has already accepted the change. There is no `paged` to ask
  // here: the pages are requested in any case, so callers need a host that has them.
  return request('POST', AGENT_MEMORY_INCLUSION_ROUTE, ignoreResponse, body).pipe(
    Effect.andThen(readSelection(request, agentId)),
    Effect.withSpan('TeamClient.setAgentMemoryInclusion'),
  );
}
