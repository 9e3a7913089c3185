/*
 * Checks both entry points for access data: the decoder of a snapshot and the parser of a change.
 * Valid input must come back as a tidied copy, and invalid input must throw the fixed message of
 * its decoder.
 */
import { expect, test } from 'vitest';
import { agentAccessRank, decodeAgentAccessSnapshot, parseAgentAccessChange } from './agent-access';

const role = { id: 'r1', name: ' Editors ', agents: { a1: 'chat' }, memberIds: ['m1', 'm2', 'm1'] };
/**
 * The name loses its outer spaces, and the second "m1" goes while the first keeps its place.
 */
const tidyRole = { ...role, name: 'Editors', memberIds: ['m1', 'm2'] };

test('a snapshot is copied with what the member may see', () => {
  // JSON.parse makes "__proto__" an own key; in an object literal it would set the prototype, and
  // the case would test nothing.
  const mine = { revision: 0, mine: JSON.parse('{"a1":"view","__proto__":"none"}') };
  const copy = decodeAgentAccessSnapshot({ ...mine, everyone: undefined, roles: undefined });
  expect(JSON.stringify(copy)).toBe(JSON.stringify(mine));
  expect(
    decodeAgentAccessSnapshot({ ...mine, everyone: {}, roles: [{ ...role, color: 1 }] }),
  ).toEqual({ ...mine, everyone: {}, roles: [tidyRole] });
});

const levels = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`a${index}`, 'view']));

test('an access map holds 1000 agents', () => {
  expect(decodeAgentAccessSnapshot({ revision: 1, mine: levels(1000) })).toBeDefined();
  expect(() => decodeAgentAccessSnapshot({ revision: 1, mine: levels(1001) })).toThrow(
    'Invalid agent access.',
  );
});

test.each([
  ['a key of the snapshot', { mine: {} }],
  ['no roles', { roles: undefined }],
  ['two roles with one id', { roles: [role, role] }],
  ['a role without a name', { roles: [{ ...role, name: '  ' }] }],
  ['a level that does not exist', { everyone: { a1: 'admin' } }],
])('refuses a change with %s', (_, change) => {
  const body = { revision: 3, everyone: { a1: 'manage' }, roles: [role] };
  // The unchanged body must pass first, so that each refusal below can only come from the one
  // field that its row replaces or adds.
  expect(parseAgentAccessChange(body)).toEqual({ ...body, roles: [tidyRole] });
  expect(() => parseAgentAccessChange({ ...body, ...change })).toThrow(
    'Invalid agent access change.',
  );
});

test('levels rank by reach', () => {
  expect(['none', 'manage', 'admin', null].map(agentAccessRank)).toEqual([0, 3, -1, -1]);
});
