// The capabilities of the features that have no contract file of their own. A feature that gets one
// takes its string along.

export const HOST_ADMIN_CAPABILITY = 'host-admin-v1';
export const HOST_UPDATE_CAPABILITY = 'host-update-v1';
export const HOST_RELEASE_CAPABILITY = 'host-release-v1';
export const HOST_MEMBER_UPDATE_CAPABILITY = 'host-member-update-v1';
export const WORKSPACE_DIRECTORY_CAPABILITY = 'workspace-directory-v1';
export const PROVIDER_HOST_SIGN_IN_CAPABILITY = 'provider-host-sign-in-v1';
export const CONNECTORS_CAPABILITY = 'connectors-v1';
export const ONEPASSWORD_CONNECTOR_CAPABILITY = 'onepassword-connector-v1';
export const FOCUS_USE_CAPABILITY = 'focus-use-v1';
export const AGENT_MEMORY_LIMIT_CAPABILITY = 'agent-memory-limit-v1';
export const DISCORD_ACCESS_CAPABILITY = 'discord-access-v1';
export const SIDE_QUESTION_CAPABILITY = 'side-question-v1';
export const ROUTINE_RESULTS_CAPABILITY = 'routine-results-v1';
export const STORAGE_DISK_CAPABILITY = 'storage-disk-v1';
export const PROMPT_CACHE_TTL_CAPABILITY = 'prompt-cache-ttl-v1';
export const BROWSER_SECRET_VAULT_CAPABILITY = 'browser-secret-vault-v1';
export const MEMORY_REVIEW_CAPABILITY = 'memory-review-v1';
export const PROVIDER_SIGN_OUT_CAPABILITY = 'provider-sign-out-v1';
export const HOST_KEY_ROTATION_CAPABILITY = 'host-key-rotation-v1';
export const WHATSAPP_CONNECTOR_CAPABILITY = 'whatsapp-connector-v1';
export const AGENT_TASK_LIMIT_V2_CAPABILITY = 'agent-task-limit-v2';
export const ONLINE_UPLOADS_CAPABILITY = 'online-uploads-v1';
export const GOOGLE_SIGN_IN_CAPABILITY = 'google-sign-in-v1';
