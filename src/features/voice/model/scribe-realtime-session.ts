import { VOSEL_BRAND } from '#/contracts/values/brand';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { joinSpoken } from './dictation-text';

export type ScribeFailure =
  'invalid-key' | 'quota' | 'rate-limited' | 'terms' | 'network' | 'failed';

const SAMPLE_RATE = 16_000;
const OPEN_TIMEOUT_MS = 15_000;
/** How long the last words may take: longer when the service is known to be at some. */
const LAST_WORDS_MS = 10_000;
const NO_WORDS_MS = 1500;
const WAITING_CHUNKS = 100;

/** By the types of the service's messages. All others are "failed". */
const FAILURES = new Map<string, ScribeFailure>([
  ['auth_error', 'invalid-key'],
  ['quota_exceeded', 'quota'],
  ['rate_limited', 'rate-limited'],
  ['resource_exhausted', 'rate-limited'],
  ['queue_overflow', 'rate-limited'],
  ['unaccepted_terms', 'terms'],
]);

/** What the service says when it is asked for last words, and there are none. */
const NOTHING_MORE: ReadonlySet<string> = new Set([
  'commit_throttled',
  'insufficient_audio_activity',
]);

/** The last of them are transcripts once more, with their times or languages. */
const isIgnored = (type: string): boolean =>
  type === 'warning' || type === 'edited_transcript' || type.startsWith('committed_transcript_');

/** The token is part of it: it must never be logged. */
function socketAddress(token: string): string {
  const query = new URLSearchParams({
    model_id: 'scribe_v2_realtime',
    audio_format: `pcm_${SAMPLE_RATE}`,
    commit_strategy: 'vad',
    token,
  });
  const origin = VOSEL_BRAND.elevenLabs.origin.replace(/^http/, 'ws');
  return `${origin}/v1/speech-to-text/realtime?${query}`;
}

type Options = {
  /** Works once. */
  token: string;
  /** Hears the whole text after each change. Unless it is settled, the last words may still change. */
  onText(text: string, isSettled: boolean): void;
  /** Called at most once, when the session has ended by itself. */
  onFailure(failure: ScribeFailure): void;
};

/** Sends the sound of one dictation to the cloud speech service, and gathers the words that come back. */
export class ScribeRealtimeSession {
  readonly #socket: WebSocket;
  readonly #onText: Options['onText'];
  readonly #onFailure: Options['onFailure'];
  #phase: 'opening' | 'streaming' | 'finishing' | 'ended' = 'opening';
  #committed: string[] = [];
  #partial = '';
  /** Sound from before the service was ready. */
  #waiting: string[] = [];
  #settleFinish: (() => void) | null = null;
  #finishOnStart = false;
  #timer: ReturnType<typeof setTimeout> | null = null;

  constructor({ token, onText, onFailure }: Options) {
    this.#onText = onText;
    this.#onFailure = onFailure;
    this.#socket = new WebSocket(socketAddress(token));
    this.#socket.onmessage = ({ data }) => {
      if (typeof data === 'string') this.#receive(data);
    };
    this.#socket.onclose = () => {
      if (this.#phase === 'finishing') this.#endFinish(false);
      else this.#fail('network');
    };
    this.#timer = setTimeout(() => this.#fail('network'), OPEN_TIMEOUT_MS);
  }

  get text(): string {
    return joinSpoken([...this.#committed, this.#partial]);
  }

  /** Takes 16-bit samples in base64, 16,000 a second. */
  append(audio: string): void {
    if (this.#phase === 'streaming') this.#send(audio, false);
    if (this.#phase !== 'opening') return;
    this.#waiting.push(audio);
    if (this.#waiting.length > WAITING_CHUNKS) this.#waiting.shift();
  }

  /** Resolves when the last words are there, or none will come. */
  finish(): Promise<void> {
    if (this.#phase === 'ended') return Promise.resolve();
    return new Promise((resolve) => {
      this.#settleFinish = resolve;
      if (this.#phase !== 'opening') this.#beginFinish();
      else if (this.#waiting.length > 0) this.#finishOnStart = true;
      else this.cancel();
    });
  }

  /** Ends at once, and tells nobody but whoever waits for `finish`. */
  cancel(): void {
    if (this.#phase === 'ended') return;
    this.#phase = 'ended';
    this.#clearTimer();
    const settle = this.#settleFinish;
    this.#settleFinish = null;
    settle?.();
    this.#socket.close();
  }

  #beginFinish(): void {
    this.#phase = 'finishing';
    this.#send('', true);
    this.#armFinishTimer();
  }

  #send(audio: string, commit: boolean): void {
    this.#socket.send(
      JSON.stringify({
        message_type: 'input_audio_chunk',
        audio_base_64: audio,
        commit,
        sample_rate: SAMPLE_RATE,
      }),
    );
  }

  #receive(data: string): void {
    if (this.#phase === 'ended') return;
    const message = parseJson(data);
    const { message_type: type, text } = isDynamicRecord(message) ? message : {};
    if (typeof type !== 'string') this.#fail('failed');
    else if (type === 'session_started') this.#started();
    else if (type === 'partial_transcript' && typeof text === 'string') this.#heard(text);
    else if (type === 'committed_transcript' && typeof text === 'string') this.#commit(text);
    else if (NOTHING_MORE.has(type) && this.#phase === 'finishing') this.#endFinish();
    else if (!isIgnored(type)) this.#fail(FAILURES.get(type) ?? 'failed');
  }

  #started(): void {
    if (this.#phase !== 'opening') return;
    this.#phase = 'streaming';
    this.#clearTimer();
    for (const audio of this.#waiting.splice(0)) this.#send(audio, false);
    if (this.#finishOnStart) this.#beginFinish();
  }

  #heard(text: string): void {
    this.#partial = text;
    this.#textChanged();
    if (this.#phase === 'finishing') this.#armFinishTimer();
  }

  #commit(text: string): void {
    this.#committed.push(text);
    this.#partial = '';
    this.#textChanged();
    this.#endFinish();
  }

  #textChanged(isSettled = this.#partial === ''): void {
    if (this.#phase !== 'streaming' && this.#phase !== 'finishing') return;
    this.#onText(this.text, isSettled);
  }

  #armFinishTimer(): void {
    this.#clearTimer();
    const patience = this.#partial === '' ? NO_WORDS_MS : LAST_WORDS_MS;
    this.#timer = setTimeout(() => this.#endFinish(false), patience);
  }

  /** What the service was not sure of yet counts as said, and as settled if it has nothing to add. */
  #endFinish(hasAnswered = true): void {
    if (this.#phase !== 'finishing') return;
    if (this.#partial !== '') {
      this.#committed.push(this.#partial);
      this.#partial = '';
      this.#textChanged(hasAnswered);
    }
    this.cancel();
  }

  #fail(failure: ScribeFailure): void {
    if (this.#phase === 'ended') return;
    this.cancel();
    this.#onFailure(failure);
  }

  #clearTimer(): void {
    if (this.#timer !== null) clearTimeout(this.#timer);
    this.#timer = null;
  }
}
