/*
 * Checks how the data of a notification becomes a target, and whether the open app then shows or
 * silences it. Both functions are called directly with made-up data.
 */
import { expect, test } from 'vitest';
import { SOUND_PREVIEW_KEY } from '#/contracts/hosts/notification-sounds';
import { notificationTarget, presentationOf } from './notification-taps';

const SILENT = { banner: false, list: false, sound: false };
const SHOWN = { banner: true, list: true, sound: true };
const mira = { serverId: 'studio', agentId: 'mira' };

// A server or thread that the data leaves out counts as a match, while one that differs, such as
// `launch` against `own`, gives SHOWN. The preview key is looked at before the target, so that row
// sounds although its chat is in front.
test.each([
  ['the chat in front is silent', mira, SILENT],
  ['so it is by the name of its thread', { ...mira, threadId: 'own' }, SILENT],
  ['so it is where the server is not named', { agentId: 'mira' }, SILENT],
  ['what its agent says in a channel', { ...mira, threadId: 'launch' }, SHOWN],
  ['an agent of the same id on another server', { ...mira, serverId: 'library' }, SHOWN],
  ['another agent', { ...mira, agentId: 'ada' }, SHOWN],
  ['no agent', { agentId: '' }, SHOWN],
  ['a sound to try', { ...mira, [SOUND_PREVIEW_KEY]: true }, { ...SILENT, sound: true }],
])('in the open app: %s', (_, data, expected) => {
  expect(presentationOf(data, { ...mira, threadId: 'own' })).toEqual(expected);
});

test('the first reply of a new agent is silent in its chat, whose thread is not known yet', () => {
  const data = { ...mira, threadId: 'own' };
  expect(presentationOf(data, { ...mira, threadId: null })).toEqual(SILENT);
});

test.each([
  ['only what is text counts', { agentId: 'mira', serverId: 3, threadId: '' }, 'mira'],
  ['without an agent, a tap leads nowhere', { agentId: '', serverId: 'studio' }, null],
  ['a notification without data', null, null],
])('%s', (_, data, agentId) => {
  // `&&` passes a null `agentId` on, so those rows expect null instead of a target.
  const target = agentId && { agentId, serverId: null, threadId: null };
  expect(notificationTarget(data)).toEqual(target);
});
