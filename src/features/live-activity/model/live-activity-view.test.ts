/*
 * Builds presentations from sample server states, turns them into lock screen props with
 * `liveActivityView`, and checks texts, rows and buttons. The buttons' links are read back with
 * the key that signed them, so the expectations see the action that a press would carry. The last
 * tests cover how props are cut down to size and how file names are made.
 */
import { describe, expect, test } from 'vitest';
import { redactText } from '#/base/redact-text';
import type { DynamicIslandPresentation } from '#/contracts/desktop/dynamic-island';
import { UI_CONFIRM_ACTION_QUESTION_ID } from '#/contracts/question-blocks/ui-block-spec';
import type { LiveActivityProps } from '#/native/live-activity';
import {
  english,
  islandText,
  sampleAgent,
  sampleApproval,
  samplePrompt,
} from '../testing/sample-runtime';
import {
  createDynamicIslandPresentation,
  type DynamicIslandServerState,
  type PendingApproval,
} from './dynamic-island-presentation';
import { emptyServerState } from './dynamic-island-runtime';
import { liveActivityFileName, liveActivityQuobaFile } from './live-activity-file-names';
import { fitLiveActivityProps } from './live-activity-props';
import { LIVE_ACTIVITY_LIST_URL, readLiveActivityLink } from './live-activity-urls';
import { liveActivityView, type UnreadAgent } from './live-activity-view';

const KEY = new Uint8Array(32).fill(1);

/**
 * `changes` replaces whole fields: a case that passes `agents` no longer has the sample agent `a`.
 */
const present = (changes: Partial<DynamicIslandServerState>): DynamicIslandPresentation =>
  createDynamicIslandPresentation(
    { ...emptyServerState('studio'), agents: [sampleAgent('a')], ...changes },
    islandText,
  );

function view(
  presentation: DynamicIslandPresentation,
  unreadAgents: UnreadAgent[] = [],
): LiveActivityProps {
  const props = liveActivityView(presentation, {
    t: english,
    agentColor: (seed) => `colour of ${seed}`,
    redact: redactText,
    avatar: (serverId, { id }, mood) => `${serverId} ${id} ${mood}`,
    unreadAgents,
    actionKey: KEY,
  });
  if (!props) throw new Error('Nothing is shown.');
  return props;
}

/**
 * A link whose signature did not fit would turn up here as `list`, without an action.
 */
const actionsOf = ({ buttons }: LiveActivityProps) =>
  buttons.map(({ url }) => readLiveActivityLink(url, () => KEY));

const approval = (changes: Partial<PendingApproval>) =>
  view(present({ pendingApprovals: new Map([['a', [sampleApproval('a', changes)]]]) }));

describe('an approval', () => {
  test('can be given where the whole command is shown', () => {
    // With its white space collapsed the command has 5 + 135 = 140 characters, one fewer than the
    // 141 that are refused below. The raw text has 143, so the limit applies to what is shown.
    const props = approval({ command: `echo   ${'x'.repeat(135)}\n`, reason: 'To see' });
    expect(props).toMatchObject({
      title: 'Run a command?',
      detail: `echo ${'x'.repeat(135)}`,
      detailLines: 4,
      detailMarkdown: false,
      avatar: 'studio a waiting',
    });
    expect(props.buttons.map(({ prominent }) => prominent)).toEqual([false, true]);
    // The link carries the raw command, with its three spaces and the line break, because a press
    // is later compared with the command of the waiting approval.
    expect(actionsOf(props)).toMatchObject([
      { action: { decision: 'decline', requestId: 'r1' } },
      { action: { decision: 'accept' }, command: `echo   ${'x'.repeat(135)}\n` },
    ]);
  });

  // In these cases the user would decide on something other than what the screen shows, so the
  // button to accept is missing. 141 characters are cut to 139 and an ellipsis, a secret is
  // masked, the sign U+202E is spelled out, and 200 line breaks shrink to one space. A truncated
  // command is refused although its text looks complete.
  test.each([
    ['a command that is too long', { command: 'x'.repeat(141) }, `${'x'.repeat(139)}…`],
    ['a secret', { command: 'login --token=abc123' }, 'login --token=•••'],
    [
      'a sign that turns around what follows',
      { command: 'open \u202Efdp.sh' },
      'open U+202Efdp.sh',
    ],
    [
      'a line that looks like part of a comment',
      { command: `npm test # writes to${'\n'.repeat(200)}/tmp/report.sh` },
      'npm test # writes to /tmp/report.sh',
    ],
    ['a part of the command', { truncated: true }, 'npm run build'],
    ['a change of files', { kind: 'file-change', command: null, reason: '**So**' }, '**So**'],
  ] as const)('can only be refused for %s', (_, changes, detail) => {
    const props = approval(changes);
    expect(props.detail).toBe(detail);
    // This searches all props, the links included: a command that redaction changes must not get
    // into the link of the decline button either.
    expect(JSON.stringify(props)).not.toContain('abc123');
    expect(actionsOf(props)).toMatchObject([{ action: { decision: 'decline' } }]);
  });
});

