import { VOSEL_BRAND } from '#/contracts/values/brand';
import { isUuidV4 } from '../values/uuid';
import { isNumber } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';

export const VOSEL_BOT_INVITE_ORIGIN = VOSEL_BRAND.webOrigin;
export const VOSEL_BOT_INVITE_PATH = '/join';
/** The account service that the app signs in to by itself. */
export const VOSEL_BOT_CONTROL_PLANE_ORIGIN = VOSEL_BRAND.accountOrigin;
/** The last moment that a date can hold: an invitation that lasts until then never expires. */
export const PERMANENT_INVITE_EXPIRES_AT_MS = 8_640_000_000_000_000;
export const WEB_APP_INVITE_FIELDS = ['api', 'fingerprint', 'invite', 'server'] as const;

/** What an invitation to a host says. */
export type InvitePayload = {
  /** The account service that issued it. */
  apiUrl: string;
  serverId: string;
  /** Of the host's key, so that nobody else can pose as the host. */
  fingerprint: string;
  token: string;
};

export type InviteLinkOptions = {
  /** The one account service that is accepted besides the product's own. */
  selfHostedApiOrigin?: string;
};

const APP_LINK = 'vosel-bot://join';
const CODE = /^[A-Za-z0-9_-]{32,64}$/;
/** Where people open their own account service to the world for a short while. */
const QUICK_TUNNEL = /^[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.trycloudflare\.com$/;
const TEAM_API_HOST_NAMES = [`api.${new URL(VOSEL_BRAND.webOrigin).hostname}`];

const invalidLink = () => new Error('The Dovik invitation link is invalid.');

export function isVoselBotTeamApiHostname(hostName: string): boolean {
  return TEAM_API_HOST_NAMES.includes(hostName);
}

/** Whether invitations of the account service at this address are accepted. */
export function isValidRemoteApiUrl(address: string, options: InviteLinkOptions = {}): boolean {
  const url = parseWebAddress(address);
  if (
    url === null ||
    url.username !== '' ||
    url.password !== '' ||
    url.pathname !== '/' ||
    url.search !== '' ||
    url.hash !== ''
  ) {
    return false;
  }
  // Only a development build has an account service without TLS, its own.
  if (url.origin === VOSEL_BOT_CONTROL_PLANE_ORIGIN) return true;
  if (url.protocol !== 'https:') return false;
  return (
    url.origin === options.selfHostedApiOrigin ||
    (url.port === '' &&
      (QUICK_TUNNEL.test(url.hostname) || isVoselBotTeamApiHostname(url.hostname)))
  );
}

/** The origin of an account service that somebody runs for themselves; else undefined. */
export function selfHostedApiOrigin(address?: string | null): string | undefined {
  const url = parseWebAddress(address ?? '');
  return url?.protocol === 'https:' &&
    url.origin !== VOSEL_BOT_INVITE_ORIGIN &&
    !isValidRemoteApiUrl(`${url.origin}/`)
    ? url.origin
    : undefined;
}

function validatePayload(payload: InvitePayload, options: InviteLinkOptions): InvitePayload {
  const { apiUrl, serverId, fingerprint, token } = payload;
  if (
    !isValidRemoteApiUrl(apiUrl, options) ||
    !isUuidV4(serverId) ||
    !CODE.test(fingerprint) ||
    !CODE.test(token)
  ) {
    throw invalidLink();
  }
  return payload;
}

const isWebLink = (url: URL) =>
  url.origin === VOSEL_BOT_INVITE_ORIGIN && url.pathname === VOSEL_BOT_INVITE_PATH;

const isAppLink = (url: URL) =>
  url.protocol === 'vosel-bot:' &&
  url.hostname === 'join' &&
  (url.pathname === '' || url.pathname === '/');

export function parseInviteUrl(text: string, options: InviteLinkOptions = {}): InvitePayload {
  const url = parseWebAddress(text);
  if (url === null) throw new Error('Enter a valid Dovik invitation link.');
  const query = url.searchParams;
  if (
    (!isWebLink(url) && !isAppLink(url)) ||
    url.username !== '' ||
    url.password !== '' ||
    url.port !== '' ||
    url.hash !== '' ||
    [...query.keys()].length !== WEB_APP_INVITE_FIELDS.length
  ) {
    throw invalidLink();
  }
  // With as many values as fields, a field that is missing or repeated leaves an empty one.
  const payload = {
    apiUrl: query.get('api') ?? '',
    serverId: query.get('server') ?? '',
    fingerprint: query.get('fingerprint') ?? '',
    token: query.get('invite') ?? '',
  };
  return validatePayload(payload, options);
}

const inviteQuery = ({ apiUrl, serverId, fingerprint, token }: InvitePayload) =>
  new URLSearchParams({ api: apiUrl, server: serverId, fingerprint, invite: token });

/** Opens the app itself, wherever the invitation comes from. */
export function createVoselBotInviteUrl(
  payload: InvitePayload,
  options: InviteLinkOptions = {},
): string {
  return `${APP_LINK}?${inviteQuery(validatePayload(payload, options))}`;
}

/** The link to pass on. The product's web page knows nothing of a self-hosted account service. */
export function createInviteUrl(payload: InvitePayload, options: InviteLinkOptions = {}): string {
  const { origin, protocol } = new URL(validatePayload(payload, options).apiUrl);
  return protocol === 'https:' && origin === options.selfHostedApiOrigin
    ? createVoselBotInviteUrl(payload, options)
    : `${VOSEL_BOT_INVITE_ORIGIN}${VOSEL_BOT_INVITE_PATH}?${inviteQuery(payload)}`;
}

export function toVoselBotInviteUrl(text: string, options: InviteLinkOptions = {}): string {
  return createVoselBotInviteUrl(parseInviteUrl(text, options), options);
}

export function createWebAppInvitePath(text: string, options: InviteLinkOptions = {}): string {
  return `/app?${inviteQuery(parseInviteUrl(text, options))}`;
}

/** The link that a query of the web app stands for, whatever else the query holds; or null. */
export function inviteUrlFromWebAppSearch(
  search: string,
  options: InviteLinkOptions = {},
): string | null {
  const given = new URLSearchParams(search);
  const query = new URLSearchParams();
  for (const field of WEB_APP_INVITE_FIELDS) {
    for (const value of given.getAll(field)) query.append(field, value);
  }
  const link = `${VOSEL_BOT_INVITE_ORIGIN}${VOSEL_BOT_INVITE_PATH}?${query}`;
  try {
    return createInviteUrl(parseInviteUrl(link, options), options);
  } catch {
    return null;
  }
}

/** Whether the text is an invitation as it is passed on, on the product's web origin. */
export function isCanonicalInviteUrl(text: string, options: InviteLinkOptions = {}): boolean {
  try {
    parseInviteUrl(text, options);
    return isWebLink(new URL(text));
  } catch {
    return false;
  }
}

export function permanentInviteExpiresAt(): string {
  return new Date(PERMANENT_INVITE_EXPIRES_AT_MS).toISOString();
}

export function isNeverExpiringInvite(expiresAt: string): boolean {
  return Date.parse(expiresAt) >= PERMANENT_INVITE_EXPIRES_AT_MS;
}

export function isPermanentInvite(permanent: unknown, expiresAt: number | string): boolean {
  if (permanent === true) return true;
  return isNumber(expiresAt)
    ? expiresAt >= PERMANENT_INVITE_EXPIRES_AT_MS
    : isNeverExpiringInvite(expiresAt);
}

/** How many people have used an invitation; services that do not count send nothing. */
export function inviteUseCount(value: unknown): number {
  return Number.isSafeInteger(value) && (value as number) >= 0 ? (value as number) : 0;
}
