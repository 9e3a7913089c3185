/*
 * Checks the limit on pins, the clean-up of pins whose agents are gone, and what hiding a channel
 * does to its pin. Preferences are plain objects here, and a mock records what is written.
 */
import { expect, test, vi } from 'vitest';
import { canToggleAgentPin, reconcileAgentPins, setChannelHidden } from './workspace-pins';

test('with sixteen pins, the only change is to take one away', () => {
  const pinned = Array.from({ length: 16 }, (_, index) => `a${index}`);
  expect(canToggleAgentPin(pinned, 'a3')).toBe(true);
  expect(canToggleAgentPin(pinned, 'new')).toBe(false);
  expect(canToggleAgentPin(pinned.slice(1), 'new')).toBe(true);
});

test('agents that are gone lose their pins, and nothing is written without need', () => {
  const write = vi.fn();
  const preferences = { hidden: ['x'], pinned: ['b', 'gone', 'a'] };
  // Reading gives the same object each time, so the identity check below can show that nothing was
  // copied when no pin had to go.
  const store = { read: () => preferences, write };
  const agents = [{ id: 'a' }, { id: 'b' }];
  // The remaining pins keep the user's order, b before a, and not that of the agents.
  const kept = { hidden: ['x'], pinned: ['b', 'a'] };
  expect(reconcileAgentPins(store, 's1', agents)).toEqual(kept);
  expect(write.mock.calls).toEqual([['s1', kept]]);
  expect(reconcileAgentPins(store, 's1', [...agents, { id: 'gone' }])).toBe(preferences);
  expect(write).toHaveBeenCalledTimes(1);
});

test('a hidden channel loses its pin, and does not get it back', () => {
  const hidden = setChannelHidden({ hidden: [], pinned: [], pinnedChannels: ['c'] }, 'c', true);
  expect(hidden).toMatchObject({ hiddenChannels: ['c'], pinnedChannels: [] });
  // Hiding has dropped the pin from the preferences, so showing the channel again finds nothing to
  // restore.
  expect(setChannelHidden(hidden, 'c', false)).toMatchObject({
    hiddenChannels: [],
    pinnedChannels: [],
  });
});
