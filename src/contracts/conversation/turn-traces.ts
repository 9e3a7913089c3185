/*
 * Defines the trace of a turn and checks unknown values against it. The turn guard runs the step
 * guard on the items of its list, so one bad step refuses the whole trace. Types and guards list
 * the same members separately and have to be changed together.
 */
import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isTrue,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isFiniteNumber, isIdentifier } from '../values/value-guards';

/** Older hosts report a failed tool step with this text; callers drop such a report. */
export const LEGACY_TOOL_FAILED_PROGRESS =
  'A tool step failed; reviewing the result and deciding what to try next…';
export const TOOL_RESULT_PROGRESS = 'Reviewing the latest tool result…';

export const CONVERSATION_TRACE_STEP_KINDS = ['reasoning', 'tool', 'message'] as const;
export const CONVERSATION_TRACE_STEP_LIMIT = 500;
export const CONVERSATION_TRACE_TEXT_LIMIT = 500;

export type ConversationTraceStep = {
  id: string;
  kind: (typeof CONVERSATION_TRACE_STEP_KINDS)[number];
  text?: string;
  command?: string;
  recipientAgentIds?: string[];
  startedAt: string;
  endedAt: string | null;
  failed?: true;
};

/** The steps of the turn that produced a message. */
export type ConversationTurnTrace = {
  startedAt: string;
  /** Null while the turn runs. */
  endedAt: string | null;
  steps: ConversationTraceStep[];
  tokens?: number;
  costUsd?: number | null;
};

/**
 * The first record holds what a step must have, the second what it may leave out. A step that did
 * not fail leaves out failed, since false is refused.
 */
export const isConversationTraceStep = recordGuard<ConversationTraceStep>(
  {
    id: isIdentifier,
    kind: anyOf(CONVERSATION_TRACE_STEP_KINDS),
    startedAt: isTimeText,
    endedAt: nullableOf(isTimeText),
  },
  {
    text: textUpTo(CONVERSATION_TRACE_TEXT_LIMIT),
    command: textUpTo(CONVERSATION_TRACE_TEXT_LIMIT),
    recipientAgentIds: listOf(isIdentifier, INPUT_LIMITS.messageRecipients),
    failed: isTrue,
  },
);

/**
 * Zero passes and -0.01 does not. An unknown cost, null, is let through by nullableOf, not here.
 */
function isCost(value: unknown): value is number {
  return isFiniteNumber(value) && value >= 0;
}

export const isConversationTurnTrace = recordGuard<ConversationTurnTrace>(
  {
    startedAt: isTimeText,
    endedAt: nullableOf(isTimeText),
    steps: listOf(isConversationTraceStep, CONVERSATION_TRACE_STEP_LIMIT),
  },
  { tokens: integerFrom(0), costUsd: nullableOf(isCost) },
);

/**
 * Surrounding white space is ignored. Null and undefined give undefined before the comparison, so
 * the answer is false.
 */
export function isToolFailureProgress(text: string | null | undefined): boolean {
  return text?.trim() === LEGACY_TOOL_FAILED_PROGRESS;
}
