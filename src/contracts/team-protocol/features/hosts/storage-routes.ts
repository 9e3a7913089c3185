import {
  type ChatStorageRow,
  CLEARABLE_STORAGE_CATEGORIES,
  STORAGE_CATEGORIES,
  STORAGE_LIMITS,
  STORAGE_SCOPES,
  type StorageUsage,
  type StoredFileEntry,
} from '../../../hosts/storage-usage';
import { guardedDecoder } from '../../../values/decoder-helpers';
import { anyOf, integerFrom } from '../../../values/record-guard';
import { type CodecsOf, nullable } from '../route-codecs';
import { type FamilyRoute, familyCodecs, routeFamily } from '../route-family';

export const STORAGE_ROUTES = {
  usage: '/v1/storage/usage',
  deleteFile: '/v1/storage/delete-file',
  clear: '/v1/storage/clear',
} as const;

const { record, identifier, flag, text, list } = familyCodecs('storage');

/** A number of bytes or of things. */
const size = guardedDecoder(integerFrom(0), 'storage size');
const oneOf = (members: readonly string[]) => guardedDecoder(anyOf(members), 'storage value');

const scope = oneOf(STORAGE_SCOPES);
const title = text(STORAGE_LIMITS.title);
const time = text(64);
const name = text(255);

const categoryUsage = record({ category: oneOf(STORAGE_CATEGORIES), bytes: size, removable: flag });

const agentUsage = record({
  agentId: identifier,
  bytes: size,
  fileCount: size,
  conversationCount: size,
});

const conversationUsage = record({
  id: identifier,
  title,
  agentId: identifier,
  bytes: size,
  fileCount: size,
  messageCount: size,
} satisfies CodecsOf<ChatStorageRow>);

const storedFile = record({
  id: identifier,
  name,
  size,
  kind: oneOf(['image', 'file']),
  mimeType: name,
  previewKind: oneOf(['image', 'pdf', 'text', 'none']),
  previewUrl: nullable(text(2048)),
  // The app knows more sources and states of files; this feature's hosts send only these.
  source: oneOf(['attachment', 'generated']),
  agentId: nullable(identifier),
  conversation: nullable(record({ id: identifier, title })),
  messageId: nullable(identifier),
  createdAt: time,
  status: oneOf(['available', 'missing']),
  deletable: flag,
} satisfies CodecsOf<StoredFileEntry>);

const usage = record({
  scope,
  agentId: nullable(identifier),
  conversationId: nullable(identifier),
  scannedAt: time,
  freeBytes: nullable(size),
  breakdown: list(categoryUsage, STORAGE_CATEGORIES.length),
  agents: list(agentUsage, STORAGE_LIMITS.agents),
  conversations: list(conversationUsage, STORAGE_LIMITS.conversations),
  files: list(storedFile, STORAGE_LIMITS.files),
  truncated: flag,
} satisfies CodecsOf<StorageUsage>);

const done = record({});

export const {
  isRoute: isStorageRoute,
  request: storageRequest,
  response: storageResponse,
} = routeFamily(
  'storage',
  new Map<string, FamilyRoute>([
    [
      STORAGE_ROUTES.usage,
      [record({ scope }, { agentId: identifier, conversationId: identifier, force: flag }), usage],
    ],
    [STORAGE_ROUTES.deleteFile, [record({ fileId: identifier }), done]],
    [STORAGE_ROUTES.clear, [record({ category: oneOf(CLEARABLE_STORAGE_CATEGORIES) }), done]],
  ]),
);
