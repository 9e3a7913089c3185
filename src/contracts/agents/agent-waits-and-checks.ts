import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isIdentifier, isString } from '../values/value-guards';

/** Something an agent waits for: a message asked for it, and a delivery wakes the agent. */
export type AgentWait = {
  id: string;
  agentId: string;
  note: string;
  requestMessageId: string;
  requestText: string;
  routineId: string | null;
  createdAt: string;
  /** Null while the agent still waits. */
  wokenAt: string | null;
  wakeDeliveryId: string | null;
};

const isAgentWait = recordGuard<AgentWait>({
  id: isIdentifier,
  agentId: isIdentifier,
  note: textUpTo(INPUT_LIMITS.agentWaitNote),
  requestMessageId: isIdentifier,
  requestText: textUpTo(INPUT_LIMITS.messageText),
  routineId: isNullableIdentifier,
  createdAt: isTimeText,
  wokenAt: nullableOf(isTimeText),
  wakeDeliveryId: isNullableIdentifier,
});

export type AgentWaitsSnapshot = { agentId: string; waits: AgentWait[] };

export const isAgentWaitsSnapshot = recordGuard<AgentWaitsSnapshot>({
  agentId: isIdentifier,
  waits: listOf(isAgentWait, INPUT_LIMITS.agentWaits),
});

/** What binds the host that schedules checks; of these, a record shows the lengths only. */
export const AGENT_CHECK_LIMITS = {
  minMinutes: 3,
  maxMinutes: 360,
  /** In one chain of checks. */
  attempts: 12,
  chainMs: 6 * 60 * 60 * 1000,
  chainsPerAgent: 3,
  note: 500,
  jobRef: 200,
} as const;

/** A host also sends the checks that ended lately. */
const CHECKS_PER_CHAIN = 4;

export const AGENT_CHECK_STATES = ['waiting', 'delivered', 'done', 'cancelled', 'gave_up'] as const;
export type AgentCheckState = (typeof AGENT_CHECK_STATES)[number];

/** A look at a running job that an agent has scheduled for itself. */
export type AgentCheck = {
  id: string;
  agentId: string;
  note: string;
  /** The job that the check looks at. */
  jobRef: string | null;
  /** Counts from 1 within a chain. */
  attempt: number;
  state: AgentCheckState;
  /** When the chain began. */
  firstAt: string;
  dueAt: string;
  deliveredAt: string | null;
};

export const isAgentCheck = recordGuard<AgentCheck>({
  id: isString,
  agentId: isString,
  note: textUpTo(AGENT_CHECK_LIMITS.note),
  jobRef: nullableOf(textUpTo(AGENT_CHECK_LIMITS.jobRef)),
  attempt: integerFrom(1),
  state: anyOf(AGENT_CHECK_STATES),
  firstAt: isString,
  dueAt: isString,
  deliveredAt: nullableOf(isString),
});

export type AgentChecksSnapshot = { agentId: string; checks: AgentCheck[] };

export const isAgentChecksSnapshot = recordGuard<AgentChecksSnapshot>({
  agentId: isString,
  checks: listOf(isAgentCheck, AGENT_CHECK_LIMITS.chainsPerAgent * CHECKS_PER_CHAIN),
});
