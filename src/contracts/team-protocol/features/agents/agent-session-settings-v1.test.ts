/*
 * Runs the session settings codecs and their event decoder on plain objects, without a server. One
 * valid `settings` answer is the base, and the cases spread changes over it so that a single
 * member is wrong at a time. Limits are tried from just beyond them, and for the setting id also
 * at the last accepted length.
 */
import { expect, test } from 'vitest';
import {
  AGENT_SESSION_SETTINGS_CODECS,
  AGENT_SESSION_SETTINGS_ROUTES,
  agentSessionSettingsEvent,
} from './agent-session-settings-v1';

const read = AGENT_SESSION_SETTINGS_CODECS.get(AGENT_SESSION_SETTINGS_ROUTES.read);
const set = AGENT_SESSION_SETTINGS_CODECS.get(AGENT_SESSION_SETTINGS_ROUTES.set);

const web = { id: 'web', name: 'Web search', type: 'boolean', currentValue: true };
const mode = {
  id: 'mode',
  name: 'Mode',
  type: 'select',
  currentValue: 'plan',
  options: [{ value: 'plan', name: 'Plan', description: 'Thinks first.', group: 'Careful' }],
  description: 'How it works.',
  category: 'mode',
};
const settings = {
  agentId: 'agent-1',
  providerIdentity: 'acme:default',
  pending: false,
  overrides: { web: true, mode: 'plan' },
  options: [web, mode],
};

// The switch arrives with an empty `options` list, which its codec doesn't know and drops, so the
// result equals `settings` again.
test('settings cross whole; a switch has no choices', () => {
  const answer = { ...settings, options: [{ ...web, options: [] }, mode] };
  expect(read?.response(200, answer)).toStrictEqual(settings);
});

// The counts are one above the limits: 65 for a limit of 64 and 4097 for 4096. The number 1 is
// refused as text because a value that is no boolean is read as a string.
test.each([
  ['a new type', { options: [{ ...web, type: 'number' }] }, 'Invalid session setting.'],
  ['no id', { options: [{ ...web, id: '' }] }, 'Invalid session setting id.'],
  ['65 settings', { options: Array(65).fill(web) }, 'Invalid session settings list.'],
  [
    '4097 choices',
    { options: [{ ...mode, options: Array(4097).fill(mode.options[0]) }] },
    'Invalid session settings list.',
  ],
  [
    '65 overrides',
    { overrides: Object.fromEntries(Array.from({ length: 65 }, (_, index) => [index, true])) },
    'Invalid session setting overrides.',
  ],
  ['a number as value', { overrides: { web: 1 } }, 'Invalid text.'],
])('an answer is refused: %s', (_, changes, message) => {
  expect(() => read?.response(200, { ...settings, ...changes })).toThrow(message);
});

test('a change names one setting and its value', () => {
  const change = { agentId: 'agent-1', settingId: 's'.repeat(256), value: false };
  expect(set?.request(change)).toStrictEqual(change);
  expect(() => set?.request({ ...change, settingId: 's'.repeat(257) })).toThrow(
    'Invalid session setting id.',
  );
  // Requests are strict: an extra member is an error here, while in an answer or an event it is
  // dropped.
  expect(() => set?.request({ ...change, extra: 1 })).toThrow('Invalid session settings request.');
});

test('its event names the agent', () => {
  const event = { type: 'agent-session-settings-changed', agentId: 'agent-1' };
  expect(agentSessionSettingsEvent({ ...event, extra: 1 })).toStrictEqual(event);
  // A value that isn't this event gives null, but one with the right type and no agent throws.
  expect(agentSessionSettingsEvent([])).toBeNull();
  expect(() => agentSessionSettingsEvent({ type: event.type })).toThrow();
});
