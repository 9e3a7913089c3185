/*
 * Checks which paths have a codec outside the protocol versions, and how flags widen the answers
 * of such a codec. The codecs are called directly with made-up answers, once without flags and
 * once with all of them, so the difference shows which members are optional. Refusals are expected
 * to stay plain even with the flags set.
 */
import { expect, test } from 'vitest';
import { samplePage } from '../../conversation/testing/sample-events';
import { AGENT_TASKS_CODECS, AGENT_TASKS_ROUTES } from '../features/agents/agent-tasks-v1';
import { optionalRouteCodec, teamSideRouteCodec } from './optional-routes';

const FLAGS = {
  historyExtent: true,
  channelAttention: true,
  agentTaskUiBlocks: true,
  uiBlocksV2: true,
};

test.each([
  ['/v1/channels', true],
  ['/v1/channels/read?x=1', true],
  ['/v1/storage/usage', true],
  ['/v1/agent-tasks/list', true],
  ['/v1/agent-tasks/list/', false],
  ['/v1/agents', false],
  ['/v1/agents/mira/messages', false],
])('%s has a codec of its own: %s', (path, expected) => {
  // Features in the map are found by their exact path, so the trailing slash in
  // '/v1/agent-tasks/list/' is enough to miss.
  expect(teamSideRouteCodec(path) !== null).toBe(expected);
});

test('a query does not change the codec', () => {
  const codec = AGENT_TASKS_CODECS.get(AGENT_TASKS_ROUTES.read);
  expect(optionalRouteCodec(`${AGENT_TASKS_ROUTES.read}?x=1`)).toBe(codec);
});

test('the conversation of a task gets its question blocks back, but not that of a refusal', () => {
  const path = AGENT_TASKS_ROUTES.read;
  const { agentId, threadId, activeTurnId, revision, messages } = samplePage;
  const conversation = { agentId, threadId, activeTurnId, revision, messages };
  const codec = teamSideRouteCodec(path);
  const blocksOf = (answer: unknown) =>
    (answer as typeof conversation).messages.map((message) => message.uiBlock);
  // The raw answer holds the block both times; only the flags decide whether it is put back.
  expect(blocksOf(codec?.response(path, 200, conversation))).toEqual([undefined]);
  expect(blocksOf(codec?.response(path, 200, conversation, FLAGS))).toEqual([messages[0]?.uiBlock]);
  expect(codec?.response(path, 409, { error: 'No.', messages }, FLAGS)).toEqual({ error: 'No.' });
});

test('the read of a channel tells how far its history goes, as far as that is asked for', () => {
  const path = '/v1/channels/read';
  const codec = teamSideRouteCodec(path);
  const page = {
    channel: {
      id: 'channel-1',
      name: 'Release',
      title: '',
      instructions: '',
      members: [],
      leadAgentId: null,
      archived: false,
      revision: 1,
      createdAt: '2026-03-01T08:00:00.000Z',
    },
    messages: [],
    tasks: [],
    olderCursor: null,
    throughSequence: 0,
  };
  const withExtent = { ...page, olderCount: 3 };
  expect(codec?.response(path, 200, withExtent, FLAGS)).toEqual(withExtent);
  expect(codec?.response(path, 200, withExtent)).toEqual(page);
  // The extent of a refusal is never read, so even a count of -1 causes no error and is simply
  // left out.
  expect(codec?.response(path, 404, { error: 'No.', olderCount: -1 }, FLAGS)).toEqual({
    error: 'No.',
  });
});
