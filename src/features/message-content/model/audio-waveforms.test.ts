/*
 * Follows the waveform store from a fresh start through requests, results, the delayed save and
 * sign-out. The store lives in module variables and reads its file on first use, so `startWith`
 * writes that file before it imports the module. Fake timers let a test decide when the delay
 * before a save is over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fileAddress } from '#/platform/file-addresses';

const PEAKS = Array.from({ length: 48 }, (_, bar) => bar / 47);

/** The app as it starts with this cache file. */
async function startWith(saved?: unknown) {
  // Otherwise the import below would return the previous test's module with its results and jobs.
  // `files` is imported after this as well, so that the spy watches the instance that the store
  // uses.
  vi.resetModules();
  const { files } = await import('#/platform/files');
  const cacheFile = fileAddress(files.cache, 'chat-audio-waveforms-v1.json');
  if (saved !== undefined) files.writeText(cacheFile, JSON.stringify(saved));
  const recording = fileAddress(files.cache, 'note.mp3');
  files.writeText(recording, 'la');
  // Set up after the test's own writes, so that it counts the store's alone.
  const write = vi.spyOn(files, 'writeText');
  const readSaved = () => JSON.parse(files.readText(cacheFile));
  return { ...(await import('./audio-waveforms')), files, cacheFile, recording, write, readSaved };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('after a restart the latest 200 waveforms are there, and nothing that is none', async () => {
  const saved = Array.from({ length: 250 }, (_, index) => [`note-${index}`, PEAKS]);
  // Of these 254 entries the last 200 begin at `note-54`. Invalid ones are dropped after that cut,
  // so they use up four places and 196 waveforms remain.
  const { waveform } = await startWith([
    ...saved,
    ['x'.repeat(301), PEAKS],
    ['short', PEAKS.slice(1)],
    ['loud', [...PEAKS.slice(1), 1.5]],
    null,
  ]);
  // The last four of the 200 are no waveforms.
  expect([waveform('note-53'), waveform('note-54')]).toEqual([undefined, PEAKS]);
  expect([waveform('x'.repeat(301)), waveform('short'), waveform('loud')]).toEqual(
    Array(3).fill(undefined),
  );
});

test('two views of a recording have it read once, and all results of a second are saved at once', async () => {
  const app = await startWith();
  const { requestWaveform, receiveWaveformResult, waveformJobs, waveform } = app;
  // The second `a` adds no job, because a source is already noted for that id.
  for (const id of ['a', 'a', 'b', 'broken']) requestWaveform(id, app.recording);
  expect(waveformJobs().map(({ id }) => id)).toEqual(['a', 'b', 'broken']);
  expect(atob(await app.readWaveformSource('a'))).toBe('la');

  receiveWaveformResult({ id: 'a', peaks: PEAKS });
  receiveWaveformResult({ id: 'broken', peaks: PEAKS.slice(1) });
  vi.advanceTimersByTime(900);
  // The first result has started the timer and this one, 900 ms later, doesn't put it off: one
  // write at 1000 ms holds both. Failures are left out of the file, so `broken` can be tried again
  // after a restart.
  receiveWaveformResult({ id: 'b', peaks: PEAKS });
  expect(waveformJobs()).toEqual([]);
  expect(waveform('broken')).toBe('failed');
  vi.advanceTimersByTime(5000);
  expect(app.write).toHaveBeenCalledTimes(1);
  expect(app.readSaved()).toEqual([
    ['a', PEAKS],
    ['b', PEAKS],
  ]);
});

test('an answer that comes too late replaces no good waveform', async () => {
  const { requestWaveform, receiveWaveformResult, waveform, recording } = await startWith();
  requestWaveform('a', recording);
  receiveWaveformResult({ id: 'a', peaks: PEAKS });
  // The first answer has removed the source, so nothing is awaited any more and a result without
  // peaks can't mark the recording as failed. The same holds for an id that was never requested.
  receiveWaveformResult({ id: 'a' });
  receiveWaveformResult({ id: 'never asked for' });
  expect([waveform('a'), waveform('never asked for')]).toEqual([PEAKS, undefined]);
});

test('signing out leaves no waveform, and none is saved any more', async () => {
  const app = await startWith([['old', PEAKS]]);
  app.requestWaveform('a', app.recording);
  app.receiveWaveformResult({ id: 'a', peaks: PEAKS });
  app.forgetWaveforms();
  // A save was still due when the waveforms were forgotten. Had its timer not been cleared, it
  // would write the file again here.
  vi.runAllTimers();
  expect([app.waveform('a'), app.waveform('old')]).toEqual([undefined, undefined]);
  expect(app.files.exists(app.cacheFile)).toBe(false);
});
