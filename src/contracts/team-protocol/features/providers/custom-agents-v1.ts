/*
 * Pairs the admin paths for listing, saving and deleting custom agents with their codecs. Limits
 * and answer decoders come from the shared custom agent module, so only the request shapes are put
 * together here.
 */
import {
  CUSTOM_AGENT_LIMITS,
  type CustomAgentInput,
  decodeCustomAgentResult,
  decodeCustomAgentSummaries,
} from '../../../providers/custom-agents';
import {
  adminRoute,
  type CodecsOf,
  empty,
  fields,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const CUSTOM_AGENTS_CAPABILITY = 'custom-agents-v1';

export const CUSTOM_AGENTS_ROUTES = {
  list: '/v1/admin/custom-agents',
  save: '/v1/admin/custom-agents/save',
  delete: '/v1/admin/custom-agents/delete',
} as const;

/**
 * `satisfies` ties the members to `CustomAgentInput`, so a new one there does not build until it
 * has a codec. `env` is limited both in its number of entries and in the length of each value, and
 * a value may be null.
 */
const input = fields({
  id: identifier,
  name: string(),
  command: string(CUSTOM_AGENT_LIMITS.command),
  args: list(string(CUSTOM_AGENT_LIMITS.arg), CUSTOM_AGENT_LIMITS.args),
  env: list(
    fields({ name: string(128), value: nullable(string(CUSTOM_AGENT_LIMITS.envValue)) }),
    CUSTOM_AGENT_LIMITS.env,
  ),
  usagePrompt: nullable(string(CUSTOM_AGENT_LIMITS.usagePrompt)),
} satisfies CodecsOf<CustomAgentInput>);

export const CUSTOM_AGENTS_CODECS: RouteCodecs = new Map([
  [CUSTOM_AGENTS_ROUTES.list, adminRoute(empty, decodeCustomAgentSummaries)],
  [CUSTOM_AGENTS_ROUTES.save, adminRoute(input, decodeCustomAgentResult)],
  [CUSTOM_AGENTS_ROUTES.delete, adminRoute(fields({ id: identifier }), decodeCustomAgentResult)],
]);
