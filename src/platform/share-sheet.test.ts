import { expect, test, vi } from 'vitest';
import { layerLeaves } from './modal-turns';

const shareAsync = vi.hoisted(() => vi.fn());
vi.mock('expo-sharing', () => ({ shareAsync, isAvailableAsync: vi.fn() }));

const { shareSheet } = await import('./share-sheet.ts');

test('what was chosen in a sheet is shared once that is gone', async () => {
  const isGone = layerLeaves();
  const shared = shareSheet.shareFile({ address: 'file:///plan.pdf' });
  await new Promise(setImmediate);
  expect(shareAsync).not.toHaveBeenCalled();
  isGone();
  await shared;
  expect(shareAsync).toHaveBeenCalledOnce();
});

test('two taps share a file once, and neither fails', async () => {
  shareAsync.mockReset();
  shareAsync.mockResolvedValueOnce(null);
  shareAsync.mockRejectedValue(new Error('Another share request is being processed now.'));
  const file = { address: 'file:///twice.pdf' };
  await Promise.all([shareSheet.shareFile(file), shareSheet.shareFile(file)]);
  expect(shareAsync).toHaveBeenCalledOnce();
  shareAsync.mockReset();
});

test('a file whose type nobody has told is shared by its name', async () => {
  await shareSheet.shareFile({ address: 'file:///notes', mimeType: '' });
  expect(shareAsync.mock.lastCall?.[1]).toMatchObject({ mimeType: undefined });
});

test('a file that comes when its user has gone on opens no sheet', async () => {
  shareAsync.mockClear();
  await shareSheet.shareFile({ address: 'file:///late.pdf', isAwaited: () => false });
  expect(shareAsync).not.toHaveBeenCalled();
});
