/*
 * Runs whole dictation turns over a faked capture and a faked cloud session, and checks phase,
 * outcome, drafts and alerts. A test begins a turn, plays the phone's events with `tell` and the
 * cloud's with `cloud()`, and lets the session finish with `endSession`. Capture and session write
 * to one list of calls, so the order between the two is checked as well. The clock is faked and
 * only ever advanced by 0 ms, which lets pending promises settle while no time passes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SpeechEvents } from '#/native/speech';
import type { SpeechRecognizer } from '#/platform/speech-recognizer';
import { systemAlert } from '#/platform/system-alert';
import { createDictationTurns } from './dictation-turns';
import { ElevenLabsError } from './elevenlabs';
import {
  type CaptureNative,
  type ModelEngine,
  ModelLoadError,
  modelDictation,
} from './model-dictation';

/**
 * One pair for each event, so that `tell` accepts a name only with the payload that belongs to it.
 */
type Told = { [Name in keyof SpeechEvents]: [Name, SpeechEvents[Name]] }[keyof SpeechEvents];

/** A capture that hears what a test tells it, and the session that its sound goes to. */
function dictate(prepare?: ModelEngine['prepare']) {
  const calls: string[] = [];
  // Holds one listener per event: a second for the same name would replace the first.
  const listeners = new Map<string, (event: never) => void>();
  const native = {
    startCapture: async (mode) => void calls.push(`start ${mode}`),
    finishCapture: () => void calls.push('finish'),
    cancelCapture: () => void calls.push('cancel'),
    addListener(event, listener) {
      listeners.set(event, listener);
      return { remove: () => listeners.delete(event) };
    },
  } as Partial<CaptureNative> as CaptureNative;

  // Does nothing until the session's `finish` has been called, which puts its own resolve here. A
  // test must therefore finish the turn before it ends the session.
  let endSession = () => {};
  let cloud: Parameters<ModelEngine['prepare']>[0] | undefined;
  const openSession: ModelEngine['prepare'] = async (events) => {
    // Stays undefined when a test brings its own `prepare`, and `cloud()?.` then does nothing.
    cloud = events;
    return {
      append: (audio) => void calls.push(`sound ${audio}`),
      finish: () =>
        new Promise((resolve) => {
          endSession = resolve;
        }),
      cancel: () => void calls.push('hang up'),
    };
  };

  const drafts: string[] = [];
  const onSpeaking = vi.fn();
  const turns = createDictationTurns({ onDraft: (text) => drafts.push(text), onSpeaking });
  const recognizer = { requestMicrophone: async () => true } as Partial<SpeechRecognizer>;
  const engine: ModelEngine = {
    mode: 'stream',
    place: 'cloud',
    patienceMs: 12_000,
    prepare: prepare ?? openSession,
  };
  return {
    turns,
    drafts,
    calls,
    onSpeaking,
    begin: async () => {
      turns.start(modelDictation(native, recognizer as SpeechRecognizer, engine), 'Note:');
      await vi.advanceTimersByTimeAsync(0);
    },
    tell: async (...[name, event]: Told) => {
      // An event that nobody listens to is dropped without an error.
      listeners.get(name)?.(event as never);
      await vi.advanceTimersByTimeAsync(0);
    },
    cloud: () => cloud,
    endSession: async () => {
      endSession();
      await vi.advanceTimersByTimeAsync(0);
    },
    // Phase and outcome in one text. A null outcome joins as empty, hence the blank at the end of
    // 'listening '.
    state: () => Object.values(turns.state.getState()).join(' '),
  };
}

let alerts: (string | undefined)[];
beforeEach(() => {
  vi.useFakeTimers();
  alerts = [];
  // Keeps only the first line of each message, and no real alert is shown.
  vi.spyOn(systemAlert, 'show').mockImplementation((_, message) => {
    alerts.push(message?.split('\n')[0]);
  });
});
afterEach(() => vi.useRealTimers());

