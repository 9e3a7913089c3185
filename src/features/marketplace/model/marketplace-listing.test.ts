/*
 * Checks how agents, skills and apps become listings, how their picture addresses are built, and
 * how the listings are filtered, searched and sorted. One agent and one skill are made up here,
 * while the apps come from the real `MOBILE_PLUGINS`, so some tests depend on its content.
 */
import { describe, expect, test } from 'vitest';
import type { MarketplaceAgentSummary } from '#/contracts/marketplace/marketplace-agents';
import type { MarketplaceSkillSummary } from '#/contracts/marketplace/marketplace-skills';
import { MOBILE_PLUGINS } from '#/features/providers/model/mobile-plugins';
import { loadLanguage } from '#/i18n/load-language';
import { textFor } from '#/i18n/text-bundle';
import { catalogImageUrl, pluginIconUrl } from './catalog-pictures';
import {
  agentListing,
  appListing,
  appListings,
  byPopularity,
  matchesFilter,
  matchesQuery,
  NO_MARKETPLACE_FILTER,
  skillListing,
} from './marketplace-listing';

/**
 * Plain http, a port and a path, each for a reason: the port belongs to the origin that is
 * compared, and an address that begins with a slash replaces `/api`.
 */
const ACCOUNT = 'http://account.example:8080/api';

const agent: MarketplaceAgentSummary = {
  id: 'a1',
  name: 'Ada',
  title: 'Tea expert',
  description: 'Knows every leaf.',
  creatorName: 'Data Garden',
  version: 2,
  installs: 900,
  featured: false,
  avatarSeed: 'ada',
  avatarHue: 150,
  avatarUrl: '/pictures/ada.png',
  skillCount: 0,
  routineCount: 0,
  activeRoutineCount: 0,
  updatedAt: '',
};
/**
 * The icon lies on another host without https, so the listing of this skill has no picture.
 */
const skill: MarketplaceSkillSummary = {
  id: 's1',
  slug: 'brew',
  name: 'Brew',
  description: 'How to brew.',
  category: 'other',
  creatorName: 'Ada',
  version: 1,
  installs: 3,
  featured: false,
  iconUrl: 'http://elsewhere.example/icon.png',
  updatedAt: '',
};
const { t } = textFor('en');
const [plugin] = MOBILE_PLUGINS;
// Also narrows the type of `plugin`, which the tests below spread into variants of their own.
if (!plugin) throw new Error('There are no apps.');

test.each([
  ['a path', '/p/1.png', 'http://account.example:8080/p/1.png'],
  ['another place by https', 'https://cdn.example/1.png', 'https://cdn.example/1.png'],
  ['another place by http', 'http://cdn.example/1.png', null],
  ['another port', 'http://account.example/1.png', null],
  ['a script', 'javascript:alert(1)', null],
  ['no address', 'https://', null],
  ['an empty text', '', null],
])('a picture at %s', (_, address, url) => {
  expect(catalogImageUrl(ACCOUNT, address)).toBe(url);
});

test('the icon of an app is asked for by names that may hold any sign', () => {
  // The slash must not add a path segment, nor the ampersand begin another parameter: they become
  // `%2F` and `%26`.
  expect(pluginIconUrl(ACCOUNT, 'tea/pot', 'a&b')).toBe(
    'http://account.example:8080/plugins/icon/tea%2Fpot?app=a%26b',
  );
});

test('an agent is introduced by its title, or else by its description', () => {
  expect(agentListing(ACCOUNT, agent)).toMatchObject({
    description: 'Tea expert',
    category: null,
    imageUrl: 'http://account.example:8080/pictures/ada.png',
  });
  expect(agentListing(ACCOUNT, { ...agent, title: '' }).description).toBe('Knows every leaf.');
});

test('an app without a server has no picture', () => {
  expect(appListing(ACCOUNT, { ...plugin, apps: [] }, t).imageUrl).toBeNull();
});

describe('the list', () => {
  const listings = [
    agentListing(ACCOUNT, agent),
    skillListing(ACCOUNT, skill),
    appListing(ACCOUNT, { ...plugin, featured: false }, t),
    appListing(ACCOUNT, { ...plugin, slug: 'featured', featured: true }, t),
  ];
  // The predicate stands for a server that has only `s1`. The spread lets each case name just the
  // conditions it is about.
  const idsFor = (filter: Partial<typeof NO_MARKETPLACE_FILTER>) =>
    listings
      .filter((listing) =>
        matchesFilter(listing, { ...NO_MARKETPLACE_FILTER, ...filter }, ({ id }) => id === 's1'),
      )
      .map(({ id }) => id);

  test('is filtered by kind, category and what is installed', () => {
    expect(idsFor({})).toHaveLength(4);
    expect(idsFor({ kind: 'agent' })).toEqual(['a1']);
    expect(idsFor({ category: 'other' })).toEqual(['s1']);
    expect(idsFor({ installed: true })).toEqual(['s1']);
    expect(idsFor({ installed: true, kind: 'app' })).toEqual([]);
  });

  // 'ada' finds the agent by its name and the skill by its creator. 'expert data' finds nothing,
  // although the agent has both words: they are in different fields, and the query is looked for
  // as a whole.
  test.each([
    ['   ', 4],
    [' DATA ', 1],
    ['ada', 2],
    ['expert data', 0],
  ])('searched for "%s" gives %i', (query, count) => {
    expect(listings.filter((listing) => matchesQuery(listing, query))).toHaveLength(count);
  });

  test('begins with what is featured, then with what most have', () => {
    // The featured app leads although it counts as 0 installs; then come 900, 3 and 0. The list is
    // copied because `sort` works in place and the other tests share it.
    expect([...listings].sort(byPopularity).map(({ id }) => id)).toEqual([
      'featured',
      'a1',
      's1',
      plugin.slug,
    ]);
  });

  test('has every app once', () => {
    expect(appListings(ACCOUNT, t).map(({ id }) => id)).toEqual(
      MOBILE_PLUGINS.map(({ slug }) => slug),
    );
  });

  test('finds an app by the words that its user reads', async () => {
    // The language is loaded before its texts are asked for. An app's name isn't translated, so
    // the match has to come from its translated tagline.
    await loadLanguage('de');
    const german = appListings(ACCOUNT, textFor('de').t);
    expect(german.filter((app) => matchesQuery(app, 'termine')).map(({ id }) => id)).toEqual([
      'outlook-calendar',
    ]);
  });
});
