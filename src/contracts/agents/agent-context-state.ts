import { anyOf, areDistinct, listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isFiniteNumber, isIdentifier } from '../values/value-guards';

/** The parts of a context window that a host can count. */
export const AGENT_CONTEXT_CATEGORIES = [
  'systemPrompt',
  'memoryFiles',
  'tools',
  'skills',
  'toolResults',
  'messages',
  'other',
] as const;
export type AgentContextCategory = (typeof AGENT_CONTEXT_CATEGORIES)[number];

const COMPACTION_STATUSES = ['running', 'completed', 'failed'] as const;

function isAmount(value: unknown): value is number {
  return isFiniteNumber(value) && value >= 0;
}

export type AgentContextShare = { category: AgentContextCategory; tokens: number };

const isAgentContextShares = listOf(
  recordGuard<AgentContextShare>({ category: anyOf(AGENT_CONTEXT_CATEGORIES), tokens: isAmount }),
  AGENT_CONTEXT_CATEGORIES.length,
);

export function isAgentContextCategories(value: unknown): value is AgentContextShare[] {
  return isAgentContextShares(value) && areDistinct(value.map((share) => share.category));
}

export type AgentContextUsage = {
  usedTokens: number;
  windowTokens: number;
  /** The provider's own runtime keeps the context within its window. */
  nativeManaged: boolean;
  estimated?: boolean;
  categories?: AgentContextShare[];
  /** The share of the window at which the context is compacted. */
  autoCompactAt: number | null;
};

const isAgentContextUsage = recordGuard<AgentContextUsage>(
  {
    usedTokens: isAmount,
    windowTokens: (value): value is number => isAmount(value) && value > 0,
    nativeManaged: isBoolean,
    autoCompactAt: nullableOf((value): value is number => isAmount(value) && value <= 1),
  },
  { estimated: isBoolean, categories: isAgentContextCategories },
);

/** The latest compaction of a context. */
export type AgentContextCompaction = {
  id: string;
  startedAt: number;
  status: (typeof COMPACTION_STATUSES)[number];
  beforeTokens?: number;
  afterTokens?: number;
  expectedMs?: number;
};

const isAgentContextCompaction = recordGuard<AgentContextCompaction>(
  { id: isIdentifier, startedAt: isAmount, status: anyOf(COMPACTION_STATUSES) },
  { beforeTokens: isAmount, afterTokens: isAmount, expectedMs: isAmount },
);

/** How full the context window of an agent or of one task thread is. */
export type AgentContextState = {
  agentId: string;
  threadId: string;
  usage: AgentContextUsage | null;
  compaction: AgentContextCompaction | null;
};

export const isAgentContextState = recordGuard<AgentContextState>({
  agentId: isIdentifier,
  threadId: isIdentifier,
  usage: nullableOf(isAgentContextUsage),
  compaction: nullableOf(isAgentContextCompaction),
});
