/*
 * Checks the models that a host offers and picks the effort for a new agent. Two guards share one
 * check of the fields and differ only in the provider: one wants a provider that this client
 * knows, the other takes any well-formed reference, so models of a newer host are not lost.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, recordGuard, textMatching, textUpTo } from '../values/record-guard';
import { isBoolean, isDynamicRecord } from '../values/value-guards';
import {
  type AgentProvider,
  type AgentProviderRef,
  isAgentProvider,
  isAgentProviderRef,
} from './agent-providers';

export const AGENT_REASONING_EFFORTS = ['low', 'medium', 'high', 'xhigh', 'max'] as const;

export type ReasoningEffort = (typeof AGENT_REASONING_EFFORTS)[number];

export const NEW_AGENT_REASONING_EFFORT: ReasoningEffort = 'medium';

/** One model that a host offers for its agents. */
export type AgentModelOption = {
  provider: AgentProvider;
  id: string;
  name: string;
  description: string;
  defaultReasoningEffort: ReasoningEffort;
  /**
   * May be empty; such an option still passes the guards.
   */
  supportedReasoningEfforts: ReasoningEffort[];
  reasoningEffortConfigurable?: boolean;
  /** The name of the service tier that answers faster, where the model has one. */
  fastServiceTier?: string;
};

/** A model option as a host sends it: its provider may be newer than this client. */
export type ClientAgentModelOption = Omit<AgentModelOption, 'provider'> & {
  provider: AgentProviderRef;
};

/**
 * One leading letter or digit and up to 159 more characters make 160 at most. Brackets, slashes,
 * colons, commas and equals signs are let in for ids such as "claude-opus-4-5[1m]" and
 * "openrouter/qwen:free,effort=high".
 */
const MODEL_ID = /^[A-Za-z0-9][A-Za-z0-9._:/[\],=-]{0,159}$/;

export const isAgentModel = textMatching(MODEL_ID);

export const isReasoningEffort = anyOf(AGENT_REASONING_EFFORTS);

/**
 * Leaves the provider out, so that each guard below can add its own test for it.
 */
const hasModelOptionFields = recordGuard<Omit<AgentModelOption, 'provider'>>(
  {
    id: isAgentModel,
    name: textUpTo(INPUT_LIMITS.modelName),
    description: textUpTo(INPUT_LIMITS.agentDescription),
    defaultReasoningEffort: isReasoningEffort,
    supportedReasoningEfforts: listOf(isReasoningEffort),
  },
  {
    reasoningEffortConfigurable: isBoolean,
    fastServiceTier: textUpTo(INPUT_LIMITS.serviceTier),
  },
);

export function isAgentModelOption(value: unknown): value is AgentModelOption {
  // The record test has to come first: reading "provider" from null or undefined would throw
  // instead of giving false.
  return isDynamicRecord(value) && isAgentProvider(value.provider) && hasModelOptionFields(value);
}

export function isClientAgentModelOption(value: unknown): value is ClientAgentModelOption {
  return (
    isDynamicRecord(value) && isAgentProviderRef(value.provider) && hasModelOptionFields(value)
  );
}

/**
 * Takes the wider client type, so it also serves options of unknown providers. With efforts low
 * and high and the default high it gives high; with an empty list it gives the default too.
 */
export function newAgentReasoningEffort(option: ClientAgentModelOption): ReasoningEffort {
  return option.supportedReasoningEfforts.includes(NEW_AGENT_REASONING_EFFORT)
    ? NEW_AGENT_REASONING_EFFORT
    : option.defaultReasoningEffort;
}
