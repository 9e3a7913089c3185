/*
 * Runs the layers of versions 4 to 7 side by side to show where they differ: in the providers and
 * models that a new agent may have, in the members that they carry, and in the version that their
 * errors name. Expected lists follow the order of `VERSIONS`, oldest first.
 */
import { expect, test } from 'vitest';
import { samplePage } from '../../conversation/testing/sample-events';
import * as v1 from '../v1/testing/sample-records';
import { V4_LAYERS } from './v4-current';
import { V5_LAYERS } from './v5-current';
import { V6_LAYERS } from './v6-current';
import { V7_LAYERS } from './v7-current';
import { toWireAgentKeys } from './wire-agent-keys';

const OPTIONS = { preserveSemanticTags: true, agentCreateModel: true };
/**
 * The order matters: version `n` stands at index `n - 4`, so version 7 is found at 3.
 */
const VERSIONS = [V4_LAYERS, V5_LAYERS, V6_LAYERS, V7_LAYERS];
const agent = {
  name: 'Mira',
  description: '',
  avatarSeed: 'mira',
  avatarHue: 30,
  initialMessage: 'Hello',
};

/** For each version from 4 to 7, whether it does not throw. */
function whoAccepts(act: (layers: (typeof VERSIONS)[number]) => unknown): boolean[] {
  // Any throw counts as a refusal, a failed `expect` inside `act` too, so a request that comes
  // back changed is not accepted.
  return VERSIONS.map((layers) => {
    try {
      act(layers);
      return true;
    } catch {
      return false;
    }
  });
}

// A model has at most 160 characters, so 161 are refused everywhere. `x,effort=high` needs the
// comma and the equals sign, which the pattern allows from version 6 on; `acp` is known from
// version 5 on.
test.each([
  ['opencode', 'x', [true, true, true, true]],
  ['acp', 'x', [false, true, true, true]],
  ['cursor', 'x', [false, false, true, true]],
  ['muse', 'x', [false, false, false, true]],
  ['provider-of-tomorrow', 'x', [false, false, false, false]],
  ['claude', 'x:1/[2m]', [true, true, true, true]],
  ['claude', 'x,effort=high', [false, false, true, true]],
  ['claude', '-x', [false, false, false, false]],
  ['claude', 'x'.repeat(161), [false, false, false, false]],
])('a new agent may run %s with %s: versions 4 to 7 say %j', (provider, model, accepted) => {
  const body = { ...agent, provider, model };
  const accepts = whoAccepts(({ webRtc }) =>
    expect(webRtc.encodeRequest('POST', '/v1/agents', body, OPTIONS)).toEqual(body),
  );
  expect(accepts).toEqual(accepted);
});

test('each version carries what it brought', () => {
  const path = '/v1/agents/mira/messages';
  const body = { text: 'Hello', timezone: 'Europe/Berlin', clientMessageId: 'message-1' };
  const wirePage = toWireAgentKeys(samplePage);
  const known = VERSIONS.map(({ webRtc }) => {
    const request = webRtc.encodeRequest('POST', path, body, OPTIONS);
    const page = webRtc.decodeResponse('GET', '/v1/agents/a/conversation-page', 200, wirePage);
    const [message] = (page as typeof samplePage).messages;
    return {
      timezone: 'timezone' in request,
      plan: message?.plan !== undefined,
      sender: message?.senderMember !== undefined,
      subagents: message?.subagents !== undefined,
    };
  });
  // Version 4 drops the timezone and the sender without refusing the request or the page. Versions
  // 5 and 6 agree here, and 7 adds the subagents.
  const plain = { timezone: false, plan: true, sender: false, subagents: false };
  const withSender = { ...plain, timezone: true, sender: true };
  expect(known).toEqual([plain, withSender, withSender, { ...withSender, subagents: true }]);
});

test.each([4, 5, 6, 7])('version %i frames its events and names itself in failures', (version) => {
  const { webRtc } = VERSIONS[version - 4] as (typeof VERSIONS)[number];
  const payload = { type: 'queue-changed', snapshot: v1.queue };
  const frame = webRtc.createEvent(3, payload, OPTIONS);
  // The frame's own `version` is 2 for all four protocol versions.
  expect(frame).toEqual({ version: 2, type: 'event', sequence: 3, payload });
  expect(webRtc.decodeEvent(frame)).toMatchObject({
    status: 'known',
    event: { snapshot: { agentId: 'bot-1' } },
  });
  expect(() => webRtc.createEvent(3, { type: 'new' })).toThrow(
    `Invalid Team protocol v${version} event.`,
  );
  expect(() => webRtc.decodeResponse('POST', '/v1/agents/profile/save', 200, null)).toThrow(
    `Invalid profile v${version} response.`,
  );
});
