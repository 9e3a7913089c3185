/*
 * Defines the messages that move agents and settings between hosts by way of an archive. A summary
 * offers the agents, an export names the chosen ones, and staging answers with a preview of the
 * archive. The members that identify the staged archive in that preview must then come back in the
 * request to apply or to discard it, so staging has to come first.
 */
import {
  INSTANCE_TRANSFER_LIMITS,
  type InstanceTransferPreview,
  type RemoteInstanceTransferResult,
  type TransferAgent,
} from '../../../hosts/instance-transfer';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  AGENT_CONTENT_COUNTS,
  archivedAgents,
  archiveKeys,
  importedAgents,
  importedName,
  importedTitle,
  importWarnings,
  phoneTimezone,
  STAGED_ARCHIVE,
  skippedItem,
} from '../marketplace/agent-import-v1';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const INSTANCE_TRANSFER_CAPABILITY = 'instance-transfer-v1';

export const INSTANCE_TRANSFER_ROUTES = {
  summary: '/v1/instance-transfer/summary',
  export: '/v1/instance-transfer/export',
  stage: '/v1/instance-transfer/stage',
  apply: '/v1/instance-transfer/apply',
  discard: '/v1/instance-transfer/discard',
} as const;

/** The largest archive that the phone gets from a host or sends to one. */
export const INSTANCE_TRANSFER_REMOTE_BYTES = 100 * 1024 * 1024;

/**
 * The members named in the second type argument are exempt from the compile-time check and have no
 * codec written out here.
 */
const exportableAgent = fields({
  id: identifier,
  name: importedName,
  title: importedTitle,
  avatarSeed: string(128),
  avatarHue: nullable(count),
  ...AGENT_CONTENT_COUNTS,
} satisfies CodecsOf<
  TransferAgent,
  'avatarUrl' | 'threadCount' | 'messageCount' | 'chatFileCount' | 'chatFileBytes'
>);

const preview = fields({
  ...STAGED_ARCHIVE,
  appVersion: string(INSTANCE_TRANSFER_LIMITS.appVersion),
  exportedAt: nullable(string(64)),
  agents: archivedAgents,
  hasSettings: boolean,
  warnings: importWarnings,
} satisfies CodecsOf<InstanceTransferPreview>);

/** What the user takes over of a staged archive. */
export const TRANSFER_SELECTION = {
  ...STAGED_ARCHIVE,
  keys: archiveKeys,
  includeSettings: boolean,
};

/**
 * This and the selection stay plain records, not finished codecs, so that the transfer with chats
 * can spread them and add members. The result type's `chats` is left out because this version's
 * apply route does not report it.
 */
export const TRANSFER_RESULT = {
  agents: importedAgents,
  skipped: list(skippedItem, INPUT_LIMITS.agents),
  /** The providers to sign in to on this host. */
  signIn: list(string(32), 32),
  warnings: importWarnings,
} satisfies CodecsOf<RemoteInstanceTransferResult, 'chats'>;

/**
 * Staging has an empty request codec, because the preview is the only part of that exchange
 * described here.
 */
export const INSTANCE_TRANSFER_CODECS: RouteCodecs = new Map([
  [
    INSTANCE_TRANSFER_ROUTES.summary,
    adminRoute(empty, fields({ agents: list(exportableAgent, INPUT_LIMITS.agents) })),
  ],
  [
    INSTANCE_TRANSFER_ROUTES.export,
    // The archive itself arrives as a file.
    adminRoute(
      fields({
        agentIds: list(identifier, INPUT_LIMITS.agents),
        includeFiles: boolean,
        includeSettings: boolean,
      }),
      empty,
    ),
  ],
  [INSTANCE_TRANSFER_ROUTES.stage, adminRoute(empty, preview)],
  [
    INSTANCE_TRANSFER_ROUTES.apply,
    adminRoute(fields({ ...TRANSFER_SELECTION, timezone: phoneTimezone }), fields(TRANSFER_RESULT)),
  ],
  [INSTANCE_TRANSFER_ROUTES.discard, adminRoute(fields(STAGED_ARCHIVE), empty)],
]);
