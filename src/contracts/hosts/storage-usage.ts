/*
 * Defines what hosts and clients exchange about storage, and turns unknown values into those types
 * or throws. Small guarded decoders for single members are combined into row decoders, then into
 * length-limited lists, and decodeStorageUsage joins them into one answer. The parse functions do
 * the same for requests. Results are built from named members, so unknown ones do not pass
 * through. Checks run in a set order, and the first failure decides the error text.
 */
import { type AttachmentSummary, isAttachmentSummary } from '../conversation/attachments';
import { MANAGED_RUNTIME_PROVIDERS } from '../providers/agent-providers';
import {
  copyDecoder,
  type Decoder,
  decodeRecord,
  guardedDecoder,
  listDecoder,
  nullable,
} from '../values/decoder-helpers';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier, isString } from '../values/value-guards';

export const STORAGE_CAPABILITY = 'storage-v1';

/**
 * The length of this list is also the limit for a breakdown, so adding a category raises that
 * limit with it.
 */
export const STORAGE_CATEGORIES = [
  'workspaces',
  'attachments',
  'generated',
  'chats',
  'downloads',
  'caches',
  'runtimes',
  'logs',
] as const;
export type StorageCategory = (typeof STORAGE_CATEGORIES)[number];

/**
 * A clear request may name just these; parseClearStorageInput refuses the other categories, such
 * as chats.
 */
export const CLEARABLE_STORAGE_CATEGORIES = ['caches', 'logs'] as const;
export type ClearableStorageCategory = (typeof CLEARABLE_STORAGE_CATEGORIES)[number];

export const STORED_FILE_SOURCES = ['attachment', 'generated', 'workspace', 'download'] as const;
export const STORED_FILE_STATUSES = ['available', 'missing', 'remote', 'failed'] as const;

export const STORAGE_SCOPES = ['host', 'agent', 'conversation'] as const;
export type StorageScope = (typeof STORAGE_SCOPES)[number];

/** The most entries in the lists of one answer, and the longest title of a chat. */
export const STORAGE_LIMITS = { files: 2000, conversations: 200, agents: 500, title: 255 } as const;

const FILE_ACTIONS = ['open', 'reveal', 'download'] as const;
/**
 * The longest agent or chat id accepted at the top of an answer: 128 characters pass, 129 are
 * refused.
 */
const SCOPE_ID_LENGTH = 128;

export type StorageCategoryUsage = { category: StorageCategory; bytes: number; removable: boolean };

export type AgentStorageRow = {
  agentId: string;
  bytes: number;
  fileCount: number;
  conversationCount: number;
};

export type ChatStorageRow = {
  id: string;
  title: string;
  agentId: string;
  bytes: number;
  fileCount: number;
  messageCount: number;
};

/**
 * The attachment members are checked by the attachment's own guard; decodeStoredFile checks the
 * ones added here.
 */
export type StoredFileEntry = AttachmentSummary & {
  source: (typeof STORED_FILE_SOURCES)[number];
  agentId: string | null;
  conversation: { id: string; title: string } | null;
  messageId: string | null;
  createdAt: string;
  status: (typeof STORED_FILE_STATUSES)[number];
  deletable: boolean;
};

/**
 * `agentId` and `conversationId` are null when the request named none. assertStorageUsageScope
 * relies on that to match an answer with its request.
 */
export type StorageUsage = {
  scope: StorageScope;
  agentId: string | null;
  conversationId: string | null;
  scannedAt: string;
  freeBytes: number | null;
  breakdown: StorageCategoryUsage[];
  agents: AgentStorageRow[];
  conversations: ChatStorageRow[];
  files: StoredFileEntry[];
  /** Whether the host cut a list to its limit. */
  truncated: boolean;
};

export type StorageDisk = { freeBytes: number | null; totalBytes: number | null };

export type RemovableRuntimes = {
  bytes: number;
  providers: (typeof MANAGED_RUNTIME_PROVIDERS)[number][];
};

/** What the downloaded runtimes of one provider take. */
export type ProviderRuntimeDownload = { bytes: number; versions: number };

/**
 * `agentId` is required in practice for the scope 'agent', and `conversationId` for
 * 'conversation'. The type does not express this; parseGetStorageUsageInput enforces it.
 */
export type GetStorageUsageInput = {
  scope: StorageScope;
  agentId?: string;
  conversationId?: string;
  /** Scans again instead of answering from an earlier scan. */
  force?: boolean;
};
export type DeleteStoredFileInput = { fileId: string };
export type ClearStorageInput = { category: ClearableStorageCategory };
export type OpenStoredFileInput = { fileId: string; action: (typeof FILE_ACTIONS)[number] };
export type OpenStorageLocationInput = { agentId: string };

/**
 * Whole numbers from 0 up, so 1.5 bytes or a count of -1 is refused.
 */
const isCount = integerFrom(0);
const isTitle = textUpTo(STORAGE_LIMITS.title);

