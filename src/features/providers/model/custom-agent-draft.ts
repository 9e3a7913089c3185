import {
  ACP_AGENT_PRESETS,
  CUSTOM_AGENT_ENV_NAME_PATTERN,
  CUSTOM_AGENT_ID_PATTERN,
  type CustomAgentInput,
  type CustomAgentSummary,
  isCustomAgentUsagePrompt,
  isNewCustomAgentId,
} from '#/contracts/providers/custom-agents';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import { type NamedDraft, type Pair, suggestedId } from './suggested-id';

export const CUSTOM_AGENT_ID_LIMIT = 40;

/** What a form holds of an agent that is a command. */
export type CustomAgentDraft = NamedDraft & {
  command: string;
  args: string[];
  /** The server never gives back the values: left empty, a saved one stays. */
  env: Pair[];
  usagePrompt: string;
};

export type CustomAgentErrors = { [Field in 'id' | 'env' | 'usagePrompt']?: string };

export const customAgentDraft = (saved?: CustomAgentSummary): CustomAgentDraft => ({
  name: saved?.name ?? '',
  id: saved?.id ?? '',
  idEdited: saved !== undefined,
  command: saved?.command ?? '',
  args: [...(saved?.args ?? [])],
  env: (saved?.envNames ?? []).map((key) => ({ key, value: '' })),
  usagePrompt: saved?.usagePrompt ?? '',
});

/** Fills in a well-known agent. An unknown one changes nothing. */
export function presetCustomAgentDraft(
  draft: CustomAgentDraft,
  presetId: string,
): CustomAgentDraft {
  const preset = ACP_AGENT_PRESETS.find(({ id }) => id === presetId);
  return preset ? { ...draft, ...preset, args: [...preset.args], idEdited: false } : draft;
}

export const suggestedCustomAgentId = (name: string): string =>
  suggestedId(name, /[^a-z0-9]+/g, CUSTOM_AGENT_ID_LIMIT);

/** Of a value, blanks may be all that there is. */
const filledPairs = (env: readonly Pair[]): Pair[] =>
  env
    .map(({ key, value }) => ({ key: key.trim(), value }))
    .filter(({ key, value }) => key !== '' || value !== '');

/** The first thing that is wrong with each field. What is still missing is no error. */
export const customAgentErrors = (
  draft: CustomAgentDraft,
  saved: CustomAgentSummary | undefined,
  takenIds: readonly string[],
  t: Translate<MobileKey>,
): CustomAgentErrors => ({
  id: saved ? undefined : idError(draft.id.trim(), takenIds, t),
  env: envError(filledPairs(draft.env), saved?.envNames ?? [], t),
  usagePrompt: usagePromptError(draft.usagePrompt.trim(), t),
});

function idError(id: string, takenIds: readonly string[], t: Translate<MobileKey>) {
  if (id === '') return undefined;
  if (!CUSTOM_AGENT_ID_PATTERN.test(id)) return t('mobile.server.customAgents.idPattern');
  if (!isNewCustomAgentId(id)) return t('mobile.server.customAgents.idBuiltIn', { id });
  return takenIds.includes(id) ? t('mobile.server.customAgents.idTaken', { id }) : undefined;
}

function envError(env: readonly Pair[], stored: readonly string[], t: Translate<MobileKey>) {
  const earlier = new Set<string>();
  for (const { key: name, value } of env) {
    if (!CUSTOM_AGENT_ENV_NAME_PATTERN.test(name)) {
      return t('mobile.server.customAgents.envNameInvalid');
    }
    if (earlier.has(name)) return t('mobile.server.customAgents.envDuplicate', { name });
    if (value === '' && !stored.includes(name)) {
      return t('mobile.server.customAgents.envValueRequired');
    }
    earlier.add(name);
  }
  return undefined;
}

const usagePromptError = (prompt: string, t: Translate<MobileKey>) =>
  prompt === '' || isCustomAgentUsagePrompt(prompt)
    ? undefined
    : t('mobile.server.customAgents.usagePromptInvalid');

export const customAgentReady = (
  { name, id, command }: CustomAgentDraft,
  errors: CustomAgentErrors,
): boolean =>
  [name, id, command].every((text) => text.trim() !== '') && !Object.values(errors).some(Boolean);

/** What is sent. Two drafts that give the same text are the same: in an argument, a blank can matter. */
export const customAgentInput = (
  { id, name, command, args, env, usagePrompt }: CustomAgentDraft,
  saved?: CustomAgentSummary,
): CustomAgentInput => ({
  id: id.trim(),
  name: name.trim(),
  command: command.trim(),
  args: args.filter((text, index) => text !== '' || saved?.args[index] === ''),
  env: filledPairs(env).map(({ key, value }) => ({
    name: key,
    value: value === '' && saved?.envNames.includes(key) ? null : value,
  })),
  usagePrompt: usagePrompt.trim() || null,
});

const OWN_FIELDS = ['name', 'command', 'args', 'usagePrompt'] as const;

/**
 * What the user has changed of the agent that the form knew, in the one that is there now: the server takes only
 * whole ones. The variables that others have added keep their values too: the user never had them in sight.
 */
export function withOthersChanges(
  input: CustomAgentInput,
  known: CustomAgentSummary,
  held: CustomAgentSummary,
  seen: ReadonlySet<string>,
): CustomAgentInput {
  const untouched = OWN_FIELDS.filter(
    (field) => JSON.stringify(input[field]) === JSON.stringify(known[field]),
  );
  const isUnseen = (name: string) =>
    !seen.has(name) && !input.env.some((variable) => variable.name === name);
  const unseen = held.envNames.filter(isUnseen).map((name) => ({ name, value: null }));
  return {
    ...input,
    ...Object.fromEntries(untouched.map((field) => [field, held[field]])),
    env: [...input.env, ...unseen],
  };
}

/** What a form would hold that had sent this new agent: the server never gives back all of it. */
export const sentAgentDraft = ({
  env,
  usagePrompt,
  ...agent
}: CustomAgentInput): CustomAgentDraft => ({
  ...agent,
  idEdited: true,
  env: env.map(({ name, value }) => ({ key: name, value: value ?? '' })),
  usagePrompt: usagePrompt ?? '',
});
