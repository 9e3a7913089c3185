/*
 * Checks whose routines a calendar covers, and that null, not a shorter list, is the answer while
 * agents or channels are still loading.
 */
import { expect, test } from 'vitest';
import { routineOwners } from './routine-owners';

/**
 * Agent a2 belongs to another server and channel c1 is archived, so both must drop out. Each later
 * row changes one part of this state.
 */
const known = {
  serverId: 'h1',
  agentsLoaded: true,
  agents: [
    { id: 'a1', serverId: 'h1' },
    { id: 'a2', serverId: 'h2' },
  ],
  channels: {
    supported: true,
    listed: true,
    channels: [
      { id: 'c1', archived: true },
      { id: 'c2', archived: false },
    ],
  },
};
const AGENT = { kind: 'agent', agentId: 'a1' };

test.each([
  [
    'agents of the server and channels in use',
    known,
    [AGENT, { kind: 'channel', channelId: 'c2' }],
  ],
  ['before the agents are there', { ...known, agentsLoaded: false }, null],
  [
    'before the channels are there',
    { ...known, channels: { ...known.channels, listed: false } },
    null,
  ],
  [
    'a server without channels',
    { ...known, channels: { ...known.channels, supported: false, listed: false } },
    [AGENT],
  ],
])('%s', (_, input, owners) => {
  expect(routineOwners(input)).toEqual(owners);
});
