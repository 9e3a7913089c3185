/*
 * Brings agents, skills and apps into one shape, so that a single list can filter, search and sort
 * them. Each builder fills the common fields and keeps its source record beside them, with `kind`
 * telling which one is there. Texts of agents and skills are prepared by `foreignLabel` when the
 * listing is built, while those of apps come from the plugin list as they are or translated.
 * Filter, search and order work on the finished listings, so a search sees the prepared texts and
 * not the raw ones.
 */
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { MarketplaceAgentSummary } from '#/contracts/marketplace/marketplace-agents';
import type { MarketplaceSkillSummary } from '#/contracts/marketplace/marketplace-skills';
import { SKILL_CATEGORIES, type SkillCategory } from '#/contracts/marketplace/skills';
import { foreignLabel } from '#/features/message-content/model/hidden-signs';
import { MOBILE_PLUGINS } from '#/features/providers/model/mobile-plugins';
import type { MobilePlugin } from '#/features/providers/model/plugin-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import { catalogImageUrl, pluginIconUrl } from './catalog-pictures';

/** In the order in which they are offered. */
export const MARKETPLACE_KINDS = ['agent', 'app', 'skill'] as const;
/**
 * Derived from the list above: a kind added there makes the label records below fail to compile
 * until they name it too.
 */
export type MarketplaceKind = (typeof MARKETPLACE_KINDS)[number];

export const MARKETPLACE_CATEGORIES = SKILL_CATEGORIES;

type ListingBase = {
  /** Unique within its kind only. */
  id: string;
  name: string;
  description: string;
  /**
   * Null where no category is given, as an agent may have none. Such a listing disappears as soon
   * as the filter names a category.
   */
  category: SkillCategory | null;
  creatorName: string;
  /**
   * Null when there is no picture to load: no address, one that `catalogImageUrl` refuses, or an
   * app without a server.
   */
  imageUrl: string | null;
  featured: boolean;
};

export type AgentListing<Agent extends MarketplaceAgentSummary = MarketplaceAgentSummary> =
  ListingBase & {
    kind: 'agent';
    installs: number;
    version: number;
    avatarSeed: string;
    avatarHue: AvatarHue | null;
    /**
     * The whole record, in the type that was passed in: a listing built from an agent's full
     * details still offers them without a cast.
     */
    agent: Agent;
  };

export type SkillListing<Skill extends MarketplaceSkillSummary = MarketplaceSkillSummary> =
  ListingBase & { kind: 'skill'; installs: number; skill: Skill };

/**
 * Has no `installs`, which is why sorting goes through `installsOf`.
 */
export type AppListing = ListingBase & { kind: 'app'; plugin: MobilePlugin };

/** One entry of the marketplace, whoever tells of it. */
export type MarketplaceListing = AgentListing | SkillListing | AppListing;

/**
 * All conditions must hold together; null for a kind or category sets no condition.
 */
export type MarketplaceFilter = {
  kind: MarketplaceKind | null;
  category: SkillCategory | null;
  /** Only what is there on the chosen server. */
  installed: boolean;
};

/**
 * Lets every listing through. `isMarketplaceFiltered` must stay false for it, so a new condition
 * has to be added in both places.
 */
export const NO_MARKETPLACE_FILTER: MarketplaceFilter = {
  kind: null,
  category: null,
  installed: false,
};

export const CATEGORY_LABELS: Readonly<Record<SkillCategory, MobileKey>> = {
  coding: 'mobile.marketplace.category.coding',
  design: 'mobile.marketplace.category.design',
  'data-analytics': 'mobile.marketplace.category.dataAnalytics',
  documents: 'mobile.marketplace.category.documents',
  productivity: 'mobile.marketplace.category.productivity',
  research: 'mobile.marketplace.category.research',
  automation: 'mobile.marketplace.category.automation',
  other: 'mobile.marketplace.category.other',
};

export const KIND_LABELS: Readonly<Record<MarketplaceKind, MobileKey>> = {
  agent: 'mobile.marketplace.kind.agents',
  app: 'mobile.marketplace.kind.apps',
  skill: 'mobile.marketplace.kind.skills',
};

export const KIND_SINGULAR_LABELS: Readonly<Record<MarketplaceKind, MobileKey>> = {
  agent: 'mobile.marketplace.kind.agent',
  app: 'mobile.marketplace.kind.app',
  skill: 'mobile.marketplace.kind.skill',
};

/**
 * Length limits handed to `foreignLabel`, the first for names of things and of creators alike.
 */
