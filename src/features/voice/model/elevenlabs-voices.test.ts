/*
 * Checks how loads of the shared voice list overlap, fail and go out of date, with the request for
 * the voices mocked. The store and its pending load live as long as the module, so each test
 * begins with a cleared list and a saved key.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ElevenLabsError, listElevenLabsVoices } from './elevenlabs';
import {
  clearElevenLabsVoices,
  loadElevenLabsVoices,
  useElevenLabsVoices,
} from './elevenlabs-voices';
import { removeElevenLabsKey, saveElevenLabsKey } from './voice-settings';

vi.mock('./elevenlabs', async (original) => ({
  ...(await original<object>()),
  listElevenLabsVoices: vi.fn(),
}));
const list = vi.mocked(listElevenLabsVoices);
const ada = { id: 'v1', name: 'Ada' };

beforeEach(async () => {
  list.mockReset().mockResolvedValue([ada]);
  // Drops a pending load too, so that no test joins one begun before it.
  clearElevenLabsVoices();
  await saveElevenLabsKey('key');
});

test('who asks meanwhile waits for the same load, and a failure keeps the list', async () => {
  await Promise.all([loadElevenLabsVoices(), loadElevenLabsVoices()]);
  expect(list).toHaveBeenCalledTimes(1);
  expect(useElevenLabsVoices.getState()).toEqual({ phase: 'ready', voices: [ada], failure: null });
  // The first load has settled and is forgotten, so this call asks anew.
  list.mockRejectedValueOnce(new ElevenLabsError('network'));
  await loadElevenLabsVoices();
  const failed = { phase: 'failed', voices: [ada], failure: 'network' };
  expect(useElevenLabsVoices.getState()).toEqual(failed);
});

test('without a key there is no list', async () => {
  await removeElevenLabsKey();
  await loadElevenLabsVoices();
  expect(useElevenLabsVoices.getState()).toEqual({ phase: 'idle', voices: [], failure: null });
  expect(list).not.toHaveBeenCalled();
});

test('the voices of a removed key come too late', async () => {
  let answer = (_: (typeof ada)[]) => {};
  list.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const late = loadElevenLabsVoices();
  // The key is read before the voices are asked for; waiting makes the clearing fall into the open
  // request.
  await vi.waitFor(() => expect(list).toHaveBeenCalled());
  clearElevenLabsVoices();
  list.mockResolvedValue([]);
  await loadElevenLabsVoices();
  answer([ada]);
  await late;
  // Ada is dropped: the state is no longer the object that the late load began with.
  expect(useElevenLabsVoices.getState()).toEqual({ phase: 'ready', voices: [], failure: null });
});
