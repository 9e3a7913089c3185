/**
 * Names the capability and the admin paths for requirements, with their installation and its
 * progress.
 */
export const REQUIREMENTS_CAPABILITY = 'requirements-v1';

export const REQUIREMENTS_ROUTES = {
  skill: '/v1/admin/requirements/skill',
  agent: '/v1/admin/requirements/agent',
  install: '/v1/admin/requirements/install',
  progress: '/v1/admin/requirements/progress',
} as const;
