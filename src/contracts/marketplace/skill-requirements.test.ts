/*
 * These tests pin which requirements a skill may state, how those of several skills merge, and how
 * answers about installed tools are decoded. The fixtures are valid on their own, and cases
 * replace single members of them. Identity is checked where a decoder must return its input, and
 * strict equality where a member must be truly absent.
 */
import { expect, test } from 'vitest';
import {
  decodeRemoteSkillRequirementStatus,
  decodeRequirementsInstallJob,
  decodeSkillRequirementProgress,
  decodeSkillRequirementStatus,
  decodeUnusedAgentTools,
} from './skill-requirement-status';
import {
  isSkillRequirements,
  mergeSkillRequirements,
  SKILL_PROGRAMS,
  type SkillRequirements,
  skillRequiresNothing,
} from './skill-requirements';

const key = {
  name: 'SHOP_KEY',
  label: 'Shop key',
  docsUrl: 'https://shop.test/keys',
  optional: true,
};
/**
 * The names and versions are chosen at the edge of what is allowed: an underscore, a scoped Node
 * package, and a version with both a prerelease and a build part.
 */
const needs: Required<SkillRequirements> = {
  python: [{ package: 'pillow_simd', version: '1.0' }],
  node: [{ package: '@types/node', version: '24.1.0-rc.1+b2' }],
  programs: [...SKILL_PROGRAMS],
  keys: [key],
};

// Undefined counts as no list, but null is refused. A package called `--global` must fail because
// a package manager would read it as an option and not as a name.
test.each([
  ['everything', {}, true],
  ['nothing', { python: undefined, node: undefined, programs: undefined, keys: undefined }, true],
  ['a list of null', { python: null }, false],
  ['33 packages', { python: Array(33).fill(needs.python[0]) }, false],
  ['a package that is an option', { node: [{ package: '--global', version: '1' }] }, false],
  ['a version with a blank', { node: [{ package: 'a', version: '1 2' }] }, false],
  ['12 programs', { programs: [...SKILL_PROGRAMS, 'deno'] }, false],
  ['9 keys', { keys: Array(9).fill(key) }, false],
  ['a key in small letters', { keys: [{ ...key, name: 'shop' }] }, false],
  ['a page without https', { keys: [{ ...key, docsUrl: 'http://shop.test' }] }, false],
])('a skill may need %s: %s', (_, change, accepted) => {
  expect(isSkillRequirements({ ...needs, ...change })).toBe(accepted);
});

test('what several skills need together', () => {
  // Python treats `Pillow-SIMD` and `pillow_simd` as one package, since case and the kind of
  // separator do not count there. Node names are compared exactly, so `Lodash` and `lodash` stay
  // two.
  const other: SkillRequirements = {
    python: [{ package: 'Pillow-SIMD', version: '2.0' }],
    node: [
      { package: 'Lodash', version: '4' },
      { package: 'lodash', version: '4' },
    ],
    programs: ['wget', 'ffmpeg'],
    keys: [
      { name: 'SHOP_KEY', label: 'Another label' },
      { name: 'B', label: 'B' },
    ],
  };
  // The first mention wins: version 1.0 stays and 2.0 is dropped, and the key keeps its first
  // label and page. A key is optional just as long as no skill demands it; the second mention does
  // not call it optional, so the merged one is required. Skills of null are skipped.
  expect(
    mergeSkillRequirements([null, { python: needs.python, keys: [key] }, other]),
  ).toStrictEqual({
    python: needs.python,
    node: other.node,
    programs: other.programs,
    keys: [
      { ...key, optional: false },
      { name: 'B', label: 'B' },
    ],
  });
  // Lists without entries leave no key behind, not even one set to undefined.
  expect(mergeSkillRequirements([{ python: [] }, undefined])).toStrictEqual({});
  expect([null, { python: [] }, needs].map(skillRequiresNothing)).toEqual([true, true, false]);
});

const ffmpeg = { program: 'ffmpeg', installed: true, command: null, manual: false, version: '8.0' };
const status = {
  python: [{ package: 'pillow', version: '12.0', installed: false }],
  node: [],
  programs: [ffmpeg],
  keys: [{ name: 'SHOP_KEY', label: 'Shop key', saved: true, optional: false }],
  ready: false,
  error: null,
};

test('a newer host may know more programs', () => {
  const newer = { ...status, programs: [{ ...ffmpeg, program: 'nova' }, ffmpeg] };
  // `toBe` demands the same object, so the strict decoder may not copy.
  expect(decodeSkillRequirementStatus(status)).toBe(status);
  expect(() => decodeSkillRequirementStatus(newer)).toThrow('Invalid skill requirement response.');
  expect(decodeRemoteSkillRequirementStatus(newer)).toStrictEqual(status);
  // Leniency covers unknown programs alone: a known one without its `command` still fails, and so
  // does a list of null.
  for (const programs of [[{ ...ffmpeg, command: undefined }], null]) {
    expect(() => decodeRemoteSkillRequirementStatus({ ...status, programs })).toThrow(
      'Invalid skill requirement response.',
    );
  }
});

test('an install never gets further than its end', () => {
  const item = { kind: 'python', name: 'pillow' };
  const job = { state: 'running', done: 1, total: 2, item, error: null, status };
  const { status: _, ...early } = job;
  // The item's unknown `x` must be gone, while the nested status comes through unchanged.
  expect(decodeRequirementsInstallJob({ ...job, item: { ...item, x: 1 } })).toStrictEqual(job);
  // `early` has no status at all, and strict equality would notice a `status` of undefined in the
  // result.
  expect(decodeRequirementsInstallJob(early)).toStrictEqual(early);
  expect(() => decodeRequirementsInstallJob({ ...job, item: undefined })).toThrow(
    'Invalid requirements install response.',
  );

  // The end itself is a valid point, with 2 of 2 done, and an empty id passes because the guard
  // sets just an upper length.
  const progress = { progressId: '', done: 2, total: 2, item: null };
  expect(decodeSkillRequirementProgress(progress)).toStrictEqual(progress);
  // In turn: more done than there is to do, a count that is no integer, and an id one character
  // above the limit of 64.
  for (const change of [{ total: 1 }, { done: 1.5 }, { progressId: 'a'.repeat(65) }]) {
    expect(() => decodeSkillRequirementProgress({ ...progress, ...change })).toThrow(
      'Invalid skill requirement progress.',
    );
  }
});

test('at most 100 unused tools of a kind', () => {
  // The same name 100 times passes, so the list is limited in length but not checked for repeats.
  const tools = { known: true, python: Array(100).fill('pillow'), node: [] };
  expect(decodeUnusedAgentTools(tools)).toEqual(tools);
  expect(() => decodeUnusedAgentTools({ ...tools, python: Array(101).fill('pillow') })).toThrow(
    'Invalid agent tools response.',
  );
});
