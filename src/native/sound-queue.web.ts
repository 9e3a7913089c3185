/**
 * Plays parts of raw 16-bit sound one at a time through a single audio context. Parts wait in a
 * list; the end of one, or a failure to start it, brings on the next. A part that starts is told
 * as started and later as done, one that can't start only as failed.
 */
type Part = { id: string; pcm: Uint8Array; sampleRate: number };

type SoundEvents = {
  started(id: string): void;
  done(id: string): void;
  failed(id: string): void;
};

export type SoundQueue = {
  play(part: Part): void;
  /** Drops all parts, also the one that plays, without a word. */
  stop(): void;
};

function soundOf(context: AudioContext, { pcm, sampleRate }: Part): AudioBuffer {
  const view = new DataView(pcm.buffer, pcm.byteOffset, pcm.byteLength);
  // An odd last byte is dropped: 5 bytes make 2 samples.
  const length = Math.floor(pcm.byteLength / 2);
  // Little-endian samples become fractions from -1 up to just below 1: 16384 gives 0.5, -32768
  // gives -1.
  const samples = Float32Array.from(
    { length },
    (_, index) => view.getInt16(index * 2, true) / 32768,
  );
  const sound = context.createBuffer(1, length, sampleRate);
  sound.copyToChannel(samples, 0);
  return sound;
}

/** Plays one part after another. */
export function createSoundQueue({ started, done, failed }: SoundEvents): SoundQueue {
  let context: AudioContext | null = null;
  let waiting: Part[] = [];
  let playing: AudioBufferSourceNode | null = null;

  function playNext(): void {
    const part = waiting.shift();
    if (part === undefined) return;
    try {
      context ??= new AudioContext();
      // A browser lets a page sound only after a press, and may have begun it silently.
      void context.resume();
      const source = context.createBufferSource();
      source.buffer = soundOf(context, part);
      source.connect(context.destination);
      source.onended = () => {
        playing = null;
        done(part.id);
        // The listener of done may have called play, which starts the next part itself because
        // nothing plays. Starting another here would sound two at once.
        if (playing === null) playNext();
      };
      source.start();
      playing = source;
    } catch {
      failed(part.id);
      playNext();
      return;
    }
    started(part.id);
  }

  return {
    play(part) {
      waiting.push(part);
      if (playing === null) playNext();
    },
    stop() {
      waiting = [];
      if (playing === null) return;
      // A stopped source also fires its ended event, which would tell done and go on with the
      // queue.
      playing.onended = null;
      playing.stop();
      playing = null;
    },
  };
}
