/*
 * Checks that the reported progress of an upload only rises.
 */
import { expect, test } from 'vitest';
import { ScriptedChannel } from '../testing/scripted-network';
import { trackUploadDelivery } from './upload-progress';

test('the progress of an upload never goes back', () => {
  const files = new ScriptedChannel('files');
  const reports: number[] = [];
  const progress = trackUploadDelivery({ channels: new Map([['files', files]]) }, (sent) =>
    reports.push(sent),
  );
  // Of 1000 bytes, 500 less 0 gives 500, 600 less 101 gives 499 and is held back, 700 less 50
  // gives 650.
  for (const [queued, waiting] of [
    [500, 0],
    [600, 101],
    [700, 50],
  ] as const) {
    files.bufferedAmount = waiting;
    progress.queued(queued, 1000);
  }
  progress.complete();
  expect(reports).toEqual([500, 650, 1000]);
});
