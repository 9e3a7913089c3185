/*
 * Checks what a host and its clients exchange when agents are imported from another app: the
 * preview of an archive, the request to apply it and the result. The decoders throw an error that
 * names the faulty part, in a fixed order of checks. For the phone, pictures are blanked before a
 * preview is decoded, and a result carries only ids and names, which are later exchanged for
 * summaries with the same ids. The preview and the request share the guard for keys.
 */
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { type ClientAgentSummary, isClientAgentSummary } from '../agents/agent-summary';
import { copyDecoder, listDecoder, nullable } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  distinctListOf,
  integerFrom,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
  isOneOf,
  isString,
} from '../values/value-guards';

export const AGENT_IMPORT_LIMITS = {
  archiveBytes: 500 * 1024 * 1024,
  files: 5000,
  key: 64,
  sourceApp: 64,
  channels: 100,
  message: 500,
  warnings: 200,
} as const;

/** The agent apps whose agents a host can take over. */
export const AGENT_IMPORT_SKILL_SOURCES = ['grok-bot', 'hermes-agent'] as const;
export type AgentImportSkillSource = (typeof AGENT_IMPORT_SKILL_SOURCES)[number];

// What the person opens, and then types, in the other app to get its agents out.
export const GROK_BOT_EXPORT_URL = VOSEL_BRAND.grokExportAgentUrl;
export const AGENT_IMPORT_PROMPT = 'Export my agents for Vosel Bot';
export const AGENT_IMPORT_EXPORT_AGENT_NAME = 'Vosel Bot export';
export const HERMES_EXPORT_SKILL_ID = `${VOSEL_BRAND.webOrigin}/exports/vosel-bot-export/SKILL.md`;
export const HERMES_SKILL_COMMAND = `/skills install ${HERMES_EXPORT_SKILL_ID}`;
export const HERMES_EXPORT_PROMPT = '/vosel-bot-export';

/**
 * A letter or digit at both ends, hyphens only between. The optional group lets a single character
 * such as "7" pass; the length is checked apart.
 */
const IMPORT_KEY = /^[a-z0-9](?:[a-z0-9-]*[a-z0-9])?$/;

export type AgentImportPreviewAgent = {
  key: string;
  name: string;
  title: string;
  description: string;
  /** A data address: the picture comes along. */
  avatarUrl: string | null;
  skillCount: number;
  routineCount: number;
  memoryCount: number;
  fileCount: number;
  fileBytes: number;
  /** Whether the host already has an agent of this name. */
  nameExists: boolean;
};

export type AgentImportPreviewChannel = {
  key: string;
  name: string;
  title: string;
  memberKeys: string[];
  /**
   * Null, or one of memberKeys.
   */
  leadKey: string | null;
  memoryCount: number;
  routineCount: number;
};

/** What a host found in an archive that it keeps under the token. */
export type AgentImportPreview = {
  token: string;
  sourceApp: string;
  /**
   * Checked for its length only, not for being a date.
   */
  exportedAt: string | null;
  agents: AgentImportPreviewAgent[];
  channels: AgentImportPreviewChannel[];
  warnings: string[];
};

export type AgentImportSkippedItem = { key: string; name: string; reason: string };

export type AgentImportResult = {
  agents: ClientAgentSummary[];
  skipped: AgentImportSkippedItem[];
  channels: { id: string; name: string }[];
  skippedChannels: AgentImportSkippedItem[];
  warnings: string[];
};

/**
 * Has ids and names until resolveRemoteAgentImportResult puts the summaries in.
 */
export type RemoteAgentImportResult = Omit<AgentImportResult, 'agents'> & {
  agents: { agentId: string; name: string }[];
};

export type ApplyAgentImportInput = { token: string; keys: string[]; channelKeys: string[] };

const INVALID_PREVIEW = 'Invalid import preview.';
const INVALID_RESULT = 'Invalid import result.';
const INVALID_AGENT = 'Invalid imported agent.';
const INVALID_CHANNEL = 'Invalid imported channel.';

const isName = textUpTo(INPUT_LIMITS.agentName);
const isTitle = textUpTo(INPUT_LIMITS.agentTitle);
/**
 * From zero, as an agent may come without skills or files.
 */
const isCount = integerFrom(0);

