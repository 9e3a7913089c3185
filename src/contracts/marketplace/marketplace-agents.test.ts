/*
 * These tests pin what the agent marketplace decoders keep, drop and refuse, and how a home menu
 * is parsed. The detail decoder hands the menu back as it came, while the menu parser trims its
 * texts, and the shared `option` is built to show that difference. Refusals of a detail throw,
 * whereas the menu parser answers null.
 */
import { expect, test } from 'vitest';
import { parseAgentHome } from './agent-home';
import { decodeMarketplaceAgentDetail, decodeMarketplaceAgentPage } from './marketplace-agents';

const summary = {
  id: 'agent-1',
  name: 'Ada',
  title: 'Bookkeeper',
  description: 'Keeps the books.',
  creatorName: 'Quill',
  creatorAvatarUrl: null,
  category: 'productivity',
  team: 'finance',
  version: 3,
  installs: 120,
  featured: true,
  verified: false,
  avatarSeed: 'ada',
  avatarHue: null,
  avatarUrl: null,
  skillCount: 1,
  routineCount: 1,
  activeRoutineCount: 0,
  updatedAt: '2026-03-02T08:00:00.000Z',
};

const skill = { skillId: 's', versionId: 'v', slug: 'sums', name: 'Sums', version: 1 };
const routine = {
  name: 'Close the day',
  instruction: 'Add it up.',
  active: false,
  schedule: { kind: 'daily', time: '18:00' },
};
/**
 * The blank at the end of the label is deliberate: it must survive in a decoded detail and vanish
 * in a parsed menu.
 */
const option = {
  id: 'new_bill',
  label: 'New bill ',
  description: 'Write one',
  prompt: 'Write a bill.',
  icon: 'edit',
};
/**
 * `focused` is keyed by the id of a record type, so this menu is valid just together with the
 * `records` that declare `bill`.
 */
const home = { options: [option], focused: { bill: [option] } };
const records = {
  types: [
    {
      id: 'bill',
      label: 'Bill',
      plural: 'Bills',
      title: '{customer}',
      fields: [{ id: 'customer', label: 'Customer', kind: 'text' }],
    },
  ],
};
const plain = { ...summary, versionId: 'version-1', skills: [skill], routines: [routine] };
/**
 * The last member is unknown to the type and must still come through the decoder.
 */
const full = {
  ...plain,
  pending: false,
  cardUrl: null,
  memories: ['Bills are due in 14 days.'],
  integrations: [{ slug: 'mail', name: 'Mail' }],
  setup: { intro: 'Hello.', start: 'Begin.', questions: [] },
  workspaceOnly: true,
  ownBrowserSession: false,
  taskLimit: 8,
  home,
  records,
  fromNewerService: 1,
};

test('a detail passes as it came, but for unknown members of its skills and routines', () => {
  const noisy = { skills: [{ ...skill, x: 1 }], routines: [{ ...routine, x: 1 }] };
  expect(decodeMarketplaceAgentDetail({ ...full, ...noisy })).toStrictEqual(full);
  // Strict equality tells a missing member from one set to undefined, so the decoder may not add
  // the optional members that `plain` lacks.
  expect(decodeMarketplaceAgentDetail(plain)).toStrictEqual(plain);
});

// Each change spoils one aspect of the otherwise valid `full`. A home may be absent but not null,
// and a hue may be null but not absent.
test.each([
  ['13 memories', { memories: Array(13).fill('Yes.') }],
  ['a memory of blanks', { memories: [' '] }],
  ['a menu for a record type that is not declared', { records: undefined }],
  ['a home of null', { home: null }],
  ['a routine on one date', { routines: [{ ...routine, schedule: { kind: 'once' } }] }],
  ['no word on its hue', { avatarHue: undefined }],
])('no detail with %s', (_, change) => {
  expect(() => decodeMarketplaceAgentDetail({ ...full, ...change })).toThrow(
    'Invalid marketplace agent detail.',
  );
});

test('a page of agents keeps its own members only', () => {
  const page = { agents: [summary], nextCursor: null };
  // `total` is dropped here, unlike an unknown member at the top of a detail.
  expect(decodeMarketplaceAgentPage({ ...page, total: 1 })).toStrictEqual(page);
  expect(() => decodeMarketplaceAgentPage({ agents: [summary] })).toThrow(
    'Invalid agent marketplace response.',
  );
});

test('the texts of a home menu are trimmed', () => {
  const trimmed = { ...option, label: 'New bill' };
  expect(parseAgentHome(home)).toStrictEqual({ options: [trimmed], focused: { bill: [trimmed] } });
});

// The 13 options have distinct ids and labels, so their number alone is at fault. The look-alike
// labels differ just in outer blanks, which shows that labels are compared after trimming.
// `constructor` is a name that plain objects inherit, so a careless lookup in an icon table would
// find it.
test.each([
  ['no option', []],
  [
    '13 options',
    Array.from({ length: 13 }, (_, at) => ({ ...option, id: `o${at}`, label: `${at}` })),
  ],
  ['two labels that look alike', [option, { ...option, id: 'other', label: ' New bill' }]],
  ['an id in capitals', [{ ...option, id: 'New' }]],
  ['an unknown icon', [{ ...option, icon: 'constructor' }]],
])('no home menu with %s', (_, options) => {
  expect(parseAgentHome({ options })).toBeNull();
});
