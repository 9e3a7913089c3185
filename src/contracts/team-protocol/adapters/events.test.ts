/*
 * Sends events through the encoding and decoding of the protocol and compares what comes out. An
 * event is first offered to the decoders of the optional features; if none claims it, it travels
 * as the payload of a version 8 event, and reading follows the same two paths. The tests go from
 * whole sample events to payloads with newer values, then to unknown and malformed ones, and end
 * with what each side refuses.
 */
import { expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { sampleEvents } from '../../conversation/testing/sample-events';
import * as v1 from '../v1/testing/sample-records';
import { optionalTeamEvent, optionalTeamEventToCurrent } from './optional-events';
import { createTeamProtocolV8Event, decodeTeamProtocolV8CurrentEvent } from './v8-webrtc';
import { toWireAgentKeys } from './wire-agent-keys';

/** What a host says to a phone that understands everything. */
const EVERYTHING = {
  preserveSemanticTags: true,
  preserveBrowserSecrets: true,
  browserSignIn: true,
  promptMultiSelect: true,
  contextUsage: true,
  subagents: true,
  uiBlocks: 'v2',
} as const;

/**
 * The envelope has a version number of its own, 2, although the version 8 decoder reads it. The
 * sequence can be fixed because each test decodes its frames independently.
 */
const frame = (payload: unknown) => ({ version: 2, type: 'event', sequence: 1, payload }) as const;

/** As a peer reads an event. */
function read(payload: unknown): unknown {
  // Null means that no optional feature claims the payload, and only then is it put in a frame. A
  // malformed event of an optional feature throws here instead of giving a status.
  const optional = optionalTeamEvent(payload, { agentTaskUiBlocks: true, uiBlocksV2: true });
  if (optional !== null) return optionalTeamEventToCurrent(optional);
  const outcome = decodeTeamProtocolV8CurrentEvent(frame(payload));
  // An event that is not known comes back as its bare status, so a test can compare the result
  // with 'unknown' or 'invalid'.
  return outcome.status === 'known' ? outcome.event : outcome.status;
}

/** A mark that does not hold is not sent, and a task's conversation has no subagents. */
const asSent = (event: { type: string }) =>
  JSON.parse(JSON.stringify(event), (key, member) => {
    // A reviver that returns undefined deletes the key, at any depth. The trip through JSON also
    // removes members that are undefined, as sending would.
    const isLeftOut =
      key === 'multiSelect' || (key === 'subagents' && event.type === 'agent-task-conversation');
    return isLeftOut ? undefined : member;
  });

test.each(sampleEvents)('$type survives the road', (event) => {
  const optional = optionalTeamEvent(event, { agentTaskUiBlocks: true, uiBlocksV2: true });
  // The keys are converted for the wire only on this path; an optional event is sent as its
  // decoder returned it.
  const payload =
    optional ?? createTeamProtocolV8Event(1, toWireAgentKeys(event), EVERYTHING).payload;
  expect(read(payload)).toEqual(asSent(event));
});

const PROVIDER = 'provider-of-tomorrow';
const choice = { provider: PROVIDER, model: 'x' };
const knownChoice = { provider: 'claude', model: 'x' };
const question = { ...v1.promptQuestion, multiSelect: true };

test.each([
  [
    'an agent with a backup model of a newer provider',
    {
      type: 'bots-changed',
      bots: [{ ...v1.bot, backupModels: { automatic: true, order: [choice] } }],
    },
    { type: 'agents-changed', agents: [{ id: 'bot-1' }] },
  ],
  [
    'a model that reached its limit, beside one of a newer provider,',
    {
      type: 'runtime-snapshot',
      snapshot: { ...v1.runtimeSnapshot, usageLimitedModels: [choice, knownChoice] },
    },
    { snapshot: { usageLimitedModels: [knownChoice] } },
  ],
  [
    'an error of a newer provider',
    { type: 'error', code: 'x', message: 'No.', provider: PROVIDER },
    { type: 'error', message: 'No.' },
  ],
  [
    'a turn with an origin of tomorrow',
    { type: 'turn-started', botId: 'a', threadId: 't', turnId: 'u', origin: 'workflow' },
    { type: 'turn-started', agentId: 'a' },
  ],
  [
    'a reason to take the browser over, and a secret',
    {
      type: 'browser-takeover-requested',
      request: {
        ...v1.takeover,
        reason: 'sign-in-blocked',
        secret: { method: 'otp', digits: 6, origin: 'https://a.example' },
      },
    },
    { request: { agentId: 'bot-1', reason: 'sign-in-blocked', secret: { method: 'otp' } } },
  ],
  [
    'a question with several answers',
    { type: 'prompt', requestId: 1, botId: 'a', threadId: 't', turnId: 'u', questions: [question] },
    { type: 'prompt', questions: [{ multiSelect: true }] },
  ],
  [
    'how full a context is',
    {
      type: 'runtime-snapshot',
      snapshot: {
        ...v1.runtimeSnapshot,
        contextStates: [{ botId: 'bot-1', threadId: 't', usage: null, compaction: null }],
      },
    },
    { snapshot: { contextStates: [{ agentId: 'bot-1' }] } },
  ],
  [
    'a turn that ended quietly',
    { type: 'quiet-turn-completed', agentId: 'a', threadId: 't', turnId: 'u', status: 'completed' },
    { type: 'turn-completed', quiet: true, agentId: 'a' },
  ],
])('%s arrives', (_, payload, event) => {
  // Only the members named in the expectation are compared, but lists must have the same length.
  // So a usageLimitedModels list with knownChoice alone proves that the choice of the newer
  // provider was dropped and did not spoil the snapshot.
  expect(read(payload)).toMatchObject(event);
});

// Unknown stands for a type, a shape or a provider that this client has no name for; invalid
// stands for a known type with contents that break its rules.
test.each([
  ['a type that this client does not know', { type: 'new' }, 'unknown'],
  ['a list', [], 'unknown'],
  ['a payload without a type', { kind: 'status' }, 'unknown'],
  [
    'the limit of a provider that this client cannot name',
    { type: 'usage-limit-reached', botId: 'a', provider: PROVIDER, resetsAt: null, agentCount: 1 },
    'unknown',
  ],
  ['a malformed event', { type: 'status', status: 5 }, 'invalid'],
  ['progress that tells nothing', { type: 'turn-progress', botId: 'a' }, 'invalid'],
  [
    'a conversation with a malformed plan',
    { type: 'conversation', snapshot: { ...v1.snapshot, messages: [{ ...v1.message, plan: 1 }] } },
    'invalid',
  ],
])('%s is told apart: %j is %s', (_, payload, status) => {
  expect(read(payload)).toBe(status);
});

test('a snapshot of countless takeovers does not hold the phone up', () => {
  const pendingBrowserTakeovers = Array.from({ length: 10_000 }, (_, requestId) => ({
    ...v1.takeover,
    requestId,
  }));
  const snapshot = { ...v1.runtimeSnapshot, pendingBrowserTakeovers };
  const started = ownTime();
  expect(read({ type: 'runtime-snapshot', snapshot })).toBe('invalid');
  // The refusal alone would not show a slow check of the 10,000 entries, so the time spent is
  // limited as well.
  expect(ownTime() - started).toBeLessThan(500);
});

test('a frame that is no event is invalid', () => {
  // An acknowledgement is another type of frame and has no payload, so the outcome is a status
  // without an event.
  const ack = { version: 2, type: 'event-ack', throughSequence: 1 } as const;
  expect(decodeTeamProtocolV8CurrentEvent(ack)).toEqual({ status: 'invalid' });
});

test('a malformed event of an optional feature does not pass as another one', () => {
  // The channel decoder owns this type and must throw for bad contents. If it returned null, the
  // payload would go on to the decoders after it and could end up as an event of no optional
  // feature.
  expect(() => optionalTeamEvent({ type: 'channels-changed', channelId: 'a' })).toThrow(
    'Invalid channel event.',
  );
});

test('no frame is made of an event that the version cannot carry', () => {
  // Writing is stricter than reading: the same unknown type gives the status 'unknown' when read,
  // but throws here.
  expect(() => createTeamProtocolV8Event(1, { type: 'new' })).toThrow(
    'Invalid Team protocol v8 event.',
  );
});
