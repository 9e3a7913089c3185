/*
 * Tests both ways an agent comes in, from a list and from an event, along with its preview, its
 * time label, the changes sent back and the unread counts. Most cases start from one valid agent
 * and alter a field.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import {
  decodeAgent,
  decodeAgentSummaries,
  decodeConversationReads,
  formatUpdatedAt,
  projectAgent,
  remoteAgentOf,
  updateAgentPayload,
} from './agent-records';
import {
  isAgentStartPromptMessage,
  SETUP_ASSISTANT,
  SKIPPED_SETUP_START,
} from './agent-start-prompts';

/**
 * Exactly the fields that `decodeAgent` insists on.
 */
const LISTED = {
  id: 'a1',
  name: 'Ada',
  title: 'Researcher',
  description: '',
  preview: 'Done.',
  updatedAt: null,
  avatarSeed: 'ada',
  avatarHue: null,
};

// Each row holds what is sent on top of `LISTED`, and what remains of it. `toStrictEqual` also
// fails on a key that holds undefined, so a field left out must be absent altogether.
test.each<[string, object, object]>([
  ['a known provider', { provider: 'codex' }, { provider: 'codex' }],
  ['a provider newer than this app', { provider: 'nova' }, { foreignProvider: 'nova' }],
  ['a provider that is no id', { provider: 7 }, {}],
  ['a model that is no id', { model: '!' }, {}],
  ['an effort newer than this app', { reasoningEffort: 'utmost' }, {}],
  ['no folder', { workspacePath: '' }, {}],
  ['a photo that is no address', { avatarUrl: 7 }, {}],
  ['what this app does not keep', { threadId: 't1' }, {}],
])('an agent with %s can be used', (_, sent, kept) => {
  expect(decodeAgent({ ...LISTED, ...sent })).toStrictEqual({
    ...LISTED,
    avatarUrl: null,
    ...kept,
  });
});

test('an agent without what every screen needs is refused', () => {
  const { avatarHue, ...withoutHue } = LISTED;
  const invalid = 'The server returned an invalid agent.';
  // A null hue is fine, but a missing one is not. One bad agent refuses the whole list, though the
  // first is valid.
  for (const agent of [null, [], withoutHue, { ...LISTED, avatarHue: 31 }]) {
    expect(() => decodeAgentSummaries([LISTED, agent])).toThrow(invalid);
  }
  expect(() => decodeAgentSummaries({})).toThrow('The server returned an invalid agent list.');
});

test('an agent from an event looks as it does in the list', () => {
  const sent = { ...LISTED, avatarUrl: null, threadId: 't1' };
  // One known provider and one unknown, as both ways must sort them alike. `threadId` passes
  // `remoteAgentOf` and is dropped by `projectAgent`.
  for (const provider of ['codex', 'nova']) {
    expect(projectAgent('s1', remoteAgentOf({ ...sent, provider }))).toStrictEqual(
      projectAgent('s1', decodeAgent({ ...sent, provider })),
    );
  }
});

// Forty letters of the prompt are enough to hide the preview, also with spaces around them; 39 are
// shown as they are.
test.each([
  ['a start prompt cut short', `  ${SKIPPED_SETUP_START.slice(0, 40)} `, ''],
  ['fewer letters of it', SKIPPED_SETUP_START.slice(0, 39), SKIPPED_SETUP_START.slice(0, 39)],
])('%s as preview', (_, preview, shown) => {
  expect(projectAgent('s1', decodeAgent({ ...LISTED, preview })).preview).toBe(shown);
});

test('only what stands as the words of the user is a start prompt', () => {
  const text = `Hello. ${SETUP_ASSISTANT}`;
  expect(isAgentStartPromptMessage({ author: 'user', text })).toBe(true);
  expect(isAgentStartPromptMessage({ author: 'assistant', text })).toBe(false);
});

test('a change sends what is cleared, and nothing that stays', () => {
  const update = { agentId: 'a1', avatarHue: null, name: '', title: undefined };
  // The order of the keys comes from the list of update keys, not from the update, where the hue
  // stands first.
  expect(JSON.stringify(updateAgentPayload(update))).toBe(
    '{"agentId":"a1","name":"","avatarHue":null}',
  );
});

test('unread counts are kept for any id', () => {
  // `JSON.parse` makes `__proto__` a key like any other, while an object literal would set the
  // prototype.
  const reads = decodeConversationReads(JSON.parse('{"__proto__":{"unreadCount":2,"extra":1}}'));
  expect(Object.entries(reads)).toEqual([['__proto__', { unreadCount: 2 }]]);
});

// 2 ** 53 is one more than the largest safe integer.
test.each([-1, 1.5, 2 ** 53, '1', null])('an unread count of %s is refused', (unreadCount) => {
  expect(() => decodeConversationReads({ a1: { unreadCount } })).toThrow(
    'The server returned an invalid read state.',
  );
});

test('the label of an agent is as short as its age allows', () => {
  const { format } = textFor('en');
  const now = new Date();
  const lastYear = new Date(now.getFullYear() - 1, 5, 3).toISOString();
  expect(formatUpdatedAt(now.toISOString(), format)).toMatch(/^\d\d:\d\d/);
  expect(formatUpdatedAt(lastYear, format)).toBe(`Jun 3, ${now.getFullYear() - 1}`);
  // Seen from a day later, the same moment gets a date in place of a clock time.
  const tomorrow = now.getTime() + 24 * 60 * 60_000;
  expect(formatUpdatedAt(now.toISOString(), format, tomorrow)).not.toMatch(/:/);
  for (const time of [null, undefined, '', 'not a date']) {
    expect(formatUpdatedAt(time, format)).toBe('');
  }
});
