/**
 * Names the capability and the admin paths of agent setup.
 */
export const AGENT_SETUP_CAPABILITY = 'agent-setup-v1';

export const AGENT_SETUP_ROUTES = {
  state: '/v1/admin/agents/setup/state',
  submit: '/v1/admin/agents/setup/submit',
  skip: '/v1/admin/agents/setup/skip',
} as const;
