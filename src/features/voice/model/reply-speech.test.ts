/*
 * Feeds growing and whole replies to the speech stream and compares what the callbacks told with
 * what the played engine has queued. The engine moves on only when a test says so, which lets a
 * test stop, replace or extend a reply at a chosen moment. There is one current reply for the
 * whole module, so the streams are collected and stopped after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { playedSpeech } from '../testing/played-speech';
import { holdMicrophone } from './microphone-use';
import { type ReplyStream, readReply, streamReply } from './reply-speech';
import { type ReplyVoiceChoice, replyVoiceReady } from './reply-voices';
import { useSupertonicModel } from './speech-models';
import { useVoiceSettings } from './voice-settings';

vi.mock('#/native/speech', async () => {
  const played = await import('../testing/played-speech');
  return { speechNative: played.playedSpeech.native };
});

/**
 * Hoisted together with the mock that uses it. The mock looks up `answer` at each call, so a test
 * can put in its own response.
 */
const wire = vi.hoisted(() => ({ answer: async () => new Response() }));
vi.mock('#/base/logged-fetch', () => ({ fetch: () => wire.answer() }));

const { queue, sayNext, tell } = playedSpeech;
const texts = () => queue.map(({ text }) => text);
/** Long enough for all that does not wait for something else. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));

let told: string[];
let streams: ReplyStream[];
/**
 * All news goes into one list in the order it came. The name in front tells two replies apart.
 */
const callbacks = (name = '') => ({
  onPart: (text: string) => void told.push(name + text),
  onDone: () => void told.push(`${name}done`),
  onError: (failure: string) => void told.push(name + failure),
});
function stream(name?: string): ReplyStream {
  const opened = streamReply(callbacks(name));
  streams.push(opened);
  return opened;
}

function read(text: string, name?: string, choice?: ReplyVoiceChoice): void {
  streams.push(readReply(text, callbacks(name), choice));
}

beforeEach(() => {
  told = [];
  streams = [];
  useSupertonicModel.setState({ phase: 'ready' });
  useVoiceSettings.setState({ engine: 'supertonic' });
});
afterEach(() => {
  for (const { stop } of streams) stop();
});

test('a reply is heard while it is written, but no sentence before it is whole', async () => {
  const reply = stream();
  // The last part is held back while the reply is not final: of "It is done." and "The 3", only
  // the first is handed over.
  reply.update('It is done. The 3', false);
  await aMoment();
  expect(texts()).toEqual(['It is done.']);
  sayNext();
  reply.update('It is done. The 3.5 euros are paid', false);
  await aMoment();
  expect(texts()).toEqual([]);
  reply.update('It is done. The 3.5 euros are paid, and you have the receipt.', true);
  await aMoment();
  sayNext();
  expect(told).toEqual([
    'It is done.',
    'The 3.5 euros are paid, and you have the receipt.',
    'done',
  ]);
  // The reply has ended and is no longer the current one, so this update is dropped.
  reply.update('More.', true);
  await aMoment();
  expect([queue.length, told.length]).toEqual([0, 3]);
});

test('a reply whose last words were heard before it was known to be over ends at once', async () => {
  const reply = stream();
  reply.update('Yes. No.', false);
  await aMoment();
  sayNext();
  // "Yes." was part 0 and has been played. The final text adds no part, so the last played index 0
  // equals the last index and the reply is over. Its end is told in a microtask, which is why
  // "done" is still missing right after the call.
  reply.update('Yes.', true);
  expect(told).toEqual(['Yes.']);
  await aMoment();
  expect(told).toEqual(['Yes.', 'done']);
});

test('code alone ends without a sound', async () => {
  // No parts come out of it, so the last played index of -1 already equals the length 0 minus 1.
  read('```\nrm -r build\n```');
  expect(told).toEqual([]);
  await aMoment();
  expect([told, texts()]).toEqual([['done'], []]);
});

