/*
 * Checks that pressing again after a lost answer repeats the same message, while new words begin
 * another thread. In the `lost` outcome the text arrives although the sender sees a failure.
 */
import { expect, test } from 'vitest';
import { ScriptedOutbox, thread } from '#/features/outbox/testing/scripted-outbox';
import { createThreadStart } from './thread-start';

const { agentId, serverId } = thread;

test('a thread whose answer got lost is begun once, until the user wants something else', async () => {
  const phone = new ScriptedOutbox(true);
  const store = await phone.start();
  const { start, drop } = createThreadStart(store, serverId);
  const press = (text: string) => start({ agentId, text });
  phone.outcomeOf = () => 'lost';
  await expect(press('Count the gulls')).rejects.toThrow('lost');
  await expect(press('Count the gulls')).rejects.toThrow('lost');
  // Two presses, one arrival: the second one retried under the first one's id.
  expect(phone.arrived).toEqual(['Count the gulls']);

  await expect(press('Count the boats')).rejects.toThrow('lost');
  expect(phone.arrived).toEqual(['Count the gulls', 'Count the boats']);
  drop();
  expect(await phone.calm(store), 'nothing goes out, or turns up elsewhere').toEqual([]);
});
