/*
 * Decides which capability strings this client tells a host, by the protocol version of that host.
 * One ordered table is the source: on load it is flattened into the full list, and names too new
 * for a version are filtered out of it to give the lists for 8, for 7 and for the bootstrap. These
 * lists are built once and shared between callers. The two filters at the end work on a list that
 * the caller brings instead, and let through names that the table does not hold. The constants
 * build on each other from top to bottom, so their order matters.
 */
import { BROWSER_SECRET_CAPABILITY } from '../../agents/browser-takeover';
import {
  CHANNEL_CHATS_CAPABILITY,
  CHANNEL_DELETE_CAPABILITY,
  CHANNEL_TASK_CANCEL_CAPABILITY,
} from '../../channels/channels';
import { REMOTE_DESKTOP_SETUP_CAPABILITY } from '../../desktop/remote-desktop';
import { STORAGE_CAPABILITY } from '../../hosts/storage-usage';
import { MCP_SERVERS_CAPABILITY } from '../../providers/mcp-servers';
import { TEAM_OPEN_PROVIDERS_CAPABILITY } from '../adapters/v8';
import {
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
  TEAM_PROTOCOL_V9_CAPABILITIES,
  TEAM_SEMANTIC_TAGS_CAPABILITY,
} from '../adapters/v9';
import { AGENT_ACCESS_CAPABILITY } from './agents/agent-access-v1';
import { AGENT_ADMIN_CAPABILITY } from './agents/agent-admin-v1';
import { AGENT_BACKUP_MODELS_CAPABILITY } from './agents/agent-backup-models-v1';
import { AGENT_FOLDERS_CAPABILITY } from './agents/agent-folders-v1';
import { AGENT_HIDDEN_CAPABILITY } from './agents/agent-hidden-v1';
import { AGENT_HOST_SETTINGS_CAPABILITY } from './agents/agent-host-settings-v1';
import { AGENT_MEMORIES_CAPABILITY } from './agents/agent-memories-v1';
import { AGENT_MEMORY_LIMIT_CAPABILITY } from './agents/agent-memory-limit-v1';
import { AGENT_NEW_CHAT_CAPABILITY } from './agents/agent-new-chat-v1';
import { AGENT_NOTIFICATION_LEVELS_CAPABILITY } from './agents/agent-notification-levels-v1';
import { AGENT_PLAN_CARD_CAPABILITY } from './agents/agent-plan-card-v1';
import { AGENT_SESSION_SETTINGS_CAPABILITY } from './agents/agent-session-settings-v1';
import { AGENT_TASK_LIMIT_CAPABILITY } from './agents/agent-task-limit-v1';
import { AGENT_TASKS_CAPABILITY } from './agents/agent-tasks-v1';
import { AGENT_THREAD_BRANCHES_CAPABILITY } from './agents/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_CAPABILITY } from './agents/agent-thread-files-v1';
import { AGENT_THREAD_READS_CAPABILITY } from './agents/agent-thread-reads-v1';
import { AGENT_THREADS_CAPABILITY } from './agents/agent-threads-v1';
import { AGENT_UPDATE_CAPABILITY } from './agents/agent-update-v1';
import { CONTEXT_RESET_CAPABILITY } from './agents/context-reset-v1';
import { TEAM_CONTEXT_USAGE_CAPABILITY } from './agents/context-usage-v1';
import { SHARED_TABLES_CAPABILITY } from './agents/shared-tables-v1';
import { SKILLS_ADMIN_CAPABILITY } from './agents/skills-admin-v1';
import { SKILLS_EVENTS_CAPABILITY } from './agents/skills-events-v1';
import { TEAM_SUBAGENTS_CAPABILITY } from './agents/subagents-v1';
import { EVENTS_CAPABILITY } from './automation/events-v1';
import { ROUTINE_FLOWS_CAPABILITY } from './automation/routine-flows-v1';
import { ROUTINE_RECOVERY_CAPABILITY } from './automation/routine-recovery-v1';
import { ROUTINE_RESULTS_CAPABILITY } from './automation/routine-results-v1';
import { WEBHOOK_TESTS_CAPABILITY } from './automation/webhook-tests-v1';
import { WORKFLOWS_GITHUB_CAPABILITY } from './automation/workflows-github-v1';
import { WORKFLOWS_CAPABILITY } from './automation/workflows-v1';
import { TEAM_BROWSER_NAVIGATION_CAPABILITY } from './browser/browser-navigation';
import { BROWSER_PAGE_STATE_CAPABILITY } from './browser/browser-page-state';
import {
  BROWSER_PROFILES_CAPABILITY,
  BROWSER_PROFILES_EVENTS_CAPABILITY,
} from './browser/browser-profiles-v1';
import { BROWSER_SECRET_VAULT_CAPABILITY } from './browser/browser-secret-vault-v1';
import { BROWSER_SIGN_IN_CAPABILITY } from './browser/browser-sign-in-v1';
import { BROWSER_USER_CONTROL_CAPABILITY } from './browser/browser-user-control';
import {
  TEAM_BROWSER_VIEW_CAPABILITY,
  TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
  TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
  TEAM_BROWSER_VIEW_FILES_CAPABILITY,
  TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
  TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
} from './browser/browser-view';
import {
  AGENT_TASK_LIMIT_V2_CAPABILITY,
  GOOGLE_SIGN_IN_CAPABILITY,
  MEMORY_REVIEW_CAPABILITY,
  PROMPT_CACHE_TTL_CAPABILITY,
  PROVIDER_HOST_SIGN_IN_CAPABILITY,
  PROVIDER_SIGN_OUT_CAPABILITY,
  SIDE_QUESTION_CAPABILITY,
  STORAGE_DISK_CAPABILITY,
  WORKSPACE_DIRECTORY_CAPABILITY,
} from './capability-names';
import { TEAM_CHANNEL_ATTENTION_CAPABILITY } from './channels/channel-attention-v1';
import { CONVERSATION_FILE_SEARCH_CAPABILITY } from './conversation/conversation-file-search-v1';
import { TEAM_HISTORY_EXTENT_CAPABILITY } from './conversation/history-extent-v1';
import { TEAM_MESSAGE_CLIENT_ID_CAPABILITY } from './conversation/message-client-id-v1';
import { ONLINE_UPLOADS_CAPABILITY } from './conversation/online-uploads-v1';
import { TEAM_PROMPT_MULTI_SELECT_CAPABILITY } from './conversation/prompt-multi-select-v1';
import { TEAM_QUEUE_EDIT_CAPABILITY } from './conversation/queue-edit-v1';
import { QUIET_TURN_CAPABILITY } from './conversation/quiet-turn-v1';
import {
  AGENT_TASK_UI_BLOCKS_CAPABILITY,
  TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY,
  TEAM_UI_BLOCKS_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
} from './conversation/ui-blocks';
import { BITWARDEN_CONNECTOR_CAPABILITY } from './hosts/bitwarden-connector-v1';
import { CONNECTORS_CAPABILITY } from './hosts/connectors-v1';
import { DISCORD_ACCESS_CAPABILITY } from './hosts/discord-access-v1';
import { FOCUS_USE_CAPABILITY } from './hosts/focus-use-v1';
import { HOST_ADMIN_CAPABILITY } from './hosts/host-admin-v1';
import { HOST_KEY_ROTATION_CAPABILITY } from './hosts/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_CAPABILITY } from './hosts/host-member-update-v1';
import { HOST_RELEASE_CAPABILITY } from './hosts/host-release-v1';
import { HOST_TIMEZONE_CAPABILITY } from './hosts/host-timezone-v1';
import { HOST_UPDATE_CAPABILITY } from './hosts/host-update-v1';
import { HOSTED_SITES_CAPABILITY } from './hosts/hosted-sites-v1';
import { INSTANCE_TRANSFER_CHATS_CAPABILITY } from './hosts/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_CAPABILITY } from './hosts/instance-transfer-v1';
import { LIVE_ACTIVITY_PUSH_CAPABILITY } from './hosts/live-activity-push-v1';
import { MACHINE_RESOURCES_CAPABILITY } from './hosts/machine-resources-v1';
import { ONEPASSWORD_CONNECTOR_CAPABILITY } from './hosts/onepassword-connector-v1';
import { ANDROID_PUSH_NOTIFICATIONS_CAPABILITY } from './hosts/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CAPABILITY } from './hosts/push-notifications-v1';
import { QUIET_HOURS_CAPABILITY } from './hosts/quiet-hours-v1';
import { SPEND_CAP_CAPABILITY } from './hosts/spend-cap-v1';
import { VAULT_IMPORT_CAPABILITY } from './hosts/vault-import-v1';
import { VAULT_CAPABILITY } from './hosts/vault-v1';
import { VAULT_V2_CAPABILITY } from './hosts/vault-v2';
import { WHATSAPP_CONNECTOR_CAPABILITY } from './hosts/whatsapp-connector-v1';
import { AGENT_IMPORT_CAPABILITY } from './marketplace/agent-import-v1';
import { AGENT_INSTALL_CAPABILITY } from './marketplace/agent-install-v1';
import { AGENT_PUBLISH_CAPABILITY } from './marketplace/agent-publish-v1';
import { AGENT_SETUP_CAPABILITY } from './marketplace/agent-setup-v1';
import { MARKETPLACE_PINNED_CAPABILITY } from './marketplace/marketplace-pinned-v1';
import { REQUIREMENTS_CAPABILITY } from './marketplace/requirements-v1';
import { ACP_REGISTRY_CAPABILITY } from './providers/acp-registry-v1';
import { CLAUDE_API_KEY_CAPABILITY } from './providers/claude-api-key-v1';
import { CUSTOM_AGENTS_CAPABILITY } from './providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_CAPABILITY } from './providers/custom-provider-harness-v1';
import { MCP_SIGN_IN_APP_CAPABILITY } from './providers/mcp-sign-in-app-v1';
import { MCP_SIGN_IN_CAPABILITY } from './providers/mcp-sign-in-v1';
import { PROVIDER_ACCOUNT_RELAY_CAPABILITY } from './providers/provider-account-relay-v1';
import { PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY } from './providers/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_CAPABILITY } from './providers/provider-accounts-v1';
import { PROVIDER_DEFAULT_CAPABILITY } from './providers/provider-default-v1';
import { PROVIDER_USAGE_RESET_CAPABILITY } from './providers/provider-usage-reset-v1';
import { PROVIDERS_ADMIN_CAPABILITY } from './providers/providers-admin-v1';
import { PROVIDERS_RUNTIMES_V2_CAPABILITY } from './providers/providers-runtimes-v2';
import { PROVIDERS_SIGN_IN_V3_CAPABILITY } from './providers/providers-sign-in-v3';
import { PROVIDERS_V4_CAPABILITY } from './providers/providers-v4';
import { PROVIDERS_V5_CAPABILITY } from './providers/providers-v5';
import { PROVIDERS_V8_CAPABILITY } from './providers/providers-v8';
import { SIGN_IN_RELAY_CAPABILITY } from './providers/sign-in-relay-v1';

