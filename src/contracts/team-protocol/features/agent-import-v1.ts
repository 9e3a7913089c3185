export const AGENT_IMPORT_CAPABILITY = 'agent-import-v1';

export const AGENT_IMPORT_ROUTES = {
  stage: '/v1/agent-import/stage',
  apply: '/v1/agent-import/apply',
  discard: '/v1/agent-import/discard',
} as const;

/** The largest archive that the phone sends to a host. */
export const AGENT_IMPORT_UPLOAD_BYTES = 100 * 1024 * 1024;