export function isAgentImportKey(value: unknown): value is string {
  return isBoundedString(value, AGENT_IMPORT_LIMITS.key) && IMPORT_KEY.test(value);
}

export const isAgentImportWarnings = listOf(
  textUpTo(AGENT_IMPORT_LIMITS.message),
  AGENT_IMPORT_LIMITS.warnings,
);

/**
 * An empty list passes, so a caller that needs a choice tests the length itself.
 */
export const isAgentImportKeyList = distinctListOf(isAgentImportKey, INPUT_LIMITS.agents);
const isChannelKeyList = distinctListOf(isAgentImportKey, AGENT_IMPORT_LIMITS.channels);

function decodeWarnings(value: unknown): string[] {
  if (!isAgentImportWarnings(value)) throw new Error('Invalid import warnings.');
  return value;
}

export function parseAgentImportSkillSource(value: unknown): AgentImportSkillSource {
  if (!isOneOf(AGENT_IMPORT_SKILL_SOURCES, value)) throw new Error('Invalid export skill.');
  return value;
}

/**
 * A picture is accepted only as a data address, so an agent with a web address fails.
 */
export const decodeAgentImportPreviewAgent = copyDecoder(
  recordGuard<AgentImportPreviewAgent>({
    key: isAgentImportKey,
    name: isName,
    title: isTitle,
    description: textUpTo(INPUT_LIMITS.agentDescription),
    avatarUrl: nullableOf(
      (value): value is string => isString(value) && value.startsWith('data:image/'),
    ),
    skillCount: isCount,
    routineCount: isCount,
    memoryCount: isCount,
    fileCount: isCount,
    fileBytes: isCount,
    nameExists: isBoolean,
  }),
  INVALID_AGENT,
);

const copyPreviewChannel = copyDecoder(
  recordGuard<AgentImportPreviewChannel>({
    key: isAgentImportKey,
    name: isName,
    title: isTitle,
    memberKeys: isAgentImportKeyList,
    leadKey: nullableOf(isString),
    memoryCount: isCount,
    routineCount: isCount,
  }),
  INVALID_CHANNEL,
);

/**
 * The record guard knows leadKey just as a text, so its tie to memberKeys needs this second step.
 * With members "ada-2" and "bob", the lead "bob" passes and "eve" throws the same error as a
 * malformed channel.
 */
function decodePreviewChannel(value: unknown): AgentImportPreviewChannel {
  const channel = copyPreviewChannel(value);
  if (channel.leadKey !== null && !channel.memberKeys.includes(channel.leadKey)) {
    throw new Error(INVALID_CHANNEL);
  }
  return channel;
}

function decodePreview(value: unknown): AgentImportPreview {
  if (!isDynamicRecord(value)) throw new Error(INVALID_PREVIEW);
  const { token, sourceApp, exportedAt, agents, channels } = value;
  // The list lengths are tested before the entries are decoded, so an oversized list is refused at
  // once, with the message for the whole preview and not for an agent.
  if (
    !isIdentifier(token) ||
    !isBoundedString(sourceApp, AGENT_IMPORT_LIMITS.sourceApp) ||
    (exportedAt !== null && !isBoundedString(exportedAt, 64)) ||
    !Array.isArray(agents) ||
    agents.length > INPUT_LIMITS.agents ||
    !Array.isArray(channels) ||
    channels.length > AGENT_IMPORT_LIMITS.channels
  ) {
    throw new Error(INVALID_PREVIEW);
  }
  // The members are evaluated from top to bottom, so a bad agent is reported before a bad channel,
  // and that before bad warnings. Moving them changes which error comes out.
  return {
    token,
    sourceApp,
    exportedAt,
    agents: agents.map(decodeAgentImportPreviewAgent),
    channels: channels.map(decodePreviewChannel),
    warnings: decodeWarnings(value.warnings),
  };
}

/** Null when no archive is staged. */
export const decodeAgentImportPreview = nullable(decodePreview);

/** The phone does without the pictures of the agents. */
export function withoutAvatars(
  value: unknown,
  message: string,
  agentMessage: string,
): DynamicRecord {
  if (!isDynamicRecord(value) || !Array.isArray(value.agents)) throw new Error(message);
  // Must run before decoding: null replaces the picture whatever it was, so an invalid one cannot
  // fail the check. The spread makes copies, and the caller's agents keep their pictures. An entry
  // that is no record throws, as spreading null would quietly give an object.
  const agents = value.agents.map((agent) => {
    if (!isDynamicRecord(agent)) throw new Error(agentMessage);
    return { ...agent, avatarUrl: null };
  });
  return { ...value, agents };
}