// Callers take the capabilities of the team as a whole from here.
export {
  TEAM_BROWSER_NAVIGATION_CAPABILITY,
  TEAM_MESSAGE_CLIENT_ID_CAPABILITY,
  TEAM_SEMANTIC_TAGS_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
};

/**
 * Hosts are told the string itself, so a changed value is a different capability to them. The
 * table holds these six through their constants, whereas names such as 'agent-analytics' are
 * written there as plain strings.
 */
export const TEAM_CONVERSATION_UNREAD_CAPABILITY = 'conversation-unread';
export const TEAM_AGENT_CREATE_MODEL_CAPABILITY = 'agent-create-model';
export const TEAM_EML_ATTACHMENTS_CAPABILITY = 'eml-attachments';
export const TEAM_MEDIA_ATTACHMENTS_CAPABILITY = 'media-attachments';
export const TEAM_ZIP_ATTACHMENTS_CAPABILITY = 'zip-attachments';
/**
 * Unlike the other attachment names, this one has a row of its own that begins with 7, so a host
 * of version 6, or one whose version is not known yet, is not told it. That row follows theirs
 * directly, which puts this name right after 'zip-attachments' for a host of version 7.
 */
export const TEAM_MP4_ATTACHMENTS_CAPABILITY = 'mp4-attachments';

