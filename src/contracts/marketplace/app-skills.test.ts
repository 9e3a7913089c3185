/*
 * Checks the decoders for app skills and for the notice of a catalog update: which members they
 * keep, which message a fault gives, and which fault is reported first.
 */
import { expect, test } from 'vitest';
import { decodeAppSkillSummary, decodeCatalogUpdateNotice } from './app-skills';

const skill = {
  id: 'app:tool',
  slug: 'tool',
  name: 'Tool',
  description: 'Helps.',
  category: 'web-access',
  version: 2,
  enabled: true,
  hasRequirements: false,
  replacedByHomeSkill: false,
};

test('the id of an app skill follows from its slug', () => {
  // The given id "app:other" is ignored in favour of "app:" and the slug "tool".
  expect(decodeAppSkillSummary({ ...skill, id: 'app:other', x: 1 })).toStrictEqual(skill);
});

// Each skill has a second fault, which is found later.
test.each([
  ['Invalid app skill category.', { category: 'constructor', slug: 1 }],
  ['Invalid slug.', { slug: 1, enabled: 1 }],
  ['Invalid app skill slug.', { slug: '-tool', enabled: 1 }],
  ['Invalid app skill state.', { hasRequirements: undefined, name: 1 }],
  ['Invalid name.', { name: 1, version: '2' }],
])('%s', (message, change) => {
  // "constructor" would pass as a category if the check looked for it among the members an object
  // inherits.
  expect(() => decodeAppSkillSummary({ ...skill, ...change })).toThrow(message);
});

test('what an update of the catalog changed', () => {
  const agent = {
    id: 'agent-1',
    name: 'Ada',
    templateUpdated: true,
    skillsUpdated: 2,
    instructionsBackup: null,
  };
  const retired = [{ id: 'agent-2', name: 'Bob' }];
  const notice = { agents: [{ ...agent, x: 1 }], retired };
  expect(decodeCatalogUpdateNotice(notice)).toStrictEqual({ agents: [agent], retired });
  // A null list leaves the member out entirely; the strict comparison would not accept `retired:
  // undefined`.
  expect(decodeCatalogUpdateNotice({ ...notice, retired: null })).toStrictEqual({
    agents: [agent],
  });
  // Unlike a missing list, a bad entry inside one is an error, and an undefined backup does not
  // count as null.
  for (const change of [
    { retired: [{}] },
    { agents: [{ ...agent, instructionsBackup: undefined }] },
  ]) {
    expect(() => decodeCatalogUpdateNotice({ ...notice, ...change })).toThrow(
      'Invalid update notice.',
    );
  }
});
