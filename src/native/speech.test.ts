/*
 * Runs the browser's speech module against a development platform, with a fake microphone whose
 * events the tests fire themselves. The platform's address and a navigator with media devices have
 * to be in place before the module is imported, because it decides while loading whether there is
 * speech at all. Both tests share that one module.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../dev/platform';
import type { SpeechNative } from './speech';

type MicrophoneEvents = Parameters<typeof import('#/platform/microphone.web').openMicrophone>[0];

/**
 * Mocks are moved above the imports, so the holder that this one fills has to be hoisted with
 * them.
 */
const { microphone } = vi.hoisted(() => ({
  microphone: { events: null as MicrophoneEvents | null },
}));
vi.mock('#/platform/microphone.web', () => ({
  async openMicrophone(events: MicrophoneEvents) {
    microphone.events = events;
    // Finishing ends the sound at once and without an error, which leads the module to wait for
    // the last text.
    return { finish: () => events.ended(), close: () => {} };
  },
}));

let platform: DevelopmentPlatform;
let native: SpeechNative | null;
beforeAll(async () => {
  platform = await startPlatform({});
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  vi.stubGlobal('navigator', { mediaDevices: {} });
  native = (await import('./speech.web')).speechNative;
});
afterAll(() => platform.close());

test('a browser plays the model that recognises, from the script of the platform', async () => {
  const texts = vi.fn();
  const ends = vi.fn();
  native?.addListener('onCaptureText', texts);
  native?.addListener('onCaptureEnd', ends);
  platform.switches.hearNext({ text: 'Water the plants' });
  await native?.startCapture?.('transcribe');
  // One second of sound, with a mean of 3000.
  microphone.events?.heard(new Int16Array(16_000).fill(3000));
  native?.finishCapture();
  await vi.waitFor(() => expect(ends.mock.calls).toEqual([[{}]]));
  expect(texts).toHaveBeenLastCalledWith({ text: 'Water the plants', final: true });

  // This capture is never finished by the test: the failing recogniser alone has to end it.
  await native?.startCapture?.('transcribe');
  platform.switches.failDictation({ type: 'interrupted' });
  await vi.waitFor(() => expect(ends).toHaveBeenLastCalledWith({ error: 'interrupted' }));
});

test('a browser loads only a model that was downloaded', async () => {
  await expect(native?.load('file:///speech-models/none/', 4)).rejects.toThrow('no model');
});
