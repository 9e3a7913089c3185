import {
  createAgentTemplateShareUrl,
  parseAgentTemplateUrl,
  VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX,
} from '#/contracts/links/agent-template-links';
import {
  parseInviteUrl,
  selfHostedApiOrigin,
  VOSEL_BOT_INVITE_PATH,
} from '#/contracts/links/invite-links';
import {
  createVoselBotMarketplaceUrl,
  type MarketplaceListingRef,
  parseMarketplaceUrl,
  VOSEL_BOT_MARKETPLACE_PATH,
} from '#/contracts/links/marketplace-links';
import { parseMobileConnectUrl } from '#/contracts/links/mobile-connect';
import {
  createPluginShareUrl,
  parsePluginUrl,
  VOSEL_BOT_PLUGIN_PATH_PREFIX,
} from '#/contracts/links/plugin-links';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { parseWebAddress } from '#/contracts/values/web-address';

/** A link from outside the app, as far as the app can follow it. */
export type IncomingLink =
  | { kind: 'invite'; url: string }
  | { kind: 'pairing'; url: string }
  | { kind: 'plugin'; url: string }
  | { kind: 'template'; url: string; templateId: string }
  | { kind: 'marketplace'; url: string; listing: MarketplaceListingRef }
  | { kind: 'invalid' };

const MAX_REMEMBERED = 8;
const APP_START = /^vosel-bot:(?:\/\/\/?)?$/;
const DEVELOPMENT_SERVER = /^exps?:\/\//i;
const LINK_PATH_STARTS = [
  VOSEL_BOT_PLUGIN_PATH_PREFIX,
  `${VOSEL_BOT_MARKETPLACE_PATH}/`,
  VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX,
];

/** In the order in which they came. */
const remembered = new Map<string, IncomingLink>();
let lastId = 0;

/** The app's route for a path or link that the system hands over; a link is remembered for its screen. */
export function redirectIncomingLink(path: string): string {
  if (APP_START.test(path)) return '/';
  if (DEVELOPMENT_SERVER.test(path)) return path;
  const link = path.startsWith('/') && !path.startsWith('//') ? webLinkOf(path) : path;
  if (link === null) return path;
  return `/incoming-link?request=${rememberIncomingLink(parseIncomingLink(link))}`;
}

/** The web link that a path stands for; null for a path of the app's own. */
function webLinkOf(path: string): string | null {
  const url = parseWebAddress(VOSEL_BRAND.webOrigin + path);
  const isLink =
    url?.pathname === VOSEL_BOT_INVITE_PATH ||
    LINK_PATH_STARTS.some((start) => url?.pathname.startsWith(start));
  return isLink && url ? url.href : null;
}

/** What a parser makes of the link; null when it refuses it. */
function accepted<Value>(parse: (link: string) => Value, link: string): Value | null {
  try {
    return parse(link);
  } catch {
    return null;
  }
}

export function parseIncomingLink(link: string): IncomingLink {
  if (isInviteLink(link)) return { kind: 'invite', url: link };
  const listing = accepted(parseMarketplaceUrl, link);
  if (listing) return { kind: 'marketplace', url: createVoselBotMarketplaceUrl(listing), listing };
  const templateId = accepted(parseAgentTemplateUrl, link);
  if (templateId) {
    return { kind: 'template', url: createAgentTemplateShareUrl(templateId), templateId };
  }
  const url = parseWebAddress(link);
  if (url && !url.username && !url.password && !url.port && parseMobileConnectUrl(link)) {
    return { kind: 'pairing', url: link };
  }
  const slug = accepted(parsePluginUrl, link);
  return slug ? { kind: 'plugin', url: createPluginShareUrl(slug) } : { kind: 'invalid' };
}

/** An app link may come from an account service that somebody runs for themselves. */
export function isInviteLink(link: string): boolean {
  if (accepted(parseInviteUrl, link)) return true;
  const url = parseWebAddress(link);
  if (url?.protocol !== 'vosel-bot:') return false;
  const options = { selfHostedApiOrigin: selfHostedApiOrigin(url.searchParams.get('api')) };
  return accepted((text) => parseInviteUrl(text, options), link) !== null;
}

/** Gives the id under which the link can be read; the same link keeps its id. */
export function rememberIncomingLink(link: IncomingLink): string {
  if (link.kind !== 'invalid') {
    for (const [id, known] of remembered) {
      if (known.kind === link.kind && known.url === link.url) return id;
    }
  }
  lastId += 1;
  const id = String(lastId);
  remembered.set(id, link);
  if (remembered.size > MAX_REMEMBERED) {
    const [oldest = id] = remembered.keys();
    remembered.delete(oldest);
  }
  return id;
}

export function readIncomingLink(id?: string): IncomingLink {
  return remembered.get(id ?? '') ?? { kind: 'invalid' };
}

export function forgetIncomingLink(id?: string): void {
  remembered.delete(id ?? '');
}

/** The latest link that only somebody with an account can follow. */
export function pendingSignInLinkId(): string | undefined {
  return [...remembered]
    .filter(([, { kind }]) => kind === 'invite' || kind === 'template' || kind === 'marketplace')
    .at(-1)?.[0];
}
