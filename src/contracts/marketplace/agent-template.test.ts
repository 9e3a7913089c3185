/*
 * Checks the decoding of a published template and the limits of a snapshot. A valid snapshot and a
 * detail built on it are the base, and each case changes single members. Many cases of the problem
 * test carry a second, later fault, so they also pin the order in which problems are reported. The
 * last test finds the exact size limit by padding the snapshot.
 */
import { expect, test } from 'vitest';
import {
  type AgentTemplateRoutine,
  type AgentTemplateSnapshot,
  agentTemplateSnapshotProblem,
  decodeAgentTemplateDetail,
  isAgentTemplateSnapshot,
} from './agent-template';

/**
 * The slug has capitals and a space, which only a marketplace skill may have; an embedded one must
 * fit the slug pattern.
 */
const marketplaceSkill = {
  kind: 'marketplace',
  skillId: 'skill-1',
  versionId: 'version-1',
  slug: 'Any Slug',
  name: 'Sums',
  version: 3,
} as const;
const embeddedSkill = {
  kind: 'embedded',
  slug: 'close-the-day',
  name: 'Close the day',
  markdown: '# Close\n\nAdd it up.',
} as const;
/**
 * This kind of schedule holds nested lists, which the decoder has to copy one by one.
 */
const routine = {
  name: 'Evening',
  instruction: 'Add it up.',
  active: true,
  schedule: {
    kind: 'advanced',
    months: [1, 7],
    days: { kind: 'days-of-week', days: [1, 5] },
    time: { kind: 'every', amount: 2, unit: 'hours' },
  },
} satisfies AgentTemplateRoutine;
const snapshot: AgentTemplateSnapshot = {
  name: 'Ada',
  title: ' ',
  description: 'Keeps the books.',
  avatarSeed: 'ada',
  avatarHue: 215,
  skills: [marketplaceSkill, embeddedSkill],
  routines: [routine],
};
const detail = {
  ...snapshot,
  id: 'aZ09_-aZ09_-aZ09_-aZ09',
  avatarUrl: null,
  creatorName: 'Quill',
  updatedAt: '2026-03-02T08:00:00.000Z',
};

test('a detail comes out clean', () => {
  const noisy = {
    ...detail,
    name: ' Ada ',
    cardUrl: 'https://a.test/card.png',
    skills: [
      { ...marketplaceSkill, x: 1 },
      { ...embeddedSkill, x: 1 },
    ],
    routines: [{ ...routine, x: 1 }],
  };
  // Spaces around the name go, the blank title becomes empty, and `cardUrl` and every `x` are
  // dropped.
  const decoded = decodeAgentTemplateDetail(noisy);
  expect(decoded).toStrictEqual({ ...detail, title: '' });
  // The input uses the same schedule object, so this shows that the result does not share it.
  expect(decoded.routines[0]?.schedule).not.toBe(routine.schedule);
});

// Undefined is not null: the picture and the hue must be stated, even if there is none.
test.each([
  ['an id of 21 characters', { id: detail.id.slice(1) }],
  ['no word on its picture', { avatarUrl: undefined }],
  ['no word on its hue', { avatarHue: undefined }],
  ['a routine on one date', { routines: [{ ...routine, schedule: { kind: 'once' } }] }],
  ['a skill of another kind', { skills: [{ ...embeddedSkill, kind: 'linked' }] }],
])('no template with %s', (_, change) => {
  expect(() => decodeAgentTemplateDetail({ ...detail, ...change })).toThrow(
    'Invalid agent template.',
  );
});

const embedded = (count: number) => Array(count).fill(embeddedSkill);
/**
 * "€" counts as one character but takes three UTF-8 bytes. Each skill is exactly at its length
 * limit of 65,536 yet takes 196,608 bytes, so six of them exceed 1,000,000 bytes and five would
 * not.
 */
const longSkill = { ...embeddedSkill, markdown: '€'.repeat(65_536) };

// In "noInstructions" the 2001 spaces are also too long, but blank text is reported first. In
// "localSkills" the 9 + 11 = 20 skills stay within 32, while 11 embedded ones exceed 10.
test.each([
  ['name', { name: '  ', title: 'a'.repeat(121) }],
  ['title', { title: 'a'.repeat(121) }],
  ['noInstructions', { description: ' '.repeat(2001) }],
  ['instructions', { description: 'a'.repeat(2001), avatarSeed: '' }],
  ['avatar', { avatarHue: 1 }],
  ['skills', { skills: embedded(33) }],
  ['localSkills', { skills: [...Array(9).fill(marketplaceSkill), ...embedded(11)] }],
  ['skill', { skills: [{ ...embeddedSkill, slug: 'Close' }], routines: Array(65).fill(routine) }],
  ['routines', { routines: Array(65).fill({ ...routine, name: '' }) }],
  ['routine', { routines: [{ ...routine, instruction: ' ' }] }],
  ['tooLarge', { skills: Array(6).fill(longSkill) }],
])('the first problem is "%s"', (kind, change) => {
  // The cast is needed because some rows break the type on purpose, so that the checks meet values
  // the compiler would refuse.
  const changed = { ...snapshot, ...change } as AgentTemplateSnapshot;
  expect(agentTemplateSnapshotProblem(changed)?.kind).toBe(kind);
  expect(isAgentTemplateSnapshot(changed)).toBe(false);
});

test('the largest snapshot that can be published', () => {
  // The bytes left once the snapshot and an empty `x` are counted. `length` equals the size here
  // because the snapshot is plain ASCII.
  const space = 1_000_000 - JSON.stringify({ ...snapshot, x: '' }).length;
  // "€" fills three bytes, so `bytes - 3` letters complete the size. Counting characters instead
  // of bytes would let the second case pass.
  const sized = (bytes: number) => ({ ...snapshot, x: `€${'a'.repeat(bytes - 3)}` });
  expect(agentTemplateSnapshotProblem(sized(space))).toBeNull();
  expect(agentTemplateSnapshotProblem(sized(space + 1))).toEqual({ kind: 'tooLarge' });
});
