/*
 * Finds the codec of a route that belongs to an optional feature. Features with exact paths are
 * merged into one map when the module loads, while channels, MCP and storage each have a test for
 * their paths and one codec for the family. A lookup for the team side tries the families first
 * and then the map, and wraps what the map gives so that both kinds are called alike. Members that
 * a client asks for by flag are put back from the raw body after the feature's codec has made its
 * plain answer, and only for a status below 400.
 */
import { requestPath } from '../../values/request-path';
import { AGENT_ACCESS_CODECS } from '../features/agents/agent-access-v1';
import { AGENT_ADMIN_CODECS } from '../features/agents/agent-admin-v1';
import { AGENT_BACKUP_MODELS_CODECS } from '../features/agents/agent-backup-models-v1';
import { AGENT_FOLDERS_CODECS } from '../features/agents/agent-folders-v1';
import { AGENT_HIDDEN_CODECS } from '../features/agents/agent-hidden-v1';
import { AGENT_HOST_SETTINGS_CODECS } from '../features/agents/agent-host-settings-v1';
import { AGENT_MEMORIES_CODECS } from '../features/agents/agent-memories-v1';
import { AGENT_MEMORY_LIMIT_CODECS } from '../features/agents/agent-memory-limit-v1';
import { AGENT_NEW_CHAT_CODECS } from '../features/agents/agent-new-chat-v1';
import { AGENT_NOTIFICATION_LEVELS_CODECS } from '../features/agents/agent-notification-levels-v1';
import { AGENT_PLAN_CARD_CODECS } from '../features/agents/agent-plan-card-v1';
import { AGENT_SESSION_SETTINGS_CODECS } from '../features/agents/agent-session-settings-v1';
import { AGENT_TASK_LIMIT_CODECS } from '../features/agents/agent-task-limit-v1';
import { AGENT_TASKS_CODECS } from '../features/agents/agent-tasks-v1';
import { AGENT_THREAD_BRANCHES_CODECS } from '../features/agents/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_CODECS } from '../features/agents/agent-thread-files-v1';
import { AGENT_THREAD_READS_CODECS } from '../features/agents/agent-thread-reads-v1';
import { AGENT_THREADS_CODECS } from '../features/agents/agent-threads-v1';
import { AGENT_UPDATE_CODECS } from '../features/agents/agent-update-v1';
import { CONTEXT_RESET_CODECS } from '../features/agents/context-reset-v1';
import { SHARED_TABLES_CODECS } from '../features/agents/shared-tables-v1';
import { SKILLS_ADMIN_CODECS } from '../features/agents/skills-admin-v1';
import { EVENTS_CODECS } from '../features/automation/events-v1';
import { ROUTINE_FLOWS_CODECS } from '../features/automation/routine-flows-v1';
import { ROUTINE_RECOVERY_CODECS } from '../features/automation/routine-recovery-v1';
import { ROUTINE_RESULTS_CODECS } from '../features/automation/routine-results-v1';
import { WEBHOOK_TESTS_CODECS } from '../features/automation/webhook-tests-v1';
import { WORKFLOWS_GITHUB_CODECS } from '../features/automation/workflows-github-v1';
import { WORKFLOWS_CODECS } from '../features/automation/workflows-v1';
import { BROWSER_PAGE_STATE_CODECS } from '../features/browser/browser-page-state';
import { BROWSER_PROFILES_CODECS } from '../features/browser/browser-profiles-v1';
import { BROWSER_SECRET_VAULT_CODECS } from '../features/browser/browser-secret-vault-v1';
import { BROWSER_SIGN_IN_CODECS } from '../features/browser/browser-sign-in-v1';
import { BROWSER_USER_CONTROL_CODECS } from '../features/browser/browser-user-control';
import {
  isChannelAttentionRoute,
  withChannelAttention,
} from '../features/channels/channel-attention-v1';
import {
  channelRequest,
  channelResponse,
  isChannelRoute,
} from '../features/channels/channel-routes';
import { CONVERSATION_FILE_SEARCH_CODECS } from '../features/conversation/conversation-file-search-v1';
import {
  isChannelHistoryExtentRoute,
  withChannelHistoryExtent,
} from '../features/conversation/history-extent-v1';
import { ONLINE_UPLOADS_CODECS } from '../features/conversation/online-uploads-v1';
import { withAgentTaskUiBlocks } from '../features/conversation/ui-blocks';
import { BITWARDEN_CONNECTOR_CODECS } from '../features/hosts/bitwarden-connector-v1';
import { CONNECTORS_CODECS } from '../features/hosts/connectors-v1';
import { DISCORD_ACCESS_CODECS } from '../features/hosts/discord-access-v1';
import { FOCUS_USE_CODECS } from '../features/hosts/focus-use-v1';
import { HOST_ADMIN_CODECS } from '../features/hosts/host-admin-v1';
import { HOST_KEY_ROTATION_CODECS } from '../features/hosts/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_CODECS } from '../features/hosts/host-member-update-v1';
import { HOST_RELEASE_CODECS } from '../features/hosts/host-release-v1';
import { HOST_TIMEZONE_CODECS } from '../features/hosts/host-timezone-v1';
import { HOST_UPDATE_CODECS } from '../features/hosts/host-update-v1';
import { HOSTED_SITES_CODECS } from '../features/hosts/hosted-sites-v1';
import { INSTANCE_TRANSFER_CHATS_CODECS } from '../features/hosts/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_CODECS } from '../features/hosts/instance-transfer-v1';
import { LIVE_ACTIVITY_PUSH_CODECS } from '../features/hosts/live-activity-push-v1';
import { MACHINE_RESOURCES_CODECS } from '../features/hosts/machine-resources-v1';
import { ONEPASSWORD_CONNECTOR_CODECS } from '../features/hosts/onepassword-connector-v1';
import { ANDROID_PUSH_NOTIFICATIONS_CODECS } from '../features/hosts/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CODECS } from '../features/hosts/push-notifications-v1';
import { QUIET_HOURS_CODECS } from '../features/hosts/quiet-hours-v1';
import { SPEND_CAP_CODECS } from '../features/hosts/spend-cap-v1';
import { isStorageRoute, storageRequest, storageResponse } from '../features/hosts/storage-routes';
import { VAULT_IMPORT_CODECS } from '../features/hosts/vault-import-v1';
import { VAULT_CODECS } from '../features/hosts/vault-v1';
import { VAULT_V2_CODECS } from '../features/hosts/vault-v2';
import { WHATSAPP_CONNECTOR_CODECS } from '../features/hosts/whatsapp-connector-v1';
import { AGENT_IMPORT_CODECS } from '../features/marketplace/agent-import-v1';
import { AGENT_INSTALL_CODECS } from '../features/marketplace/agent-install-v1';
import { AGENT_PUBLISH_CODECS } from '../features/marketplace/agent-publish-v1';
import { AGENT_SETUP_CODECS } from '../features/marketplace/agent-setup-v1';
import { MARKETPLACE_PINNED_CODECS } from '../features/marketplace/marketplace-pinned-v1';
import { REQUIREMENTS_CODECS } from '../features/marketplace/requirements-v1';
import { ACP_REGISTRY_CODECS } from '../features/providers/acp-registry-v1';
import { CUSTOM_AGENTS_CODECS } from '../features/providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_CODECS } from '../features/providers/custom-provider-harness-v1';
import { isMcpRoute, mcpRequest, mcpResponse } from '../features/providers/mcp-routes';
import { MCP_SIGN_IN_APP_CODECS } from '../features/providers/mcp-sign-in-app-v1';
import { MCP_SIGN_IN_CODECS } from '../features/providers/mcp-sign-in-v1';
import { PROVIDER_ACCOUNT_RELAY_CODECS } from '../features/providers/provider-account-relay-v1';
import { PROVIDER_ACCOUNT_RELAY_V2_CODECS } from '../features/providers/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_CODECS } from '../features/providers/provider-accounts-v1';
import { PROVIDER_DEFAULT_CODECS } from '../features/providers/provider-default-v1';
import { PROVIDER_USAGE_RESET_CODECS } from '../features/providers/provider-usage-reset-v1';
import { PROVIDERS_ADMIN_CODECS } from '../features/providers/providers-admin-v1';
import { PROVIDERS_RUNTIMES_V2_CODECS } from '../features/providers/providers-runtimes-v2';
import { PROVIDERS_SIGN_IN_V3_CODECS } from '../features/providers/providers-sign-in-v3';
import { PROVIDERS_V4_CODECS } from '../features/providers/providers-v4';
import { PROVIDERS_V5_CODECS } from '../features/providers/providers-v5';
import { PROVIDERS_V8_CODECS } from '../features/providers/providers-v8';
import { SIGN_IN_RELAY_CODECS } from '../features/providers/sign-in-relay-v1';
import type { RouteCodec, RouteCodecs } from '../features/route-codecs';

