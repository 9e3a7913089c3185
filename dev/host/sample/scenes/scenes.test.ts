/*
 * Runs scenes against a started platform and answers them through a signed-in phone, as a person
 * would. The first test starts each scene in a thread and in a channel, waits for both requests
 * and settles them. The second uses requests that the sample host already has. All tests share one
 * platform and one phone, so each looks only at the requests that concern it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../../platform';
import { HOSTS } from '../../../sample/hosts';
import { AgentTasks } from '../../agents/state/agent-tasks';
import { AppPhone } from '../../app-phone';

const { hostId } = HOSTS.studio;
let platform: DevelopmentPlatform;
let phone: AppPhone;

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, hostId);
  // Tried again until it succeeds, as the host may not be reachable at once.
  await vi.waitFor(() => phone.connect());
});

afterAll(async () => {
  // The phone goes first, while the platform it is connected to still runs.
  await phone.peer.dispose();
  await platform.close();
});

type Waiting = 'prompts' | 'approvals' | 'takeovers';

/**
 * The list in which a request waits, and the path that settles it.
 */
const PROMPT: [Waiting, string] = ['prompts', '/v1/prompts/respond'];
const APPROVAL: [Waiting, string] = ['approvals', '/v1/approvals/respond'];
const TAKEOVER: [Waiting, string] = ['takeovers', '/v1/browser-takeovers/respond'];

/** The same request wherever the agent works; its thread tells where that is. */
test.each<[scene: string, waits: [Waiting, string], answer: object]>([
  ['questions', PROMPT, { answers: { seats: ['Twelve'], pin: ['gull feather'] } }],
  ['private', PROMPT, { answers: { pin: ['gull feather'] } }],
  ['form', PROMPT, { answers: {} }],
  ['confirm', PROMPT, { answers: { action: ['Leave them'] } }],
  ['cut', APPROVAL, { decision: 'decline' }],
  ['code', TAKEOVER, { decision: 'complete' }],
])(
  'an agent asks in a thread and in a channel: "%s"',
  async (scene, [list, path], answer) => {
    const state = platform.hosts.get(hostId)?.state;
    if (!state) throw new Error('The host is not running.');
    // The sample host has requests waiting from the start, so these are noted before the scene
    // begins.
    const known = new Set(state.requests[list].map(({ requestId }) => requestId));
    const { facts, conversation } = state.of(AgentTasks).start('chinatsu', { text: scene });
    const command = { type: 'send', channelId: 'standup', text: scene, attachmentDraftIds: [] };
    const recipient = { recipientAgentId: 'priya', replyToMessageId: null, operationId: scene };
    await phone.call('POST', '/v1/channels/commands', { body: { ...command, ...recipient } });

    // Reads the list anew at each call, which is what lets the waiting below notice new requests.
    const asked = () => state.requests[list].filter(({ requestId }) => !known.has(requestId));
    await vi.waitFor(() => expect(asked()).toHaveLength(2));
    expect(asked().map(({ threadId }) => threadId)).toEqual(
      expect.arrayContaining([conversation.threadId, 'standup-priya']),
    );
    // The filter has made a list of its own, so settling a request does not disturb the loop.
    for (const { requestId } of asked())
      await phone.call('POST', path, { body: { requestId, ...answer } });
    await vi.waitFor(() => expect(facts.outcome).toBe('completed'));
    // The secret is searched for in the whole thread, not only in the last reply. This matters for
    // the two scenes that are given a PIN.
    expect(JSON.stringify(conversation.messages)).not.toContain('gull feather');
  },
  30_000,
);

test('an agent that has asked for several things waits for all of them', async () => {
  const requests = platform.hosts.get(hostId)?.state.requests;
  const waiting = () =>
    [...(requests?.approvals ?? []), ...(requests?.prompts ?? [])]
      .filter(({ threadId }) => threadId === 'festival-priya')
      .map(({ requestId }) => requestId);
  const before = waiting();
  expect(before).toHaveLength(5);
  const settle = (requestId: unknown) =>
    phone.call('POST', '/v1/approvals/respond', { body: { requestId, decision: 'accept' } });
  // Approvals are listed first, so the first id fits the path for approvals. The other four must
  // still wait, in the same order.
  await settle(before[0]);
  expect(waiting()).toEqual(before.slice(1));
});
