/*
 * Checks the dictation session in two ways: one test talks to a local platform over a real socket
 * and real time, the others replace the global WebSocket with a scripted one and run on fake
 * timers. There the test plays the service, message by message, and looks at what was sent, which
 * texts and failures were reported and whether the socket was closed. Constructing a session is
 * what fills `socket`, so `open` or `begin` has to run before a test speaks through it.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { bytesToBase64 } from '#/contracts/values/base64';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';

class ScriptedSocket {
  /**
   * The session puts its own handlers in place of these two as it is constructed.
   */
  onmessage = (_: { data: unknown }) => {};
  onclose = () => {};
  sent: { audio_base_64: string; commit: boolean }[] = [];
  isClosed = false;
  constructor(readonly address: string) {
    // The session makes its socket itself, so this is how a test gets hold of it.
    socket = this;
  }
  send(text: string) {
    this.sent.push(JSON.parse(text));
  }
  /**
   * Doesn't call `onclose`; a test that wants the event calls it by hand.
   */
  close() {
    this.isClosed = true;
  }
  say(type: string, more?: object) {
    this.onmessage({ data: JSON.stringify({ message_type: type, ...more }) });
  }
}

let socket: ScriptedSocket;
let platform: DevelopmentPlatform;
let ScribeRealtimeSession: typeof import('./scribe-realtime-session').ScribeRealtimeSession;
let client: typeof import('./elevenlabs');

beforeAll(async () => {
  platform = await startPlatform({});
  // The modules are loaded afresh after the variable is set, so that one which reads it while
  // loading gets the platform's origin. A static import would come too early, which is why only
  // types are taken that way.
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  ({ ScribeRealtimeSession } = await import('./scribe-realtime-session'));
  client = await import('./elevenlabs');
});
afterAll(() => platform.close());

const onText = vi.fn();
const onFailure = vi.fn();
beforeEach(() => void vi.resetAllMocks());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function open() {
  // Has to come before the constructor, which already starts the timer for the opening.
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', ScriptedSocket);
  return new ScribeRealtimeSession({ token: 'a+b', onText, onFailure });
}

/** The session, once the service is ready for it. */
function begin() {
  const session = open();
  socket.say('session_started');
  return session;
}

/**
 * Moving the clock by nothing still lets promise callbacks run, so a promise that is pending gives
 * false instead of holding up the test.
 */
const hasEnded = async (promise: Promise<void>) => {
  const done = vi.fn();
  void promise.then(done);
  await vi.advanceTimersByTimeAsync(0);
  return done.mock.calls.length > 0;
};

test('the service hears what is said, and a token works once', async () => {
  const token = await client.scribeToken('speech-key-good', new AbortController().signal);
  platform.switches.hearNext({ text: 'Put bread on the list' });
  const session = new ScribeRealtimeSession({ token, onText, onFailure });
  // 16,000 samples of 16 bits are 32,000 bytes, one second at the session's rate.
  const second = new Uint8Array(new Int16Array(16_000).fill(3000).buffer);
  session.append(bytesToBase64(second));
  await vi.waitFor(() => expect(onText).toHaveBeenCalledWith('Put bread on the list', false));
  await session.finish();
  expect(session.text).toBe('Put bread on the list');
  expect(onFailure).not.toHaveBeenCalled();
  // The same token again: the service refuses it, and the session reports that as an invalid key.
  new ScribeRealtimeSession({ token, onText, onFailure });
  await vi.waitFor(() => expect(onFailure).toHaveBeenCalledWith('invalid-key'));
});

test('sound from before the start is sent after it, the latest hundred pieces', async () => {
  const session = open();
  expect(socket.address).toMatch(
    /realtime\?model_id=scribe_v2_realtime&audio_format=pcm_16000&commit_strategy=vad&token=a%2Bb$/,
  );
  // 101 pieces, 0 to 100, are one more than the session keeps, so piece 0 is dropped. After the
  // start come 1 to 100, then the empty piece that asks for the last words.
  for (let piece = 0; piece <= 100; piece += 1) session.append(String(piece));
  const finished = session.finish();
  expect(socket.sent).toEqual([]);
  socket.say('session_started');
  expect(socket.sent.map((each) => each.audio_base_64)).toEqual([
    ...Array.from({ length: 100 }, (_, index) => String(index + 1)),
    '',
  ]);
  expect(socket.sent.at(-1)?.commit).toBe(true);
  socket.say('committed_transcript', { text: 'Hello' });
  expect(await hasEnded(finished)).toBe(true);
  expect(onText).toHaveBeenCalledWith('Hello', true);
});