const decodeScope = guardedDecoder(anyOf(STORAGE_SCOPES), 'storage scope');
const decodeScopeId = guardedDecoder(nullableOf(textUpTo(SCOPE_ID_LENGTH)), 'storage scope');
const decodeFreeBytes = guardedDecoder(nullableOf(isCount), 'free space');
const decodeTotalBytes = guardedDecoder(nullableOf(isCount), 'disk size');
const decodeBytes = guardedDecoder(isCount, 'storage size');

/**
 * Leaves `bytes` out on purpose of the record, so that a wrong size gets its own text from
 * decodeBytes instead of the one for a category.
 */
const copyCategory = copyDecoder(
  recordGuard<Omit<StorageCategoryUsage, 'bytes'>>({
    category: anyOf(STORAGE_CATEGORIES),
    removable: isBoolean,
  }),
  'Invalid storage category.',
);

/**
 * The category and its flag are checked before the size: an unknown category with -1 bytes is
 * reported as a category error.
 */
function decodeCategoryUsage(value: unknown): StorageCategoryUsage {
  const { category, removable } = copyCategory(value);
  const { bytes } = decodeRecord(value, 'storage category');
  return { category, bytes: decodeBytes(bytes), removable };
}

const decodeAgentRow = copyDecoder(
  recordGuard<AgentStorageRow>({
    agentId: isIdentifier,
    bytes: isCount,
    fileCount: isCount,
    conversationCount: isCount,
  }),
  'Invalid agent storage.',
);

const decodeChatRow = copyDecoder(
  recordGuard<ChatStorageRow>({
    id: isIdentifier,
    title: isTitle,
    agentId: isIdentifier,
    bytes: isCount,
    fileCount: isCount,
    messageCount: isCount,
  }),
  'Invalid chat storage.',
);

/**
 * Copies just the attachment's members; the ones a stored file adds are read from the original
 * record.
 */
const copyAttachment = copyDecoder(isAttachmentSummary, 'Invalid stored file.');
const decodeFileSource = guardedDecoder(anyOf(STORED_FILE_SOURCES), 'stored file source');
const decodeFileStatus = guardedDecoder(anyOf(STORED_FILE_STATUSES), 'stored file status');
const decodeFileAgent = guardedDecoder(isNullableIdentifier, 'stored file agent');
const decodeFileMessage = guardedDecoder(isNullableIdentifier, 'stored file message');
const copyFileChat = copyDecoder(
  recordGuard<{ id: string; title: string }>({ id: isIdentifier, title: isTitle }),
  'Invalid stored file chat.',
);

/**
 * Checks run from the attachment through source, status, flag and time to agent, message and chat.
 * A file with an unknown kind and an unknown source therefore fails as 'Invalid stored file.', not
 * as a source error.
 */
function decodeStoredFile(value: unknown): StoredFileEntry {
  const record = decodeRecord(value, 'stored file');
  const attachment = copyAttachment(record);
  const source = decodeFileSource(record.source);
  const status = decodeFileStatus(record.status);
  const { deletable, createdAt } = record;
  // `createdAt` is checked to be text, not to be a valid time.
  if (!isBoolean(deletable) || !isString(createdAt)) throw new Error('Invalid stored file.');
  const agentId = decodeFileAgent(record.agentId);
  const messageId = decodeFileMessage(record.messageId);
  // Only null stands for a file without a chat. A missing member is undefined, goes to
  // copyFileChat and is refused.
  const conversation = record.conversation === null ? null : copyFileChat(record.conversation);
  return {
    ...attachment,
    source,
    agentId,
    conversation,
    messageId,
    createdAt,
    status,
    deletable,
  };
}

/**
 * Limits the number of entries to eight, but neither requires all categories nor refuses one that
 * appears twice.
 */
const decodeBreakdown = listDecoder(
  decodeCategoryUsage,
  'Invalid storage breakdown.',
  STORAGE_CATEGORIES.length,
);
const decodeAgentRows = listDecoder(
  decodeAgentRow,
  'Invalid agent storage.',
  STORAGE_LIMITS.agents,
);
const decodeChatRows = listDecoder(
  decodeChatRow,
  'Invalid chat storage.',
  STORAGE_LIMITS.conversations,
);
/**
 * The text for the list says 'files', the one for a single entry 'file', so an error shows whether
 * the list or an entry was at fault.
 */
const decodeStoredFiles = listDecoder(
  decodeStoredFile,
  'Invalid stored files.',
  STORAGE_LIMITS.files,
);

/**
 * Scope and ids come first, then time and flag, then the members of the returned object in the
 * order written, because an object literal evaluates its members from top to bottom. Moving a line
 * there changes which error wins when several members are wrong. `truncated` is taken from the
 * host and not compared with the list lengths.
 */
export function decodeStorageUsage(value: unknown): StorageUsage {
  const record = decodeRecord(value, 'storage usage');
  const scope = decodeScope(record.scope);
  const agentId = decodeScopeId(record.agentId);
  const conversationId = decodeScopeId(record.conversationId);
  const { scannedAt, truncated } = record;
  if (!isString(scannedAt) || !isBoolean(truncated)) throw new Error('Invalid storage usage.');
  return {
    scope,
    agentId,
    conversationId,
    scannedAt,
    freeBytes: decodeFreeBytes(record.freeBytes),
    breakdown: decodeBreakdown(record.breakdown),
    agents: decodeAgentRows(record.agents),
    conversations: decodeChatRows(record.conversations),
    files: decodeStoredFiles(record.files),
    truncated,
  };
}

