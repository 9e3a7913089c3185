/*
 * These tests pin the decoders for marketplace skills and the query string of a listing. A bad
 * `verified` mark costs a skill its mark but not its place, while other faults refuse the whole
 * answer. Strict equality matters throughout, since it tells a removed member from one left as
 * undefined.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  decodeMarketplaceSkillDetail,
  decodeMarketplaceSkillPage,
  isMarketplaceSkillSummary,
  type MarketplaceSkillDetail,
  type MarketplaceSkillSummary,
  marketplaceQueryParams,
} from './marketplace-skills';

/**
 * `Required` makes the compiler demand the optional members too, so the presence test below covers
 * them, and a member added to the type must be added here.
 */
const summary: Required<MarketplaceSkillSummary> = {
  id: 'skill-1',
  slug: 'sums',
  name: 'Sums',
  description: 'Adds it up.',
  category: 'data-analytics',
  creatorName: 'Quill',
  creatorAvatarUrl: null,
  version: 3,
  installs: 1200,
  featured: false,
  iconUrl: null,
  updatedAt: '2026-03-02T08:00:00.000Z',
  verified: false,
};
const detail: Required<MarketplaceSkillDetail> = {
  ...summary,
  requires: { python: [{ package: 'pillow', version: '12.0' }], programs: ['ffmpeg'] },
  source: { kind: 'upstream', license: 'MIT', repository: 'octo/sums', commit: 'abc' },
  versionId: 'version-3',
  bundleSha256: '0'.repeat(64),
  instructions: '# Sums',
  examplePrompt: 'Add up my receipts.',
  cardUrl: null,
  files: ['SKILL.md'],
};

test('a page keeps its skills whole, but for a mark that vouches for nothing', () => {
  expect(fieldPresence(isMarketplaceSkillSummary, summary)).toEqual({
    accepted: true,
    mayBeAbsent: ['creatorAvatarUrl', 'verified'],
    mayBeNull: ['creatorAvatarUrl', 'iconUrl'],
  });
  const { verified, ...unmarked } = summary;
  const skills = [
    { ...summary, x: 1 },
    { ...summary, verified: 'yes' },
  ];
  // Unknown members survive inside a skill but not on the page: `x` stays, `total` goes.
  expect(decodeMarketplaceSkillPage({ skills, nextCursor: null, total: 2 })).toStrictEqual({
    skills: [{ ...summary, x: 1 }, unmarked],
    nextCursor: null,
  });
  expect(() => decodeMarketplaceSkillPage({ skills })).toThrow(
    'Invalid skill marketplace response.',
  );
});

test('a full detail passes', () => {
  expect(decodeMarketplaceSkillDetail({ ...detail, x: 1 })).toStrictEqual({ ...detail, x: 1 });
});

// The example is one character above the limit of 1000. `constructor` is inherited by plain
// objects, so it catches a program check that looks names up carelessly.
test.each([
  ['a long example', { examplePrompt: 'a'.repeat(1001) }],
  ['an unknown source', { source: { ...detail.source, kind: 'copy' } }],
  ['requirements of null', { requires: null }],
  ['a program that no host installs', { requires: { programs: ['constructor'] } }],
])('no detail with %s', (_, change) => {
  expect(() => decodeMarketplaceSkillDetail({ ...detail, ...change })).toThrow(
    'Invalid skill detail response.',
  );
});

test('the parameters of a listing have a fixed order, and the empty ones are left out', () => {
  const all = { limit: 20, cursor: 'c', sort: 'installs', query: 'a b', category: 'coding' };
  // `verified=false` is sent, because asking for unverified skills differs from not asking.
  expect(`${marketplaceQueryParams({ ...all, featured: true, verified: false })}`).toBe(
    'query=a+b&category=coding&featured=true&verified=false&sort=installs&cursor=c&limit=20',
  );
  // Here a false `featured` and a limit of 0 count as not given.
  expect(`${marketplaceQueryParams({ query: '', featured: false, limit: 0 })}`).toBe('');
});
