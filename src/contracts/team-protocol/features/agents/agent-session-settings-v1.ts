/*
 * Describes the settings an agent's session offers, the overrides chosen for them, and the
 * requests that read, set or reset them. A setting is either a switch or a choice, and
 * `sessionSetting` looks at its type to pick the codec. All three routes answer with the full
 * settings, so a client needs no second read after a change. Requests refuse unknown members,
 * while answers drop them.
 */
import type {
  AgentSessionSettings,
  SessionSettingChoice,
  SessionSettingOption,
} from '../../../agents/agent-session-settings';
import { listDecoder } from '../../../values/decoder-helpers';
import { nonEmptyTextUpTo } from '../../../values/record-guard';
import { isBoolean, isDynamicRecord } from '../../../values/value-guards';
import { eventDecoder, map } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  fields,
  guarded,
  identifier,
  oneOf,
  type RouteCodecs,
  strictFields,
  string,
} from '../route-codecs';

export const AGENT_SESSION_SETTINGS_CAPABILITY = 'agent-session-settings-v1';

export const AGENT_SESSION_SETTINGS_ROUTES = {
  read: '/v1/admin/agents/session-settings',
  set: '/v1/admin/agents/session-settings/set',
  reset: '/v1/admin/agents/session-settings/reset',
} as const;

const INVALID_REQUEST = 'Invalid session settings request.';
const INVALID_LIST = 'Invalid session settings list.';
/**
 * Bounds both the overrides and the options of one answer, each counted separately.
 */
const MAX_SETTINGS = 64;
const MAX_CHOICES = 4096;

/**
 * An id has 1 to 256 characters; the same guard checks the ids of options, the keys of overrides
 * and the ids in requests.
 */
const settingId = guarded(nonEmptyTextUpTo(256), 'session setting id');
const valueText = string(4096);
const description = string(16_384);

/**
 * Booleans pass as they are, and anything else has to be text. So `true` and "plan" are accepted,
 * while 1 fails in `valueText` with its message about text.
 */
function settingValue(value: unknown): boolean | string {
  return isBoolean(value) ? value : valueText(value);
}

/**
 * The second argument holds the members that may be missing, which is why the type check leaves
 * out the same two names.
 */
const choice = fields(
  { value: valueText, name: valueText } satisfies CodecsOf<
    SessionSettingChoice,
    'description' | 'group'
  >,
  { description, group: valueText },
);

const SETTING = { id: settingId, name: valueText };
const SETTING_TEXTS = { description, category: string(256) };

/**
 * Picks the member of the option union with the given `type`, without the optional texts, which go
 * to `fields` separately. A codec that no longer fits its kind of setting then fails to compile.
 */
type SettingCodecs<Type> = CodecsOf<
  Extract<SessionSettingOption, { type: Type }>,
  keyof typeof SETTING_TEXTS
>;

const switchSetting = fields(
  { ...SETTING, type: oneOf('boolean'), currentValue: boolean } satisfies SettingCodecs<'boolean'>,
  SETTING_TEXTS,
);
const choiceSetting = fields(
  {
    ...SETTING,
    type: oneOf('select'),
    currentValue: valueText,
    options: listDecoder(choice, INVALID_LIST, MAX_CHOICES),
  } satisfies SettingCodecs<'select'>,
  SETTING_TEXTS,
);

/**
 * The type is read before any codec runs, since each codec accepts just its own. A value that is
 * no record has the type undefined and ends at the error, as does a type such as "number".
 */
function sessionSetting(value: unknown) {
  const type = isDynamicRecord(value) ? value.type : undefined;
  if (type === 'boolean') return switchSetting(value);
  if (type === 'select') return choiceSetting(value);
  throw new Error('Invalid session setting.');
}

/**
 * An override isn't compared with `options` here: its key needs to be a valid id and its value a
 * boolean or a text, whether or not such a setting is listed.
 */
const sessionSettings = fields({
  agentId: identifier,
  providerIdentity: string(160),
  pending: boolean,
  overrides: map(settingId, settingValue, MAX_SETTINGS, 'Invalid session setting overrides.'),
  options: listDecoder(sessionSetting, INVALID_LIST, MAX_SETTINGS),
} satisfies CodecsOf<AgentSessionSettings>);

export const AGENT_SESSION_SETTINGS_CODECS: RouteCodecs = new Map([
  [
    AGENT_SESSION_SETTINGS_ROUTES.read,
    adminRoute(strictFields(INVALID_REQUEST, { agentId: identifier }), sessionSettings),
  ],
  [
    AGENT_SESSION_SETTINGS_ROUTES.set,
    adminRoute(
      strictFields(INVALID_REQUEST, { agentId: identifier, settingId, value: settingValue }),
      sessionSettings,
    ),
  ],
  [
    AGENT_SESSION_SETTINGS_ROUTES.reset,
    adminRoute(strictFields(INVALID_REQUEST, { agentId: identifier, settingId }), sessionSettings),
  ],
]);

/**
 * The event names the agent and carries no settings, so a listener has to read them through the
 * route.
 */
export const agentSessionSettingsEvent = eventDecoder(
  'agent-session-settings-changed',
  fields({ agentId: identifier }),
);
