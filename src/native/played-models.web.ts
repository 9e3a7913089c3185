import { files } from '#/platform/files';

const SAMPLE_RATE = 24_000;
const MS_PER_CHARACTER = 60;
const PITCH = 220;

/** Fails, as a phone does, when the model is not there. */
async function load(folder: string): Promise<void> {
  await files.ready;
  if (!files.exists(folder) || files.list(folder).length === 0) {
    throw new Error('There is no model to load.');
  }
}

/** For development builds: the downloaded models as far as a browser can play them. */
export const playedModels = {
  load,
  /** A quiet tone that lasts as long as somebody would need to read the text. */
  voice(text: string): { pcm: Uint8Array; sampleRate: number } {
    const samples = Int16Array.from(
      { length: (text.length * MS_PER_CHARACTER * SAMPLE_RATE) / 1000 },
      (_, index) => 2000 * Math.sin((2 * Math.PI * PITCH * index) / SAMPLE_RATE),
    );
    return { pcm: new Uint8Array(samples.buffer), sampleRate: SAMPLE_RATE };
  },
};