/**
 * Unlike decodeAgentImportPreview, this throws on null.
 */
export function decodeRemoteAgentImportPreview(value: unknown): AgentImportPreview {
  return decodePreview(withoutAvatars(value, INVALID_PREVIEW, INVALID_AGENT));
}

const isSkippedItem = recordGuard<AgentImportSkippedItem>({
  key: isAgentImportKey,
  name: isName,
  reason: textUpTo(AGENT_IMPORT_LIMITS.message),
});

/** `what` names an entry in the error, such as "skipped agent". */
export function decodeAgentImportSkipped(value: unknown, what: string): AgentImportSkippedItem[] {
  // A value that is no list gives the general error. A bad entry gives its own: "skipped agent"
  // becomes "Invalid skipped agent."
  return listDecoder(copyDecoder(isSkippedItem, `Invalid ${what}.`), INVALID_RESULT)(value);
}

const decodeImportedChannels = listDecoder(
  copyDecoder(
    recordGuard<{ id: string; name: string }>({ id: isIdentifier, name: isName }),
    INVALID_CHANNEL,
  ),
  INVALID_RESULT,
);

const isAgentSummaries = listOf(isClientAgentSummary);

export function decodeAgentImportResult(value: unknown): AgentImportResult {
  if (!isDynamicRecord(value) || !isAgentSummaries(value.agents)) throw new Error(INVALID_RESULT);
  // Decoded ahead of the object below, where skipped comes first, so that a bad channel is
  // reported before a bad skipped agent.
  const channels = decodeImportedChannels(value.channels);
  return {
    agents: value.agents,
    skipped: decodeAgentImportSkipped(value.skipped, 'skipped agent'),
    channels,
    skippedChannels: decodeAgentImportSkipped(value.skippedChannels, 'skipped channel'),
    warnings: decodeWarnings(value.warnings),
  };
}

const decodeRemoteAgents = listDecoder(
  copyDecoder(
    recordGuard<{ agentId: string; name: string }>({ agentId: isIdentifier, name: isName }),
    INVALID_AGENT,
  ),
  INVALID_RESULT,
);

export function decodeRemoteAgentImportResult(value: unknown): RemoteAgentImportResult {
  if (!isDynamicRecord(value)) throw new Error(INVALID_RESULT);
  const agents = decodeRemoteAgents(value.agents);
  // The agents here hold agentId and name and would fail as summaries, so an empty list takes
  // their place for the shared checks. The decoded agents come after the spread and replace it
  // again.
  return { ...decodeAgentImportResult({ ...value, agents: [] }), agents };
}

/** Puts the summaries of the created agents in place of their names. */
export function withAgentSummaries<Result extends { agents: { agentId: string }[] }>(
  result: Result,
  agents: readonly ClientAgentSummary[],
): Omit<Result, 'agents'> & { agents: ClientAgentSummary[] } {
  // The list of summaries sets the order, and a created agent without a summary drops out
  // silently. With created ids a and b and summaries of b and c, only b is left.
  const created = new Set(result.agents.map((agent) => agent.agentId));
  return { ...result, agents: agents.filter((agent) => created.has(agent.id)) };
}

export function resolveRemoteAgentImportResult(
  result: RemoteAgentImportResult,
  agents: readonly ClientAgentSummary[],
): AgentImportResult {
  return withAgentSummaries(result, agents);
}

export function parseApplyAgentImportInput(value: unknown): ApplyAgentImportInput {
  if (!isDynamicRecord(value)) throw new Error('Invalid import request.');
  const { token, keys, channelKeys } = value;
  if (!isIdentifier(token)) throw new Error('Invalid import token.');
  // At least one agent must be chosen, while the channels may be empty.
  if (!isAgentImportKeyList(keys) || keys.length === 0) {
    throw new Error('Invalid agent selection.');
  }
  if (!isChannelKeyList(channelKeys)) {
    throw new Error('Invalid channel selection.');
  }
  // A new object, so other members of the request are dropped.
  return { token, keys, channelKeys };
}