const LONGEST_NAME = 80;
const LONGEST_DESCRIPTION = 300;

/** What somebody calls a thing that they offer: creators write what they like. */
export const givenName = (name: string): string => foreignLabel(name, LONGEST_NAME);

/**
 * The keys match those of `ListingBase`, so that the builders can spread the result straight into
 * a listing.
 */
const shownTexts = (name: string, description: string, creatorName: string) => ({
  name: givenName(name),
  description: foreignLabel(description, LONGEST_DESCRIPTION),
  creatorName: givenName(creatorName),
});

/** Takes an agent as a list tells it, or in full. */
export function agentListing<Agent extends MarketplaceAgentSummary>(
  apiUrl: string,
  agent: Agent,
): AgentListing<Agent> {
  const { id, name, creatorName, featured, installs, version, avatarSeed, avatarHue } = agent;
  // With a title, the title is listed as the description: 'Tea expert' rather than 'Knows every
  // leaf.' `||` passes over an empty title as well, which `??` would keep.
  return {
    kind: 'agent',
    id,
    ...shownTexts(name, agent.title || agent.description, creatorName),
    category: agent.category ?? null,
    imageUrl: catalogImageUrl(apiUrl, agent.avatarUrl),
    featured,
    installs,
    version,
    avatarSeed,
    avatarHue,
    agent,
  };
}

/** Takes a skill as a list tells it, or in full. */
export function skillListing<Skill extends MarketplaceSkillSummary>(
  apiUrl: string,
  skill: Skill,
): SkillListing<Skill> {
  const { id, name, description, category, creatorName, featured, installs } = skill;
  return {
    kind: 'skill',
    id,
    ...shownTexts(name, description, creatorName),
    category,
    imageUrl: catalogImageUrl(apiUrl, skill.iconUrl),
    featured,
    installs,
    skill,
  };
}

export function appListing(
  apiUrl: string,
  plugin: MobilePlugin,
  t: Translate<MobileKey>,
): AppListing {
  // Only the first app of the plugin gives the picture. The tagline is translated right here, so
  // the listings have to be built anew when the language changes.
  const { slug, name, tagline, category, creatorName, featured, apps } = plugin;
  return {
    kind: 'app',
    id: slug,
    name,
    description: t(tagline),
    category,
    creatorName,
    imageUrl: apps[0] ? pluginIconUrl(apiUrl, slug, apps[0].id) : null,
    featured,
    plugin,
  };
}

/** The apps that everybody is offered, told of in the user's language. */
export const appListings = (apiUrl: string, t: Translate<MobileKey>): AppListing[] =>
  MOBILE_PLUGINS.map((plugin) => appListing(apiUrl, plugin, t));

export const isMarketplaceFiltered = ({ kind, category, installed }: MarketplaceFilter): boolean =>
  kind !== null || category !== null || installed;

/**
 * `isInstalled` is asked last, and only if the filter wants installed things and the listing has
 * passed kind and category. It gets the whole listing because an id is unique only within its
 * kind.
 */
export function matchesFilter(
  listing: MarketplaceListing,
  filter: MarketplaceFilter,
  isInstalled: (listing: MarketplaceListing) => boolean,
): boolean {
  return (
    (filter.kind === null || filter.kind === listing.kind) &&
    (filter.category === null || filter.category === listing.category) &&
    (!filter.installed || isInstalled(listing))
  );
}

export function matchesQuery(
  { name, description, creatorName }: MarketplaceListing,
  query: string,
): boolean {
  // Trimmed and in lower case, so ' DATA ' finds 'Data Garden'; a query of blanks finds
  // everything. The query must occur as a whole within one field, and its words are not looked for
  // one by one.
  const wanted = query.trim().toLocaleLowerCase();
  return (
    wanted === '' ||
    [name, description, creatorName].some((text) => text.toLocaleLowerCase().includes(wanted))
  );
}

/**
 * Apps carry no count and rank as 0, behind any agent or skill with installs unless they are
 * featured.
 */
const installsOf = (listing: MarketplaceListing): number =>
  listing.kind === 'app' ? 0 : listing.installs;

/** Sorts the most popular first. */
export function byPopularity(a: MarketplaceListing, b: MarketplaceListing): number {
  // The first difference is 1, -1 or 0, and only 0, where both or neither are featured, lets the
  // installs decide. A featured app with 0 thus comes before an agent with 900; full ties keep
  // their order, as `sort` is stable.
  return Number(b.featured) - Number(a.featured) || installsOf(b) - installsOf(a);
}
