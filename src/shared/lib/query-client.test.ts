/*
 * Checks the shared cache where answers cross: a read under way when `readAgain` asks, a read that
 * overtakes a change given to `putAnswer`, and a network that goes and returns. The tests use one
 * `queryClient`, so each has a key of its own.
 */
import { onlineManager, QueryObserver } from '@tanstack/react-query';
import { expect, onTestFinished, test, vi } from 'vitest';
import { putAnswer, queryClient, readAgain } from './query-client';

test('who asks again gets no answer that was on its way before', async () => {
  const query = { queryKey: ['notes'], queryFn: vi.fn(async () => 'new') };
  query.queryFn.mockReturnValueOnce(new Promise((answer) => setTimeout(answer, 0, 'old')));
  // `readAgain` cancels this fetch, which can reject its promise; that is expected here and must
  // not fail the test.
  const before = queryClient.fetchQuery(query).catch(() => {});
  expect(await readAgain(query)).toBe('new');
  await before;
  expect(queryClient.getQueryData(query.queryKey)).toBe('new');
});

test('an answer that comes late does not outlast what others have changed meanwhile', async () => {
  let onServer = 'old';
  const read = { queryKey: ['title'], queryFn: async () => onServer };
  const page = new QueryObserver(queryClient, read);
  onTestFinished(page.subscribe(() => {}));
  let answer = (_title: string) => {};
  const change = putAnswer(
    read.queryKey,
    new Promise<string>((resolve) => {
      answer = resolve;
    }),
  );
  onServer = 'theirs';
  // `putAnswer` noted the number of reads when it was called. This read raises it, so "mine"
  // counts as overtaken once it comes, and the key is read again.
  await queryClient.invalidateQueries(read);
  answer('mine');
  expect(await change).toBe('mine');
  await vi.waitFor(() => expect(page.getCurrentResult().data).toBe('theirs'));
});

test('once the network is back, a page reads again what has failed, and only that', async () => {
  // A client hears of the network's return only while it is mounted.
  queryClient.mount();
  onlineManager.setOnline(false);
  const read = vi.fn(async () => {
    if (!onlineManager.isOnline())
      throw new Error('The internet connection appears to be offline.');
    return 'plans';
  });
  // Without `retry: false` the query would try again with pauses before it counts as failed.
  const page = new QueryObserver(queryClient, { queryKey: ['plans'], queryFn: read, retry: false });
  onTestFinished(page.subscribe(() => {}));
  onTestFinished(() => queryClient.unmount());
  await vi.waitFor(() => expect(page.getCurrentResult().isError).toBe(true));
  onlineManager.setOnline(true);
  await vi.waitFor(() => expect(page.getCurrentResult().data).toBe('plans'));

  onlineManager.setOnline(false);
  // The query holds data now, not an error, so this return must not start a read.
  onlineManager.setOnline(true);
  // Leaves time for a wrong third read to show up in the count.
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(read).toHaveBeenCalledTimes(2);
});