test('a new reply takes the place of the old one, whose late news count for nothing', async () => {
  const old = stream('old ');
  old.update('One. Two.', true);
  await aMoment();
  // The id holds the number of the old reply. An event that carries it later doesn't match the
  // current number and is ignored.
  const { id = '' } = queue[0] ?? {};
  stream('new ').update('Three.', true);
  await aMoment();
  tell('onSpeechError', id);
  // Stopping a replaced reply must not silence the engine, or "Three." would be lost.
  old.stop();
  expect([told, texts()]).toEqual([['old done'], ['Three.']]);
});

test('after a stop, nothing is heard or told', async () => {
  const reply = stream();
  reply.update('One. Two.', true);
  // The voice is still being loaded.
  reply.stop();
  await aMoment();
  expect([told, texts()]).toEqual([[], []]);
});

test('nothing is read while the microphone hears', async () => {
  read('One.', 'reading ');
  await aMoment();
  const release = holdMicrophone();
  expect([told, texts()]).toEqual([['reading done'], []]);
  // The agent that the user talks with may speak.
  stream('agent ').update('Two.', true);
  // `readReply` sees the microphone in use and ends before it opens a stream, so the agent's
  // "Two." stays queued.
  read('Three.', 'reading ');
  await aMoment();
  expect([told.at(-1), texts()]).toEqual(['reading done', ['Two.']]);
  release();
  read('Four.');
  await aMoment();
  expect(texts()).toEqual(['Four.']);
  sayNext();
});

// The Chinese text fails with "language". The second Japanese sentence has no kana, yet keeps the
// language of the first.
test.each([
  ['今天天气很好。我们去公园吧。', ['language']],
  ['これはペンです。東京都千代田区。', ['ja', 'ja']],
  ['Das ist gut. Wir gehen nicht.', ['de', 'de']],
])('%s', async (text, languages) => {
  read(text);
  await aMoment();
  expect([...told, ...queue.map(({ language }) => language)]).toEqual(languages);
});

test('a voice that is not there is told once the caller has the stream', async () => {
  useSupertonicModel.setState({ phase: 'missing' });
  expect([replyVoiceReady(), replyVoiceReady('elevenlabs')]).toEqual([false, false]);
  // The failure waits for a microtask, so the caller holds the stream before `onError` can run.
  read('One.');
  expect(told).toEqual([]);
  await aMoment();
  expect(told).toEqual(['not-ready']);
});

const ADA: ReplyVoiceChoice = {
  engine: 'elevenlabs',
  elevenLabsVoice: { id: 'ada', name: 'Ada' },
};
const answer =
  (status: number, body = '') =>
  async () =>
    new Response(body, { status });

// An empty last column means that the voice speaks. Otherwise it is the one failure told, with
// nothing queued.
test.each<[string, () => Promise<Response>, string]>([
  ['speaks', answer(200, 'sound'), ''],
  ['lost its permission', answer(401, 'missing_permissions'), 'permission'],
  ['refuses the key', answer(401), 'invalid-key'],
  ['fails', answer(500), 'speech'],
  ['is out of reach', () => Promise.reject(new TypeError('offline')), 'network'],
])('the cloud voice %s', async (_, respond, failure) => {
  wire.answer = respond;
  await secureStore.setItemAsync(STORAGE_KEYS.elevenLabsKey, 'key');
  // Both are needed: the flag makes the voice count as ready, and the key itself is read from the
  // secure store for each part.
  useVoiceSettings.setState({ hasElevenLabsKey: true });
  read('One.', '', ADA);
  await aMoment();
  expect([told.join(), texts().join()]).toEqual(failure ? [failure, ''] : ['', 'sound']);
});

test('a key that is removed while its voice speaks is not used any more', async () => {
  wire.answer = answer(200, 'sound');
  await secureStore.setItemAsync(STORAGE_KEYS.elevenLabsKey, 'key');
  useVoiceSettings.setState({ hasElevenLabsKey: true });
  const reply = streamReply(callbacks(), ADA);
  // "Two." is held back here and asked for only after the key is gone. That part fails, and the
  // failure also clears "One." from the queue.
  reply.update('One. Two.', false);
  await aMoment();
  secureStore.deleteItem(STORAGE_KEYS.elevenLabsKey);
  reply.update('One. Two.', true);
  await aMoment();
  expect([told, texts()]).toEqual([['not-ready'], []]);
});
