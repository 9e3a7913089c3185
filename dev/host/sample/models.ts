/*
 * Supplies fixed sample data: the models to choose from, and the state of the agent service with
 * its providers. The models come from a small factory that fills in the common reasoning settings,
 * while the status is written out in full.
 */
import type { AgentStatus } from '#/contracts/agents/agent-status';
import type { AgentModelOption } from '#/contracts/providers/agent-models';

/**
 * `as const` keeps the three literal types; without it they would widen to string.
 */
const EFFORTS = ['low', 'medium', 'high'] as const;

/**
 * The spread gives each model an array of its own, so changing one leaves the others alone.
 */
const model = (
  provider: AgentModelOption['provider'],
  id: string,
  name: string,
  description: string,
): AgentModelOption => ({
  provider,
  id,
  name,
  description,
  defaultReasoningEffort: 'medium',
  supportedReasoningEfforts: [...EFFORTS],
});

/**
 * Overrides stand behind the spread, because the later property wins. Grok keeps its list of
 * efforts but is marked as not configurable.
 */
export const MODELS: AgentModelOption[] = [
  model('claude', 'claude-sonnet-4-5', 'Claude Sonnet 4.5', 'Quick, and good at most things.'),
  model('claude', 'claude-opus-4-5', 'Claude Opus 4.5', 'For long and difficult work.'),
  { ...model('codex', 'gpt-5-codex', 'GPT-5 Codex', 'Writes code.'), fastServiceTier: 'priority' },
  model('antigravity', 'gemini-3-pro', 'Gemini 3 Pro', 'Reads long documents and pictures.'),
  {
    ...model('grok', 'grok-4', 'Grok 4', 'Knows what happened today.'),
    reasoningEffortConfigurable: false,
  },
];

/**
 * A provider that is not installed has a null version. The other versions equal those in RUNTIMES
 * in providers.ts, so change both together.
 */
export const STATUS: AgentStatus = {
  phase: 'ready',
  cliVersion: '2.4.1',
  auth: { kind: 'claude' },
  capabilities: { chat: 'ready', browser: 'ready', computerUse: 'setup-required' },
  providers: [
    {
      id: 'claude',
      state: 'available',
      displayName: 'Claude',
      version: '2.4.1',
      message: null,
      email: 'ada@example.com',
    },
    { id: 'codex', state: 'available', displayName: 'ChatGPT', version: '0.61.0', message: null },
    {
      id: 'antigravity',
      state: 'sign-in-required',
      displayName: 'Antigravity',
      version: '1.9.0',
      message: 'Sign in again to go on using it.',
    },
    { id: 'grok', state: 'not-installed', displayName: 'Grok', version: null, message: null },
    { id: 'opencode', state: 'available', version: '1.1.4', message: null, apiKeyInUse: true },
    { id: 'cursor', state: 'sign-in-required', version: '2026.12.11', message: null },
    { id: 'cline', state: 'not-installed', version: null, message: null },
    { id: 'pi', state: 'sign-in-required', version: '0.44.0', message: null },
    { id: 'muse', state: 'not-installed', version: null, message: null },
  ],
  message: null,
  fullAccess: true,
};