test('a service that never starts is a failure of the network', async () => {
  const session = open();
  session.append('sound');
  const finished = session.finish();
  // The limit for the opening is 15,000 ms: nothing may happen at 14,999, and the failure comes
  // with the next one. It also settles the waiting `finish`.
  vi.advanceTimersByTime(14_999);
  expect(onFailure).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onFailure.mock.calls).toEqual([['network']]);
  expect(await hasEnded(finished)).toBe(true);
});

test('ends at once when nothing was said before the start', async () => {
  expect(await hasEnded(open().finish())).toBe(true);
  expect([socket.isClosed, onFailure.mock.calls]).toEqual([true, []]);
});

test('waits for the last words, counted from the latest news of them', async () => {
  const session = begin();
  socket.say('partial_transcript', { text: 'Buy' });
  const finished = session.finish();
  // With a partial text the session waits 10,000 ms, and news at 9000 starts the count again. So
  // it is still waiting 18,999 ms after `finish`, and ends one later. The partial text is kept,
  // but reported as unsettled, as no answer confirmed it.
  vi.advanceTimersByTime(9000);
  socket.say('partial_transcript', { text: 'Buy bread' });
  vi.advanceTimersByTime(9999);
  expect(await hasEnded(finished)).toBe(false);
  vi.advanceTimersByTime(1);
  expect(await hasEnded(finished)).toBe(true);
  expect([session.text, onFailure.mock.calls]).toEqual(['Buy bread', []]);
  expect(onText).toHaveBeenLastCalledWith('Buy bread', false);
});

// No partial text is open here, so the short wait of 1500 ms applies. The same messages or a
// closed socket would be failures if `finish` had not been called.
test.each([
  ['1.5 seconds bring nothing', () => vi.advanceTimersByTime(1500)],
  ['the service has heard too little', () => socket.say('insufficient_audio_activity')],
  ['the service has just sent its words', () => socket.say('commit_throttled')],
  ['the socket closes', () => socket.onclose()],
])('finishes without a failure when %s', async (_, happen) => {
  const finished = begin().finish();
  happen();
  expect(await hasEnded(finished)).toBe(true);
  expect(onFailure).not.toHaveBeenCalled();
});

// `commit_throttled` fails here because nobody has asked to finish, and `committed_transcript`
// because it has no text. `constructor` shows that a type named like an inherited property finds
// no entry.
test.each([
  ['auth_error', 'invalid-key'],
  ['quota_exceeded', 'quota'],
  ['queue_overflow', 'rate-limited'],
  ['unaccepted_terms', 'terms'],
  ['commit_throttled', 'failed'],
  ['committed_transcript', 'failed'],
  ['constructor', 'failed'],
])('the message "%s" ends it as "%s", once', (type, failure) => {
  begin();
  socket.say(type);
  socket.onclose();
  socket.say('committed_transcript', { text: 'Late' });
  expect(onFailure.mock.calls).toEqual([[failure]]);
  expect([socket.isClosed, onText.mock.calls]).toEqual([true, []]);
});

test('ignores what repeats, and fails on what it can’t read', () => {
  begin();
  for (const type of ['warning', 'edited_transcript', 'committed_transcript_with_timestamps']) {
    socket.say(type, { text: 'Again' });
  }
  // Data that isn't a string is passed over, while a string that can't be parsed ends the session.
  socket.onmessage({ data: new ArrayBuffer(1) });
  expect([onText.mock.calls, onFailure.mock.calls]).toEqual([[], []]);
  socket.onmessage({ data: 'no JSON' });
  expect(onFailure.mock.calls).toEqual([['failed']]);
});

// A blank segment adds nothing. Japanese and Thai segments are joined without a blank, but one
// goes between Japanese and Latin letters.
test.each([
  [['Hello.', ' ', 'How are you?'], 'Hello. How are you?'],
  [['コーヒー', 'を飲む'], 'コーヒーを飲む'],
  [['今日は', 'Tokyo'], '今日は Tokyo'],
  [['สวัสดี', 'ครับ'], 'สวัสดีครับ'],
])('joins %j', (segments, text) => {
  const session = begin();
  for (const segment of segments) socket.say('committed_transcript', { text: segment });
  expect(session.text).toBe(text);
  expect(onText).toHaveBeenLastCalledWith(text, true);
});
