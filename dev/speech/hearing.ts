const SAMPLES_PER_MS = 16;
/** So fast does a voice speak. */
const WORD_MS = 200;
/** The fake microphone of a browser beeps twice a second: that is one voice, not many. */
const SILENCE_MS = 1000;
const VOICE_LEVEL = 500;

export type Heard = { text: string; isFinal: boolean };

/** Hears the words of a script while there is a voice, whatever it says. Silence ends a sentence. */
export class Hearing {
  readonly #nextSentence: () => string;
  #words: readonly string[] = [];
  #heardWords = 0;
  #voiceMs = 0;
  #silenceMs = SILENCE_MS;

  constructor(nextSentence: () => string) {
    this.#nextSentence = nextSentence;
  }

  /** Takes samples at 16,000 a second. Null when they bring nothing new. */
  hear(samples: Int16Array): Heard | null {
    const ms = samples.length / SAMPLES_PER_MS;
    const isLoud = samples.some((sample) => Math.abs(sample) > VOICE_LEVEL);
    this.#silenceMs = isLoud ? 0 : this.#silenceMs + ms;
    if (this.#silenceMs >= SILENCE_MS) return this.finish();
    if (this.#words.length === 0) this.#words = this.#nextSentence().split(' ');
    this.#voiceMs += ms;
    const count = Math.min(Math.floor(this.#voiceMs / WORD_MS), this.#words.length);
    if (count === this.#heardWords) return null;
    this.#heardWords = count;
    return { text: this.#text(), isFinal: false };
  }

  /** Ends the sentence where it is. Null when nothing of it was heard. */
  finish(): Heard | null {
    const text = this.#text();
    this.#words = [];
    this.#heardWords = 0;
    this.#voiceMs = 0;
    return text === '' ? null : { text, isFinal: true };
  }

  #text(): string {
    return this.#words.slice(0, this.#heardWords).join(' ');
  }
}
