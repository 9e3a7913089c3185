import { guardedDecoder } from '../values/decoder-helpers';
import { listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isString } from '../values/value-guards';
import { isAgentProvider } from './agent-providers';

export const CUSTOM_AGENT_LIMITS = {
  agents: 100,
  command: 4096,
  args: 64,
  arg: 4096,
  env: 64,
  envValue: 8192,
  usagePrompt: 200,
} as const;

export const CUSTOM_AGENT_ID_PATTERN = /^[a-z0-9][a-z0-9_-]{0,39}$/;
export const CUSTOM_AGENT_ENV_NAME_PATTERN = /^[A-Za-z_][A-Za-z0-9_]{0,127}$/;

const ONE_LINE = /^[^\p{Cc}]+$/u;

/** A command-line agent that speaks the Agent Client Protocol, added to a host by an administrator. */
export type CustomAgentSummary = {
  id: string;
  name: string;
  command: string;
  args: string[];
  /** The variables stored for it; their values never come back. */
  envNames: string[];
  /** Asks the agent for its usage. */
  usagePrompt: string | null;
};

export type CustomAgentInput = {
  id: string;
  name: string;
  command: string;
  args: string[];
  /** A value of null keeps the one that the host has stored. */
  env: { name: string; value: string | null }[];
  usagePrompt: string | null;
};

/** The host's whole list after a change. */
export type CustomAgentResult = { agents: CustomAgentSummary[] };

export type CustomAgentPreset = { id: string; name: string; command: string; args: string[] };

export const ACP_AGENT_PRESETS: readonly CustomAgentPreset[] = [
  { id: 'gemini', name: 'Gemini CLI', command: 'gemini', args: ['--experimental-acp'] },
  { id: 'goose', name: 'Goose', command: 'goose', args: ['acp'] },
  { id: 'kimi', name: 'Kimi CLI', command: 'kimi', args: ['acp'] },
  { id: 'auggie', name: 'Auggie CLI', command: 'auggie', args: ['--acp'] },
];

/** True for an id of the right form that no built-in agent has. */
export function isNewCustomAgentId(id: string): boolean {
  return CUSTOM_AGENT_ID_PATTERN.test(id) && !isAgentProvider(id);
}

/** The host types it into the agent as one line. */
export function isCustomAgentUsagePrompt(text: string): boolean {
  return text.length <= CUSTOM_AGENT_LIMITS.usagePrompt && ONE_LINE.test(text);
}

export const isCustomAgentSummary = recordGuard<CustomAgentSummary>({
  id: isString,
  name: isString,
  command: isString,
  args: listOf(isString),
  envNames: listOf(isString),
  usagePrompt: nullableOf(isString),
});

const isCustomAgentList = listOf(isCustomAgentSummary, CUSTOM_AGENT_LIMITS.agents);

export const isCustomAgentResult = recordGuard<CustomAgentResult>({ agents: isCustomAgentList });

export const decodeCustomAgentSummaries = guardedDecoder(isCustomAgentList, 'custom agents');

export const decodeCustomAgentResult = guardedDecoder(isCustomAgentResult, 'custom agent result');
