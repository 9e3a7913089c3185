/**
 * Names the capability and the paths for listing and removing hosted sites.
 */
export const HOSTED_SITES_CAPABILITY = 'hosted-sites-v1';

export const HOSTED_SITES_ROUTES = {
  list: '/v1/hosted-sites/list',
  remove: '/v1/hosted-sites/delete',
} as const;
