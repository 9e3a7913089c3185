/*
 * Covers what the island may show, what it may send back and how its preference is applied. One
 * complete presentation for each mode has to pass, and the refused ones are mostly built from the
 * same parts with one thing wrong. The later tables do the same for actions and preferences, then
 * check the visibility of hosts and the compact height.
 */
import { expect, test } from 'vitest';
import {
  type DynamicIslandPresentation,
  IDLE_DYNAMIC_ISLAND_PRESENTATION,
  isDynamicIslandAction,
  isDynamicIslandPresentation,
} from './dynamic-island';
import {
  DEFAULT_DYNAMIC_ISLAND_PREFERENCE,
  dynamicIslandCompactHeight,
  isDynamicIslandPreference,
  isDynamicIslandServerVisible,
} from './dynamic-island-preference';

const agent = {
  id: 'mira',
  name: 'Mira',
  avatarSeed: 'mira:2',
  avatarHue: null,
  avatarUrl: null,
};
const work = { agent, task: 'Writing the notes', turnId: null };
/**
 * A negative request id is valid; the refused cases below show that the limit is exactness, not
 * sign.
 */
const item = { requestId: -42, agent, title: 'Which branch?', detail: null };
/**
 * As many paths as a list may hold: three pass here, and a fourth is refused below.
 */
const paths = ['/a', '/b', '/c'];
/**
 * `as const` makes the empty `write` list readonly; the cases that use this approval spell out
 * `permissions` again.
 */
const approval = {
  kind: 'permissions',
  command: null,
  cwd: null,
  reason: 'x'.repeat(600),
  grantRoot: null,
  permissions: { fileSystem: { read: paths, write: [] }, network: true },
} as const;

/**
 * The order matters: the refused cases below take the message by index 2 and the approval by index
 * 4, so a new entry belongs at the end. Several values sit on their limit, such as three agents at
 * work and 10,000 unread messages.
 */
const presentations: DynamicIslandPresentation[] = [
  IDLE_DYNAMIC_ISLAND_PRESENTATION,
  { serverId: 'host', mode: 'working', working: [work, work, work] },
  {
    serverId: 'host',
    mode: 'message',
    unreadCount: 10_000,
    message: { agent, messageId: 'm', text: 'Done.', createdAt: '2026-03-01T08:00:00.000Z' },
  },
  {
    serverId: 'host',
    mode: 'question',
    item: {
      ...item,
      questions: [
        {
          id: 'branch',
          header: 'Branch',
          question: 'Which branch?',
          isSecret: false,
          options: [{ label: 'main', description: 'The tested one' }],
        },
      ],
    },
    remainingCount: 0,
  },
  {
    serverId: 'host',
    mode: 'approval',
    item: {
      ...item,
      truncated: true,
      approval: {
        ...approval,
        permissions: { fileSystem: { read: paths, write: [] }, network: true },
      },
    },
    remainingCount: 1,
  },
  { serverId: 'host', mode: 'takeover', item },
  { serverId: 'host', mode: 'failed', item: { turnId: 't', agent, title: 'Failed', detail: null } },
];

test.each(presentations)('a full presentation passes: $mode', (presentation) => {
  expect(isDynamicIslandPresentation(presentation)).toBe(true);
  expect(isDynamicIslandPresentation({ ...presentation, serverId: '' })).toBe(false);
});

// 2 ** 53 is the first whole number past the range in which JavaScript keeps integers exact.
// `detail` may be null, as in `item`, but not undefined. `constructor` is a name that plain
// objects inherit, so a careless lookup of the mode would find something.
test.each([
  ['four agents at work', { mode: 'working', working: [work, work, work, work] }],
  ['too many unread', { ...presentations[2], unreadCount: 10_001 }],
  ['no detail', { mode: 'takeover', item: { ...item, detail: undefined } }],
  ['an inexact number', { mode: 'takeover', item: { ...item, requestId: 2 ** 53 } }],
  [
    'four paths',
    {
      ...presentations[4],
      item: {
        ...item,
        truncated: false,
        approval: {
          ...approval,
          permissions: { fileSystem: { read: [], write: [...paths, '/d'] }, network: true },
        },
      },
    },
  ],
  ['an unknown mode', { mode: 'constructor' }],
])('refused: %s', (_, presentation) => {
  // The host is filled in here, so a row without one is refused for its own fault and not for a
  // missing `serverId`.
  expect(isDynamicIslandPresentation({ serverId: 'host', ...presentation })).toBe(false);
});

const target = { serverId: 'host', agentId: 'mira' };
// Each question takes exactly one answer: two or none are refused, and so is a set of answers
// without any question. A message of blanks counts as no message, and `open-agent` needs its
// target while `open-app` does not.
test.each([
  [{ type: 'open-app' }, true],
  [{ type: 'open-agent' }, false],
  [{ type: 'open-agent', ...target }, true],
  [{ type: 'send-message', ...target, text: 'Go on', clientMessageId: 'c' }, true],
  [{ type: 'send-message', ...target, text: '   ', clientMessageId: 'c' }, false],
  [{ type: 'dismiss-failure', ...target, turnId: 't' }, true],
  [{ type: 'respond-approval', ...target, requestId: 1, decision: 'accept' }, true],
  [{ type: 'respond-approval', ...target, requestId: 1, decision: 'maybe' }, false],
  [{ type: 'answer-prompt', ...target, requestId: 1, answers: { branch: ['main'] } }, true],
  [{ type: 'answer-prompt', ...target, requestId: 1, answers: { branch: ['a', 'b'] } }, false],
  [{ type: 'answer-prompt', ...target, requestId: 1, answers: { branch: [] } }, false],
  [{ type: 'answer-prompt', ...target, requestId: 1, answers: {} }, false],
])('action %o', (action, accepted) => {
  expect(isDynamicIslandAction(action)).toBe(accepted);
});

// 22 is within the range but off the step of 5; 135 is on the step but out of range. The widest
// and the lowest size pass together, so the bounds themselves are allowed.
test.each([
  [{}, true],
  [{ widthPercent: 22 }, false],
  [{ widthPercent: 130, heightPercent: 75 }, true],
  [{ widthPercent: 135 }, false],
  [{ serverVisibility: { '': true } }, false],
])('preference with %o', (change, accepted) => {
  const preference = { ...DEFAULT_DYNAMIC_ISLAND_PREFERENCE, ...change };
  expect(isDynamicIslandPreference(preference)).toBe(accepted);
});

test('a choice for a host goes before the choice for new ones', () => {
  const preference = { ...DEFAULT_DYNAMIC_ISLAND_PREFERENCE, serverVisibility: { host: false } };
  expect(isDynamicIslandServerVisible(preference, 'host')).toBe(false);
  // No choice was made for this host, so `newServersVisible` decides, although plain objects
  // inherit a property of that name.
  expect(isDynamicIslandServerVisible(preference, 'constructor')).toBe(true);
});

// Without a notch the height is a share of 32 pixels and may shrink to 24. With one of 37 it stops
// at 37 on the way down, and on the way up 46.25 is rounded to 46.
test.each([
  [undefined, 100, 32],
  [undefined, 75, 24],
  [37, 75, 37],
  [37, 125, 46],
])('the height over a notch of %s at %i %% is %i', (notch, percent, height) => {
  expect(dynamicIslandCompactHeight(notch, percent)).toBe(height);
});
