/*
 * Drives the share reducer through whole sequences of actions and compares the state they end in.
 * Most tests start from a share that is being read; the one about waiting builds its own start.
 * Where an action must be ignored, some tests compare with toBe, because the reducer then has to
 * return the very same object. The last group checks the choice of the first agent, which is a
 * plain function beside the reducer.
 */
import { describe, expect, test } from 'vitest';
import {
  initialShareFlow,
  preselectedTarget,
  type ShareFlowAction,
  type ShareFlowState,
  shareFlow,
} from './share-flow';
import type { InboxShare, ShareItem } from './share-types';

const target = { serverId: 'studio', agentId: 'ada' };

/**
 * The address is null even for a ready file: the reducer judges content by the state alone.
 */
const item = (state: ShareItem['state']): ShareItem => ({
  state,
  uri: null,
  name: 'a.pdf',
  mimeType: 'application/pdf',
  size: 1,
});

const shareOf = (text: string, ...items: ShareItem[]): InboxShare => ({
  id: '1',
  text,
  items,
  suggestedAgentId: null,
  suggestedServerId: null,
  discard: async () => {},
});

const share = shareOf('Look');

/**
 * Folds the actions over a flow that is already reading share "1", so each list has to begin with
 * what can happen in that state.
 */
const run = (...actions: ShareFlowAction[]): ShareFlowState =>
  actions.reduce(shareFlow, initialShareFlow('1', false));

test('a share goes to the agent that the user chose, with the text as edited', () => {
  const chosen: ShareFlowAction[] = [
    { type: 'read', share },
    { type: 'edit', text: 'Look here' },
    { type: 'select', target },
    { type: 'send' },
  ];
  // The edited text goes along, while the share itself keeps its own text "Look".
  expect(run(...chosen)).toEqual({ status: 'handing-off', share, target, text: 'Look here' });
  // Once the handoff has begun, a cancel comes too late and changes nothing.
  expect(run(...chosen, { type: 'cancel' })).toMatchObject({ status: 'handing-off' });
  expect(run(...chosen, { type: 'handed' })).toEqual({ status: 'done', share, target });
  // A retry starts over from the share: both the chosen agent and the edit "Look here" are lost.
  expect(run(...chosen, { type: 'handoff-failed' }, { type: 'retry' })).toEqual({
    status: 'choosing',
    share,
    target: null,
    text: 'Look',
  });
});

// One ready file is enough, even beside one that is too large. Blanks alone do not count as text.
test.each<[string, InboxShare | null, Partial<ShareFlowState>]>([
  ['text', shareOf('a'), { status: 'choosing' }],
  ['a file', shareOf('', item('too-large'), item('ready')), { status: 'choosing' }],
  ['only blanks', shareOf('   '), { status: 'failed', reason: 'empty' }],
  [
    'only a file that is too large',
    shareOf('', item('too-large')),
    { status: 'failed', reason: 'empty' },
  ],
  ['nothing', null, { status: 'failed', reason: 'unreadable', share: null }],
])('a share that holds %s', (_, read, state) => {
  expect(run({ type: 'read', share: read })).toMatchObject(state);
});

test('nothing is sent before an agent is chosen', () => {
  const before = run({ type: 'read', share });
  // The same object has to come back, not an equal copy.
  expect(shareFlow(before, { type: 'send' })).toBe(before);
});

test('a share that may not be read yet waits', () => {
  const waiting = initialShareFlow(null, true);
  // Even a finished read is dropped while the flow waits; "ready" has to come first.
  expect(shareFlow(waiting, { type: 'read', share })).toBe(waiting);
  expect(shareFlow(waiting, { type: 'ready' })).toEqual({ status: 'reading', shareId: null });
});

test('a cancelled share takes nothing but the next one', () => {
  const cancelled = run({ type: 'read', share }, { type: 'cancel' });
  expect(cancelled).toEqual({ status: 'cancelled', share });
  // Cancelled before anything was read, so there is no share to keep.
  expect(run({ type: 'cancel' })).toEqual({ status: 'cancelled', share: null });
  expect(shareFlow(cancelled, { type: 'read', share })).toBe(cancelled);
  expect(shareFlow(cancelled, { type: 'replace', shareId: '2' })).toEqual({
    status: 'reading',
    shareId: '2',
  });
});

describe('the agent that is chosen first', () => {
  // "ada" exists on two servers, with "home" listed first, so the order of this list decides where
  // no server is active.
  const agents = [
    { id: 'ada', serverId: 'home' },
    { id: 'ada', serverId: 'studio' },
    { id: 'bo', serverId: 'home' },
  ];
  const last = { serverId: 'home', agentId: 'bo' };

  // The inputs are the suggested agent, the last target, the agents, the active server and, in
  // some cases, the suggested server. With "bo" picked on "studio", the "bo" on "home" must not
  // step in: the target is null and the suggestion counts as missing. With "cy", which nobody is
  // called, the last target "home/bo" is used, yet the suggestion is still reported as missing.
  test.each<[string, Parameters<typeof preselectedTarget>, string | null, boolean]>([
    ['is on the active server', ['ada', last, agents, 'studio'], 'studio/ada', false],
    ['is the first of that name', ['ada', last, agents, null], 'home/ada', false],
    [
      'is on the server that was picked',
      ['ada', null, agents, 'home', 'studio'],
      'studio/ada',
      false,
    ],
    ['is never its namesake', ['bo', null, agents, 'studio', 'studio'], null, true],
    ['is the last one', [null, last, agents, 'studio'], 'home/bo', false],
    ['is the last one where the picked one is gone', ['cy', last, agents, 'home'], 'home/bo', true],
    ['is nobody who is gone', [null, { ...last, serverId: 'studio' }, agents, 'home'], null, false],
  ])('%s', (_, input, chosen, missingSuggestion) => {
    // A null target passes through the && as null, which is what the cases without an agent
    // expect.
    const result = preselectedTarget(...input);
    expect(result.target && `${result.target.serverId}/${result.target.agentId}`).toBe(chosen);
    expect(result.missingSuggestion).toBe(missingSuggestion);
  });
});
