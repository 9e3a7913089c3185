import { fetch } from '#/base/logged-fetch';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { parseJson } from '#/contracts/values/parse-json';
import { type DynamicRecord, isDynamicRecord } from '#/contracts/values/value-guards';
import type { ElevenLabsVoice } from './voice-settings';

/** Of the sound that `elevenLabsSpeech` gives, in samples a second. */
export const ELEVENLABS_SAMPLE_RATE = 24_000;

const SPEECH_MODEL = 'eleven_flash_v2_5';
const VOICES_PER_PAGE = 100;
/** While a key is tested, its page can't be left. */
const PATIENCE_MS = 20_000;
/** A part of a reply is up to three megabytes of sound. */
const SPEECH_PATIENCE_MS = 60_000;

export type ElevenLabsErrorCode =
  | 'network'
  | 'failed'
  | 'invalid-key'
  /** The account has no credits left. */
  | 'quota'
  | 'missing-voices-permission'
  | 'missing-speech-permission'
  | 'missing-transcription-permission';

export class ElevenLabsError extends Error {
  constructor(readonly code: ElevenLabsErrorCode) {
    super(code);
  }
}

/** What a key has to allow, under the name that the service gives it. */
type Permission = { name: string; missing: ElevenLabsErrorCode };
const VOICES: Permission = { name: 'voices_read', missing: 'missing-voices-permission' };
const SPEECH: Permission = { name: 'text_to_speech', missing: 'missing-speech-permission' };
const TRANSCRIPTION: Permission = {
  name: 'speech_to_text',
  missing: 'missing-transcription-permission',
};

/** When it is cancelled, it fails with the phone's own error. */
async function request(
  key: string,
  permission: Permission,
  path: string,
  options: RequestInit = {},
): Promise<Response> {
  // No header takes it, and the error of that would quote the key.
  if (!/^[\x21-\x7e]+$/.test(key)) throw new ElevenLabsError('invalid-key');
  const headers = { ...options.headers, 'xi-api-key': key };
  let answer: Response;
  try {
    answer = await fetch(VOSEL_BRAND.elevenLabs.origin + path, { ...options, headers });
  } catch (error) {
    throw options.signal?.aborted ? error : new ElevenLabsError('network');
  }
  if (answer.ok) return answer;
  if (answer.status !== 401 && answer.status !== 403) throw new ElevenLabsError('failed');
  const reason = await answer.text().catch(() => '');
  if (reason.includes('quota_exceeded')) throw new ElevenLabsError('quota');
  const isMissing = reason.includes('missing_permissions') || reason.includes(permission.name);
  throw new ElevenLabsError(isMissing ? permission.missing : 'invalid-key');
}

/** A service that stays silent can't be reached: phones themselves would wait for ever. */
async function inTime<Result>(
  ask: (signal: AbortSignal) => Promise<Result>,
  calledOff?: AbortSignal,
  patienceMs = PATIENCE_MS,
): Promise<Result> {
  const patience = new AbortController();
  const end = () => patience.abort();
  const timer = setTimeout(end, patienceMs);
  calledOff?.addEventListener('abort', end);
  if (calledOff?.aborted) end();
  try {
    return await ask(patience.signal);
  } catch (error) {
    const isTooLate = patience.signal.aborted && !calledOff?.aborted;
    throw isTooLate ? new ElevenLabsError('network') : error;
  } finally {
    clearTimeout(timer);
    calledOff?.removeEventListener('abort', end);
  }
}

async function readRecord(answer: Response, signal: AbortSignal): Promise<DynamicRecord> {
  const text = await answer.text().catch((error) => {
    throw signal.aborted ? error : new ElevenLabsError('failed');
  });
  const body = parseJson(text);
  if (!isDynamicRecord(body)) throw new ElevenLabsError('failed');
  return body;
}

/** The first hundred voices of the account, in the order of the service. */
export async function listElevenLabsVoices(
  key: string,
  calledOff?: AbortSignal,
): Promise<ElevenLabsVoice[]> {
  const path = `/v2/voices?page_size=${VOICES_PER_PAGE}`;
  const { voices } = await inTime(
    async (signal) => readRecord(await request(key, VOICES, path, { signal }), signal),
    calledOff,
  );
  if (!Array.isArray(voices)) throw new ElevenLabsError('failed');
  return voices.flatMap((voice: unknown) => {
    if (!isDynamicRecord(voice)) return [];
    const { voice_id: id, name } = voice;
    return typeof id === 'string' && typeof name === 'string' ? [{ id, name }] : [];
  });
}

/** Gives 16-bit samples. */
export async function elevenLabsSpeech(
  key: string,
  voiceId: string,
  text: string,
  calledOff: AbortSignal,
): Promise<Uint8Array<ArrayBuffer>> {
  const path = `/v1/text-to-speech/${encodeURIComponent(voiceId)}?output_format=pcm_${ELEVENLABS_SAMPLE_RATE}`;
  const ask = async (signal: AbortSignal) => {
    const answer = await request(key, SPEECH, path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ text, model_id: SPEECH_MODEL }),
      signal,
    });
    return new Uint8Array(await answer.arrayBuffer());
  };
  return inTime(ask, calledOff, SPEECH_PATIENCE_MS);
}

/** The token opens one `ScribeRealtimeSession`. */
export async function scribeToken(key: string, calledOff: AbortSignal): Promise<string> {
  const path = '/v1/single-use-token/realtime_scribe';
  const { token } = await inTime(async (signal) => {
    const answer = await request(key, TRANSCRIPTION, path, { method: 'POST', signal });
    return readRecord(answer, signal);
  }, calledOff);
  if (typeof token !== 'string') throw new ElevenLabsError('failed');
  return token;
}

/** Gives the voices of a key that may list them and speak, also when there are no credits to do so now. */
export const testElevenLabsKey = (key: string): Promise<ElevenLabsVoice[]> =>
  inTime(async (signal) => {
    const voices = await listElevenLabsVoices(key, signal);
    const [first] = voices;
    try {
      if (first) await elevenLabsSpeech(key, first.id, '.', signal);
    } catch (error) {
      if (!(error instanceof ElevenLabsError && error.code === 'quota')) throw error;
    }
    return voices;
  });

/** The service has one text for the name of a voice and a few words about it. */
export function elevenLabsVoiceParts(name: string): { title: string; description: string | null } {
  const separator = ' - ';
  const position = name.indexOf(separator);
  if (position < 1) return { title: name, description: null };
  return {
    title: name.slice(0, position),
    description: name.slice(position + separator.length),
  };
}