test('sound goes to the cloud, and its last words end the turn', async () => {
  const { turns, drafts, calls, onSpeaking, begin, tell, cloud, endSession, state } = dictate();
  await begin();
  expect(state()).toBe('listening ');
  await tell('onCaptureLevel', { speaking: true });
  await tell('onCaptureAudio', { pcm: 'AAAA' });
  cloud()?.onText('buy', false);
  void turns.finish();
  // Comes after `finish`, so it must not count: `onSpeaking` is expected once, for the level
  // before.
  await tell('onCaptureLevel', { speaking: true });
  await tell('onCaptureEnd', {});
  // The capture has ended, but the session still owes its last words, so the turn is not idle yet.
  expect(state()).toBe('stopping ');
  cloud()?.onText('Buy milk.', true);
  await endSession();
  expect(state()).toBe('idle done');
  // Each text replaces the one before it behind 'Note:', so 'buy' is not kept in front of 'Buy
  // milk.'.
  expect(drafts).toEqual(['Note: buy', 'Note: Buy milk.']);
  expect(onSpeaking).toHaveBeenCalledTimes(1);
  expect(calls).toEqual(['start stream', 'sound AAAA', 'finish', 'hang up']);
});

test('the model on the phone gives its last text before the end', async () => {
  // With null there is no session, and the words come from the capture's own events.
  const { turns, drafts, begin, tell, state } = dictate(async () => null);
  await begin();
  await tell('onCaptureText', { text: 'buy', final: false });
  void turns.finish();
  await tell('onCaptureText', { text: 'Buy milk.', final: true });
  // The final text is already in, so this error neither spoils the outcome nor raises an alert.
  await tell('onCaptureEnd', { error: 'late' });
  expect([state(), drafts.at(-1), alerts]).toEqual(['idle done', 'Note: Buy milk.', []]);
});

test('what the cloud was still at when it fell silent is no whole sentence', async () => {
  const { turns, drafts, begin, tell, cloud, endSession, state } = dictate();
  await begin();
  cloud()?.onText('delete all', false);
  void turns.finish();
  await tell('onCaptureEnd', {});
  await endSession();
  // No final text came after 'delete all'. Live listening takes 'interrupted' after a pause as
  // 'unclear' and asks again instead of sending half a sentence.
  expect([state(), drafts]).toEqual(['idle interrupted', ['Note: delete all']]);
});

test('an account without credits ends the turn, and what was heard stays', async () => {
  const { drafts, calls, begin, cloud, state } = dictate();
  await begin();
  cloud()?.onText('buy', false);
  cloud()?.onFailure('quota');
  // Nothing is awaited after the failure, so the turn has to end within that very call.
  expect([state(), drafts]).toEqual(['idle failed', ['Note: buy']]);
  expect(alerts).toEqual([expect.stringContaining('no credits left')]);
  expect(calls).toEqual(['start stream', 'cancel', 'hang up']);
});

test('a cancel calls off what is being prepared, and nothing starts afterwards', async () => {
  let isAborted = () => false;
  const { turns, calls, begin, state } = dictate(({ signal }) => {
    isAborted = () => signal.aborted;
    // Stays pending until the signal aborts, as a slow preparation would.
    return new Promise((_, reject) =>
      signal.addEventListener('abort', () => reject(signal.reason)),
    );
  });
  await begin();
  turns.cancel();
  await vi.advanceTimersByTimeAsync(0);
  // The empty calls show that the capture waits for the preparation, and the rejection after a
  // cancel is not told to the user.
  expect([isAborted(), state(), calls, alerts]).toEqual([true, 'idle interrupted', [], []]);
});

// Each error is thrown by `prepare`, before any capture runs. The last one's own text, 'no sound
// card', gives way to a general message.
test.each([
  ['a refused key', new ElevenLabsError('invalid-key'), 'does not accept the key'],
  ['a damaged model', new ModelLoadError(), 'speech model could not be loaded'],
  [
    'a refused microphone',
    Object.assign(new Error(), { code: 'ERR_CAPTURE_PERMISSION' }),
    'allow this app to use the microphone',
  ],
  ['anything else', new Error('no sound card'), 'could not be recognised'],
])('%s is told in its own words', async (_, error, words) => {
  const { begin, state } = dictate(() => Promise.reject(error));
  await begin();
  expect([state(), alerts]).toEqual(['idle failed', [expect.stringContaining(words)]]);
});

// The number is how many alerts appear: an interruption passes silently, the other two are told
// once.
test.each([
  ['interrupted', 'interrupted', 0],
  ['permission', 'failed', 1],
  ['overrun', 'failed', 1],
])('a capture that ends with "%s" has %s', async (error, outcome, notices) => {
  const { begin, tell, state } = dictate();
  await begin();
  await tell('onCaptureEnd', { error });
  expect([state(), alerts.length]).toEqual([`idle ${outcome}`, notices]);
});
