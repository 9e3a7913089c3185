/*
 * Plays whole dictation turns through the phone's recogniser, with a scripted recogniser in place
 * of the real one and fake timers in place of waiting. Each test starts a turn, feeds it
 * recogniser events in a chosen order, and compares the state, the drafts, the alerts and the
 * calls that the recogniser received. Only one turn may run at a time, even across separate
 * `dictate` calls, so a test that leaves its turn open disposes of it at the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { playAlone } from '#/features/message-content/model/audio-playback';
import { createPlayback } from '#/platform/media-playback';
import type {
  RecognitionEvents,
  RecognitionOptions,
  SpeechRecognizer,
} from '#/platform/speech-recognizer';
import { systemAlert } from '#/platform/system-alert';
import { createDictationTurns } from './dictation-turns';
import { phoneDictation } from './phone-dictation';
import { supportedLocales } from './recognition-options';

/** Starts and stops as it is told, and tells what a test has it hear. */
function playedRecognizer() {
  const listeners = new Set<RecognitionEvents>();
  const calls: (RecognitionOptions | 'stop' | 'abort')[] = [];
  // Read at the time of the request, so a test can swap the promise before it begins a turn.
  const answers = { permission: Promise.resolve(true) };
  const recognizer: SpeechRecognizer = {
    isAvailable: () => true,
    requestPermission: () => answers.permission,
    requestMicrophone: async () => true,
    locales: async () => ({ supported: ['en-US'], installed: ['en-US'] }),
    recognizesOnDevice: () => true,
    start: (options) => void calls.push(options),
    stop: () => void calls.push('stop'),
    abort: () => void calls.push('abort'),
    listen(events) {
      listeners.add(events);
      return () => listeners.delete(events);
    },
  };
  // Goes over a copy, because an event such as `ended` can make a listener remove itself.
  const tell = (event: (events: RecognitionEvents) => void) => [...listeners].forEach(event);
  return {
    recognizer,
    calls,
    answers,
    start: () => tell((events) => events.started()),
    hear: (text: string, isFinal = false) => tell((events) => events.heard({ isFinal, text })),
    fail: (code: string) => tell((events) => events.failed(code)),
    end: () => tell((events) => events.ended()),
  };
}

function dictate() {
  const phone = playedRecognizer();
  const drafts: string[] = [];
  const turns = createDictationTurns({ onDraft: (text) => drafts.push(text), onSpeaking() {} });
  const engine = phoneDictation(phone.recognizer, phone.recognizer.locales);
  return {
    ...phone,
    turns,
    drafts,
    begin: async (base = '') => {
      expect(turns.start(engine, base)).toBe(true);
      // Moves no time, but lets the pending promises run: the permission and the languages are
      // waited for before the recogniser is started.
      await vi.advanceTimersByTimeAsync(0);
    },
    // Phase and outcome in one string. An outcome that is still empty leaves a trailing space, as
    // in "starting ".
    state: () => Object.values(turns.state.getState()).join(' '),
  };
}

const ON_PHONE = { language: 'en-US', onDevice: true };
const OVER_NETWORK = { language: 'en-US', onDevice: false };

let alerts: string[];
beforeEach(() => {
  vi.useFakeTimers();
  alerts = [];
  vi.spyOn(systemAlert, 'show').mockImplementation((title) => void alerts.push(title));
});
afterEach(() => vi.useRealTimers());

// An interim result is replaced by the next one, while a final one stays: "buy" gives way to "Buy
// milk.", and "and" is then added behind it. `finish` is called twice, yet the recogniser is
// stopped once and both promises resolve when the turn ends.
test('speak, stop, and the last words still come', async () => {
  const { turns, drafts, begin, state, ...phone } = dictate();
  await begin('Note:');
  expect(state()).toBe('starting ');
  phone.start();
  phone.hear('buy');
  phone.hear('Buy milk.', true);
  phone.hear('and');
  const finished = vi.fn();
  void turns.finish().then(finished);
  void turns.finish().then(finished);
  expect(state()).toBe('stopping ');
  phone.hear('And eggs.', true);
  phone.end();
  expect(state()).toBe('idle done');
  await vi.advanceTimersByTimeAsync(0);
  expect(finished).toHaveBeenCalledTimes(2);
  expect(drafts).toEqual([
    'Note: buy',
    'Note: Buy milk.',
    'Note: Buy milk. and',
    'Note: Buy milk. And eggs.',
  ]);
  expect(phone.calls).toEqual([ON_PHONE, 'stop']);
});

test.each([
  ['has given all words', true, 'done'],
  ['still owes the last words', false, 'interrupted'],
])('a recogniser that never ends, but %s, is dropped', async (_, isFinal, outcome) => {
  const { turns, begin, state, ...phone } = dictate();
  await begin();
  phone.start();
  phone.hear('Delete all', isFinal);
  void turns.finish();
  // The patience is 3000 ms: at 2999 the turn still waits, and one more millisecond drops it. The
  // outcome depends on whether the last result was final.
  await vi.advanceTimersByTimeAsync(2999);
  expect(state()).toBe('stopping ');
  await vi.advanceTimersByTimeAsync(1);
  expect(state()).toBe(`idle ${outcome}`);
  expect(phone.calls).toEqual([ON_PHONE, 'stop', 'abort']);
});

test('who stops while the phone asks for the microphone is not heard afterwards', async () => {
  const { turns, begin, state, ...phone } = dictate();
  let allow = (_: boolean) => {};
  phone.answers.permission = new Promise((resolve) => {
    allow = resolve;
  });
  await begin();
  await turns.finish();
  // The answer comes after the turn is over. `begin` then finds the phase no longer "starting" and
  // returns, so the recogniser gets no call at all.
  allow(true);
  await vi.advanceTimersByTimeAsync(0);
  expect([state(), phone.calls]).toEqual(['idle done', []]);
});

