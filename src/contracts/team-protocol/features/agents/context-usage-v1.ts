import {
  AGENT_CONTEXT_CATEGORIES,
  type AgentContextCompaction,
  type AgentContextUsage,
} from '../../../agents/agent-context-state';
import { anyOf, areDistinct } from '../../../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isFiniteNumber,
  isIdentifier,
  isOneOf,
  isString,
} from '../../../values/value-guards';
import type { RulesOf } from '../../adapters/wire-check-rules';
import { anything, list, optional, orNull, type Rule, record } from '../../v1/record-shapes';

/** How full the contexts of agents and of their tasks are, in the words of the wire. */
export const TEAM_CONTEXT_USAGE_CAPABILITY = 'context-usage-v1';

const isAmount = (value: unknown) => isFiniteNumber(value) && value >= 0;

const SHARE = record({ category: anything, tokens: isAmount });
const shares = list(SHARE);

/** A newer host may count more categories. */
function isUnknownShare(share: unknown): boolean {
  return (
    isDynamicRecord(share) &&
    isString(share.category) &&
    !isOneOf(AGENT_CONTEXT_CATEGORIES, share.category)
  );
}

const SHARES: Rule = {
  accepts: (value) =>
    shares.accepts(value) && areDistinct((value as DynamicRecord[]).map((share) => share.category)),
  cut: (value) =>
    Array.isArray(value)
      ? value.filter((share) => !isUnknownShare(share)).map((share) => SHARE.cut(share))
      : value,
};

const CONTEXT_STATE = record({
  botId: isIdentifier,
  threadId: isIdentifier,
  usage: orNull(
    record({
      usedTokens: isAmount,
      windowTokens: (value) => isAmount(value) && value !== 0,
      autoCompactAt: orNull((value) => isAmount(value) && (value as number) <= 1),
      nativeManaged: isBoolean,
      estimated: optional(isBoolean),
      categories: optional(SHARES),
    } satisfies RulesOf<AgentContextUsage>),
  ),
  compaction: orNull(
    record({
      id: isIdentifier,
      startedAt: isAmount,
      status: anyOf(['running', 'completed', 'failed']),
      beforeTokens: optional(isAmount),
      afterTokens: optional(isAmount),
      expectedMs: optional(isAmount),
    } satisfies RulesOf<AgentContextCompaction>),
  ),
});

export const isV1ContextState = CONTEXT_STATE.accepts;

/**
 * Takes the context states of a runtime snapshot from the wire's event. They are cut to their known
 * members but not checked, unless only those that pass are asked for: the guard of the whole event does it.
 */
export function withRuntimeSnapshotContextUsage(
  event: unknown,
  wire: unknown,
  onlyValid = false,
): unknown {
  if (
    !isDynamicRecord(event) ||
    event.type !== 'runtime-snapshot' ||
    !isDynamicRecord(event.snapshot) ||
    !isDynamicRecord(wire) ||
    !isDynamicRecord(wire.snapshot)
  ) {
    return event;
  }
  const snapshot = { ...event.snapshot };
  for (const key of ['contextStates', 'threadContextStates']) {
    const wireStates = wire.snapshot[key];
    if (wireStates === undefined) continue;
    if (!Array.isArray(wireStates)) throw new Error('Invalid context states.');
    const states = wireStates.map((state) => CONTEXT_STATE.cut(state));
    snapshot[key] = onlyValid ? states.filter(isV1ContextState) : states;
  }
  return { ...event, snapshot };
}
