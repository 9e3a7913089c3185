/*
 * Checks what crosses the wire when hosted sites are listed or one is deleted. Deletion sends just
 * the site's id and gets an empty answer, so a caller that needs the new counts must list again.
 */
import {
  HOSTED_SITE_FRAMEWORKS,
  HOSTED_SITE_STATUSES,
  type HostedSiteSummary,
} from '../../../hosts/hosted-sites';
import {
  adminRoute,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const HOSTED_SITES_CAPABILITY = 'hosted-sites-v1';

export const HOSTED_SITES_ROUTES = {
  list: '/v1/hosted-sites/list',
  remove: '/v1/hosted-sites/delete',
} as const;

/**
 * The `satisfies` clause makes a member added to the summary type a compile error until it gets a
 * codec here.
 */
const site = fields({
  id: identifier,
  hostname: string(253),
  url: string(2048),
  title: string(1024),
  description: string(4096),
  framework: oneOf(...HOSTED_SITE_FRAMEWORKS),
  status: oneOf(...HOSTED_SITE_STATUSES),
  fileCount: count,
  size: count,
  expiresAt: nullable(string(64)),
  updatedAt: string(64),
  serverId: nullable(identifier),
} satisfies CodecsOf<HostedSiteSummary>);

export const HOSTED_SITES_CODECS: RouteCodecs = new Map([
  [
    HOSTED_SITES_ROUTES.list,
    adminRoute(empty, fields({ sites: list(site, 1000), limit: count, used: count })),
  ],
  [HOSTED_SITES_ROUTES.remove, adminRoute(fields({ siteId: identifier }), empty)],
]);