/**
 * What this client understands, in the order in which it tells it. Each row begins with the first
 * protocol version whose hosts are told; 0 stands for every host, also before its version is known.
 */
const CAPABILITIES: readonly (readonly [since: 0 | 7 | 8 | 9, ...capabilities: string[]])[] = [
  [9, MARKETPLACE_PINNED_CAPABILITY],
  [
    0,
    BROWSER_SECRET_CAPABILITY,
    ...TEAM_PROTOCOL_V9_CAPABILITIES,
    REMOTE_DESKTOP_SETUP_CAPABILITY,
    TEAM_QUEUE_EDIT_CAPABILITY,
    TEAM_BROWSER_NAVIGATION_CAPABILITY,
    TEAM_BROWSER_VIEW_CAPABILITY,
    TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY,
    TEAM_BROWSER_VIEW_CURSOR_CAPABILITY,
    TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
    TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
    TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  ],
  [9, TEAM_BROWSER_VIEW_FILES_CAPABILITY],
  [
    0,
    'agent-profile-generation',
    'agent-analytics',
    'host-analytics',
    'installed-skills',
    'agent-activity',
    TEAM_CONVERSATION_UNREAD_CAPABILITY,
    'model-scoped-usage',
    TEAM_AGENT_CREATE_MODEL_CAPABILITY,
    TEAM_EML_ATTACHMENTS_CAPABILITY,
    TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
    TEAM_ZIP_ATTACHMENTS_CAPABILITY,
  ],
  [7, TEAM_MP4_ATTACHMENTS_CAPABILITY],
  [
    0,
    CHANNEL_CHATS_CAPABILITY,
    CHANNEL_DELETE_CAPABILITY,
    MCP_SERVERS_CAPABILITY,
    STORAGE_CAPABILITY,
    AGENT_ADMIN_CAPABILITY,
  ],
  [7, AGENT_MEMORIES_CAPABILITY, AGENT_SESSION_SETTINGS_CAPABILITY, ACP_REGISTRY_CAPABILITY],
  [
    0,
    SKILLS_ADMIN_CAPABILITY,
    SKILLS_EVENTS_CAPABILITY,
    SHARED_TABLES_CAPABILITY,
    AGENT_INSTALL_CAPABILITY,
    PROVIDERS_ADMIN_CAPABILITY,
    PROVIDERS_RUNTIMES_V2_CAPABILITY,
    PROVIDERS_SIGN_IN_V3_CAPABILITY,
    PROVIDERS_V4_CAPABILITY,
  ],
  [7, PROVIDERS_V5_CAPABILITY],
  [8, PROVIDERS_V8_CAPABILITY],
  [
    0,
    HOST_ADMIN_CAPABILITY,
    AGENT_UPDATE_CAPABILITY,
    'member-leave-v1',
    CONTEXT_RESET_CAPABILITY,
    EVENTS_CAPABILITY,
    HOST_UPDATE_CAPABILITY,
    HOST_RELEASE_CAPABILITY,
    QUIET_TURN_CAPABILITY,
    HOST_MEMBER_UPDATE_CAPABILITY,
    AGENT_IMPORT_CAPABILITY,
  ],
  [7, INSTANCE_TRANSFER_CAPABILITY],
  [
    0,
    AGENT_PUBLISH_CAPABILITY,
    LIVE_ACTIVITY_PUSH_CAPABILITY,
    HOSTED_SITES_CAPABILITY,
    TEAM_MESSAGE_CLIENT_ID_CAPABILITY,
    WORKSPACE_DIRECTORY_CAPABILITY,
    AGENT_HOST_SETTINGS_CAPABILITY,
    MCP_SIGN_IN_CAPABILITY,
  ],
  [
    7,
    PROVIDER_HOST_SIGN_IN_CAPABILITY,
    MCP_SIGN_IN_APP_CAPABILITY,
    SIGN_IN_RELAY_CAPABILITY,
    CONNECTORS_CAPABILITY,
    CONVERSATION_FILE_SEARCH_CAPABILITY,
    ROUTINE_FLOWS_CAPABILITY,
    TEAM_HISTORY_EXTENT_CAPABILITY,
    PUSH_NOTIFICATIONS_CAPABILITY,
    ANDROID_PUSH_NOTIFICATIONS_CAPABILITY,
    PROVIDER_ACCOUNTS_CAPABILITY,
    ONEPASSWORD_CONNECTOR_CAPABILITY,
    HOST_TIMEZONE_CAPABILITY,
    ROUTINE_RECOVERY_CAPABILITY,
    FOCUS_USE_CAPABILITY,
    AGENT_HIDDEN_CAPABILITY,
    'queue-window-v1',
    TEAM_UI_BLOCKS_CAPABILITY,
    AGENT_TASKS_CAPABILITY,
    BROWSER_USER_CONTROL_CAPABILITY,
    BROWSER_PAGE_STATE_CAPABILITY,
    BROWSER_SIGN_IN_CAPABILITY,
    AGENT_MEMORY_LIMIT_CAPABILITY,
    DISCORD_ACCESS_CAPABILITY,
    SIDE_QUESTION_CAPABILITY,
    TEAM_SUBAGENTS_CAPABILITY,
    AGENT_ACCESS_CAPABILITY,
    TEAM_PROMPT_MULTI_SELECT_CAPABILITY,
    TEAM_CHANNEL_ATTENTION_CAPABILITY,
    AGENT_BACKUP_MODELS_CAPABILITY,
    ROUTINE_RESULTS_CAPABILITY,
    WEBHOOK_TESTS_CAPABILITY,
    PROVIDER_USAGE_RESET_CAPABILITY,
    BITWARDEN_CONNECTOR_CAPABILITY,
    AGENT_TASK_LIMIT_CAPABILITY,
    BROWSER_PROFILES_CAPABILITY,
    PROVIDER_ACCOUNT_RELAY_CAPABILITY,
    PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY,
    STORAGE_DISK_CAPABILITY,
    MACHINE_RESOURCES_CAPABILITY,
    PROMPT_CACHE_TTL_CAPABILITY,
    PROVIDER_DEFAULT_CAPABILITY,
    CLAUDE_API_KEY_CAPABILITY,
    WORKFLOWS_CAPABILITY,
    AGENT_THREADS_CAPABILITY,
    AGENT_THREAD_READS_CAPABILITY,
    AGENT_THREAD_FILES_CAPABILITY,
    VAULT_CAPABILITY,
    BROWSER_SECRET_VAULT_CAPABILITY,
    VAULT_IMPORT_CAPABILITY,
    VAULT_V2_CAPABILITY,
    AGENT_TASK_UI_BLOCKS_CAPABILITY,
  ],
  [8, TEAM_CONTEXT_USAGE_CAPABILITY],
  [7, MEMORY_REVIEW_CAPABILITY],
  [9, AGENT_NOTIFICATION_LEVELS_CAPABILITY],
  [7, PROVIDER_SIGN_OUT_CAPABILITY, CUSTOM_PROVIDER_HARNESS_CAPABILITY],
  [
    9,
    AGENT_NEW_CHAT_CAPABILITY,
    BROWSER_PROFILES_EVENTS_CAPABILITY,
    AGENT_PLAN_CARD_CAPABILITY,
    TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY,
    AGENT_FOLDERS_CAPABILITY,
    HOST_KEY_ROTATION_CAPABILITY,
    AGENT_THREAD_BRANCHES_CAPABILITY,
    CUSTOM_AGENTS_CAPABILITY,
    CHANNEL_TASK_CANCEL_CAPABILITY,
    WORKFLOWS_GITHUB_CAPABILITY,
    WHATSAPP_CONNECTOR_CAPABILITY,
    INSTANCE_TRANSFER_CHATS_CAPABILITY,
    SPEND_CAP_CAPABILITY,
    QUIET_HOURS_CAPABILITY,
    REQUIREMENTS_CAPABILITY,
    AGENT_SETUP_CAPABILITY,
    AGENT_TASK_LIMIT_V2_CAPABILITY,
    ONLINE_UPLOADS_CAPABILITY,
    TEAM_UI_BLOCKS_V2_CAPABILITY,
    GOOGLE_SIGN_IN_CAPABILITY,
  ],
];

