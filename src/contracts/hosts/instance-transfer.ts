/*
 * Checks and copies the data exchanged when agents move from one host to another: the summary of
 * what can be sent, the preview of a received archive, the final result, and the export and import
 * requests. Values arrive as unknown, guards built from small predicates test them, and the
 * decoders either return a typed value or throw. The decoders for the remote forms first adapt
 * their reduced input and then run the same checks as the plain ones, so a rule changed in a plain
 * decoder changes for both. No state is kept between calls.
 */
import { type ClientAgentSummary, isClientAgentSummary } from '../agents/agent-summary';
import { type AvatarHue, isAvatarHue } from '../agents/avatar-values';
import {
  AGENT_IMPORT_LIMITS,
  type AgentImportPreviewAgent,
  type AgentImportSkippedItem,
  decodeAgentImportPreviewAgent,
  decodeAgentImportSkipped,
  isAgentImportKeyList,
  isAgentImportWarnings,
  withAgentSummaries,
  withoutAvatars,
} from '../marketplace/agent-import';
import {
  type AgentProvider,
  isAgentProvider,
  isAgentProviderRef,
} from '../providers/agent-providers';
import {
  copyDecoder,
  decodeRecord,
  guardedDecoder,
  listDecoder,
  nullable,
} from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  copyMembers,
  distinctListOf,
  integerFrom,
  isAnything,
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
  isString,
} from '../values/value-guards';

/**
 * The archive limit comes to 2,147,483,647 bytes, one byte under 2 GiB. Within this module only
 * appVersion is applied, as the longest version text that a preview may carry.
 */
export const INSTANCE_TRANSFER_LIMITS = {
  archiveBytes: 2 ** 31 - 1,
  files: 50_000,
  appVersion: 64,
} as const;

const SIGN_IN_PROVIDERS = 32;

/** An agent of the sending host, with what it holds. Hosts that send no chats leave out their counts. */
export type TransferAgent = {
  id: string;
  name: string;
  title: string;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  avatarUrl: string | null;
  skillCount: number;
  routineCount: number;
  memoryCount: number;
  fileCount: number;
  fileBytes: number;
  threadCount?: number;
  messageCount?: number;
  chatFileCount?: number;
  chatFileBytes?: number;
};

export type InstanceTransferSummary = { agents: TransferAgent[] };

/** What the receiving host found in an archive that it keeps under the token. */
export type InstanceTransferPreview = {
  token: string;
  /** The version of the app that wrote the archive. */
  appVersion: string;
  /**
   * Checked only as text of up to 64 characters, not parsed as a date, so a reader must be ready
   * for text that is no valid time.
   */
  exportedAt: string | null;
  agents: AgentImportPreviewAgent[];
  hasSettings: boolean;
  warnings: string[];
};

export type InstanceTransferChats = {
  threads: number;
  messages: number;
  attachments: number;
  failed: { agentKey: string; title: string; reason: string }[];
};

export type InstanceTransferResult = {
  agents: ClientAgentSummary[];
  skipped: AgentImportSkippedItem[];
  /** The providers to sign in to on the receiving host. */
  signIn: AgentProvider[];
  warnings: string[];
  chats?: InstanceTransferChats;
};

/** The result as a phone gets it: created agents by id and name only. */
export type RemoteInstanceTransferResult = Omit<InstanceTransferResult, 'agents'> & {
  agents: { agentId: string; name: string }[];
};

/** `saved` tells whether the archive was written. */
export type InstanceExportResult = { saved: boolean; fileName: string | null; warnings: string[] };

/**
 * The optional flags stay absent when the request leaves them out. No default is filled in here,
 * so the code that exports must decide what a missing flag means.
 */
export type ExportInstanceInput = {
  agentIds: string[];
  includeFiles: boolean;
  includeSettings: boolean;
  includeChats?: boolean;
  includeMemory?: boolean;
};

export type ApplyInstanceTransferInput = {
  token: string;
  /** The import keys of the chosen agents. */
  keys: string[];
  includeSettings: boolean;
  includeChats?: boolean;
};

const INVALID_SUMMARY = 'Invalid transfer summary.';
const INVALID_AGENT = 'Invalid transfer agent.';
const INVALID_PREVIEW = 'Invalid transfer preview.';
const INVALID_RESULT = 'Invalid transfer result.';
const INVALID_SELECTION = 'Invalid agent selection.';

const isCount = integerFrom(0);
const isName = textUpTo(INPUT_LIMITS.agentName);

const decodeWarnings = guardedDecoder(isAgentImportWarnings, 'transfer warnings');
const decodeExportWarnings = guardedDecoder(isAgentImportWarnings, 'export warnings');

