/*
 * Tests the marketplace catalog in two ways: against a development platform, with requests for
 * lists, single entries and missing ones, and against a fake request function that records the
 * path. The first group shares one platform, which starts before its tests and closes after them.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';
import {
  catalogFor,
  createMarketplaceCatalog,
  listMarketplaceAgents,
  listMarketplaceSkills,
  loadMarketplaceAgent,
  loadMarketplaceSkill,
} from './marketplace-catalog';

describe('with an account service', () => {
  let platform: DevelopmentPlatform;
  let apiUrl: string;

  beforeAll(async () => {
    platform = await startPlatform({});
    apiUrl = platform.accountOrigin;
  });
  afterAll(() => platform.close());

  test('lists are searched, narrowed to a category and sorted there', async () => {
    const found = await listMarketplaceAgents(apiUrl, { query: 'harbour master' });
    expect(found.agents.map(({ id }) => id)).toEqual(['harbour-master']);
    const { skills, nextCursor } = await listMarketplaceSkills(apiUrl, {
      category: 'design',
      sort: 'installs',
      limit: 2,
    });
    expect(skills).toHaveLength(2);
    expect(skills.every(({ category }) => category === 'design')).toBe(true);
    // A cursor shows that there are more design skills than the two asked for.
    expect(nextCursor).not.toBeNull();
  });

  test('every entry of the lists can be read in full', async () => {
    const { agents } = await listMarketplaceAgents(apiUrl, { query: 'a', limit: 100 });
    const { skills } = await listMarketplaceSkills(apiUrl, { query: 'a', limit: 100 });
    // Each list is limited to 100, so a sum above that needs entries from both.
    expect(agents.length + skills.length).toBeGreaterThan(100);
    // One entry that can't be read rejects the whole and fails the test.
    await Promise.all([
      ...agents.map(({ id }) => loadMarketplaceAgent(apiUrl, id)),
      ...skills.map(({ id }) => loadMarketplaceSkill(apiUrl, id)),
      runTeamEffect(catalogFor(apiUrl).templates.get('FerryGuide_Hamburg2027')),
    ]);
  });

  test('a skill is found by its short name, and then in the version that was bought', async () => {
    const options = { bySlug: true, versionId: 'tide-tables-3' };
    const skill = await loadMarketplaceSkill(apiUrl, 'tide-tables', options);
    expect(skill).toMatchObject({ id: 'tide-tables', versionId: 'tide-tables-3', version: 3 });
  });

  // The same missing id gives a different sentence for a marketplace agent than for a template.
  test('what is gone says so in words for people', async () => {
    const sentence = 'The marketplace could not be loaded. Try again.';
    await expect(loadMarketplaceAgent(apiUrl, 'gone')).rejects.toThrow(sentence);
    await expect(runTeamEffect(catalogFor(apiUrl).templates.get('gone'))).rejects.toThrow(
      'This agent could not be loaded from the marketplace.',
    );
  });
});

test('an id can’t lead to another address', async () => {
  // The answer is not ok, so the call below fails; what counts is the path recorded before that.
  const request = vi.fn(async (_path: string) => ({ response: { ok: false }, body: null }));
  const { agents } = createMarketplaceCatalog(request);
  await expect(runTeamEffect(agents.getVersion('../me?x=', 'a/b'))).rejects.toThrow();
  // Slash, question mark and equals sign are escaped, so each id stays one segment of the path and
  // can't begin a query.
  expect(request.mock.calls[0]?.[0]).toBe('/v1/marketplace/agents/..%2Fme%3Fx%3D/versions/a%2Fb');
});
