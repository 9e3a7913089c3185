/*
 * Tests the codecs for reading and setting access, and the event that announces a change. Requests
 * and answers with good data must come through unchanged, and bad ones must throw.
 */
import { expect, test } from 'vitest';
import { AGENT_ACCESS_CODECS, AGENT_ACCESS_ROUTES, agentAccessEvent } from './agent-access-v1';

const read = AGENT_ACCESS_CODECS.get(AGENT_ACCESS_ROUTES.read);
const set = AGENT_ACCESS_CODECS.get(AGENT_ACCESS_ROUTES.set);

// Ids are a host's own: as JSON it can send any key.
const levels = JSON.parse('{"agent-1":"chat","__proto__":"none"}');
const shared = {
  revision: 4,
  everyone: levels,
  roles: [{ id: 'role-1', name: 'Support', agents: { 'agent-1': 'manage' }, memberIds: ['m1'] }],
};

test('access crosses whole, whatever an agent is called', () => {
  expect(set?.request(shared)).toStrictEqual(shared);
  const snapshot = { revision: 4, mine: levels, everyone: levels, roles: shared.roles };
  // Compared as text to show that __proto__ survives as an own key. Setting it by plain assignment
  // would lose the entry without an error, since the string 'none' can't be a prototype.
  expect(JSON.stringify(read?.response(200, snapshot))).toBe(JSON.stringify(snapshot));
  // The smallest answer: everyone and roles are absent, and must not appear as undefined members.
  expect(read?.response(200, { revision: 0, mine: {} })).toStrictEqual({ revision: 0, mine: {} });
});

test.each([
  ['the own levels are not set', { ...shared, mine: {} }, 'Invalid agent access request.'],
  ['a list of levels', { ...shared, everyone: [] }, 'Invalid agent access levels.'],
  ['an unknown level', { ...shared, everyone: { a: 'own' } }, 'Invalid'],
  ['roles are not optional here', { ...shared, roles: undefined }, 'Invalid'],
])('refused: %s', (_, body, message) => {
  expect(() => set?.request(body)).toThrow(message);
});

test('at most 1000 agents', () => {
  const mine = Object.fromEntries(
    Array.from({ length: 1000 }, (_, index) => [`a${index}`, 'view']),
  );
  expect(read?.response(200, { revision: 0, mine })).toStrictEqual({ revision: 0, mine });
  // The keys a0 to a999 fill the limit, so the added one is number 1001.
  expect(() => read?.response(200, { revision: 0, mine: { ...mine, more: 'view' } })).toThrow(
    'Invalid agent access levels.',
  );
});

test('its event names the new revision', () => {
  const event = { type: 'agent-access-changed', revision: 5 };
  expect(agentAccessEvent({ ...event, extra: 1 })).toStrictEqual(event);
  // Another type gives null and no error; only an event of its own type can throw.
  expect(agentAccessEvent({ type: 'vault-changed' })).toBeNull();
  expect(() => agentAccessEvent({ ...event, revision: '5' })).toThrow();
});