/**
 * The second group holds the counts that may be left out. A count that is sent must pass the same
 * check as the required ones, so an absent threadCount stays distinct from a threadCount of 0.
 */
const decodeTransferAgent = copyDecoder(
  recordGuard<TransferAgent>(
    {
      id: isIdentifier,
      name: isName,
      title: textUpTo(INPUT_LIMITS.agentTitle),
      avatarSeed: isString,
      avatarHue: nullableOf(isAvatarHue),
      avatarUrl: nullableOf(textUpTo(2048)),
      skillCount: isCount,
      routineCount: isCount,
      memoryCount: isCount,
      fileCount: isCount,
      fileBytes: isCount,
    },
    {
      threadCount: isCount,
      messageCount: isCount,
      chatFileCount: isCount,
      chatFileBytes: isCount,
    },
  ),
  INVALID_AGENT,
);
const decodeTransferAgents = listDecoder(decodeTransferAgent, INVALID_SUMMARY, INPUT_LIMITS.agents);

export function decodeInstanceTransferSummary(value: unknown): InstanceTransferSummary {
  return { agents: decodeTransferAgents(decodeRecord(value, 'transfer summary').agents) };
}

/**
 * Runs withoutAvatars before the ordinary decoder. That decoder still requires avatarSeed,
 * avatarHue and avatarUrl, so the adapted agents must carry all three.
 */
export function decodeRemoteInstanceTransferSummary(value: unknown): InstanceTransferSummary {
  return decodeInstanceTransferSummary(withoutAvatars(value, INVALID_SUMMARY, INVALID_AGENT));
}

/**
 * Tests agents only as a list of limited length, because decodePreview decodes each entry
 * afterwards. The warnings are left out of the guard altogether and have a decoder of their own.
 */
const isPreview = recordGuard<
  Omit<InstanceTransferPreview, 'agents' | 'warnings'> & { agents: unknown[] }
>({
  token: isIdentifier,
  appVersion: textUpTo(INSTANCE_TRANSFER_LIMITS.appVersion),
  exportedAt: nullableOf(textUpTo(64)),
  agents: listOf(isAnything, INPUT_LIMITS.agents),
  hasSettings: isBoolean,
});

/**
 * Joins three checks: the guard for the plain members, one decoder call for each agent, and one
 * for the warnings. A failure in any of them rejects the whole preview.
 */
function decodePreview(value: unknown): InstanceTransferPreview {
  if (!isPreview(value)) throw new Error(INVALID_PREVIEW);
  // The order matters: the copied members include the raw agents list, and the decoded list must
  // come later to replace it. The warnings are read through a cast because the guard's type does
  // not know them.
  return {
    ...copyMembers(value, isPreview.keys),
    agents: value.agents.map(decodeAgentImportPreviewAgent),
    warnings: decodeWarnings((value as DynamicRecord).warnings),
  };
}

/** Null when no archive is staged. */
export const decodeInstanceTransferPreview = nullable(decodePreview);

/**
 * Calls decodePreview itself, not the nullable form, so this path has no null result for a host
 * without a staged archive.
 */
export function decodeRemoteInstanceTransferPreview(value: unknown): InstanceTransferPreview {
  return decodePreview(withoutAvatars(value, INVALID_PREVIEW, INVALID_AGENT));
}

/**
 * Two lists with the same size limit and the same ban on duplicates. The first takes only
 * providers known to this app; the second takes any well-formed reference, so that a newer host's
 * provider does not make the whole result fail.
 */
const isSignInList = distinctListOf(isAgentProvider, SIGN_IN_PROVIDERS);
const isSentSignInList = distinctListOf(isAgentProviderRef, SIGN_IN_PROVIDERS);

const isFailedChat = recordGuard<InstanceTransferChats['failed'][number]>({
  agentKey: isString,
  title: textUpTo(200),
  reason: textUpTo(AGENT_IMPORT_LIMITS.message),
});
const copyChats = copyDecoder(
  recordGuard<InstanceTransferChats>({
    threads: isCount,
    messages: isCount,
    attachments: isCount,
    failed: listOf(isFailedChat, AGENT_IMPORT_LIMITS.warnings),
  }),
  'Invalid transfer chats.',
);

/**
 * Copies the failed entries one by one as well, since copying the outer record alone would leave
 * each entry as it was sent. An entry with agentKey, title, reason and one further member comes
 * out with just the three.
 */
function decodeChats(value: unknown): InstanceTransferChats {
  const chats = copyChats(value);
  return { ...chats, failed: chats.failed.map((chat) => copyMembers(chat, isFailedChat.keys)) };
}