describe('a question', () => {
  const options = (...labels: string[]) => ({
    options: labels.map((label) => ({ label, description: '' })),
  });
  // Each object is laid over the first question of the sample, so `{}` asks that question
  // unchanged.
  const ask = (...questions: object[]) => {
    const prompt = samplePrompt('a', 1);
    const [sample] = prompt.questions;
    const asked = questions.map((question) => ({
      ...sample,
      ...question,
    })) as typeof prompt.questions;
    return view(present({ pendingPrompts: new Map([['a', [{ ...prompt, questions: asked }]]]) }));
  };

  test('is answered with the whole text of a button', () => {
    const long = 'An answer of more than thirty';
    const props = ask(options(long, 'No'));
    expect(props.buttons).toMatchObject([
      { label: 'An answer of more than …', prominent: true },
      { label: 'No', prominent: false },
    ]);
    // The label is cut to 24 characters, ellipsis included, but the answer in the link keeps all
    // 29.
    expect(actionsOf(props)[0]).toMatchObject({ action: { answers: { q: [long] } } });
  });

  // The header becomes the title, and a question that begins with the same line loses it in the
  // detail. If nothing is left, a general sentence stands in. `Sail` is just the start of a longer
  // line, so there the question stays whole.
  test.each([
    ['Sail today?', 'Sail today?', 'A has a question for you.'],
    ['Sail today?', 'Sail today?\n\nIt will *rain*.', 'It will *rain*.'],
    ['Sail', 'Sail today?', 'Sail today?'],
  ])('says %s only once', (header, question, detail) => {
    expect(ask({ header, question })).toMatchObject({ title: header, detail });
  });

  // The two long answers differ in their 31st character, which a cut label no longer shows, so
  // nobody could tell the buttons apart.
  test.each([
    ['four options', [options('1', '2', '3', '4')]],
    ['none', [{}]],
    ['a second question', [options('1'), options('1')]],
    ['a secret answer', [{ ...options('1'), isSecret: true }]],
    ['a secret in an answer', [options('Use --token=abc123', 'No')]],
    ['answers that look the same', [options(`${'x'.repeat(30)}1`, `${'x'.repeat(30)}2`)]],
    [
      'an answer that not everybody may give',
      [{ ...options('1'), id: UI_CONFIRM_ACTION_QUESTION_ID }],
    ],
  ])('has no buttons with %s', (_, questions) => {
    expect(ask(...questions).buttons).toEqual([]);
  });
});