test('a cancel gives the draft back, and the late end of the old turn ends no new one', async () => {
  const { turns, drafts, begin, state, ...phone } = dictate();
  await begin('Hello');
  phone.start();
  phone.hear('there');
  turns.cancel();
  expect([drafts.at(-1), state()]).toEqual(['Hello', 'idle interrupted']);
  await begin('Hello');
  // These events belong to the cancelled run. The new run has not reported anything yet, so it
  // ignores both and stays at "starting"; the "interrupted" beside it is still the outcome of the
  // first turn.
  phone.fail('aborted');
  phone.end();
  expect(state()).toBe('starting interrupted');
  turns.dispose();
});

test('the app listens for one screen at a time', async () => {
  const first = dictate();
  const second = dictate();
  await first.begin();
  // The two have separate turns and recognisers, so the refusal shows that the limit holds for the
  // whole app. Disposing of the first frees the place.
  expect(second.turns.start(phoneDictation(second.recognizer, second.recognizer.locales), '')).toBe(
    false,
  );
  first.turns.dispose();
  await second.begin();
  second.turns.dispose();
});

test('a failure ends the turn, also where the recogniser tells no end', async () => {
  const { begin, state, ...phone } = dictate();
  await begin();
  phone.fail('not-allowed');
  // The failure alone doesn't move the phase. With no end from the recogniser, the timer ends the
  // turn after 3000 ms and then aborts the recogniser.
  expect(state()).toBe('starting ');
  await vi.advanceTimersByTimeAsync(3000);
  expect([state(), alerts]).toEqual(['idle failed', ['The microphone is off']]);
  expect(phone.calls).toEqual([ON_PHONE, 'abort']);
});

test('a phone that never tells its languages is dictated to all the same', async () => {
  const { turns, recognizer, calls } = dictate();
  // Never settles, so the recogniser can only start if `supportedLocales` stops waiting by itself
  // within the 3000 ms.
  recognizer.locales = () => new Promise(() => {});
  turns.start(
    phoneDictation(recognizer, () => supportedLocales(recognizer)),
    '',
  );
  await vi.advanceTimersByTimeAsync(3000);
  expect(calls).toHaveLength(1);
  turns.dispose();
});

test('a recording that plays is not taken for the user', async () => {
  const { turns, begin, state, ...phone } = dictate();
  const { change, ...playback } = createPlayback();
  const play = () => change({ playing: true });
  const pause = () => change({ playing: false });
  const recording = { ...playback, play, pause, seek() {}, setSpeed() {}, release() {} };
  // Playing before the turn begins: the start of the turn has to pause it.
  playAlone(recording);
  await begin();
  expect(recording.current().playing).toBe(false);
  phone.start();
  phone.hear('Hello');
  playAlone(recording);
  // Playback that starts during a turn wins: the turn stops and the recording goes on. The outcome
  // is "interrupted" because of the playback, since an unfinished "Hello" also ends as "done" in
  // the table below.
  expect([state(), recording.current().playing]).toEqual(['stopping ', true]);
  phone.end();
  expect(state()).toBe('idle interrupted');
});

test('what fails on the phone is tried once over the network', async () => {
  const { begin, state, ...phone } = dictate();
  await begin();
  phone.fail('audio-capture');
  phone.end();
  // The second start comes only with the end of the first run, not with its failure. The second
  // failure is already over the network, so it isn't tried again and brings the single alert.
  expect(phone.calls).toEqual([ON_PHONE, OVER_NETWORK]);
  phone.fail('audio-capture');
  phone.end();
  expect([state(), alerts]).toEqual(['idle failed', ['Dictation stopped']]);
});

type Steps = readonly ('hear' | 'finish' | `fail ${string}`)[];

// Each row holds a name, the steps, the outcome and the number of alerts. The same failure can end
// differently: "network" while stopping is "done" if no word was heard, but "failed" with an alert
// after one. Two failures in a row still show one alert.
test.each<[string, Steps, string, number]>([
  ['silence', ['fail no-speech'], 'done', 0],
  ['a phone call', ['hear', 'fail interrupted'], 'interrupted', 0],
  ['a failure after a word', ['hear', 'fail audio-capture'], 'failed', 1],
  ['two failures', ['hear', 'fail network', 'fail busy'], 'failed', 1],
  ['a failure while it stops, before a word', ['finish', 'fail network'], 'done', 0],
  ['a failure while it stops, after a word', ['hear', 'finish', 'fail network'], 'failed', 1],
  ['a hitch while it stops', ['hear', 'finish', 'fail client'], 'done', 0],
])('%s', async (_, steps, outcome, notices) => {
  const { turns, begin, state, ...phone } = dictate();
  await begin();
  phone.start();
  for (const step of steps) {
    if (step === 'hear') phone.hear('Hello');
    else if (step === 'finish') void turns.finish();
    else phone.fail(step.slice('fail '.length));
  }
  phone.end();
  expect([state(), alerts.length]).toEqual([`idle ${outcome}`, notices]);
});

// No run was started, so the turn ends at once instead of waiting for the 3000 ms timer.
test('a refused microphone is told with the way to the settings', async () => {
  const { begin, state, answers } = dictate();
  answers.permission = Promise.resolve(false);
  await begin();
  expect([state(), alerts]).toEqual(['idle failed', ['The microphone is off']]);
});
