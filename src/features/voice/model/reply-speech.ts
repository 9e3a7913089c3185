import { SPEECH_LIMITS } from '#/contracts/hosts/voice-settings';
import { speechNative } from '#/native/speech';
import { appAccess } from '#/platform/app-access';
import { isMicrophoneInUse, whenMicrophoneTaken } from './microphone-use';
import {
  openVoice,
  type ReplyFailure,
  type ReplyVoiceChoice,
  readyVoice,
  replyFailureOf,
} from './reply-voices';
import { liveSpeechParts } from './speech-parts';

/** A reply that is read aloud, also while it is still being written. */
export type ReplyStream = {
  /** Takes the whole reply so far, as Markdown. After the final one, nothing more counts. */
  update(text: string, isFinal: boolean): void;
  /** Silent at once. Nothing is called any more. */
  stop(): void;
};

/** Either `onDone` or `onError` is called in the end, once, unless the owner has stopped it. */
export type ReplyCallbacks = {
  /** A part begins to sound. */
  onPart(text: string): void;
  /** All of it was read, or something else is read instead. */
  onDone(): void;
  onError(failure: ReplyFailure): void;
};

type Reply = {
  number: number;
  callbacks: ReplyCallbacks;
  text: string;
  /** Complete ones, in their order. They never change. */
  parts: string[];
  isFinal: boolean;
  isPlaying: boolean;
  lastPlayed: number;
  ending: AbortController;
  /** Tells whoever waits for the next part. */
  wake(): void;
};

let count = 0;
/** There is one voice. Any other reply has ended, and what still comes of it is dropped. */
let current: Reply | null = null;

function leave(reply: Reply, next: Reply | null = null): boolean {
  if (reply !== current) return false;
  current = next;
  reply.ending.abort();
  reply.wake();
  return true;
}

function finish(reply: Reply): void {
  if (leave(reply)) reply.callbacks.onDone();
}

function fail(reply: Reply, failure: ReplyFailure): void {
  if (!leave(reply)) return;
  speechNative?.stop();
  reply.callbacks.onError(failure);
}

const isPlayed = ({ isFinal, lastPlayed, parts }: Reply) =>
  isFinal && lastPlayed === parts.length - 1;

/** Null when there is none, or nobody wants to hear it any more. */
async function partOf(reply: Reply, index: number): Promise<string | null> {
  while (reply === current && !reply.isFinal && index >= reply.parts.length) {
    await new Promise<void>((resolve) => {
      reply.wake = resolve;
    });
  }
  return reply === current ? (reply.parts[index] ?? null) : null;
}

async function play(reply: Reply, voice: ReplyVoiceChoice): Promise<void> {
  const speak = await openVoice(voice, reply.ending.signal);
  for (let index = 0; ; index += 1) {
    const part = await partOf(reply, index);
    if (part === null) return;
    await speak(`${reply.number}:${index}`, part, reply.text);
  }
}

function update(reply: Reply, voice: ReplyVoiceChoice, text: string, isFinal: boolean): void {
  if (reply !== current || reply.isFinal) return;
  const parts = liveSpeechParts(text, SPEECH_LIMITS.maximumTextLength);
  // The last one may still grow.
  const complete = isFinal ? parts : parts.slice(0, -1);
  reply.text = text;
  reply.parts.push(...complete.slice(reply.parts.length));
  reply.isFinal = isFinal;
  if (isPlayed(reply)) {
    // The caller may not have the stream yet.
    queueMicrotask(() => finish(reply));
    return;
  }
  reply.wake();
  if (reply.isPlaying || reply.parts.length === 0) return;
  reply.isPlaying = true;
  play(reply, voice).catch((error) => fail(reply, replyFailureOf(error)));
}

/** Reads with the saved voice unless another one is given. What was read before ends. */
export function streamReply(callbacks: ReplyCallbacks, choice?: ReplyVoiceChoice): ReplyStream {
  count += 1;
  const reply: Reply = {
    number: count,
    callbacks,
    text: '',
    parts: [],
    isFinal: false,
    isPlaying: false,
    lastPlayed: -1,
    ending: new AbortController(),
    wake() {},
  };
  const replaced = current;
  speechNative?.stop();
  if (replaced) leave(replaced, reply);
  current = reply;
  replaced?.callbacks.onDone();

  const voice = readyVoice(choice);
  if (voice === null) queueMicrotask(() => fail(reply, 'not-ready'));
  return {
    update(text, isFinal) {
      if (voice !== null) update(reply, voice, text, isFinal);
    },
    stop() {
      if (leave(reply)) speechNative?.stop();
    },
  };
}

/** Reads a whole text. It ends without a sound while the user dictates or talks with an agent. */
export function readReply(
  text: string,
  callbacks: ReplyCallbacks,
  choice?: ReplyVoiceChoice,
): ReplyStream {
  if (isMicrophoneInUse()) {
    let isStopped = false;
    queueMicrotask(() => {
      if (!isStopped) callbacks.onDone();
    });
    return {
      update() {},
      stop() {
        isStopped = true;
      },
    };
  }
  const stream = streamReply(callbacks, choice);
  stream.update(text, true);
  return stream;
}

function silence(): void {
  if (current === null) return;
  speechNative?.stop();
  finish(current);
}

whenMicrophoneTaken(silence);

// Behind the app's lock, nothing is heard.
appAccess.subscribe(() => {
  if (appAccess.current() === 'closed') silence();
});

/** Tells of the parts of the current reply alone: others may still have some on their way. */
function whenPart(
  event: 'onSpeechStart' | 'onSpeechDone' | 'onSpeechError',
  tell: (reply: Reply, index: number) => void,
): void {
  speechNative?.addListener(event, ({ id }) => {
    const [number, index] = id.split(':').map(Number);
    if (current !== null && number === current.number) tell(current, index ?? 0);
  });
}

whenPart('onSpeechStart', ({ callbacks, parts }, index) => callbacks.onPart(parts[index] ?? ''));
whenPart('onSpeechDone', (reply, index) => {
  reply.lastPlayed = index;
  if (isPlayed(reply)) finish(reply);
});
whenPart('onSpeechError', (reply) => fail(reply, 'speech'));
