/*
 * Tests how installed skills are decoded and sorted into groups. One complete skill is the base:
 * each case spreads it and spoils or renames single members, so a failure points to the member
 * that was changed.
 */
import { expect, test } from 'vitest';
import {
  assignedSkillCount,
  decodeInstalledSkills,
  type InstalledSkill,
  isBuiltInSkill,
  isRemovableSkill,
  userAssignedSkills,
} from './skills';

const skill: InstalledSkill = {
  skillId: 'skill-1',
  slug: 'sums',
  name: 'Sums',
  installedVersion: 1,
  availableVersion: 2,
  state: 'update-available',
  enabled: false,
  origin: 'local',
  description: 'Adds it up.',
  location: '/home/ada/skills/sums',
  problem: 'One file is missing.',
};

test('a list of skills loses what it cannot use, not the skill', () => {
  // "plain" keeps just the members that must be there, which is what should remain of a skill
  // whose optional members are all unusable.
  const { enabled, origin, description, location, problem, ...plain } = skill;
  // The values fail for different reasons: a wrong type, an unknown origin, text that is blank
  // once trimmed, and a length one above the limit of 1024.
  const odd = {
    enabled: 'yes',
    origin: 'plugin',
    description: ' '.repeat(3),
    location: 'a'.repeat(1025),
    problem: '',
  };
  // toStrictEqual also tells an absent member from one set to undefined, so the decoder has to
  // leave members out. The unknown "x" must go too.
  expect(
    decodeInstalledSkills([
      { ...skill, description: ' Adds it up. ', x: 1 },
      { ...skill, ...odd },
    ]),
  ).toStrictEqual([skill, plain]);
});

// Rows with two bad members pin the order of the checks: state comes before skillId, and slug
// before installedVersion.
test.each([
  ['Invalid installed skill list.', {}],
  ['Invalid installed skill.', [null]],
  ['Invalid state.', [{ ...skill, state: undefined, skillId: undefined }]],
  ['Invalid installed skill state.', [{ ...skill, state: 'gone', skillId: undefined }]],
  ['Invalid slug.', [{ ...skill, slug: null, installedVersion: '1' }]],
  ['Invalid availableVersion.', [{ ...skill, availableVersion: '2' }]],
])('%s', (message, value) => {
  expect(() => decodeInstalledSkills(value)).toThrow(message);
});

test('who put a skill there decides what may be done with it', () => {
  const own = { ...skill, name: 'b' };
  const folder = { ...skill, name: 'É', origin: 'workspace' } as const;
  const home = { ...skill, name: 'home', skillId: 'home:1' };
  const managed = { ...skill, name: 'managed', origin: 'managed' } as const;
  // Its origin is still "local"; the slug alone makes it built in.
  const hosting = { ...skill, name: 'hosting', slug: 'vosel-bot-site-hosting' };
  const skills = [managed, folder, home, own, hosting, { ...own, name: 'a' }];
  const names = (list: InstalledSkill[]) => list.map(({ name }) => name);
  expect(names(skills.filter(isBuiltInSkill))).toEqual(['managed', 'hosting']);
  expect(names(skills.filter(isRemovableSkill))).toEqual(['b', 'a']);
  expect(names(userAssignedSkills(skills))).toEqual(['a', 'b', 'É']);
  // Also three, but not the same three as above: this count takes "home" and leaves out the folder
  // skill "É".
  expect(assignedSkillCount(skills)).toBe(3);
});
