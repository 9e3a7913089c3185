import { endStream } from '#/platform/media-stream.web';
import { openMicrophoneStream } from '#/platform/microphone-stream.web';

/** A tenth of a second. */
const CHUNK_SAMPLES = 1600;
const SAMPLE_RATE = 16_000;

/** Runs beside the page, so that no sound is lost while the page is busy. */
const RECORDER = `
registerProcessor('recorder', class extends AudioWorkletProcessor {
  chunk = new Int16Array(${CHUNK_SAMPLES});
  count = 0;
  constructor() {
    super();
    this.port.onmessage = () => {
      this.port.postMessage(this.chunk.slice(0, this.count));
      this.port.postMessage(null);
    };
  }
  process([[channel]]) {
    for (const sample of channel ?? []) {
      this.chunk[this.count++] = Math.max(-1, Math.min(1, sample)) * 32767;
      if (this.count < ${CHUNK_SAMPLES}) continue;
      this.port.postMessage(this.chunk);
      this.count = 0;
    }
    return true;
  }
});`;

export type Microphone = {
  /** Tells what was heard last, then the end. */
  finish(): void;
  /** Nothing is told any more. */
  close(): void;
};

type MicrophoneEvents = {
  heard(samples: Int16Array): void;
  /** After `finish`, or with "interrupted" when the browser took the microphone away. */
  ended(error?: 'interrupted'): void;
};

async function loadRecorder(context: AudioContext): Promise<void> {
  const address = URL.createObjectURL(new Blob([RECORDER], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(address);
  } finally {
    URL.revokeObjectURL(address);
  }
}

/** 16-bit samples, 16,000 a second. */
export async function openMicrophone({ heard, ended }: MicrophoneEvents): Promise<Microphone> {
  const stream = await openMicrophoneStream();
  if (stream === null) {
    throw Object.assign(new Error('The microphone is refused.'), {
      code: 'ERR_CAPTURE_PERMISSION',
    });
  }
  const context = new AudioContext({ sampleRate: SAMPLE_RATE });
  const release = () => {
    endStream(stream);
    void context.close();
  };
  try {
    await loadRecorder(context);
  } catch (error) {
    release();
    throw error;
  }

  const recorder = new AudioWorkletNode(context, 'recorder');
  const close = () => {
    recorder.port.onmessage = null;
    for (const track of stream.getTracks()) track.onended = null;
    release();
  };
  const end = (error?: 'interrupted') => {
    close();
    ended(error);
  };
  recorder.port.onmessage = ({ data }: MessageEvent<Int16Array | null>) =>
    data === null ? end() : heard(data);
  for (const track of stream.getTracks()) track.onended = () => end('interrupted');
  // It stays silent, but a browser runs only what leads to a speaker.
  context.createMediaStreamSource(stream).connect(recorder).connect(context.destination);
  return { finish: () => recorder.port.postMessage('finish'), close };
}
