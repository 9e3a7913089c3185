import type { Page } from '@playwright/test';
import type { RunningApp } from './app';

const MS_PER_WORD = 200;
/** What is heard beyond the voice itself: only a silence of that length ends a sentence. */
const ECHO_MS = 800;

/** Gives the page a microphone, or a user who refuses it. Gives the function that says something. */
export async function addMicrophone(
  page: Page,
  { platform }: RunningApp,
  isAllowed = true,
): Promise<(text: string) => Promise<void>> {
  await page.addInitScript((allowed) => {
    navigator.mediaDevices.getUserMedia = async () => {
      if (!allowed) throw new DOMException('The user says no.', 'NotAllowedError');
      const context = new AudioContext();
      const voice = new OscillatorNode(context);
      const volume = new GainNode(context, { gain: 0 });
      const microphone = new MediaStreamAudioDestinationNode(context);
      window.addEventListener('uservoice', (event) => {
        volume.gain.value = (event as CustomEvent<number>).detail;
      });
      voice.connect(volume).connect(microphone);
      voice.start();
      return microphone.stream;
    };
  }, isAllowed);
  const setVolume = (volume: number) =>
    page.evaluate(
      (detail) => window.dispatchEvent(new CustomEvent('uservoice', { detail })),
      volume,
    );
  return async (text) => {
    platform.switches.hearNext({ text });
    await setVolume(0.5);
    await page.waitForTimeout(Math.max(300, text.split(' ').length * MS_PER_WORD - ECHO_MS));
    await setVolume(0);
  };
}
