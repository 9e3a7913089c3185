/*
 * Checks the voice preview against a fake native speech queue: one sample plays at a time, and
 * `playing` is cleared when it ends, is stopped, fails or gives way to a message.
 */
import { expect, test, vi } from 'vitest';
import { playedSpeech } from '../testing/played-speech';
import { readReply } from './reply-speech';
import type { ReplyVoiceChoice } from './reply-voices';
import { useSupertonicModel } from './speech-models';
import { createVoicePreview } from './use-voice-preview';

// Vitest hoists this call above the imports, so the factory has to load the fake by itself.
vi.mock('#/native/speech', async () => {
  const played = await import('../testing/played-speech');
  return { speechNative: played.playedSpeech.native };
});

const { queue, sayNext } = playedSpeech;
const female: ReplyVoiceChoice = { engine: 'supertonic', supertonicVoice: 'F1' };
const male: ReplyVoiceChoice = { engine: 'supertonic', supertonicVoice: 'M1' };
const cloud: ReplyVoiceChoice = { engine: 'elevenlabs', elevenLabsVoice: { id: 'v', name: 'V' } };

test('one voice is heard at a time, until it has ended, is stopped or can’t speak', async () => {
  const { state, toggle, stop } = createVoicePreview();
  const playing = () => state.getState().playing;
  useSupertonicModel.setState({ phase: 'ready' });

  toggle('F1', female);
  toggle('M1', male);
  expect(playing()).toBe('M1');
  // Two entries are left to say: M1 still counts as playing after the first, and is cleared after
  // the second.
  await vi.waitFor(() => expect(queue).toHaveLength(2));
  sayNext();
  expect(playing()).toBe('M1');
  sayNext();
  expect(playing()).toBeNull();

  // The same id twice starts the sample and stops it again, which is no failure.
  toggle('M1', male);
  toggle('M1', male);
  expect(state.getState()).toMatchObject({ playing: null, failure: null });

  // There is no key.
  toggle('v', cloud);
  await vi.waitFor(() =>
    expect(state.getState()).toMatchObject({ playing: null, failure: 'not-ready' }),
  );

  toggle('F1', female);
  expect(state.getState()).toMatchObject({ playing: 'F1', failure: null });
  const message = readReply('A message.', { onPart() {}, onDone() {}, onError() {} });
  expect(playing()).toBeNull();
  await vi.waitFor(() => expect(queue).toHaveLength(1));
  // The page goes, and the message is still read.
  stop();
  // `stop` ends the preview's own stream, so the message's entry stays queued.
  expect(queue).toHaveLength(1);
  message.stop();
});
