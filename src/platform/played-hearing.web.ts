/*
 * Streams microphone samples over a WebSocket to the development platform and tells the recognised
 * words back. Samples wait until the socket opens; `finish` then commits them and resolves once
 * the answer is in. `isOver` silences whatever still arrives after a close or a failure.
 */
import { bytesToBase64 } from '#/contracts/values/base64';
import { VOSEL_BRAND } from '#/contracts/values/brand';

type HearingEvents = {
  heard(result: { isFinal: boolean; text: string }): void;
  /** The platform's own word for what went wrong. Nothing more is heard. */
  failed(code: string): void;
};

export type PlayedHearing = {
  /** Takes samples at 16,000 a second. */
  hear(samples: Int16Array): void;
  /** Resolves when the last words have been told. */
  finish(): Promise<void>;
  close(): void;
};

/** For development builds: their platform recognises what is said, since a browser under test can't. */
export function openPlayedHearing({ heard, failed }: HearingEvents): PlayedHearing {
  // Only the start is replaced, so `https` becomes `wss` too.
  const origin = VOSEL_BRAND.accountOrigin.replace(/^http/, 'ws');
  const socket = new WebSocket(`${origin}/played-recognizer`);
  const opened = new Promise((resolve) => {
    socket.onopen = resolve;
  });
  let isOver = false;
  let settleFinish: (() => void) | null = null;

  function close(): void {
    // Set before the socket closes, so that its `onclose` reports no network failure.
    isOver = true;
    socket.close();
    settleFinish?.();
  }

  function fail(code: string): void {
    if (isOver) return;
    close();
    failed(code);
  }

  async function send(samples: Int16Array, commit: boolean): Promise<void> {
    await opened;
    if (isOver) return;
    // The samples may be a view into a larger buffer, so offset and length go along.
    const bytes = new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength);
    const audio = { audio_base_64: bytesToBase64(bytes), commit };
    socket.send(JSON.stringify({ message_type: 'input_audio_chunk', ...audio }));
  }

  socket.onclose = () => fail('network');
  socket.onmessage = ({ data }) => {
    if (isOver) return;
    const { message_type: type, text } = JSON.parse(data);
    const isFinal = type === 'committed_transcript';
    if (type === 'session_started') return;
    if (isFinal || type === 'partial_transcript') heard({ isFinal, text });
    else if (type !== 'insufficient_audio_activity') fail(type);
    // Once `finish` waits, a committed text or the word of too little sound ends the hearing; a
    // partial text doesn't.
    if (settleFinish && type !== 'partial_transcript') close();
  };

  return {
    hear: (samples) => void send(samples, false),
    finish: () =>
      new Promise((resolve) => {
        if (isOver) return resolve();
        settleFinish = resolve;
        // No samples, only the commit; it goes out behind the earlier ones.
        void send(new Int16Array(), true);
      }),
    close,
  };
}
