/*
 * Runs the played recogniser against a started development platform, with the microphone mocked.
 * `speak` pushes samples through the events that the mock has kept, and the words come back to the
 * listener's spies. One recogniser serves all the tests, so each of them has to bring its run to
 * an end.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../dev/platform';
import type { RecognitionEvents, SpeechRecognizer } from './speech-recognizer';

type MicrophoneEvents = Parameters<typeof import('./microphone.web').openMicrophone>[0];

/**
 * `vi.mock` is hoisted above the imports, so what its factory uses has to be hoisted too.
 */
const { microphone } = vi.hoisted(() => ({
  microphone: { events: null as MicrophoneEvents | null },
}));
vi.mock('./microphone.web', () => ({
  async openMicrophone(events: MicrophoneEvents) {
    microphone.events = events;
    let isOpen = true;
    const close = () => {
      // The second close throws, so that closing twice does not go unnoticed.
      if (!isOpen) throw new Error('It is closed already.');
      isOpen = false;
    };
    const finish = () => {
      close();
      events.ended();
    };
    return { finish, close };
  },
}));

let platform: DevelopmentPlatform;
let recognizer: SpeechRecognizer;
beforeAll(async () => {
  platform = await startPlatform({});
  // Modules that read the address on loading have to load after it is stubbed, hence the fresh
  // import.
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  recognizer = (await import('./played-recognizer.web')).playedRecognizer;
});
afterAll(() => platform.close());

const events = { started: vi.fn(), heard: vi.fn(), failed: vi.fn(), ended: vi.fn() };
beforeEach(() => {
  vi.resetAllMocks();
  const stop = recognizer.listen(events satisfies RecognitionEvents);
  // Vitest calls the returned function after the test.
  return stop;
});

const options = { language: 'en-US', onDevice: true };
/**
 * Sixteen samples a millisecond make 16,000 a second, so 400 ms are 6,400 samples.
 */
const speak = (ms: number) => microphone.events?.heard(new Int16Array(ms * 16).fill(3000));

test('hears the script while there is sound, and tells the last words before the end', async () => {
  platform.switches.hearNext({ text: 'Call the museum' });
  recognizer.start(options);
  // Before `started` the run has no microphone yet, and `stop` would end it without the last
  // words.
  await vi.waitFor(() => expect(events.started).toHaveBeenCalled());
  speak(400);
  await vi.waitFor(() =>
    expect(events.heard).toHaveBeenLastCalledWith({ isFinal: false, text: 'Call the' }),
  );
  speak(400);
  recognizer.stop();
  await vi.waitFor(() => expect(events.ended).toHaveBeenCalledTimes(1));
  expect(events.heard).toHaveBeenLastCalledWith({ isFinal: true, text: 'Call the museum' });
  expect(events.failed).not.toHaveBeenCalled();
});

test('fails with what the platform is told to say, and ends', async () => {
  platform.switches.failDictation({ type: 'language-not-supported' });
  recognizer.start(options);
  await vi.waitFor(() => expect(events.ended).toHaveBeenCalledTimes(1));
  expect(events.failed.mock.calls).toEqual([['language-not-supported']]);
});

test('ends once when it is aborted', async () => {
  recognizer.start(options);
  await vi.waitFor(() => expect(events.started).toHaveBeenCalled());
  recognizer.abort();
  speak(400);
  expect([events.failed.mock.calls, events.ended.mock.calls.length]).toEqual([[['aborted']], 1]);
});
