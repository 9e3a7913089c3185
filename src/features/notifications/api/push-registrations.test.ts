/*
 * Runs the registrations on fake timers against a post function whose promises stay open until the
 * test settles them. Each request is noted in `heard` when it is sent, and `accept` and `refuse`
 * settle the oldest open one, whichever server it went to. Both then wait for `soon`, so that
 * queued follow-up requests are sent before the next expectation.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PUSH_REMOVAL, type PushRequest } from '../model/push-registration';
import { createPushRegistrations, RETRY_MS } from './push-registrations';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wish = (level: string): PushRequest => ({ route: level, body: {}, isRemoval: false });
const soon = () => vi.advanceTimersByTimeAsync(0);

/** Servers that answer when the test lets them. */
function start() {
  const heard: string[] = [];
  const answers: { resolve(): void; reject(error: Error): void }[] = [];
  const onRetry = vi.fn();
  const registrations = createPushRegistrations((route, _, serverId) => {
    heard.push(`${serverId}: ${route === PUSH_REMOVAL.route ? 'remove' : route}`);
    return new Promise<void>((resolve, reject) => answers.push({ resolve, reject }));
  }, onRetry);
  const next = () => {
    const answer = answers.shift();
    if (!answer) throw new Error('No request waits for an answer.');
    return answer;
  };
  return {
    ...registrations,
    heard,
    onRetry,
    async accept() {
      next().resolve();
      await soon();
    },
    async refuse() {
      next().reject(new Error('No.'));
      await soon();
    },
  };
}

test('a server hears each thing once, and one after the other', async () => {
  const { tell, heard, accept, allOnTheirWay } = start();
  tell('studio', wish('all'));
  tell('studio', wish('all'));
  tell('studio', wish('needs-me'));
  tell('library', wish('all'));
  const onTheirWay = vi.fn();
  void allOnTheirWay().then(onTheirWay);
  await soon();
  // The repeated 'all' has the same key as the first and is not sent. 'needs-me' waits behind
  // studio's open request, while library has a queue of its own.
  expect(heard).toEqual(['studio: all', 'library: all']);
  expect(onTheirWay).not.toHaveBeenCalled();
  await accept();
  expect(heard.slice(2)).toEqual(['studio: needs-me']);
  // Being on the way means sent, not answered: two requests are still open here.
  expect(onTheirWay).toHaveBeenCalled();
});

test('after failures, everything is told again, once', async () => {
  const { tell, heard, accept, refuse, onRetry } = start();
  const tellAll = () => ['studio', 'library', 'garage'].map((id) => tell(id, wish('all')));
  onRetry.mockImplementation(tellAll);
  tellAll();
  await soon();
  await refuse();
  await refuse();
  await accept();
  await vi.advanceTimersByTimeAsync(RETRY_MS);
  expect(onRetry).toHaveBeenCalledOnce();
  // Three requests at first and three from the single retry. The accepted garage is told again
  // too, because the retry count is part of each key.
  expect(heard).toHaveLength(6);
});

test('a user who leaves takes back what servers have heard, or may have', async () => {
  const { tell, forget, leave, stay, heard, accept, refuse, onRetry } = start();
  tell('studio', wish('all'));
  tell('library', wish('all'));
  tell('garage', PUSH_REMOVAL);
  tell('boathouse', wish('all'));
  await soon();
  // This answers studio's request. Its entry stays, no longer as a removal, so `leave` still sends
  // it one.
  await refuse();
  forget('boathouse');
  tell('library', wish('needs-me'));
  heard.length = 0;

  const left = vi.fn();
  void leave().then(left);
  tell('library', wish('all'));
  await soon();
  // Garage was last told a removal and boathouse is forgotten, so neither gets another. Library's
  // removal waits behind its first request.
  expect(heard, 'the other one still answers').toEqual(['studio: remove']);
  await accept();
  expect(heard, 'what waited is dropped').toEqual(['studio: remove', 'library: remove']);
  expect(left).not.toHaveBeenCalled();
  // Still open are garage's removal, boathouse's 'all' and the removals for studio and library.
  // `leave` waits for the queue of a forgotten server as well.
  for (let waiting = 4; waiting > 0; waiting -= 1) await accept();
  expect(left).toHaveBeenCalled();
  // The refusal above had started a retry timer, which `leave` has cleared.
  await vi.advanceTimersByTimeAsync(RETRY_MS);
  expect(onRetry).not.toHaveBeenCalled();

  stay();
  tell('library', wish('all'));
  await soon();
  expect(heard.at(-1)).toBe('library: all');
});