/**
 * Drops the version at the head of each row and joins the rest in table order, 149 names in all.
 * Each list for a host is this one or a filtered copy of it, which is why two hosts see the names
 * they share in the same order. Moving a row therefore moves its names for every version that is
 * told them.
 */
const ALL = CAPABILITIES.flatMap(([, ...capabilities]) => capabilities);

/**
 * Takes only the rows that begin with exactly this version, not those of earlier ones:
 * toldSince(8) gives the two names of the rows with 8 and none of the 60 with 7. The sets below
 * therefore have to join several versions themselves.
 */
const toldSince = (version: number) =>
  CAPABILITIES.flatMap(([since, ...capabilities]) => (since === version ? capabilities : []));

/**
 * Returns a new array that keeps the order of the list. It removes what is named and nothing else,
 * so a name that the set does not hold stays, whether the table has it or not.
 */
const without = (capabilities: readonly string[], removed: ReadonlySet<string>) =>
  capabilities.filter((capability) => !removed.has(capability));

/** An older host hears of long lists only before its version is known. */
export const TEAM_PROTOCOL_V9_ONLY_CAPABILITIES: ReadonlySet<string> = new Set([
  ...toldSince(9),
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
]);

/**
 * The name for open providers comes into the table through TEAM_PROTOCOL_V9_CAPABILITIES, which is
 * spread into a row with 0, so no row can say that it starts at 8. It is added by hand here;
 * without that, hosts of version 7 and the bootstrap would be told it too. With the two names of
 * the rows with 8 this makes three.
 */