export const decodeOptionalStorageUsage = nullable(decodeStorageUsage);

/** Refuses a host's answer for another scope, agent or chat. */
export function assertStorageUsageScope(
  usage: StorageUsage,
  asked: GetStorageUsageInput,
): StorageUsage {
  // Left-out ids in the request count as null, the form an answer uses. Asking for the scope
  // 'host' without ids thus matches an answer with two nulls, while an answer for 'mira' to a
  // question about 'nora' throws.
  if (
    usage.scope !== asked.scope ||
    usage.agentId !== (asked.agentId ?? null) ||
    usage.conversationId !== (asked.conversationId ?? null)
  ) {
    throw new Error('Storage response does not match the request.');
  }
  return usage;
}

/**
 * Both sizes may be null, but they must be present. They are checked separately, so more free than
 * total space is not refused here.
 */
export function decodeStorageDisk(value: unknown): StorageDisk {
  const record = decodeRecord(value, 'disk space');
  return {
    freeBytes: decodeFreeBytes(record.freeBytes),
    totalBytes: decodeTotalBytes(record.totalBytes),
  };
}

export const decodeOptionalStorageDisk = nullable(decodeStorageDisk);

const isProviders = listOf(anyOf(MANAGED_RUNTIME_PROVIDERS));

export function decodeRemovableRuntimes(value: unknown): RemovableRuntimes {
  if (isDynamicRecord(value)) {
    const { bytes } = value;
    // Missing or null providers become an empty list, so an answer with just `bytes: 0` is still
    // valid.
    const providers = value.providers ?? [];
    // The list is copied, so later changes to the received value do not reach the result.
    if (isCount(bytes) && isProviders(providers)) return { bytes, providers: [...providers] };
  }
  throw new Error('Invalid removable runtimes.');
}

export const decodeProviderRuntimeDownload = copyDecoder(
  recordGuard<ProviderRuntimeDownload>({ bytes: isCount, versions: isCount }),
  'Invalid provider runtime download.',
);

/**
 * Several decoders below share one guard and differ in the label, which becomes part of the error
 * text.
 */
const decodeAgentId = guardedDecoder(isIdentifier, 'storage agent');
const decodeConversationId = guardedDecoder(isIdentifier, 'storage conversation');
const decodeForce = guardedDecoder(isBoolean, 'storage refresh flag');
const decodeFileId = guardedDecoder(isIdentifier, 'file');
const decodeLocationAgent = guardedDecoder(isIdentifier, 'agent');
const decodeFileAction = guardedDecoder(anyOf(FILE_ACTIONS), 'file action');
const decodeClearable = guardedDecoder(anyOf(CLEARABLE_STORAGE_CATEGORIES), 'storage category');

/**
 * Skips the decoder for undefined alone. Null goes on to the decoder, so a guard that does not
 * accept null refuses it.
 */
function optional<Value>(value: unknown, decode: Decoder<Value>): Value | undefined {
  return value === undefined ? undefined : decode(value);
}

export function parseGetStorageUsageInput(value: unknown): GetStorageUsageInput {
  const record = decodeRecord(value, 'storage request');
  const scope = decodeScope(record.scope);
  // The flag is checked before the ids, so a request with both wrong reports the refresh flag.
  const force = optional(record.force, decodeForce);
  const agentId = optional(record.agentId, decodeAgentId);
  const conversationId = optional(record.conversationId, decodeConversationId);
  // Decodes a second time to make the id mandatory for its scope: undefined passed `optional`
  // above but fails here with the usual text for that id. An id that the scope does not need is
  // still checked and kept.
  if (scope === 'agent') decodeAgentId(agentId);
  if (scope === 'conversation') decodeConversationId(conversationId);
  return {
    scope,
    ...(agentId !== undefined && { agentId }),
    ...(conversationId !== undefined && { conversationId }),
    ...(force !== undefined && { force }),
  };
}

export function parseDeleteStoredFileInput(value: unknown): DeleteStoredFileInput {
  return { fileId: decodeFileId(decodeRecord(value, 'file request').fileId) };
}

export function parseClearStorageInput(value: unknown): ClearStorageInput {
  return { category: decodeClearable(decodeRecord(value, 'clear request').category) };
}

export function parseOpenStoredFileInput(value: unknown): OpenStoredFileInput {
  const record = decodeRecord(value, 'file request');
  // Checked before the file id, so a wrong action decides the text when both are wrong.
  const action = decodeFileAction(record.action);
  return { fileId: decodeFileId(record.fileId), action };
}

export function parseOpenStorageLocationInput(value: unknown): OpenStorageLocationInput {
  return { agentId: decodeLocationAgent(decodeRecord(value, 'location request').agentId) };
}
