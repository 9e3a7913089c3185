import { requestPath } from '../../values/request-path';
import { ACP_REGISTRY_CODECS } from '../features/acp-registry-v1';
import { AGENT_ACCESS_CODECS } from '../features/agent-access-v1';
import { AGENT_ADMIN_CODECS } from '../features/agent-admin-v1';
import { AGENT_BACKUP_MODELS_CODECS } from '../features/agent-backup-models-v1';
import { AGENT_FOLDERS_CODECS } from '../features/agent-folders-v1';
import { AGENT_HIDDEN_CODECS } from '../features/agent-hidden-v1';
import { AGENT_HOST_SETTINGS_CODECS } from '../features/agent-host-settings-v1';
import { AGENT_IMPORT_CODECS } from '../features/agent-import-v1';
import { AGENT_INSTALL_CODECS } from '../features/agent-install-v1';
import { AGENT_MEMORIES_CODECS } from '../features/agent-memories-v1';
import { AGENT_MEMORY_LIMIT_CODECS } from '../features/agent-memory-limit-v1';
import { AGENT_NEW_CHAT_CODECS } from '../features/agent-new-chat-v1';
import { AGENT_NOTIFICATION_LEVELS_CODECS } from '../features/agent-notification-levels-v1';
import { AGENT_PLAN_CARD_CODECS } from '../features/agent-plan-card-v1';
import { AGENT_PUBLISH_CODECS } from '../features/agent-publish-v1';
import { AGENT_SESSION_SETTINGS_CODECS } from '../features/agent-session-settings-v1';
import { AGENT_SETUP_CODECS } from '../features/agent-setup-v1';
import { AGENT_TASK_LIMIT_CODECS } from '../features/agent-task-limit-v1';
import { AGENT_TASKS_CODECS } from '../features/agent-tasks-v1';
import { AGENT_THREAD_BRANCHES_CODECS } from '../features/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_CODECS } from '../features/agent-thread-files-v1';
import { AGENT_THREAD_READS_CODECS } from '../features/agent-thread-reads-v1';
import { AGENT_THREADS_CODECS } from '../features/agent-threads-v1';
import { AGENT_UPDATE_CODECS } from '../features/agent-update-v1';
import { BITWARDEN_CONNECTOR_CODECS } from '../features/bitwarden-connector-v1';
import { BROWSER_PAGE_STATE_CODECS } from '../features/browser-page-state';
import { BROWSER_PROFILES_CODECS } from '../features/browser-profiles-v1';
import { BROWSER_SECRET_VAULT_CODECS } from '../features/browser-secret-vault-v1';
import { BROWSER_SIGN_IN_CODECS } from '../features/browser-sign-in-v1';
import { BROWSER_USER_CONTROL_CODECS } from '../features/browser-user-control';
import { isChannelAttentionRoute, withChannelAttention } from '../features/channel-attention-v1';
import { channelRequest, channelResponse, isChannelRoute } from '../features/channel-routes';
import { CONNECTORS_CODECS } from '../features/connectors-v1';
import { CONTEXT_RESET_CODECS } from '../features/context-reset-v1';
import { CONVERSATION_FILE_SEARCH_CODECS } from '../features/conversation-file-search-v1';
import { CUSTOM_AGENTS_CODECS } from '../features/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_CODECS } from '../features/custom-provider-harness-v1';
import { DISCORD_ACCESS_CODECS } from '../features/discord-access-v1';
import { EVENTS_CODECS } from '../features/events-v1';
import { FOCUS_USE_CODECS } from '../features/focus-use-v1';
import {
  isChannelHistoryExtentRoute,
  withChannelHistoryExtent,
} from '../features/history-extent-v1';
import { HOST_ADMIN_CODECS } from '../features/host-admin-v1';
import { HOST_KEY_ROTATION_CODECS } from '../features/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_CODECS } from '../features/host-member-update-v1';
import { HOST_RELEASE_CODECS } from '../features/host-release-v1';
import { HOST_TIMEZONE_CODECS } from '../features/host-timezone-v1';
import { HOST_UPDATE_CODECS } from '../features/host-update-v1';
import { HOSTED_SITES_CODECS } from '../features/hosted-sites-v1';
import { INSTANCE_TRANSFER_CHATS_CODECS } from '../features/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_CODECS } from '../features/instance-transfer-v1';
import { LIVE_ACTIVITY_PUSH_CODECS } from '../features/live-activity-push-v1';
import { MACHINE_RESOURCES_CODECS } from '../features/machine-resources-v1';
import { MARKETPLACE_PINNED_CODECS } from '../features/marketplace-pinned-v1';
import { isMcpRoute, mcpRequest, mcpResponse } from '../features/mcp-routes';
import { MCP_SIGN_IN_APP_CODECS } from '../features/mcp-sign-in-app-v1';
import { MCP_SIGN_IN_CODECS } from '../features/mcp-sign-in-v1';
import { ONEPASSWORD_CONNECTOR_CODECS } from '../features/onepassword-connector-v1';
import { ONLINE_UPLOADS_CODECS } from '../features/online-uploads-v1';
import { PROVIDER_ACCOUNT_RELAY_CODECS } from '../features/provider-account-relay-v1';
import { PROVIDER_ACCOUNT_RELAY_V2_CODECS } from '../features/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_CODECS } from '../features/provider-accounts-v1';
import { PROVIDER_DEFAULT_CODECS } from '../features/provider-default-v1';
import { PROVIDER_USAGE_RESET_CODECS } from '../features/provider-usage-reset-v1';
import { PROVIDERS_ADMIN_CODECS } from '../features/providers-admin-v1';
import { PROVIDERS_RUNTIMES_V2_CODECS } from '../features/providers-runtimes-v2';
import { PROVIDERS_SIGN_IN_V3_CODECS } from '../features/providers-sign-in-v3';
import { PROVIDERS_V4_CODECS } from '../features/providers-v4';
import { PROVIDERS_V5_CODECS } from '../features/providers-v5';
import { PROVIDERS_V8_CODECS } from '../features/providers-v8';
import { ANDROID_PUSH_NOTIFICATIONS_CODECS } from '../features/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CODECS } from '../features/push-notifications-v1';
import { QUIET_HOURS_CODECS } from '../features/quiet-hours-v1';
import { REQUIREMENTS_CODECS } from '../features/requirements-v1';
import type { RouteCodec, RouteCodecs } from '../features/route-codecs';
import { ROUTINE_FLOWS_CODECS } from '../features/routine-flows-v1';
import { ROUTINE_RECOVERY_CODECS } from '../features/routine-recovery-v1';
import { ROUTINE_RESULTS_CODECS } from '../features/routine-results-v1';
import { SHARED_TABLES_CODECS } from '../features/shared-tables-v1';
import { SIGN_IN_RELAY_CODECS } from '../features/sign-in-relay-v1';
import { SKILLS_ADMIN_CODECS } from '../features/skills-admin-v1';
import { SPEND_CAP_CODECS } from '../features/spend-cap-v1';
import { isStorageRoute, storageRequest, storageResponse } from '../features/storage-routes';
import { withAgentTaskUiBlocks } from '../features/ui-blocks';
import { VAULT_IMPORT_CODECS } from '../features/vault-import-v1';
import { VAULT_CODECS } from '../features/vault-v1';
import { VAULT_V2_CODECS } from '../features/vault-v2';
import { WEBHOOK_TESTS_CODECS } from '../features/webhook-tests-v1';
import { WHATSAPP_CONNECTOR_CODECS } from '../features/whatsapp-connector-v1';
import { WORKFLOWS_GITHUB_CODECS } from '../features/workflows-github-v1';
import { WORKFLOWS_CODECS } from '../features/workflows-v1';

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