const NOT_BEFORE_V8 = new Set([...toldSince(8), TEAM_OPEN_PROVIDERS_CAPABILITY]);
/**
 * Everything that starts at 7 or later: 60 names from the rows with 7, three from the set above
 * and 23 from the rows with 9, so 86. The name for long lists is left out on purpose of this set,
 * because the bootstrap does tell it. A new version in the table needs its rows added here as
 * well, or the bootstrap would tell them.
 */
const NOT_IN_BOOTSTRAP = new Set([...toldSince(7), ...NOT_BEFORE_V8, ...toldSince(9)]);

/**
 * Takes out 24 names, the 23 from the rows with 9 and the one for long lists, which leaves 125 of
 * 149.
 */
const V8_CAPABILITIES = without(ALL, TEAM_PROTOCOL_V9_ONLY_CAPABILITIES);
/**
 * Starts from the list for 8 rather than from the full one, so what is kept from version 8 is kept
 * from 7 as well. Three more names go, 125 to 122. Compared with the bootstrap, a host of version
 * 7 gains the 60 names of its rows and loses the one for long lists.
 */
const V7_CAPABILITIES = without(V8_CAPABILITIES, NOT_BEFORE_V8);

/** For the first request of a connection, and for every host older than version 7. */
export const TEAM_BOOTSTRAP_CAPABILITIES: readonly string[] = without(ALL, NOT_IN_BOOTSTRAP);

