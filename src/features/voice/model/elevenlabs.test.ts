/*
 * Runs the client of the speech service against a local development platform, whose answers depend
 * on the key or are spoiled for one request. The client is loaded only once the platform's address
 * and the replaced fetch are in place. Failures are told apart by their code, and silence is
 * played through with a fake clock.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';

let platform: DevelopmentPlatform;
let client: typeof import('./elevenlabs');
let log: typeof import('#/base/support-log');
/**
 * Taken before fetch is stubbed, so it is the real one. The stub looks this variable up at each
 * call, which lets a test swap the network without loading the client again.
 */
let request = globalThis.fetch;

beforeAll(async () => {
  platform = await startPlatform({});
  // Modules loaded earlier would keep what they read from the environment. The client and the log
  // come from the same fresh set.
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  vi.stubGlobal('fetch', (...call: Parameters<typeof fetch>) => request(...call));
  client = await import('./elevenlabs');
  log = await import('#/base/support-log');
});
afterEach(() => vi.useRealTimers());
afterAll(() => platform.close());

const { signal } = new AbortController();
const refuse = (status: number) =>
  platform.switches.spoilNextAnswer({ kind: 'error', status, code: 'other' });

test('lists the voices, speaks and gets a token', async () => {
  const [voice] = await client.listElevenLabsVoices('speech-key-good');
  expect(voice).toEqual({ id: 'voice-ada', name: 'Ada - calm, for long texts' });
  const sound = await client.elevenLabsSpeech('speech-key-good', 'voice-ada', 'Hello', signal);
  // A sample has two bytes: 0.3 seconds at 24,000 samples a second are 14,400 bytes.
  expect(sound.length / 2 / client.ELEVENLABS_SAMPLE_RATE).toBeCloseTo(0.3);
  expect(await client.scribeToken('speech-key-good', signal)).toMatch(/./);
});

// The first key fails at the list, the second at the trial sentence. The last one is refused
// before any request, as a header can't carry it, so no error can quote it in the log.
test.each([
  ['speech-key-without-voices-read', 'missing-voices-permission'],
  ['speech-key-without-text-to-speech', 'missing-speech-permission'],
  ['wrong', 'invalid-key'],
  ['no key has a\nline break', 'invalid-key'],
])('refuses the key "%s"', async (key, code) => {
  await expect(client.testElevenLabsKey(key)).rejects.toMatchObject({ code, message: code });
  expect(JSON.stringify(log.supportLog.entries())).not.toContain('line break');
});

test('takes the key of an account without voices, and one that may not transcribe', async () => {
  expect(await client.testElevenLabsKey('speech-key-of-no-voices')).toEqual([]);
  const key = 'speech-key-without-speech-to-text';
  expect(await client.testElevenLabsKey(key)).toHaveLength(3);
  const code = 'missing-transcription-permission';
  await expect(client.scribeToken(key, signal)).rejects.toMatchObject({ code });
});

test('takes a good key without credits, and tells what is missing when it is used', async () => {
  const key = 'speech-key-without-credits';
  expect(await client.testElevenLabsKey(key)).toHaveLength(3);
  const quota = { code: 'quota' };
  await expect(client.elevenLabsSpeech(key, 'voice-ada', 'Hello', signal)).rejects.toMatchObject(
    quota,
  );
  await expect(client.scribeToken(key, signal)).rejects.toMatchObject(quota);
});

test('tells what failed', async () => {
  refuse(500);
  const list = () => client.listElevenLabsVoices('speech-key-good');
  await expect(list()).rejects.toMatchObject({ code: 'failed' });
  refuse(403);
  await expect(list()).rejects.toMatchObject({ code: 'invalid-key' });
  platform.switches.spoilNextAnswer({ kind: 'lost' });
  await expect(list()).rejects.toMatchObject({ code: 'network' });
});

test.each([
  ['a test', 20, () => client.testElevenLabsKey('speech-key-good')],
  ['the voices', 20, () => client.listElevenLabsVoices('speech-key-good')],
  ['a token', 20, () => client.scribeToken('speech-key-good', signal)],
  ['a sentence', 60, () => client.elevenLabsSpeech('speech-key-good', 'x', 'Hello', signal)],
])('gives up %s when nobody answers for %i seconds', async (_, seconds, ask) => {
  const answered = request;
  // Settles only when the client's own signal gives up.
  request = (_, options) =>
    new Promise((_, reject) => {
      options?.signal?.addEventListener('abort', () => reject(options.signal?.reason));
    });
  vi.useFakeTimers();
  const ended = vi.fn();
  // Caught at once, or the rejection would count as unhandled while the clock is moved.
  ask().catch(ended);
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(ended.mock.calls).toMatchObject([[{ code: 'network' }]]);
  request = answered;
});

test('passes a cancellation through', async () => {
  // The caller's abort keeps its own error; only running out of patience becomes "network".
  const speech = client.elevenLabsSpeech('speech-key-good', 'x', 'Hello', AbortSignal.abort());
  await expect(speech).rejects.toMatchObject({ name: 'AbortError' });
});

// The first separator counts, and only with something before it: in " - calm" it stands at 0, so
// the name stays whole.
test.each([
  ['Ada - calm - deep', 'Ada', 'calm - deep'],
  ['Ada-Lou', 'Ada-Lou', null],
  [' - calm', ' - calm', null],
])('splits the name "%s"', (name, title, description) => {
  expect(client.elevenLabsVoiceParts(name)).toEqual({ title, description });
});
