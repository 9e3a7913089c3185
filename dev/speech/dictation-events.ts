/*
 * Answers a dictation socket: sound comes in as base64 within JSON, and transcripts go out. On
 * opening, permission and the service's next fault decide whether a session starts; `dictation` is
 * set only if it does, and without it all sound is ignored. `Hearing` turns the sound into words
 * of the service's script. A running dictation is listed with the service until its socket closes.
 */
import type { WSEvents } from 'hono/ws';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { type Heard, Hearing } from './hearing';
import type { OpenDictation, SpeechService } from './speech-service';

const message = (type: string, more: object = {}) => ({ message_type: type, ...more });

const transcript = ({ text, isFinal }: Heard) =>
  message(isFinal ? 'committed_transcript' : 'partial_transcript', { text });

/**
 * One socket of the realtime transcription, or of the app's own ears in a browser. A fault is "silent",
 * "closed" or the type of an error.
 */
export function dictationEvents(service: SpeechService, isAllowed: () => boolean): WSEvents {
  const hearing = new Hearing(service.nextSentence);
  let dictation: OpenDictation | null = null;

  function receive(data: unknown): object | null {
    const sent = parseJson(String(data));
    if (!isDynamicRecord(sent) || sent.message_type !== 'input_audio_chunk') {
      return message('input_error', { error: 'This is no sound.' });
    }
    // The copy gives the bytes a buffer of their own that starts at 0. A small `Buffer` may lie
    // inside a shared pool, and `bytes.buffer` would then begin with other data.
    const bytes = new Uint8Array(Buffer.from(String(sent.audio_base_64), 'base64'));
    // A sample takes two bytes, and an odd one at the end is left out: 5 bytes give 2 samples.
    const samples = new Int16Array(bytes.buffer, 0, Math.floor(bytes.length / 2));
    const heard = samples.length > 0 ? hearing.hear(samples) : null;
    if (!sent.commit) return heard && transcript(heard);
    const last = hearing.finish();
    return last ? transcript(last) : message('insufficient_audio_activity');
  }

  return {
    onOpen(_, socket) {
      const current: OpenDictation = {
        send: (sent) => socket.send(JSON.stringify(sent)),
        close: () => socket.close(),
      };
      const fault = isAllowed() ? service.nextFault : 'auth_error';
      service.nextFault = null;
      // The socket stays open, but gets no answer to anything.
      if (fault === 'silent') return;
      if (fault === 'closed') return socket.close();
      if (fault) return current.send(message(fault, { error: 'It does not work.' }));
      dictation = current;
      service.dictations.add(current);
      current.send(message('session_started', { session_id: 'dictation' }));
    },
    onMessage({ data }) {
      const answer = dictation && receive(data);
      if (answer) dictation?.send(answer);
    },
    onClose() {
      if (dictation) service.dictations.delete(dictation);
      dictation = null;
    },
  };
}
