/*
 * Checks the bodies for staging, applying and discarding an archive of agents. The answer to a
 * stage carries a token along with a preview of agents and channels; apply and discard send that
 * token back, and apply adds the keys that were chosen from the preview. The exported field codecs
 * serve other kinds of archives as well, so a limit changed here reaches those too.
 */
import {
  AGENT_IMPORT_LIMITS,
  type AgentImportPreview,
  type AgentImportPreviewAgent,
  type AgentImportPreviewChannel,
  type RemoteAgentImportResult,
} from '../../../marketplace/agent-import';
import { INPUT_LIMITS } from '../../../values/input-limits';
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

export const AGENT_IMPORT_CAPABILITY = 'agent-import-v1';

export const AGENT_IMPORT_ROUTES = {
  stage: '/v1/agent-import/stage',
  apply: '/v1/agent-import/apply',
  discard: '/v1/agent-import/discard',
} as const;

/** The largest archive that the phone sends to a host. */
export const AGENT_IMPORT_UPLOAD_BYTES = 100 * 1024 * 1024;

// What every archive of agents has in common, also one that comes from another host.

/** Names an agent or channel within its archive. */
export const archiveKey = string(AGENT_IMPORT_LIMITS.key);
/**
 * Holds the chosen agents of an apply as well as the members of a channel, so both follow the
 * limit on agents.
 */
export const archiveKeys = list(archiveKey, INPUT_LIMITS.agents);
/**
 * Channels use this name and the title below too, and so get the limits of an agent.
 */
export const importedName = string(INPUT_LIMITS.agentName);
export const importedTitle = string(INPUT_LIMITS.agentTitle);
export const importRemark = string(AGENT_IMPORT_LIMITS.message);
export const importWarnings = list(importRemark, AGENT_IMPORT_LIMITS.warnings);
export const phoneTimezone = string(255);
/** Names the archive that a host keeps until it is applied or discarded. */
export const STAGED_ARCHIVE = { token: identifier };

/**
 * Spread into an agent's own fields, so the counts stand next to its key and name instead of in an
 * object of their own.
 */
export const AGENT_CONTENT_COUNTS = {
  skillCount: count,
  routineCount: count,
  memoryCount: count,
  fileCount: count,
  fileBytes: count,
};

/**
 * The satisfies clause ties these members to the shared type. It names avatarUrl as the exception,
 * which gets no codec here.
 */
export const archivedAgents = list(
  fields({
    key: archiveKey,
    name: importedName,
    title: importedTitle,
    description: string(INPUT_LIMITS.agentDescription),
    ...AGENT_CONTENT_COUNTS,
    nameExists: boolean,
  } satisfies CodecsOf<AgentImportPreviewAgent, 'avatarUrl'>),
  INPUT_LIMITS.agents,
);

/**
 * Identifies agents by agentId, the id on the host, whereas a skipped item keeps the key it has in
 * the archive.
 */
export const importedAgents = list(
  fields({ agentId: identifier, name: importedName }),
  INPUT_LIMITS.agents,
);

export const skippedItem = fields({ key: archiveKey, name: importedName, reason: importRemark });

/**
 * leadKey must be present but may be null. The keys are checked one by one as text, not against
 * the agents in the same preview.
 */
const archivedChannel = fields({
  key: archiveKey,
  name: importedName,
  title: importedTitle,
  memberKeys: archiveKeys,
  leadKey: nullable(archiveKey),
  memoryCount: count,
  routineCount: count,
} satisfies CodecsOf<AgentImportPreviewChannel>);

const preview = fields({
  ...STAGED_ARCHIVE,
  sourceApp: string(AGENT_IMPORT_LIMITS.sourceApp),
  exportedAt: nullable(string(64)),
  agents: archivedAgents,
  channels: list(archivedChannel, AGENT_IMPORT_LIMITS.channels),
  warnings: importWarnings,
} satisfies CodecsOf<AgentImportPreview>);

/**
 * Used for skipped agents and skipped channels alike, with up to 200 items in each list.
 */
const skippedItems = list(skippedItem, 200);

const result = fields({
  agents: importedAgents,
  skipped: skippedItems,
  channels: list(fields({ id: identifier, name: importedName }), AGENT_IMPORT_LIMITS.channels),
  skippedChannels: skippedItems,
  warnings: importWarnings,
} satisfies CodecsOf<RemoteAgentImportResult>);

/**
 * An apply must carry both lists of keys, though a list may be empty: keys ['ada-2'] with
 * channelKeys [] takes one agent and no channel.
 */
export const AGENT_IMPORT_CODECS: RouteCodecs = new Map([
  [AGENT_IMPORT_ROUTES.stage, adminRoute(empty, preview)],
  [
    AGENT_IMPORT_ROUTES.apply,
    adminRoute(
      fields({
        ...STAGED_ARCHIVE,
        keys: archiveKeys,
        channelKeys: list(archiveKey, AGENT_IMPORT_LIMITS.channels),
        timezone: phoneTimezone,
      }),
      result,
    ),
  ],
  [AGENT_IMPORT_ROUTES.discard, adminRoute(fields(STAGED_ARCHIVE), empty)],
]);