describe('unread replies', () => {
  const createdAt = '2026-05-02T00:00:00Z';
  const message = { id: 'm1', author: 'agent', body: 'Done', time: createdAt, createdAt } as const;
  const presentation = present({
    unreadReplies: new Map([['a', 2]]),
    liveMessages: new Map([['a', [message]]]),
  });
  const unread = (serverId: string, id: string, count: number): UnreadAgent => ({
    ...sampleAgent(id),
    serverId,
    count,
  });
  // Two servers have an agent `a`, and the one on `home` has the highest count. Sorting by count,
  // or finding the shown agent by its id alone, would put the wrong one first.
  const five = [
    unread('home', 'a', 9),
    unread('home', 'b', 1),
    unread('studio', 'a', 2),
    unread('home', 'c', 3),
    unread('home', 'd', 1),
  ];

  test('of one agent lead to its chat', () => {
    expect(view(presentation, [unread('studio', 'a', 2)])).toMatchObject({
      title: 'A',
      detail: 'Done',
      compact: '2',
      compactTint: 'colour of a',
      footer: '2 unread replies',
      tapUrl: 'vosel-bot://live-activity?server=studio&agent=a',
      agents: [],
      agentCount: 0,
    });
  });

  test('of several begin with the shown one, also where another server knows its id', () => {
    const props = view(presentation, five);
    expect(props).toMatchObject({
      compactTint: '#FFFFFF',
      tapUrl: LIVE_ACTIVITY_LIST_URL,
      agentCount: 5,
      moreLabel: '3 more chats',
    });
    // After the shown agent the counts go down: 9, 3, 1. `b` and `d` both have 1; the sort is
    // stable, so `b` stays ahead and `d` falls outside the four entries.
    expect(props.agents.map(({ avatar }) => avatar)).toEqual([
      'studio a responded',
      'home a responded',
      'home c responded',
      'home b responded',
    ]);
    expect(view(presentation, five.slice(0, 3))).toMatchObject({ agentCount: 3, moreLabel: '' });
  });
});

test('agents at work have a row each', () => {
  // Fifty letters fit the title, while a row cuts the name to 39 and an ellipsis.
  const agents = ['a', 'b'].map((id) => sampleAgent(id, { name: id.repeat(50) }));
  const activeTurns = new Map(agents.map(({ id }) => [id, 't1']));
  const props = view(present({ agents, activeTurns }));
  expect(props).toMatchObject({ title: 'a'.repeat(50), compact: '2', compactTint: '#FFFFFF' });
  expect(props.rows).toEqual(
    ['a', 'b'].map((id) => ({ name: `${id.repeat(39)}…`, text: 'Working' })),
  );
});

test('a failure names its agent and leads to its details', () => {
  // The turn in the link comes from `failedTurns`, so the details belong to the turn that failed.
  const props = view(present({ failedTurns: new Map([['a', 't1']]) }));
  expect(props).toMatchObject({ title: 'A: Could not finish', compactTint: '#FF453A' });
  expect(actionsOf(props)).toMatchObject([{ action: { type: 'open-failure', turnId: 't1' } }]);
});

test('what is too large loses its rows first, then its buttons', () => {
  const props = approval({});
  const rows = [{ name: 'A', text: 'x'.repeat(2000) }];
  // Props that fit come back as the same object, not as a copy.
  expect(fitLiveActivityProps(props)).toBe(props);
  expect(fitLiveActivityProps({ ...props, rows })).toEqual(props);
  // Three bytes each.
  const detail = '長'.repeat(1000);
  // The detail alone takes 3000 bytes, so dropping rows and buttons is not enough and it is
  // emptied as well.
  expect(fitLiveActivityProps({ ...props, rows, detail })).toEqual({
    ...props,
    buttons: [],
    detail: '',
  });
});

test('file names have no signs that a file system may not take', () => {
  // Other signs become their code point in hex between underscores: a space gives `_20_`, a dot
  // `_2e_`. The underscore is escaped too, so that text which looks like an escape cannot be
  // mistaken for one. The hyphen joins the parts.
  expect(liveActivityFileName(['srv 1', 'a.b'])).toBe('srv_20_1-a_2e_b');
  expect(liveActivityFileName(['a_', '😀'])).toBe('a_5f_-_1f600_');
  // A missing part leaves its place empty, hence the two hyphens in a row.
  expect(liveActivityQuobaFile('seed', null, 'waiting')).toBe('avatar-quoba-seed--waiting.png');
});
