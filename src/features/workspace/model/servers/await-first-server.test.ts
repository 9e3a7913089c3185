/*
 * Follows the repeated question for a first server through one timeline on a fake clock: list
 * unknown, failed look, app in the background, return, and success. The counter doubles as the
 * script, since its value decides what each look answers.
 */
import { expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import { online, scriptedWorkspace } from '../../testing/scripted-workspace';
import { awaitFirstServer } from './await-first-server';

test('who has no server yet need not ask for the first one', async () => {
  vi.useFakeTimers();
  const { held } = scriptedWorkspace([], () => ({}));
  let looks = 0;
  const stop = awaitFirstServer({
    held,
    async hasServer() {
      looks += 1;
      if (looks === 1) throw new Error('No network.');
      return looks > 2;
    },
    async reload() {
      held.setState({ servers: [online('own')] });
    },
  });
  const pass = vi.advanceTimersByTimeAsync;
  await pass(60_000);
  expect(looks, 'the list is not known yet').toBe(0);
  // More than ten seconds have passed since the start, so the first look is due immediately. It
  // throws, which counts as no server yet and must not end the asking.
  held.setState({ serverDirectoryState: 'ready' });
  await pass(0);
  expect(looks).toBe(1);
  setAppState('background');
  await pass(60_000);
  expect(looks).toBe(1);
  setAppState('active');
  await pass(0);
  expect(looks, 'the user is back').toBe(2);
  await pass(10_000);
  expect(held.getState().servers).toHaveLength(1);
  await pass(60_000);
  expect(looks).toBe(3);
  stop();
  vi.useRealTimers();
});
