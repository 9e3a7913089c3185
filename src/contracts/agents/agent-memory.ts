import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  areDistinct,
  integerFrom,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isString } from '../values/value-guards';

const MEMORY_ORIGINS = ['automatic', 'manual'] as const;
const MEMORY_INCLUSIONS = ['essential', 'searchable'] as const;
const ESSENTIAL_BUDGET_BYTES = 8192;

const isMemoryId = nonEmptyTextUpTo(INPUT_LIMITS.identifier);

/** What an agent or a channel remembers. */
export type MemoryEntry = {
  id: string;
  text: string;
  /** "automatic" when the agent saved it, "manual" when a person wrote it. */
  origin: (typeof MEMORY_ORIGINS)[number];
  /** The turn that produced it. */
  sourceTurnId: string | null;
  createdAt: string;
  updatedAt: string;
};

export const isMemoryEntry = recordGuard<MemoryEntry>({
  id: isMemoryId,
  text: nonEmptyTextUpTo(INPUT_LIMITS.storedMemoryText),
  origin: anyOf(MEMORY_ORIGINS),
  sourceTurnId: nullableOf(isMemoryId),
  createdAt: isString,
  updatedAt: isString,
});

export type AgentMemory = MemoryEntry & { agentId: string };

export function isAgentMemory(value: unknown): value is AgentMemory {
  return isDynamicRecord(value) && isMemoryId(value.agentId) && isMemoryEntry(value);
}

/** How one memory takes part in the agent's context. */
export type AgentMemorySelection = {
  memoryId: string;
  /** An essential memory is always there, a searchable one only when the agent looks for it. */
  inclusion: (typeof MEMORY_INCLUSIONS)[number];
  /** A person chose the inclusion, not the host. */
  userControlled: boolean;
  revision: number;
};

export const isAgentMemorySelection = recordGuard<AgentMemorySelection>({
  memoryId: isMemoryId,
  inclusion: anyOf(MEMORY_INCLUSIONS),
  userControlled: isBoolean,
  revision: integerFrom(0),
});

/** Which memories are essential, and how much of their budget they use. */
export type AgentMemorySelectionState = {
  selections: AgentMemorySelection[];
  usedBytes: number;
  budgetBytes: typeof ESSENTIAL_BUDGET_BYTES;
};

const hasSelectionFields = recordGuard<AgentMemorySelectionState>({
  selections: listOf(isAgentMemorySelection),
  usedBytes: integerFrom(0, ESSENTIAL_BUDGET_BYTES),
  budgetBytes: anyOf([ESSENTIAL_BUDGET_BYTES]),
});

export function isAgentMemorySelectionState(value: unknown): value is AgentMemorySelectionState {
  return (
    hasSelectionFields(value) &&
    areDistinct(value.selections.map((selection) => selection.memoryId))
  );
}

/** How many memories each agent may keep: the limits that a host offers. */
export const AGENT_MEMORY_LIMITS = [INPUT_LIMITS.agentMemories, 128, 256, 512] as const;
export type AgentMemoryLimit = (typeof AGENT_MEMORY_LIMITS)[number];
export const DEFAULT_AGENT_MEMORY_LIMIT: AgentMemoryLimit = 256;
export const isAgentMemoryLimit = anyOf(AGENT_MEMORY_LIMITS);

/** How often memories are reviewed; 0 for never. */
export const MEMORY_REVIEW_INTERVALS = [0, 10, 20, 40] as const;
export type MemoryReviewInterval = (typeof MEMORY_REVIEW_INTERVALS)[number];
export const DEFAULT_MEMORY_REVIEW_INTERVAL: MemoryReviewInterval = 20;
export const isMemoryReviewInterval = anyOf(MEMORY_REVIEW_INTERVALS);

/** A host's setting with what it offers; the current value need not be among the choices. */
export type HostAgentMemoryLimit = { limit: number; choices: number[] };
export type HostMemoryReview = { interval: number; choices: number[] };

export function hostAgentMemoryLimit(settings: { limit: number }): HostAgentMemoryLimit {
  return { limit: settings.limit, choices: [...AGENT_MEMORY_LIMITS] };
}

export function hostMemoryReview(settings: { interval: number }): HostMemoryReview {
  return { interval: settings.interval, choices: [...MEMORY_REVIEW_INTERVALS] };
}

const isHostAgentMemoryLimit = recordGuard<HostAgentMemoryLimit>({
  limit: integerFrom(1),
  choices: listOf(integerFrom(1)),
});

export function decodeHostAgentMemoryLimit(value: unknown): HostAgentMemoryLimit {
  if (!isHostAgentMemoryLimit(value)) throw new Error('Invalid agent memory limit.');
  return { limit: value.limit, choices: [...value.choices] };
}

const isHostMemoryReview = recordGuard<HostMemoryReview>({
  interval: integerFrom(0),
  choices: listOf(integerFrom(0)),
});

export function decodeHostMemoryReview(value: unknown): HostMemoryReview {
  if (!isHostMemoryReview(value)) throw new Error('Invalid memory review setting.');
  return { interval: value.interval, choices: [...value.choices] };
}
