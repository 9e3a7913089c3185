import { requestPath } from '../../values/request-path';
import { AGENT_ACCESS_CODECS } from '../features/agent-access-v1';
import { AGENT_IMPORT_CODECS } from '../features/agent-import-v1';
import { AGENT_MEMORIES_CODECS } from '../features/agent-memories-v1';
import { AGENT_PUBLISH_CODECS } from '../features/agent-publish-v1';
import { AGENT_SESSION_SETTINGS_CODECS } from '../features/agent-session-settings-v1';
import { AGENT_SETUP_CODECS } from '../features/agent-setup-v1';
import { AGENT_TASKS_CODECS } from '../features/agent-tasks-v1';
import { AGENT_THREAD_BRANCHES_CODECS } from '../features/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_CODECS } from '../features/agent-thread-files-v1';
import { AGENT_THREAD_READS_CODECS } from '../features/agent-thread-reads-v1';
import { AGENT_THREADS_CODECS } from '../features/agent-threads-v1';
import { BITWARDEN_CONNECTOR_CODECS } from '../features/bitwarden-connector-v1';
import { BROWSER_PAGE_STATE_CODECS } from '../features/browser-page-state';
import { BROWSER_PROFILES_CODECS } from '../features/browser-profiles-v1';
import { BROWSER_SIGN_IN_CODECS } from '../features/browser-sign-in-v1';
import { BROWSER_USER_CONTROL_CODECS } from '../features/browser-user-control';
import { isChannelAttentionRoute, withChannelAttention } from '../features/channel-attention-v1';
import { channelRequest, channelResponse, isChannelRoute } from '../features/channel-routes';
import { CONVERSATION_FILE_SEARCH_CODECS } from '../features/conversation-file-search-v1';
import { EVENTS_CODECS } from '../features/events-v1';
import {
  isChannelHistoryExtentRoute,
  withChannelHistoryExtent,
} from '../features/history-extent-v1';
import { HOST_TIMEZONE_CODECS } from '../features/host-timezone-v1';
import { HOSTED_SITES_CODECS } from '../features/hosted-sites-v1';
import { INSTANCE_TRANSFER_CHATS_CODECS } from '../features/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_CODECS } from '../features/instance-transfer-v1';
import { LIVE_ACTIVITY_PUSH_CODECS } from '../features/live-activity-push-v1';
import { MACHINE_RESOURCES_CODECS } from '../features/machine-resources-v1';
import { isMcpRoute, mcpRequest, mcpResponse } from '../features/mcp-routes';
import { MCP_SIGN_IN_APP_CODECS } from '../features/mcp-sign-in-app-v1';
import { PROVIDERS_V5_CODECS } from '../features/providers-v5';
import { PROVIDERS_V8_CODECS } from '../features/providers-v8';
import { ANDROID_PUSH_NOTIFICATIONS_CODECS } from '../features/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CODECS } from '../features/push-notifications-v1';
import { QUIET_HOURS_CODECS } from '../features/quiet-hours-v1';
import { REQUIREMENTS_CODECS } from '../features/requirements-v1';
import type { RouteCodec, RouteCodecs } from '../features/route-codecs';
import { ROUTINE_FLOWS_CODECS } from '../features/routine-flows-v1';
import { ROUTINE_RECOVERY_CODECS } from '../features/routine-recovery-v1';
import { SPEND_CAP_CODECS } from '../features/spend-cap-v1';
import { isStorageRoute, storageRequest, storageResponse } from '../features/storage-routes';
import { withAgentTaskUiBlocks } from '../features/ui-blocks';
import { VAULT_IMPORT_CODECS } from '../features/vault-import-v1';
import { VAULT_CODECS } from '../features/vault-v1';
import { VAULT_V2_CODECS } from '../features/vault-v2';
import { WEBHOOK_TESTS_CODECS } from '../features/webhook-tests-v1';
import { WORKFLOWS_GITHUB_CODECS } from '../features/workflows-github-v1';
import { WORKFLOWS_CODECS } from '../features/workflows-v1';

/**
 * Every optional feature with routes of its own. The order counts: a path that two features hold
 * belongs to the later one.
 */
