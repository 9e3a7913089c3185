/*
 * Checks the order, the limit and the early end of reloading cached chats, with loads that the
 * test settles by hand.
 */
import { expect, test } from 'vitest';
import { pause } from '../../testing/scripted-answers';
import { reloadCachedChats } from './cached-chat-reload';

test('chats in view are read first, four at a time, and none once the server has gone', async () => {
  const begun: string[] = [];
  const ends: ((failed: boolean) => void)[] = [];
  let isCurrent = true;
  const reload = reloadCachedChats([...'abcdefghijk'], {
    isCached: (agentId) => agentId !== 'a',
    isObserved: (agentId) => agentId === 'j',
    isCurrent: () => isCurrent,
    load(agentId) {
      begun.push(agentId);
      return new Promise((resolve, reject) =>
        ends.push((fails) => (fails ? reject() : resolve(0))),
      );
    },
  });
  // Chat a is not cached and j is in view, so j leads and b, c and d fill the four places.
  expect(begun.join('')).toBe('jbcd');
  // A failed load frees its place for e.
  ends[0]?.(true);
  await pause();
  expect(begun.join('')).toBe('jbcde');
  isCurrent = false;
  for (const end of ends) end(false);
  await reload;
  expect(begun.join('')).toBe('jbcde');
});
