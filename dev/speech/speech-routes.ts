/*
 * Serves speech over HTTP and sockets: voices, spoken text, live dictation and model files. Routes
 * that take an API key let the service check it for the permission they need before they do
 * anything else. Dictation takes two steps: a key buys a token, and the token opens the socket.
 * The recognizer at its own path runs the same dictation without one.
 */
import { type HttpBindings, upgradeWebSocket } from '@hono/node-server';
import { Hono } from 'hono';
import { Refusal } from '../account/refusal';
import { readRecord, textIn } from '../account/request-body';
import { dictationEvents } from './dictation-events';
import { modelFile, streamFile } from './model-files';
import type { SpeechService } from './speech-service';

const SAMPLE_RATE = 24_000;
const MS_PER_CHARACTER = 60;
const PITCH = 440;

/** A quiet tone that lasts as long as somebody would need to read the text. */
function tone(text: string): Uint8Array<ArrayBuffer> {
  // Each character adds 60 ms, or 1440 samples: "Hello" gives 7200 samples, which is 300 ms of
  // sound and 14,400 bytes.
  const samples = Int16Array.from(
    { length: (text.length * MS_PER_CHARACTER * SAMPLE_RATE) / 1000 },
    (_, index) => 2000 * Math.sin((2 * Math.PI * PITCH * index) / SAMPLE_RATE),
  );
  return new Uint8Array(samples.buffer);
}

/** The part of ElevenLabs that the app uses, and the files of the models on the phone. */
export function speechRoutes(service: SpeechService): Hono<{ Bindings: HttpBindings }> {
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.get('/v2/voices', (context) => {
    const { voices } = service.account(context.req.header('xi-api-key'), 'voices_read');
    return context.json({ voices });
  });
  app.post('/v1/text-to-speech/:voice', async (context) => {
    const { voices } = service.account(context.req.header('xi-api-key'), 'text_to_speech');
    const voice = context.req.param('voice');
    if (!voices.some(({ voice_id }) => voice_id === voice)) {
      throw new Refusal(404, 'voice_not_found', 'There is no such voice.');
    }
    const text = textIn(await readRecord(context), 'text');
    return context.body(tone(text), 200, { 'Content-Type': 'audio/pcm' });
  });
  app.post('/v1/single-use-token/realtime_scribe', (context) => {
    // Called for its checks alone, which throw when the key is not good for this.
    service.account(context.req.header('xi-api-key'), 'speech_to_text');
    return context.json({ token: service.issueToken() });
  });
  app.get(
    '/v1/speech-to-text/realtime',
    upgradeWebSocket((context) => {
      const token = context.req.query('token') ?? '';
      // Runs when the socket opens, not at the upgrade, so a used or unknown token gets an open
      // socket with an "auth_error" on it.
      return dictationEvents(service, () => service.takeToken(token));
    }),
  );
  app.get(
    '/played-recognizer',
    upgradeWebSocket(() => dictationEvents(service, () => true)),
  );
  app.get('/speech-models/:name', (context) => {
    const fault = service.takeDownloadFault();
    const file = modelFile(context.req.param('name'), fault === 'damaged');
    if (!file) return context.notFound();
    // Destroying the response under a running stream leaves the client with fewer bytes than the
    // announced length.
    const stream = streamFile(file, fault, () => context.env.outgoing.destroy());
    return context.body(stream, 200, { 'Content-Length': String(file.length) });
  });
  return app;
}
