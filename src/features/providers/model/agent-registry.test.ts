/*
 * Checks two pure choices, which id a registry agent gets on the server and which install counts
 * as the current one, from tables of inputs and answers.
 */
import { expect, test } from 'vitest';
import { type AskedInstall, installNow, suggestedAgentId } from './agent-registry';

const long = 'a'.repeat(50);

// In the last row the prefix takes 9 of the 40 characters and leaves 31 letters; that id is taken,
// and the suffix -2 costs two more, so 29 stay.
test.each([
  ['its own', 'kimi', [], 'kimi'],
  ['another one where a built-in agent has it', 'codex', [], 'registry-codex'],
  ['one that servers accept', 'Some.Agent', [], 'registry-some-agent'],
  ['the next free one', 'kimi', ['kimi', 'kimi-2'], 'kimi-3'],
  ['a short one', long, [`registry-${'a'.repeat(31)}`], `registry-${'a'.repeat(29)}-2`],
])('an agent of the registry gets %s', (_, id, taken, agentId) => {
  expect(suggestedAgentId({ id }, new Set(taken))).toBe(agentId);
});

const installing = (registryId: string) =>
  ({ registryId, state: 'installing', message: null }) as const;
const failed = { registryId: 'kimi', state: 'failed', message: 'No.' } as const;
const asked = (answeredAt: number | null): AskedInstall => ({ registryId: 'kimi', answeredAt });

test.each([
  ['one that the server has yet to take counts', [], asked(null), null, 'kimi'],
  ['how the last one failed is no news of this one', [failed], asked(20), 'kimi', 'kimi'],
  ['it is over once the server says so afterwards', [failed], asked(5), 'kimi', null],
  ['others may install too', [installing('goose')], null, null, 'goose'],
  [
    'the one that is followed stays so',
    [installing('goose'), installing('kimi')],
    null,
    'kimi',
    'kimi',
  ],
])('what is installed: %s', (_, operations, own, followed, now) => {
  // The operations were read at 10: an answer at 20 makes them stale, so the asked id wins, while
  // after one at 5 the failed state counts and gives null.
  expect(installNow({ operations, readAt: 10 }, own, followed)).toBe(now);
});
