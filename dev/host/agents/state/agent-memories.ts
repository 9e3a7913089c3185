/*
 * Joins the memories in a MemoryBook with a selection for each, which says whether it is essential
 * or merely searchable. The essential memories of an agent have to fit a byte budget. Adding and
 * rewriting change the book first and then make that one memory searchable if the budget is
 * exceeded, whereas an explicit choice that doesn't fit is refused as a whole. Only selections
 * that depart from the default are stored; the others are derived from the memory's origin with
 * revision 0.
 */
import type {
  AgentMemory,
  AgentMemorySelection,
  AgentMemorySelectionState,
  MemoryEntry,
} from '#/contracts/agents/agent-memory';
import type { HostState } from '../../host-state';
import { HostSettings } from '../../hosts/state/host-settings';
import { Refusal } from '../../refusal';
import { AGENT_MEMORIES } from '../../sample/memories';
import { MemoryBook } from './memory-book';

/**
 * 'automatic' gives the decision back to the host. The expected revision is 0 for a memory that
 * has no stored selection yet.
 */
export type InclusionChange = {
  memoryId: string;
  inclusion: AgentMemorySelection['inclusion'] | 'automatic';
  expectedRevision: number;
};

const BUDGET_BYTES = 8192;

const byId = (a: { id: string }, b: { id: string }) => (a.id < b.id ? -1 : 1);

/**
 * Counts UTF-8 bytes, not characters, to match the budget: 'é' has length 1 but counts as 2.
 */
const sizeOf = (memories: readonly MemoryEntry[]) =>
  memories.reduce((size, { text }) => size + Buffer.byteLength(text), 0);

/** What each agent remembers, and what of it always stays in its mind. */
export class AgentMemories {
  readonly #book: MemoryBook;
  /** Where a person chose, or the host has changed its mind; by the memory's id. */
  readonly #selections = new Map<string, AgentMemorySelection>();

  constructor(private readonly host: HostState) {
    // The limit is passed as a function, so each addition uses the setting as it is then.
    this.#book = new MemoryBook(
      AGENT_MEMORIES[host.content.name],
      () => host.of(HostSettings).memoryLimit,
      (agentId) => host.tell({ type: 'memories-changed', agentId }),
    );
  }

  /** By their ids, as pages list them. */
  of(agentId: string): AgentMemory[] {
    this.host.chat(agentId);
    // Mapping makes new objects in a new array, so neither the sorting nor the added agentId
    // reaches the book.
    return this.#book
      .of(agentId)
      .map((memory) => ({ ...memory, agentId }))
      .sort(byId);
  }

  add(agentId: string, text: string): AgentMemory {
    this.host.chat(agentId);
    const memory = this.#book.add(agentId, text);
    // The memory must already be in the book, where its size is counted. With 8000 essential
    // bytes, a new one of 300 makes 8300, more than 8192, so the new one becomes searchable and
    // the older ones stay.
    this.#giveWay(agentId, memory.id);
    return { ...memory, agentId };
  }

  rewrite(agentId: string, memoryId: string, text: string): AgentMemory {
    const memory = this.#book.rewrite(agentId, memoryId, text);
    // This also applies to a memory that a person had chosen as essential: if its longer text no
    // longer fits, the choice passes back to the host.
    this.#giveWay(agentId, memoryId);
    return { ...memory, agentId };
  }

  remove(agentId: string, memoryId: string): void {
    this.#book.remove(agentId, memoryId);
  }

  /**
   * The copies get ids of their own, so selections don't carry over and each copy starts with the
   * default for its origin.
   */
  copy(fromAgentId: string, toAgentId: string): void {
    this.#book.copy(fromAgentId, toAgentId);
  }

  selection(agentId: string): AgentMemorySelectionState {
    const memories = this.of(agentId);
    const selections = memories.map((memory) => this.#selectionOf(memory));
    const essential = memories.filter((_, index) => selections[index]?.inclusion === 'essential');
    return { selections, usedBytes: sizeOf(essential), budgetBytes: BUDGET_BYTES };
  }

  /** All of the changes, or none. */
  choose(agentId: string, changes: readonly InclusionChange[]): void {
    // A shallow copy is enough to go back to, because selections are replaced and not altered in
    // place.
    const before = new Map(this.#selections);
    for (const change of changes) {
      const memory = this.#book.find(agentId, change.memoryId);
      // Read again for each change, so a memory named twice in one batch must expect the revision
      // that its first change left, such as 0 and then 1.
      const { revision } = this.#selectionOf(memory);
      if (revision !== change.expectedRevision) {
        this.#restore(before);
        throw new Refusal(409, 'The memory was changed in the meantime.');
      }
      this.#selections.set(memory.id, {
        memoryId: memory.id,
        inclusion: change.inclusion === 'automatic' ? hostsChoice(memory) : change.inclusion,
        userControlled: change.inclusion !== 'automatic',
        revision: revision + 1,
      });
      // An automatic choice that doesn't fit becomes searchable at once, which raises its revision
      // a second time.
      if (change.inclusion === 'automatic') this.#giveWay(agentId, memory.id);
    }
    // Checked after the whole batch, so one memory can take the room that another gives up, in
    // either order. Exactly 8192 bytes still fit.
    if (this.selection(agentId).usedBytes > BUDGET_BYTES) {
      this.#restore(before);
      throw new Refusal(409, 'There is no room for more essential memories.');
    }
    this.host.tell({ type: 'memories-changed', agentId });
  }

  /** Where there is no room for a memory in the agent's mind, it can still be looked up. */
  #giveWay(agentId: string, memoryId: string): void {
    if (this.selection(agentId).usedBytes <= BUDGET_BYTES) return;
    const { revision } = this.#selectionOf(this.#book.find(agentId, memoryId));
    this.#selections.set(memoryId, {
      memoryId,
      inclusion: 'searchable',
      userControlled: false,
      revision: revision + 1,
    });
  }

  #selectionOf(memory: MemoryEntry): AgentMemorySelection {
    return (
      this.#selections.get(memory.id) ?? {
        memoryId: memory.id,
        inclusion: hostsChoice(memory),
        userControlled: false,
        revision: 0,
      }
    );
  }

  #restore(selections: ReadonlyMap<string, AgentMemorySelection>): void {
    this.#selections.clear();
    for (const [memoryId, selection] of selections) this.#selections.set(memoryId, selection);
  }
}

/** What a person wrote down counts more than what the agent picked up. */
function hostsChoice({ origin }: MemoryEntry): AgentMemorySelection['inclusion'] {
  return origin === 'manual' ? 'essential' : 'searchable';
}
