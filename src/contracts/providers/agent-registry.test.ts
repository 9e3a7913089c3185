/*
 * Tests the decoders for registry agents and for the state of their installs, including which
 * members may be absent or null.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import { decodeRegistryEntries, decodeRegistryOperations } from './agent-registry';

/**
 * True means that the decoder gave back the very same object. An error other than the expected one
 * fails the test instead of counting as a refusal.
 */
const accepts = (entry: unknown) => {
  try {
    return decodeRegistryEntries([entry])[0] === entry;
  } catch (error) {
    expect(error).toEqual(new Error('Invalid agent registry.'));
    return false;
  }
};

test('an agent of the registry passes whole, and without what may be missing', () => {
  const entry = {
    id: 'goose',
    name: 'Goose',
    description: 'A local agent.',
    version: '1.9.0',
    installedVersion: '1.8.2',
    distributions: [{ kind: 'binary' }],
    customAgentId: 'goose',
  };
  expect(fieldPresence(accepts, entry)).toEqual({
    accepted: true,
    mayBeAbsent: ['customAgentId'],
    mayBeNull: ['installedVersion', 'customAgentId'],
  });
});

// An unknown state passes unchanged, in the same array, while a missing one throws.
test('an install that a newer host ends in its own way', () => {
  const operations = [{ registryId: 'goose', state: 'paused' }];
  expect(decodeRegistryOperations(operations)).toBe(operations);
  expect(() => decodeRegistryOperations([{ registryId: 'goose' }])).toThrow(
    'Invalid agent registry status.',
  );
});
