export const AGENT_PUBLISH_CAPABILITY = 'agent-publish-v1';

export const AGENT_PUBLISH_ROUTES = {
  preview: '/v1/admin/agents/template-preview',
  publish: '/v1/admin/agents/template-publish',
  unpublish: '/v1/admin/agents/template-unpublish',
} as const;

/** The largest card image that the phone sends; a template with a larger one goes without. */
export const AGENT_PUBLISH_IMAGE_BYTES = 512 * 1024;
