import { VOSEL_BRAND } from '#/contracts/values/brand';
import { parseWebAddress } from '../values/web-address';
import { isShareOrigin, shareLinkPath } from './share-links';

export const VOSEL_BOT_MARKETPLACE_ORIGIN = VOSEL_BRAND.webOrigin;
export const VOSEL_BOT_MARKETPLACE_PATH = '/marketplace';
export const VOSEL_BOT_MARKETPLACE_HOST = 'marketplace';
export const WEB_APP_MARKETPLACE_AGENT_PARAM = 'marketplaceAgent';
export const WEB_APP_MARKETPLACE_SKILL_PARAM = 'marketplaceSkill';

/** What a marketplace link leads to. */
export type MarketplaceListingRef = {
  kind: 'agent' | 'skill';
  /** A skill is known by its slug. */
  id: string;
  /** This very version; without one, the latest. */
  versionId?: string;
};

const AGENT_ID = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/;
const SKILL_SLUG = /^[a-z0-9][a-z0-9-]{0,63}$/;
const VERSION_ID = /^[A-Za-z0-9_-]{1,128}$/;

export const isMarketplaceAgentId = (text: string): boolean => AGENT_ID.test(text);
export const isMarketplaceSkillSlug = (text: string): boolean => SKILL_SLUG.test(text);
export const isMarketplaceVersionId = (text: string): boolean => VERSION_ID.test(text);

const KINDS = {
  agent: {
    segment: 'agents',
    param: WEB_APP_MARKETPLACE_AGENT_PARAM,
    isId: isMarketplaceAgentId,
  },
  skill: {
    segment: 'skills',
    param: WEB_APP_MARKETPLACE_SKILL_PARAM,
    isId: isMarketplaceSkillSlug,
  },
} as const;
const KIND_NAMES = ['agent', 'skill'] as const;

const invalidLink = () => new Error('The Dovik Marketplace link is invalid.');

function checkedListing(listing: MarketplaceListingRef): MarketplaceListingRef {
  const { kind, id, versionId } = listing;
  if (versionId !== undefined && !isMarketplaceVersionId(versionId)) {
    throw new Error('The Dovik Marketplace version is invalid.');
  }
  if (!KINDS[kind].isId(id)) throw invalidLink();
  return listing;
}

const versionQuery = (start: '?' | '&', versionId?: string) =>
  versionId === undefined ? '' : `${start}versionId=${encodeURIComponent(versionId)}`;

/** The path of the listing on the product's web origin. */
export function marketplaceListingPath(listing: MarketplaceListingRef): string {
  const { kind, id } = checkedListing(listing);
  return `${VOSEL_BOT_MARKETPLACE_PATH}/${KINDS[kind].segment}/${id}`;
}

/** Opens the app itself. */
export function createVoselBotMarketplaceUrl(listing: MarketplaceListingRef): string {
  const { kind, id, versionId } = checkedListing(listing);
  const path = `${KINDS[kind].segment}/${id}${versionQuery('?', versionId)}`;
  return `vosel-bot://${VOSEL_BOT_MARKETPLACE_HOST}/${path}`;
}

export function createWebAppMarketplacePath(listing: MarketplaceListingRef): string {
  const { kind, id, versionId } = checkedListing(listing);
  return `/app?${KINDS[kind].param}=${id}${versionQuery('&', versionId)}`;
}

/** The link to pass on to other people: it opens in any browser. */
export function createMarketplaceShareUrl(
  listing: MarketplaceListingRef,
  origin: string = VOSEL_BOT_MARKETPLACE_ORIGIN,
): string {
  if (!isShareOrigin(origin)) throw new Error('The Dovik Marketplace link origin is invalid.');
  return origin + marketplaceListingPath(listing) + versionQuery('?', listing.versionId);
}

export function parseMarketplaceUrl(text: string): MarketplaceListingRef {
  const url = parseWebAddress(text);
  const path = url && shareLinkPath(url, VOSEL_BOT_MARKETPLACE_HOST);
  if (!url || path === null) throw invalidLink();
  const [segment, id, ...rest] = path.split('/');
  const kind = KIND_NAMES.find((name) => KINDS[name].segment === segment);
  const [version, ...otherFields] = url.searchParams;
  if (
    kind === undefined ||
    id === undefined ||
    !KINDS[kind].isId(id) ||
    rest.length > 0 ||
    otherFields.length > 0
  ) {
    throw invalidLink();
  }
  if (url.search === '') return { kind, id };
  const [field, versionId = ''] = version ?? [];
  if (field !== 'versionId' || !isMarketplaceVersionId(versionId)) throw invalidLink();
  return { kind, id, versionId };
}

/** The listing that a query of the web app names, whatever else the query holds; or null. */
export function marketplaceListingFromWebAppSearch(search: string): MarketplaceListingRef | null {
  const query = new URLSearchParams(search);
  const [versionId, ...otherVersions] = query.getAll('versionId');
  if (otherVersions.length > 0) return null;
  if (versionId !== undefined && !isMarketplaceVersionId(versionId)) return null;
  for (const kind of KIND_NAMES) {
    const id = query.get(KINDS[kind].param);
    if (id !== null && KINDS[kind].isId(id)) {
      return versionId === undefined ? { kind, id } : { kind, id, versionId };
    }
  }
  return null;
}
