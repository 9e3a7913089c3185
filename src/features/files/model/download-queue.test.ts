/*
 * Checks the order in which the queue starts downloads, and what an abort does to a waiting and to
 * a running one. Each test ends downloads by hand and then compares the list of started addresses.
 */
import { expect, test } from 'vitest';
import { createDownloadQueue } from './download-queue';

/** A queue whose downloads end when the test says so. */
function watchedQueue() {
  const queue = createDownloadQueue();
  const started: string[] = [];
  const ends = new Map<string, (error?: Error) => void>();
  const ask = (uri: string, signal?: AbortSignal) =>
    queue(
      uri,
      () => {
        started.push(uri);
        return new Promise((resolve, reject) =>
          ends.set(uri, (error) => (error ? reject(error) : resolve())),
        );
      },
      signal,
    );
  const end = async (uri: string, error?: Error) => {
    ends.get(uri)?.(error);
    // A timer fires after the pending promise callbacks, so the queue has started its next
    // download by then.
    await new Promise((resolve) => setTimeout(resolve));
  };
  return { ask, end, started };
}

test('what was asked for last comes next, and a failure holds nobody up', async () => {
  const { ask, end, started } = watchedQueue();
  // Attached before the download fails, so that the rejection never goes unhandled.
  const failure = expect(ask('1')).rejects.toThrow('lost');
  // '1' is already running, so both wait, and '3' is taken first.
  const [second, third] = [ask('2'), ask('3')];
  await end('1', new Error('lost'));
  await failure;
  await end('3');
  await end('2');
  await Promise.all([second, third]);
  expect(started).toEqual(['1', '3', '2']);
});

test('a file out of sight loses its turn, but not once it is on its way', async () => {
  const { ask, end, started } = watchedQueue();
  const left = new AbortController();
  const first = ask('1', left.signal);
  const refusal = expect(ask('2', left.signal)).rejects.toThrow('Nobody');
  left.abort();
  await refusal;
  // Joins the running download of '1' rather than starting a second one.
  const again = ask('1');
  await end('1');
  await Promise.all([first, again]);
  expect(started).toEqual(['1']);
});