const isAgentSummaries = listOf(isClientAgentSummary);

/**
 * The agents and signIn lists are returned as the same arrays that came in, not as copies, so
 * changing the result also changes the input.
 */
export function decodeInstanceTransferResult(value: unknown): InstanceTransferResult {
  if (!isDynamicRecord(value) || !isAgentSummaries(value.agents) || !isSignInList(value.signIn)) {
    throw new Error(INVALID_RESULT);
  }
  // The chats member is added only when it was sent: undefined leaves the key out, while null
  // still goes to decodeChats.
  return {
    agents: value.agents,
    skipped: decodeAgentImportSkipped(value.skipped, 'skipped agent'),
    signIn: value.signIn,
    warnings: decodeWarnings(value.warnings),
    ...(value.chats !== undefined && { chats: decodeChats(value.chats) }),
  };
}

const decodeTransferredAgents = listDecoder(
  copyDecoder(
    recordGuard<{ agentId: string; name: string }>({ agentId: isIdentifier, name: isName }),
    'Invalid transferred agent.',
  ),
  INVALID_RESULT,
);

/** Providers that this app does not know are left out. */
export function decodeRemoteInstanceTransferResult(value: unknown): RemoteInstanceTransferResult {
  // Agents are decoded apart because they hold only an id and a name, which the plain decoder
  // would refuse as summaries. It is therefore given an empty list, and the real one is put back
  // at the end.
  const record = decodeRecord(value, 'transfer result');
  const agents = decodeTransferredAgents(record.agents);
  if (!isSentSignInList(record.signIn)) throw new Error(INVALID_RESULT);
  // Must run before the plain decoder, whose stricter list check throws on an unknown provider.
  // With one known and one unknown provider sent, the known one remains and the result is
  // accepted.
  const signIn = record.signIn.filter(isAgentProvider);
  return { ...decodeInstanceTransferResult({ ...record, agents: [], signIn }), agents };
}

/**
 * Turns the reduced result back into the full form. The caller supplies the summaries, because the
 * reduced result has no more than ids and names.
 */
export function resolveRemoteInstanceTransferResult(
  result: RemoteInstanceTransferResult,
  agents: readonly ClientAgentSummary[],
): InstanceTransferResult {
  return withAgentSummaries(result, agents);
}

export function decodeInstanceExportResult(value: unknown): InstanceExportResult {
  const { saved, fileName, warnings } = decodeRecord(value, 'export result');
  // A null fileName is accepted whatever saved says; the two members are not checked against each
  // other.
  if (!isBoolean(saved) || (fileName !== null && !isBoundedString(fileName, 255))) {
    throw new Error('Invalid export result.');
  }
  return { saved, fileName, warnings: decodeExportWarnings(warnings) };
}

const isAgentSelection = distinctListOf(isIdentifier, INPUT_LIMITS.agents, 1);

/**
 * Returns a new array, so later changes to the request do not reach the selection. Move requests
 * use this decoder too and so follow the same rules.
 */
export function decodeAgentSelection(value: unknown): string[] {
  if (!isAgentSelection(value)) throw new Error(INVALID_SELECTION);
  return [...value];
}

const copyExportOptions = copyDecoder(
  recordGuard<Omit<ExportInstanceInput, 'agentIds'>>(
    { includeFiles: isBoolean, includeSettings: isBoolean },
    { includeChats: isBoolean, includeMemory: isBoolean },
  ),
  'Invalid export request.',
);

export function parseExportInstanceInput(value: unknown): ExportInstanceInput {
  const record = decodeRecord(value, 'export request');
  // The selection is decoded first, so a request with both a bad selection and bad flags reports
  // the selection.
  return { agentIds: decodeAgentSelection(record.agentIds), ...copyExportOptions(record) };
}

const copyApplyOptions = copyDecoder(
  recordGuard<Pick<ApplyInstanceTransferInput, 'includeSettings' | 'includeChats'>>(
    { includeSettings: isBoolean },
    { includeChats: isBoolean },
  ),
  'Invalid import request.',
);

export function parseApplyInstanceTransferInput(value: unknown): ApplyInstanceTransferInput {
  const record = decodeRecord(value, 'import request');
  const { token, keys } = record;
  if (!isIdentifier(token)) throw new Error('Invalid import token.');
  if (!isAgentImportKeyList(keys)) throw new Error(INVALID_SELECTION);
  const options = copyApplyOptions(record);
  // An import must bring in something. Empty keys pass when includeSettings is true, but with it
  // false they are refused, even if includeChats is true.
  if (keys.length === 0 && !options.includeSettings) throw new Error('Invalid import request.');
  return { token, keys: [...keys], ...options };
}
