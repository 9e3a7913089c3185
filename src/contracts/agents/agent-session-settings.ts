/*
 * Guards the settings that a provider offers for an agent's session, the values a user has set
 * over them, and the requests to set or reset one. The limits and text guards at the top are
 * shared by all of these, so a setting id or a value obeys the same rule wherever it appears.
 * State that is read goes through type guards; the two requests go through decoders that return a
 * copy or throw.
 */
import { exactCopyDecoder } from '../values/decoder-helpers';
import { listOf, mapOf, nonEmptyTextUpTo, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isDynamicRecord } from '../values/value-guards';

const MAX_SETTINGS = 64;
const MAX_PROVIDERS = 32;
const MAX_CHOICES = 4096;

const isAgentId = nonEmptyTextUpTo(128);
const isProviderIdentity = nonEmptyTextUpTo(160);
const isSettingId = nonEmptyTextUpTo(256);
/**
 * Unlike the ids above, a value or a name may be empty.
 */
const isValueText = textUpTo(4096);
const isDescription = textUpTo(16_384);

export type SessionSettingValue = boolean | string;

/**
 * Numbers are refused, so a provider's numeric setting would have to travel as text.
 */
function isSettingValue(value: unknown): value is SessionSettingValue {
  return isBoolean(value) || isValueText(value);
}

/**
 * Serves both the overrides in AgentSessionSettings and the inner maps kept for each provider, so
 * a change of its limit affects both.
 */
const isSettingValues = mapOf(isSettingId, isSettingValue, MAX_SETTINGS);

export type SessionSettingChoice = {
  value: string;
  name: string;
  description?: string;
  group?: string;
};

const isSessionSettingChoice = recordGuard<SessionSettingChoice>(
  { value: isValueText, name: isValueText },
  { description: isDescription, group: isValueText },
);

type SettingText = { id: string; name: string; description?: string; category?: string };

/** A switch or a choice that the agent's provider offers. */
export type SessionSettingOption = SettingText &
  (
    | { type: 'boolean'; currentValue: boolean }
    | { type: 'select'; currentValue: string; options: SessionSettingChoice[] }
  );

const hasSettingText = recordGuard<SettingText>(
  { id: isSettingId, name: isValueText },
  { description: isDescription, category: textUpTo(256) },
);
const isChoiceList = listOf(isSessionSettingChoice, MAX_CHOICES);

/**
 * Written by hand because the fields that are needed depend on the type: a switch needs a boolean,
 * a select needs a text and a list of choices. Any other type is refused.
 */
function isSessionSettingOption(value: unknown): value is SessionSettingOption {
  if (!isDynamicRecord(value) || !hasSettingText(value)) return false;
  // Read as unknown again, since the guard before has vouched only for the descriptive texts.
  const { type, currentValue, options }: Record<string, unknown> = value;
  if (type === 'boolean') return isBoolean(currentValue);
  // The current value is not looked up among the choices. A provider may drop the one in use, and
  // the settings must still be readable then.
  return type === 'select' && isValueText(currentValue) && isChoiceList(options);
}

export type AgentSessionSettings = {
  agentId: string;
  /** The provider session that the options belong to. */
  providerIdentity: string;
  /** A change waits for the agent's next turn. */
  pending: boolean;
  options: SessionSettingOption[];
  /** What the user has set, by setting id; its option may be gone. */
  overrides: Record<string, SessionSettingValue>;
};

export const isAgentSessionSettings = recordGuard<AgentSessionSettings>({
  agentId: isAgentId,
  providerIdentity: isProviderIdentity,
  pending: isBoolean,
  options: listOf(isSessionSettingOption, MAX_SETTINGS),
  overrides: isSettingValues,
});

/** The values that the user has set, by provider identity and setting id. */
export type AgentSessionSettingOverrides = Record<string, Record<string, SessionSettingValue>>;

/**
 * Two levels deep: up to 32 providers with up to 64 settings each, so at most 2,048 values for one
 * agent. A single bad inner value refuses the whole map.
 */
export const isAgentSessionSettingOverrides = mapOf(
  isProviderIdentity,
  isSettingValues,
  MAX_PROVIDERS,
);

/** The provider identities whose settings start afresh. */
export const isAgentSessionSettingResets = listOf(isProviderIdentity, MAX_PROVIDERS);

export type SetAgentSessionSetting = {
  agentId: string;
  settingId: string;
  value: SessionSettingValue;
};

/**
 * Throws the given message when the body is wrong. An extra key is wrong too, even one that holds
 * null, so a field added by a newer client is refused and not silently dropped.
 */
export const parseSetAgentSessionSetting = exactCopyDecoder(
  recordGuard<SetAgentSessionSetting>({
    agentId: isAgentId,
    settingId: isSettingId,
    value: isSettingValue,
  }),
  'Invalid session setting request.',
);

export type ResetAgentSessionSetting = { agentId: string; settingId: string };

/**
 * As a value is an extra key here, a request to set that reaches this decoder fails instead of
 * clearing the setting.
 */
export const parseResetAgentSessionSetting = exactCopyDecoder(
  recordGuard<ResetAgentSessionSetting>({ agentId: isAgentId, settingId: isSettingId }),
  'Invalid session setting reset.',
);
