/*
 * Tests the guards for an agent's session settings and the two parsers for requests that change
 * them. The samples hold odd but valid values, such as empty texts and a choice that is no longer
 * offered, and the cases then go one step past a limit or add a key too many. Options are tested
 * inside full settings, since their guard is not exported.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  isAgentSessionSettingOverrides,
  isAgentSessionSettings,
  parseResetAgentSessionSetting,
  parseSetAgentSessionSetting,
} from './agent-session-settings';

/**
 * The empty value is meant: a choice may stand for an empty text, though an id may not be empty.
 */
const choice = { value: '', name: 'Plain', description: 'No colour', group: 'Basic' };
const toggle = {
  id: 'thinking',
  name: 'Thinking',
  description: 'Think first',
  category: 'model',
  type: 'boolean',
  currentValue: false,
};
/**
 * The current value is not among the options, and the setting must pass all the same.
 */
const select = { ...toggle, type: 'select', currentValue: 'gone', options: [choice] };
/**
 * Holds the most options allowed, all with one id, so ids need not differ. The override "removed"
 * belongs to no option, which is valid too.
 */
const settings = {
  agentId: 'a1',
  providerIdentity: 'cursor:main',
  pending: false,
  options: Array(64).fill(select),
  overrides: { thinking: true, removed: '' },
};

const acceptsOption = (option: unknown) =>
  isAgentSessionSettings({ ...settings, options: [option] });

test('full settings pass', () => {
  // Both kinds of option must give the same result, because they share the same descriptive
  // fields.
  const presence = { accepted: true, mayBeAbsent: ['description', 'category'], mayBeNull: [] };
  expect(fieldPresence(acceptsOption, toggle)).toEqual(presence);
  expect(fieldPresence(acceptsOption, select)).toEqual(presence);
  expect(isAgentSessionSettings(settings)).toBe(true);
  expect(isAgentSessionSettings({ ...settings, options: Array(65).fill(select) })).toBe(false);
  expect(isAgentSessionSettings({ ...settings, overrides: { '': true } })).toBe(false);
  expect(acceptsOption({ ...toggle, type: 'number', currentValue: 1 })).toBe(false);
});

test('an agent holds overrides for 32 providers', () => {
  // Gives each provider p0, p1 and so on one setting, so only the number of providers changes.
  const overrides = (count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, index) => [`p${index}`, { tone: 'dry' }]));
  expect(isAgentSessionSettingOverrides(overrides(32))).toBe(true);
  expect(isAgentSessionSettingOverrides(overrides(33))).toBe(false);
});

test('a request holds its own keys only', () => {
  const reset = { agentId: 'a1', settingId: 'tone' };
  const set = { ...reset, value: '' };
  expect(parseSetAgentSessionSetting(set)).toEqual(set);
  expect(parseResetAgentSessionSetting(reset)).toEqual(reset);
  // In turn: no value, a value that is a number, and a key that does not belong, which is refused
  // even when it is null.
  for (const body of [reset, { ...set, value: 1 }, { ...set, extra: null }]) {
    expect(() => parseSetAgentSessionSetting(body)).toThrow('Invalid session setting request.');
  }
  // A request to set is no valid reset: its value counts as an extra key.
  expect(() => parseResetAgentSessionSetting(set)).toThrow('Invalid session setting reset.');
});