export const OPTIONAL_ROUTES: RouteCodecs = new Map(FEATURES.flatMap((codecs) => [...codecs]));

/** What the phone reads beside the plain answer. */
export type AnswerFlags = {
  historyExtent?: boolean;
  channelAttention?: boolean;
  agentTaskUiBlocks?: boolean;
  uiBlocksV2?: boolean;
};

/** As a feature's own codec, for routes that a family shares. */
export type TeamSideRouteCodec = {
  request(path: string, body: unknown): unknown;
  response(path: string, status: number, body: unknown, flags?: AnswerFlags): unknown;
};

const uiBlocksWire = ({ uiBlocksV2 }: AnswerFlags) => (uiBlocksV2 ? 'v2' : 'v1');

const CHANNELS: TeamSideRouteCodec = {
  request: channelRequest,
  response: (path, status, body, flags = {}) => {
    let answer = channelResponse(path, status, body);
    if (status >= 400) return answer;
    if (flags.historyExtent && isChannelHistoryExtentRoute(path)) {
      answer = withChannelHistoryExtent(answer, body);
    }
    return flags.channelAttention && isChannelAttentionRoute(path)
      ? withChannelAttention(path, answer, body, uiBlocksWire(flags))
      : answer;
  },
};

const MCP_SERVERS: TeamSideRouteCodec = { request: mcpRequest, response: mcpResponse };
const STORAGE: TeamSideRouteCodec = { request: storageRequest, response: storageResponse };

function codecOf({ request, response }: RouteCodec): TeamSideRouteCodec {
  return {
    request: (_path, body) => request(body),
    response: (path, status, body, flags = {}) => {
      const answer = response(status, body);
      return flags.agentTaskUiBlocks && status < 400
        ? withAgentTaskUiBlocks(path, answer, body, uiBlocksWire(flags))
        : answer;
    },
  };
}

export function optionalRouteCodec(path: string): RouteCodec | undefined {
  return OPTIONAL_ROUTES.get(requestPath(path));
}

/** The codec of a route that the protocol versions don't convert; null for the others. */
export function teamSideRouteCodec(path: string): TeamSideRouteCodec | null {
  if (isChannelRoute(path)) return CHANNELS;
  if (isMcpRoute(path)) return MCP_SERVERS;
  if (isStorageRoute(path)) return STORAGE;
  const codec = optionalRouteCodec(path);
  return codec === undefined ? null : codecOf(codec);
}