const FEATURES = [
  'marketplace-pinned',
  'agent-admin',
  'agent-memories',
  'skills-admin',
  'shared-tables',
  'agent-install',
  'agent-update',
  'providers-admin',
  'providers-runtimes-v2',
  'providers-sign-in-v3',
  'providers-v4',
  'providers-v5',
  'providers-v8',
  'custom-provider-harness',
  'custom-agents',
  'agent-session-settings',
  'acp-registry',
  'host-admin',
  'host-update',
  'host-timezone',
  'host-key-rotation',
  'agent-memory-limit',
  'memory-review',
  'prompt-cache-ttl',
  'provider-default',
  'discord-access',
  'host-release',
  'host-member-update',
  'context-reset',
  'events',
  'agent-import',
  'instance-transfer',
  'instance-transfer-chats',
  'agent-publish',
  'live-activity-push',
  'push-notifications',
  'android-push-notifications',
  'hosted-sites',
  'workspace-directory',
  'agent-host-settings',
  'agent-backup-models',
  'agent-task-limit',
  'agent-new-chat',
  'agent-folders',
  'mcp-sign-in',
  'provider-host-sign-in',
  'mcp-sign-in-app',
  'sign-in-relay',
  'google-sign-in',
  'focus-use',
  'connectors',
  'conversation-file-search',
  'routine-flows',
  'routine-recovery',
  'routine-results',
  'webhook-tests',
  'storage-disk',
  'machine-resources',
  'provider-accounts',
  'provider-account-relay',
  'provider-account-relay-v2',
  'provider-usage-reset',
  'provider-sign-out',
  'onepassword-connector',
  'bitwarden-connector',
  'agent-access',
  'agent-hidden',
  'agent-notification-levels',
  'agent-plan-card',
  'browser-user-control',
  'browser-page-state',
  'browser-sign-in',
  'agent-tasks',
  'agent-threads',
  'agent-thread-reads',
  'agent-thread-files',
  'agent-thread-branches',
  'side-question',
  'browser-profiles',
  'workflows',
  'workflows-github',
  'whatsapp-connector',
  'vault',
  'browser-secret-vault',
  'vault-import',
  'vault-v2',
  'spend-cap',
  'online-uploads',
  'quiet-hours',
  'requirements',
  'agent-setup',
  'agent-task-limit-v2',
] as const;

/** What this client speaks of them. */
const CODECS: Partial<Record<(typeof FEATURES)[number], RouteCodecs>> = {
  'agent-memories': AGENT_MEMORIES_CODECS,
  'providers-v5': PROVIDERS_V5_CODECS,
  'providers-v8': PROVIDERS_V8_CODECS,
  'agent-session-settings': AGENT_SESSION_SETTINGS_CODECS,
  'host-timezone': HOST_TIMEZONE_CODECS,
  events: EVENTS_CODECS,
  'agent-import': AGENT_IMPORT_CODECS,
  'instance-transfer': INSTANCE_TRANSFER_CODECS,
  'instance-transfer-chats': INSTANCE_TRANSFER_CHATS_CODECS,
  'agent-publish': AGENT_PUBLISH_CODECS,
  'live-activity-push': LIVE_ACTIVITY_PUSH_CODECS,
  'push-notifications': PUSH_NOTIFICATIONS_CODECS,
  'android-push-notifications': ANDROID_PUSH_NOTIFICATIONS_CODECS,
  'hosted-sites': HOSTED_SITES_CODECS,
  'mcp-sign-in-app': MCP_SIGN_IN_APP_CODECS,
  'conversation-file-search': CONVERSATION_FILE_SEARCH_CODECS,
  'routine-flows': ROUTINE_FLOWS_CODECS,
  'routine-recovery': ROUTINE_RECOVERY_CODECS,
  'webhook-tests': WEBHOOK_TESTS_CODECS,
  'machine-resources': MACHINE_RESOURCES_CODECS,
  'bitwarden-connector': BITWARDEN_CONNECTOR_CODECS,
  'agent-access': AGENT_ACCESS_CODECS,
  'browser-user-control': BROWSER_USER_CONTROL_CODECS,
  'browser-page-state': BROWSER_PAGE_STATE_CODECS,
  'browser-sign-in': BROWSER_SIGN_IN_CODECS,
  'agent-tasks': AGENT_TASKS_CODECS,
  'agent-threads': AGENT_THREADS_CODECS,
  'agent-thread-reads': AGENT_THREAD_READS_CODECS,
  'agent-thread-files': AGENT_THREAD_FILES_CODECS,
  'agent-thread-branches': AGENT_THREAD_BRANCHES_CODECS,
  'browser-profiles': BROWSER_PROFILES_CODECS,
  workflows: WORKFLOWS_CODECS,
  'workflows-github': WORKFLOWS_GITHUB_CODECS,
  vault: VAULT_CODECS,
  'vault-import': VAULT_IMPORT_CODECS,
  'vault-v2': VAULT_V2_CODECS,
  'spend-cap': SPEND_CAP_CODECS,
  'quiet-hours': QUIET_HOURS_CODECS,
  requirements: REQUIREMENTS_CODECS,
  'agent-setup': AGENT_SETUP_CODECS,
};

const OPTIONAL_ROUTES: RouteCodecs = new Map(
  FEATURES.flatMap((feature) => [...(CODECS[feature] ?? [])]),
);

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