/** The list for a host of this protocol version; none while it is not known. */
export function teamCapabilitiesForProtocol(protocol?: number | null): readonly string[] {
  // The check for undefined is needed: in JavaScript undefined < 7 is false, as are the
  // comparisons further down, so an unknown version would end up with the list for 7.
  if (protocol === undefined || protocol === null || protocol < 7) {
    // 149 less 86 gives 63 names. The array is the shared one, not a copy, as with the other lists
    // returned here; a caller that wants to change it has to copy it first.
    return TEAM_BOOTSTRAP_CAPABILITIES;
  }
  // Also covers versions later than this client knows: 65535 gets the same 149 names as 9.
  if (protocol >= 9) return ALL;
  // Of the whole numbers only 7 and 8 get this far, so whatever is not 8 is 7.
  return protocol === 8 ? V8_CAPABILITIES : V7_CAPABILITIES;
}

/** Of a list of capabilities, those that may be told to a peer of this protocol version. */
export function teamCapabilitiesVisibleToProtocol(
  capabilities: readonly string[],
  protocol: number,
): string[] {
  // There is a single cut, at 9: below it the same 24 names are removed whatever the version, so
  // ['ui-blocks-v2', 'new'] becomes ['new'] for 8. From 9 on nothing is removed, but the list is
  // still copied, so the caller owns the result in both cases and can change it without touching
  // the input.
  return protocol >= 9
    ? [...capabilities]
    : without(capabilities, TEAM_PROTOCOL_V9_ONLY_CAPABILITIES);
}

/**
 * Begins as a copy of the bootstrap set and adds two names. The one for long lists is needed
 * because the bootstrap tells it, while a peer without protocol versions is not to see it; that is
 * the only name by which the bootstrap list shrinks here, from 63 to 62.
 */
const UNKNOWN_TO_LEGACY_PEERS = new Set([
  ...NOT_IN_BOOTSTRAP,
  'local-providers-v3',
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
]);
// Comes in with the rows for 9 and is taken out again, so legacy peers keep seeing
// 'browser-view-files' although a numbered host below 9 is not told it. The deletion acts on the
// copy made above; NOT_IN_BOOTSTRAP still holds the name, and the bootstrap list stays without it.
UNKNOWN_TO_LEGACY_PEERS.delete(TEAM_BROWSER_VIEW_FILES_CAPABILITY);

/** Of a list of capabilities, those that a peer knows that never learnt of protocol versions. */
export function legacyTeamCapabilities(capabilities: readonly string[]): string[] {
  // Names that are in no set pass: of 'local-providers-v3', 'browser-view-files', 'ui-blocks-v1'
  // and 'new', the second and the last remain.
  return without(capabilities, UNKNOWN_TO_LEGACY_PEERS);
}
