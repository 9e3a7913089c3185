/*
 * Keeps a list of memories for each owner id, in the order they were added. Adding, removing,
 * clearing and copying build a new list and hand it to one private method that stores it and tells
 * of the change. Rewriting alters the entry in place and so tells of it by itself. New text is
 * checked before anything is stored, so a refusal leaves the book as it was.
 */
import { randomUUID } from 'node:crypto';
import type { MemoryEntry } from '#/contracts/agents/agent-memory';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';

export type MemorySample = Readonly<Record<string, readonly MemoryEntry[]>>;

/** What agents, or channels, remember; by whose memories they are. */
export class MemoryBook {
  readonly #memories: Map<string, MemoryEntry[]>;

  constructor(
    sample: MemorySample = {},
    private readonly limit: () => number,
    private readonly tellChange: (ownerId: string) => void,
  ) {
    // Cloned because rewriting alters entries in place, which would otherwise change the shared
    // sample.
    this.#memories = new Map(Object.entries(structuredClone(sample)) as [string, MemoryEntry[]][]);
  }

  of(ownerId: string): readonly MemoryEntry[] {
    return this.#memories.get(ownerId) ?? [];
  }

  find(ownerId: string, memoryId: string): MemoryEntry {
    const memory = this.of(ownerId).find(({ id }) => id === memoryId);
    return existing(memory, 'The memory is no longer there.');
  }

  add(ownerId: string, text: string): MemoryEntry {
    const memories = this.of(ownerId);
    // The limit is asked for each time. If it has dropped below the present count, nothing is
    // deleted, but additions are refused until there is room.
    if (memories.length >= this.limit()) {
      throw new Refusal(409, 'There is no room for another memory. Delete one first.');
    }
    const memory: MemoryEntry = {
      id: randomUUID(),
      text: usable(text),
      origin: 'manual',
      sourceTurnId: null,
      createdAt: now(),
      updatedAt: now(),
    };
    this.#keep(ownerId, [...memories, memory]);
    return memory;
  }

  rewrite(ownerId: string, memoryId: string, text: string): MemoryEntry {
    const memory = this.find(ownerId, memoryId);
    // The id, the origin and the creation time stay. Whoever holds this entry sees the new text,
    // as it is the same object.
    Object.assign(memory, { text: usable(text), updatedAt: now() });
    this.tellChange(ownerId);
    return memory;
  }

  remove(ownerId: string, memoryId: string): void {
    // An id that isn't there is turned down here, before a change is announced.
    const removed = this.find(ownerId, memoryId);
    this.#keep(
      ownerId,
      this.of(ownerId).filter((memory) => memory !== removed),
    );
  }

  clear(ownerId: string): void {
    this.#keep(ownerId, []);
  }

  copy(fromId: string, toId: string): void {
    // Replaces whatever the target had. Each copy needs a new id, because AgentMemories stores its
    // selections by memory id alone and would otherwise share them between agents.
    this.#keep(
      toId,
      this.of(fromId).map((memory) => ({ ...memory, id: randomUUID() })),
    );
  }

  #keep(ownerId: string, memories: MemoryEntry[]): void {
    this.#memories.set(ownerId, memories);
    this.tellChange(ownerId);
  }
}

function usable(text: string): string {
  const trimmed = text.trim();
  if (!trimmed) throw new Refusal(400, 'Write down what to remember.');
  // Measured after trimming, so blanks around the text don't count.
  if (trimmed.length > INPUT_LIMITS.agentMemoryText) {
    throw new Refusal(400, `A memory has at most ${INPUT_LIMITS.agentMemoryText} characters.`);
  }
  return trimmed;
}
