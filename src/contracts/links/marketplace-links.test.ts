import { expect, test } from 'vitest';
import {
  createMarketplaceShareUrl,
  createVoselBotMarketplaceUrl,
  createWebAppMarketplacePath,
  type MarketplaceListingRef,
  marketplaceListingFromWebAppSearch,
  VOSEL_BOT_MARKETPLACE_ORIGIN as ORIGIN,
  parseMarketplaceUrl,
} from './marketplace-links';

const AGENT = '0b1c2d3e-4f50-6172-8394-a5b6c7d8e9f0';

test.each<[string, MarketplaceListingRef, string]>([
  ['an agent', { kind: 'agent', id: AGENT }, `agents/${AGENT}`],
  ['a skill', { kind: 'skill', id: 'notes' }, 'skills/notes'],
  [
    'one version of a skill',
    { kind: 'skill', id: 'notes', versionId: 'v_2' },
    'skills/notes?versionId=v_2',
  ],
])('each form of a link leads back to %s', (_, listing, path) => {
  expect(createVoselBotMarketplaceUrl(listing)).toBe(`vosel-bot://marketplace/${path}`);
  expect(createMarketplaceShareUrl(listing)).toBe(`${ORIGIN}/marketplace/${path}`);
  expect(parseMarketplaceUrl(`vosel-bot://marketplace/${path}`)).toEqual(listing);
  expect(parseMarketplaceUrl(`${ORIGIN}/marketplace/${path}`)).toEqual(listing);
  const [, search = ''] = createWebAppMarketplacePath(listing).split('?');
  expect(marketplaceListingFromWebAppSearch(search)).toEqual(listing);
});

test.each([
  `${ORIGIN}/marketplace/agents/${AGENT.toUpperCase()}`,
  `${ORIGIN}/marketplace/skills/notes/`,
  `${ORIGIN}/marketplace/skills`,
  `${ORIGIN}/marketplace/apps/notes`,
  `${ORIGIN}/marketplace/skills/notes?versionId=`,
  `${ORIGIN}/marketplace/skills/notes?versionId=1&versionId=2`,
  `${ORIGIN}/marketplace/skills/notes?ref=mail`,
  `${ORIGIN}/marketplace/skills/notes?&`,
  `${ORIGIN}/marketplace/skills/notes#top`,
  `${ORIGIN}.evil.example/marketplace/skills/notes`,
  'vosel-bot://user@marketplace/skills/notes',
  'vosel-bot://marketplace:1/skills/notes',
  'http://localhost:3000/marketplace/skills/notes',
  'notes',
])('%s is no marketplace link', (url) => {
  expect(() => parseMarketplaceUrl(url)).toThrow('The Dovik Marketplace link is invalid.');
});

test('a link that is shared from a developer’s own server names it', () => {
  const listing = { kind: 'skill', id: 'notes' } as const;
  const shared = createMarketplaceShareUrl(listing, 'http://localhost:3000');
  expect(shared).toBe('http://localhost:3000/marketplace/skills/notes');
  expect(() => createMarketplaceShareUrl(listing, 'http://localhost:3000/')).toThrow('origin');
  expect(() => createVoselBotMarketplaceUrl({ ...listing, versionId: '' })).toThrow('version');
});

test.each([
  [`marketplaceAgent=${AGENT}&marketplaceSkill=notes`, 'agent'],
  ['marketplaceAgent=wrong&marketplaceSkill=notes', 'skill'],
  ['marketplaceSkill=notes&versionId=1&versionId=1', undefined],
  ['other=notes', undefined],
])('the query %s names a listing of the kind %s', (search, kind) => {
  expect(marketplaceListingFromWebAppSearch(search)?.kind).toBe(kind);
});
