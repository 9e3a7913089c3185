/*
 * Drives the read-aloud toggle over a played speech engine and checks, after each step, which
 * message the store names and which texts are queued. The reading, the microphone and the app's
 * lock are module state that the tests share, so each test starts from a stopped reading and gives
 * back what it took.
 */
import { router } from 'expo-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { playAlone } from '#/features/message-content/model/audio-playback';
import { appAccess } from '#/platform/app-access';
import { createPlayback } from '#/platform/media-playback';
import { systemAlert } from '#/platform/system-alert';
import { playedSpeech } from '../testing/played-speech';
import { holdMicrophone } from './microphone-use';
import { stopReadAloud, toggleReadAloud, useReading } from './read-aloud';
import { useSupertonicModel } from './speech-models';

vi.mock('expo-router', () => ({ router: { push: vi.fn() } }));
// Mocks are hoisted above the imports, so the factory loads the helper itself. It gets the same
// module as the test, and with it the same queue.
vi.mock('#/native/speech', async () => {
  const played = await import('../testing/played-speech');
  return { speechNative: played.playedSpeech.native };
});

const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));
const heard = async () => {
  await aMoment();
  // The id comes first and the queued texts follow, so `[null]` means both that no message is
  // marked and that nothing is queued.
  return [useReading.getState().messageId, ...playedSpeech.queue.map(({ text }) => text)];
};

beforeEach(() => {
  stopReadAloud();
  useSupertonicModel.setState({ phase: 'ready' });
});

test('one message is read at a time, until it ends or is stopped', async () => {
  toggleReadAloud('a', 'One.');
  expect(await heard()).toEqual(['a', 'One.']);
  toggleReadAloud('b', 'Two.');
  expect(await heard()).toEqual(['b', 'Two.']);
  toggleReadAloud('b', 'Two.');
  expect(await heard()).toEqual([null]);
  toggleReadAloud('a', 'One.');
  await aMoment();
  // The only part is done, so the last one played is the last there is, and `onDone` clears the
  // id.
  playedSpeech.sayNext();
  expect(await heard()).toEqual([null]);
});

test('who begins to speak is not read to, and no new reading begins', async () => {
  toggleReadAloud('a', 'One.');
  await aMoment();
  const release = holdMicrophone();
  expect(await heard()).toEqual([null]);
  // With the microphone held, `readReply` calls `onDone` in a microtask. That is after the toggle
  // has set the id to "b", so the id is cleared again.
  toggleReadAloud('b', 'Two.');
  expect(await heard()).toEqual([null]);
  release();
});

test('a recording and a message are not heard at once', async () => {
  const { change, ...playback } = createPlayback();
  const play = () => change({ playing: true });
  const pause = () => change({ playing: false });
  const recording = { ...playback, play, pause, seek() {}, setSpeed() {}, release() {} };
  playAlone(recording);
  toggleReadAloud('a', 'One.');
  expect([recording.current().playing, ...(await heard())]).toEqual([false, 'a', 'One.']);
  playAlone(recording);
  expect([recording.current().playing, ...(await heard())]).toEqual([true, null]);
});

test('behind the app’s lock, nothing is read', async () => {
  toggleReadAloud('a', 'One.');
  await aMoment();
  appAccess.set('closed');
  expect(await heard()).toEqual([null]);
  appAccess.set('open');
});

test('a voice that is not ready is told once, with the way to set it up', async () => {
  const alert = vi.spyOn(systemAlert, 'show').mockReturnValue();
  useSupertonicModel.setState({ phase: 'missing' });
  toggleReadAloud('a', 'One.');
  expect(await heard()).toEqual([null]);
  expect(alert.mock.calls.map(([title, text]) => [title, text])).toEqual([
    [
      'Could not read the message aloud',
      'The voice is not ready. Set it up in the voice settings.',
    ],
  ]);
  // The third argument holds the buttons, which are given for the failure "not-ready" alone.
  alert.mock.calls[0]?.[2]?.find(({ text }) => text === 'Open settings')?.onPress?.();
  expect(router.push).toHaveBeenCalledWith('/settings/voice?for=reading');
});