/**
 * The optional features with routes of their own. The order counts: a path that two features hold
 * belongs to the later one.
 */
const FEATURES: readonly RouteCodecs[] = [
  MARKETPLACE_PINNED_CODECS,
  AGENT_ADMIN_CODECS,
  AGENT_MEMORIES_CODECS,
  SKILLS_ADMIN_CODECS,
  SHARED_TABLES_CODECS,
  AGENT_INSTALL_CODECS,
  AGENT_UPDATE_CODECS,
  PROVIDERS_ADMIN_CODECS,
  PROVIDERS_RUNTIMES_V2_CODECS,
  PROVIDERS_SIGN_IN_V3_CODECS,
  PROVIDERS_V4_CODECS,
  PROVIDERS_V5_CODECS,
  PROVIDERS_V8_CODECS,
  CUSTOM_PROVIDER_HARNESS_CODECS,
  CUSTOM_AGENTS_CODECS,
  AGENT_SESSION_SETTINGS_CODECS,
  ACP_REGISTRY_CODECS,
  HOST_ADMIN_CODECS,
  HOST_UPDATE_CODECS,
  HOST_TIMEZONE_CODECS,
  HOST_KEY_ROTATION_CODECS,
  AGENT_MEMORY_LIMIT_CODECS,
  PROVIDER_DEFAULT_CODECS,
  DISCORD_ACCESS_CODECS,
  HOST_RELEASE_CODECS,
  HOST_MEMBER_UPDATE_CODECS,
  CONTEXT_RESET_CODECS,
  EVENTS_CODECS,
  AGENT_IMPORT_CODECS,
  INSTANCE_TRANSFER_CODECS,
  INSTANCE_TRANSFER_CHATS_CODECS,
  AGENT_PUBLISH_CODECS,
  LIVE_ACTIVITY_PUSH_CODECS,
  PUSH_NOTIFICATIONS_CODECS,
  ANDROID_PUSH_NOTIFICATIONS_CODECS,
  HOSTED_SITES_CODECS,
  AGENT_HOST_SETTINGS_CODECS,
  AGENT_BACKUP_MODELS_CODECS,
  AGENT_TASK_LIMIT_CODECS,
  AGENT_NEW_CHAT_CODECS,
  AGENT_FOLDERS_CODECS,
  MCP_SIGN_IN_CODECS,
  MCP_SIGN_IN_APP_CODECS,
  SIGN_IN_RELAY_CODECS,
  FOCUS_USE_CODECS,
  CONNECTORS_CODECS,
  CONVERSATION_FILE_SEARCH_CODECS,
  ROUTINE_FLOWS_CODECS,
  ROUTINE_RECOVERY_CODECS,
  ROUTINE_RESULTS_CODECS,
  WEBHOOK_TESTS_CODECS,
  MACHINE_RESOURCES_CODECS,
  PROVIDER_ACCOUNTS_CODECS,
  PROVIDER_ACCOUNT_RELAY_CODECS,
  PROVIDER_ACCOUNT_RELAY_V2_CODECS,
  PROVIDER_USAGE_RESET_CODECS,
  ONEPASSWORD_CONNECTOR_CODECS,
  BITWARDEN_CONNECTOR_CODECS,
  AGENT_ACCESS_CODECS,
  AGENT_HIDDEN_CODECS,
  AGENT_NOTIFICATION_LEVELS_CODECS,
  AGENT_PLAN_CARD_CODECS,
  BROWSER_USER_CONTROL_CODECS,
  BROWSER_PAGE_STATE_CODECS,
  BROWSER_SIGN_IN_CODECS,
  AGENT_TASKS_CODECS,
  AGENT_THREADS_CODECS,
  AGENT_THREAD_READS_CODECS,
  AGENT_THREAD_FILES_CODECS,
  AGENT_THREAD_BRANCHES_CODECS,
  BROWSER_PROFILES_CODECS,
  WORKFLOWS_CODECS,
  WORKFLOWS_GITHUB_CODECS,
  WHATSAPP_CONNECTOR_CODECS,
  VAULT_CODECS,
  BROWSER_SECRET_VAULT_CODECS,
  VAULT_IMPORT_CODECS,
  VAULT_V2_CODECS,
  SPEND_CAP_CODECS,
  ONLINE_UPLOADS_CODECS,
  QUIET_HOURS_CODECS,
  REQUIREMENTS_CODECS,
  AGENT_SETUP_CODECS,
];

