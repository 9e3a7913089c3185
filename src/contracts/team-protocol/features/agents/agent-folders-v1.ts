/*
 * Pairs each folder route with a check of its request and a decoder for its answer. Adding and
 * removing share one answer decoder, excluding and including share another, and reading and
 * browsing have their own. The request fields name the agent by identifier and limit the length of
 * a path.
 */
import {
  decodeAgentExclusionChangeFromMain,
  decodeAgentFolderBrowse,
  decodeAgentFolderChangeFromMain,
  decodeAgentFolderListFromMain,
} from '../../../agents/agent-folders';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  adminRoute,
  fields,
  identifier,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const AGENT_FOLDERS_CAPABILITY = 'agent-folders-v1';

export const AGENT_FOLDERS_ROUTES = {
  read: '/v1/admin/agents/folders',
  add: '/v1/admin/agents/folders/add',
  remove: '/v1/admin/agents/folders/remove',
  exclude: '/v1/admin/agents/folders/exclude',
  include: '/v1/admin/agents/folders/include',
  browse: '/v1/admin/agents/folders/browse',
} as const;

const AGENT = { agentId: identifier };
const path = string(INPUT_LIMITS.path);
/**
 * The request for remove, exclude and include. Add needs an optional replace beside it and browse
 * a path that may be null, so those two build their own fields.
 */
const folder = fields({ ...AGENT, path });

export const AGENT_FOLDERS_CODECS: RouteCodecs = new Map([
  [AGENT_FOLDERS_ROUTES.read, adminRoute(fields(AGENT), decodeAgentFolderListFromMain)],
  [
    AGENT_FOLDERS_ROUTES.add,
    // `replace` is the missing folder that the new one stands for.
    adminRoute(fields({ ...AGENT, path }, { replace: path }), decodeAgentFolderChangeFromMain),
  ],
  [AGENT_FOLDERS_ROUTES.remove, adminRoute(folder, decodeAgentFolderChangeFromMain)],
  [AGENT_FOLDERS_ROUTES.exclude, adminRoute(folder, decodeAgentExclusionChangeFromMain)],
  [AGENT_FOLDERS_ROUTES.include, adminRoute(folder, decodeAgentExclusionChangeFromMain)],
  [
    AGENT_FOLDERS_ROUTES.browse,
    // Null for where the host begins.
    adminRoute(fields({ ...AGENT, path: nullable(path) }), decodeAgentFolderBrowse),
  ],
]);
