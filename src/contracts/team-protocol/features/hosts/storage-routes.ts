/*
 * Defines the storage routes: one measures what is stored, one deletes a file and one clears a
 * category. Unlike its neighbours it builds on a route family, which turns a map of request and
 * response pairs into one test for its paths and two codec functions. The usage answer is
 * assembled from the smaller codecs above it, while both deleting routes answer with an empty
 * object.
 */
import {
  type ChatStorageRow,
  CLEARABLE_STORAGE_CATEGORIES,
  STORAGE_CATEGORIES,
  STORAGE_LIMITS,
  STORAGE_SCOPES,
  type StorageUsage,
  type StoredFileEntry,
} from '../../../hosts/storage-usage';
import { type CodecsOf, nullable } from '../route-codecs';
import { type FamilyRoute, familyCodecs, routeFamily } from '../route-family';

export const STORAGE_ROUTES = {
  usage: '/v1/storage/usage',
  deleteFile: '/v1/storage/delete-file',
  clear: '/v1/storage/clear',
} as const;

const { boolean, count, fields, identifier, list, oneOf, string } = familyCodecs('storage', {
  choice: 'value',
  count: 'size',
});

const scope = oneOf(...STORAGE_SCOPES);
const title = string(STORAGE_LIMITS.title);
const time = string(64);
const name = string(255);

/**
 * Whether a category can be cleared is told by the host in `removable`; the clear route checks
 * against a list of its own.
 */
const categoryUsage = fields({
  category: oneOf(...STORAGE_CATEGORIES),
  bytes: count,
  removable: boolean,
});

const agentUsage = fields({
  agentId: identifier,
  bytes: count,
  fileCount: count,
  conversationCount: count,
});

const conversationUsage = fields({
  id: identifier,
  title,
  agentId: identifier,
  bytes: count,
  fileCount: count,
  messageCount: count,
} satisfies CodecsOf<ChatStorageRow>);

/**
 * The type check asks for a codec for each member, but lets a codec accept fewer choices than the
 * type. A new kind of file sent by a host is therefore refused until it is added here.
 */
const storedFile = fields({
  id: identifier,
  name,
  size: count,
  kind: oneOf('image', 'file'),
  mimeType: name,
  previewKind: oneOf('image', 'pdf', 'text', 'none'),
  previewUrl: nullable(string(2048)),
  // The app knows more sources and states of files; this feature's hosts send only these.
  source: oneOf('attachment', 'generated'),
  agentId: nullable(identifier),
  conversation: nullable(fields({ id: identifier, title })),
  messageId: nullable(identifier),
  createdAt: time,
  status: oneOf('available', 'missing'),
  deletable: boolean,
} satisfies CodecsOf<StoredFileEntry>);

/**
 * The breakdown has room for one entry per category, but repeated categories are not checked.
 * `scope` and the two ids are checked separately, not against each other.
 */
const usage = fields({
  scope,
  agentId: nullable(identifier),
  conversationId: nullable(identifier),
  scannedAt: time,
  freeBytes: nullable(count),
  breakdown: list(categoryUsage, STORAGE_CATEGORIES.length),
  agents: list(agentUsage, STORAGE_LIMITS.agents),
  conversations: list(conversationUsage, STORAGE_LIMITS.conversations),
  files: list(storedFile, STORAGE_LIMITS.files),
  truncated: boolean,
} satisfies CodecsOf<StorageUsage>);

const done = fields({});

/**
 * In each pair the request comes first and the response second. For usage, the second record
 * passed to `fields` holds the optional members, so a request with only a scope is valid.
 */
export const {
  isRoute: isStorageRoute,
  request: storageRequest,
  response: storageResponse,
} = routeFamily(
  'storage',
  new Map<string, FamilyRoute>([
    [
      STORAGE_ROUTES.usage,
      [
        fields({ scope }, { agentId: identifier, conversationId: identifier, force: boolean }),
        usage,
      ],
    ],
    [STORAGE_ROUTES.deleteFile, [fields({ fileId: identifier }), done]],
    [STORAGE_ROUTES.clear, [fields({ category: oneOf(...CLEARABLE_STORAGE_CATEGORIES) }), done]],
  ]),
);