/**
 * A Map keeps the last value given for a key, and flatMap keeps the order of the list. If two
 * features hold the same path, the earlier codec is therefore replaced without an error, and
 * moving an entry in the list can change which codec serves a shared path. The keys must have the
 * form that requestPath returns, or the lookup will not find them.
 */
export const OPTIONAL_ROUTES: RouteCodecs = new Map(FEATURES.flatMap((codecs) => [...codecs]));

/** What the phone reads beside the plain answer. */
export type AnswerFlags = {
  /**
   * Counts only for the channel family, on the routes that isChannelHistoryExtentRoute accepts;
   * the other codecs here do not act on it.
   */
  historyExtent?: boolean;
  /**
   * Also limited to the channel family, with a route test of its own, so it can apply with or
   * without the history extent.
   */
  channelAttention?: boolean;
  /**
   * Read by the codecs that come from the map. The channel family does not look at it.
   */
  agentTaskUiBlocks?: boolean;
  /**
   * Chooses the form of the blocks and adds nothing by itself: it is read only once
   * agentTaskUiBlocks or channelAttention has taken effect.
   */
  uiBlocksV2?: boolean;
};

/** As a feature's own codec, for routes that a family shares. */
export type TeamSideRouteCodec = {
  /**
   * A family codec needs the path to tell its routes apart; a codec from the map already belongs
   * to one path and ignores it here.
   */
  request(path: string, body: unknown): unknown;
  /**
   * The body is the raw answer. Flags that are left out count as not set, which gives the plain
   * answer.
   */
  response(path: string, status: number, body: unknown, flags?: AnswerFlags): unknown;
};

