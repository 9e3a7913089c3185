/*
 * Checks which agents get a row of their own, and that the remaining ones are all offered as
 * others.
 */
import { expect, test } from 'vitest';
import { notificationMatrixAgents } from './notification-matrix-agents';

const AGENTS = [{ id: 'ada' }, { id: 'ben' }, { id: 'off', notifications: false }, { id: 'eva' }];

// A null level, as for eva, counts as none, whereas an agent with notifications off is listed even
// before levels are known.
test.each([
  ['a level of its own', { ben: 'nothing', eva: null } as const, null, ['ben', 'off']],
  ['the user has come for it', { ben: 'all' } as const, 'ada', ['ada', 'ben', 'off']],
  ['no levels are known yet', undefined, null, ['off']],
])('which agents have a row: %s', (_, levels, asked, expected) => {
  const { listed, others } = notificationMatrixAgents(AGENTS, levels, asked);
  expect(listed.map(({ id }) => id)).toEqual(expected);
  expect(listed.length + others.length).toBe(AGENTS.length);
});
