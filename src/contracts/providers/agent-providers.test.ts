/*
 * Tests how provider ids are recognised, named and derived from old model names, both for the
 * providers in the list and for ids that only a newer host would send.
 */
import { expect, test } from 'vitest';
import { isAgentModel } from './agent-models';
import {
  AGENT_PROVIDERS,
  defaultProviderModel,
  foreignProvider,
  isAgentProvider,
  isAgentProviderRef,
  providerDisplayName,
  providerForLegacyModel,
} from './agent-providers';

test('every provider has a name, and a default model that a host accepts', () => {
  // Running over the list itself covers a provider as soon as it is added.
  for (const provider of AGENT_PROVIDERS) {
    expect(isAgentProviderRef(provider)).toBe(true);
    expect(foreignProvider(provider)).toBeUndefined();
    expect(providerDisplayName(provider)).not.toBe('');
    expect(isAgentModel(defaultProviderModel(provider))).toBe(true);
  }
});

test('a provider of a newer host keeps its reference and gets a readable name', () => {
  expect(isAgentProvider('open-hands_2')).toBe(false);
  expect(isAgentProviderRef('open-hands_2')).toBe(true);
  expect(foreignProvider('open-hands_2')).toBe('open-hands_2');
  // Dashes and underscores both separate words, and a digit stays as it is.
  expect(providerDisplayName('open-hands_2')).toBe('Open Hands 2');
});

// The id with a line break shows that the whole text must match, and the list holding "codex" that
// a value is not turned into text first.
test.each(['', '../codex', 'code x', 'codex\n', 'toString()', null, ['codex']])(
  '%j names no provider',
  (value) => {
    expect(isAgentProviderRef(value)).toBe(false);
  },
);

// Prefixes respect case, so "Claude-3-opus" matches none and falls back to codex, as "gpt-4o"
// does.
test.each([
  ['claude-3-opus', 'claude'],
  ['Claude-3-opus', 'codex'],
  ['gpt-4o', 'codex'],
])('an old record with the model %s belongs to %s', (model, provider) => {
  expect(providerForLegacyModel(model)).toBe(provider);
});