/**
 * A missing flag gives 'v1', so the newer form has to be asked for.
 */
const uiBlocksWire = ({ uiBlocksV2 }: AnswerFlags) => (uiBlocksV2 ? 'v2' : 'v1');

const CHANNELS: TeamSideRouteCodec = {
  request: channelRequest,
  response: (path, status, body, flags = {}) => {
    // The plain answer lacks the optional members: a page with olderCount 3 comes out without it.
    // That is why the steps below get the raw body as well as the answer.
    let answer = channelResponse(path, status, body);
    // A refusal is no page, so there is nothing to extend. A 404 with an error and olderCount -1
    // gives the error alone; without this return, the steps below would read the count from a body
    // of the wrong shape.
    if (status >= 400) return answer;
    if (flags.historyExtent && isChannelHistoryExtentRoute(path)) {
      // The result replaces the answer because the next step builds on it. When both flags apply
      // to a route, starting again from the plain answer would lose the extent.
      answer = withChannelHistoryExtent(answer, body);
    }
    return flags.channelAttention && isChannelAttentionRoute(path)
      ? withChannelAttention(path, answer, body, uiBlocksWire(flags))
      : answer;
  },
};

/**
 * The functions of this family, and of storage below, already take the path and are used as they
 * are. No step after them puts back members by flag.
 */
const MCP_SERVERS: TeamSideRouteCodec = { request: mcpRequest, response: mcpResponse };
const STORAGE: TeamSideRouteCodec = { request: storageRequest, response: storageResponse };

/**
 * Gives a codec that knows only its own route the shape that the families have. Each call makes a
 * new object, so two lookups of one path give different wrappers around the same codec; compare
 * the results of optionalRouteCodec when identity matters.
 */
function codecOf({ request, response }: RouteCodec): TeamSideRouteCodec {
  return {
    request: (_path, body) => request(body),
    response: (path, status, body, flags = {}) => {
      const answer = response(status, body);
      // This runs for every codec from the map, not just those of agent tasks, so the path goes
      // along to withAgentTaskUiBlocks. With the flag set, a 200 goes through that step together
      // with its raw body, while a 409 returns the plain answer at once. The path is the caller's
      // own, with any query still on it.
      return flags.agentTaskUiBlocks && status < 400
        ? withAgentTaskUiBlocks(path, answer, body, uiBlocksWire(flags))
        : answer;
    },
  };
}

/**
 * Gives the feature's own codec, which knows no flags, or undefined when no feature in the map
 * holds the path. It does not ask the channel, MCP and storage families, so a missing codec here
 * does not mean that teamSideRouteCodec has none.
 */
export function optionalRouteCodec(path: string): RouteCodec | undefined {
  // The query is cut off first, so '/v1/agent-tasks/list?x=1' finds the same codec as
  // '/v1/agent-tasks/list'. The rest must match exactly.
  return OPTIONAL_ROUTES.get(requestPath(path));
}

/** The codec of a route that the protocol versions don't convert; null for the others. */
export function teamSideRouteCodec(path: string): TeamSideRouteCodec | null {
  // The families come before the map, so a path that a family accepts goes to the family even if a
  // feature lists it too. Their tests get the path as the caller gave it and have to cope with a
  // query, as in '/v1/channels/read?x=1'.
  if (isChannelRoute(path)) return CHANNELS;
  if (isMcpRoute(path)) return MCP_SERVERS;
  if (isStorageRoute(path)) return STORAGE;
  const codec = optionalRouteCodec(path);
  // A missing entry becomes null, the one value by which a caller can tell that the route is left
  // to the protocol versions.
  return codec === undefined ? null : codecOf(codec);
}
