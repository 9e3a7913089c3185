// The capabilities of features that this client tells hosts of and calls no route of.

export const WORKSPACE_DIRECTORY_CAPABILITY = 'workspace-directory-v1';
export const PROVIDER_HOST_SIGN_IN_CAPABILITY = 'provider-host-sign-in-v1';
export const SIDE_QUESTION_CAPABILITY = 'side-question-v1';
export const STORAGE_DISK_CAPABILITY = 'storage-disk-v1';
export const PROMPT_CACHE_TTL_CAPABILITY = 'prompt-cache-ttl-v1';
export const MEMORY_REVIEW_CAPABILITY = 'memory-review-v1';
export const PROVIDER_SIGN_OUT_CAPABILITY = 'provider-sign-out-v1';
export const AGENT_TASK_LIMIT_V2_CAPABILITY = 'agent-task-limit-v2';
export const GOOGLE_SIGN_IN_CAPABILITY = 'google-sign-in-v1';
