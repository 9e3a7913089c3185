/*
 * Checks how lifecycle states turn into a foreground flag, and when the first foreground counts as
 * reached. Each start loads the module anew, because it reads the state while loading and keeps
 * the outcome.
 */
import { expect, test, vi } from 'vitest';
import type * as webState from '#/platform/app-state.web';

/** Starts the module while the app is in the given state. */
async function startIn(state: 'active' | 'background') {
  vi.resetModules();
  const { setAppState } = (await import('#/platform/app-state')) as typeof webState;
  // Has to come before the import below: the module settles its first foreground at once unless
  // the state is "background" by then.
  setAppState(state);
  return { setAppState, ...(await import('./app-foreground')) };
}

test('a sheet of the system over the app changes nothing, the background does', async () => {
  const { appForeground, setAppState } = await startIn('active');
  const seen: boolean[] = [];
  const stop = appForeground.subscribe(() => seen.push(appForeground.current()));
  for (const state of ['inactive', 'active', 'inactive', 'background', 'inactive'] as const) {
    setAppState(state);
  }
  // "inactive" is skipped and "active" equals the value already kept, so of the five states only
  // "background" calls the listener.
  expect(seen).toEqual([false]);
  setAppState('active');
  stop();
  setAppState('background');
  expect(seen).toEqual([false, true]);
  expect(appForeground.current(), 'read anew when nobody listens').toBe(false);
});

test.each([
  ['the app was started by the user', 'active', [], true],
  ['a push message has started the app', 'background', ['inactive'], false],
  ['the user opens the app later', 'background', ['active', 'background'], true],
] as const)('the first foreground: %s', async (_, start, changes, expected) => {
  const { untilForeground, setAppState } = await startIn(start);
  let reached = false;
  const wait = untilForeground().then(() => {
    reached = true;
  });
  for (const state of changes) setAppState(state);
  // The timer ends the race when the wait stays pending, after promise callbacks had their turn to
  // set `reached`.
  await Promise.race([wait, new Promise((resolve) => setTimeout(resolve))]);
  expect(reached).toBe(expected);
});
