import { parseDateTime } from '../values/date-time-text';
import {
  anyOf,
  copyMembers,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';

/** Where sites are served, and where they were before. */
export const HOSTED_SITE_DOMAIN = 'vosel-sites.example';
export const HOSTED_SITE_LEGACY_DOMAIN = 'dovik-sites.example';

/** How many sites a host may have that belong to no server. */
export const HOSTED_SITE_UNLINKED_LIMIT = 1;

/** An expiry at the end of the year 9999 or later stands for a site that stays. */
export const HOSTED_SITE_NO_EXPIRY_MS = Date.UTC(9999, 11, 31, 23, 59, 59);

export const HOSTED_SITE_HOST_ID_HEADER = 'Tandrel-Host-Id';
export const HOSTED_SITE_HOST_TOKEN_HEADER = 'Tandrel-Host-Token';

export const HOSTED_SITE_STATUSES = ['active', 'deleted', 'expired', 'blocked'] as const;
export type HostedSiteStatus = (typeof HOSTED_SITE_STATUSES)[number];
export const isHostedSiteStatus = anyOf(HOSTED_SITE_STATUSES);

export const HOSTED_SITE_FRAMEWORKS = ['vanilla', 'astro'] as const;

const SITE_LABEL = /^[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?$/;

export type HostedSiteSummary = {
  id: string;
  hostname: string;
  url: string;
  title: string;
  description: string;
  framework: (typeof HOSTED_SITE_FRAMEWORKS)[number];
  status: HostedSiteStatus;
  fileCount: number;
  /** In bytes. */
  size: number;
  expiresAt: string | null;
  updatedAt: string;
  /** Null for a site that belongs to no server. */
  serverId: string | null;
};

export type HostedSiteList = {
  sites: HostedSiteSummary[];
  /** How many sites the host may have. */
  limit: number;
  used: number;
};

/** The right of an agent to update a site. */
export type HostedSiteUpdateGrant = {
  agentId: string;
  siteId: string;
  serverId: string | null;
  hostname: string;
  grantedAt: string;
};

const isSummary = recordGuard<Omit<HostedSiteSummary, 'serverId'> & { serverId?: string | null }>(
  {
    id: isString,
    hostname: isString,
    url: isString,
    title: isString,
    description: isString,
    framework: anyOf(HOSTED_SITE_FRAMEWORKS),
    status: isHostedSiteStatus,
    fileCount: isNumber,
    size: isNumber,
    expiresAt: nullableOf(isString),
    updatedAt: isString,
  },
  { serverId: nullableOf(isString) },
);

const isId = nonEmptyTextUpTo(128);

const isUpdateGrant = recordGuard<HostedSiteUpdateGrant>({
  agentId: isId,
  siteId: isId,
  serverId: nullableOf(isString),
  hostname: textUpTo(253),
  grantedAt: isString,
});

export function parseHostedSiteSummary(value: unknown): HostedSiteSummary | null {
  if (!isSummary(value)) return null;
  return { ...copyMembers(value, isSummary.keys), serverId: value.serverId ?? null };
}

/** One bad site makes the whole list null. */
export function parseHostedSiteList(value: unknown): HostedSiteList | null {
  if (!isDynamicRecord(value) || !Array.isArray(value.sites) || !isNumber(value.limit)) return null;
  const sites: HostedSiteSummary[] = [];
  for (const entry of value.sites) {
    const site = parseHostedSiteSummary(entry);
    if (site === null) return null;
    sites.push(site);
  }
  return { sites, limit: value.limit, used: isNumber(value.used) ? value.used : sites.length };
}

export function decodeHostedSiteList(value: unknown): HostedSiteList {
  const list = parseHostedSiteList(value);
  if (list === null) throw new Error('Invalid hosted sites response.');
  return list;
}

export function parseHostedSiteUpdateGrant(value: unknown): HostedSiteUpdateGrant | null {
  return isUpdateGrant(value) ? copyMembers(value, isUpdateGrant.keys) : null;
}

/** Whether the site goes away one day. */
export function hostedSiteExpires(expiresAt: string | null): boolean {
  const expiry = expiresAt === null ? null : parseDateTime(expiresAt);
  return expiry !== null && expiry < HOSTED_SITE_NO_EXPIRY_MS;
}

export function hostedSiteHostname(label: string, domain: string): string {
  return `${label}.${domain}`;
}

export function parseHostedSiteHostname(
  hostname: string,
): { label: string; domain: string } | null {
  const domain = [HOSTED_SITE_DOMAIN, HOSTED_SITE_LEGACY_DOMAIN].find((known) =>
    hostname.endsWith(`.${known}`),
  );
  if (domain === undefined) return null;
  const label = hostname.slice(0, -domain.length - 1);
  return SITE_LABEL.test(label) ? { label, domain } : null;
}

/** The headers by which a host shows the hosting service who it is. */
export function hostedSiteServerHeaders(host: {
  hostId: string;
  machineToken: string;
}): Record<string, string> {
  return {
    [HOSTED_SITE_HOST_ID_HEADER]: host.hostId,
    [HOSTED_SITE_HOST_TOKEN_HEADER]: host.machineToken,
  };
}

export function readHostedSiteServerHeaders(headers: Pick<Headers, 'get'>): {
  hostId: string;
  machineToken: string;
} {
  return {
    hostId: headers.get(HOSTED_SITE_HOST_ID_HEADER)?.trim() ?? '',
    machineToken: headers.get(HOSTED_SITE_HOST_TOKEN_HEADER) ?? '',
  };
}

type HostedSiteFile = { key: string; size: number; mimeType: string };

/** What the hosting service serves for a site. */
export type HostedSiteRouteManifest = {
  version: 1;
  status: HostedSiteStatus;
  siteId: string;
  deploymentId: string | null;
  /** In milliseconds. */
  expiresAt: number | null;
  /** Whether a path without a file is answered with the site's entry page. */
  spaFallback: boolean;
  /** By site path. */
  files: Record<string, HostedSiteFile>;
};

const isFile = recordGuard<HostedSiteFile>({ key: isString, size: isNumber, mimeType: isString });

const isRouteManifest = recordGuard<
  Omit<HostedSiteRouteManifest, 'files'> & { files: Record<string, unknown> }
>({
  version: anyOf([1]),
  status: isHostedSiteStatus,
  siteId: isString,
  deploymentId: nullableOf(isString),
  expiresAt: nullableOf(isNumber),
  spaFallback: isBoolean,
  files: isDynamicRecord,
});

/** The storage key before those of all files of a deployment. */
export function hostedSiteDeploymentPrefix(siteId: string, deploymentId: string | null): string {
  return `sites/${siteId}/deployments/${deploymentId}/`;
}

export function hostedSiteRouteKey(name: string): string {
  return `routes/${name}.json`;
}

export function hostedSiteBlockKey(name: string): string {
  return `blocks/${name}`;
}

/** Null too for a manifest that points at files of another deployment. */
export function decodeHostedSiteRouteManifest(value: unknown): HostedSiteRouteManifest | null {
  if (!isRouteManifest(value)) return null;
  const prefix = hostedSiteDeploymentPrefix(value.siteId, value.deploymentId);
  const files: [string, HostedSiteFile][] = [];
  for (const [path, file] of Object.entries(value.files)) {
    if (!isFile(file) || !file.key.startsWith(prefix)) return null;
    files.push([path, copyMembers(file, isFile.keys)]);
  }
  return { ...copyMembers(value, isRouteManifest.keys), files: Object.fromEntries(files) };
}
