/*
 * Checks the limits on instruction text: 800,000 characters pass when read or given as the
 * expected text, but are refused as text to save. Members outside the contract are dropped from
 * the result, and a file name in the wrong case is refused.
 */
import { expect, test } from 'vitest';
import {
  decodeAgentInstructionsFileFromMain,
  parseSaveAgentInstructionsInput,
} from './agent-instructions';

test('a file may be read at eight times the size at which it is saved', () => {
  const text = 'x'.repeat(800_000);
  const file = { fileName: 'AGENTS.md', exists: false, text };
  expect(decodeAgentInstructionsFileFromMain({ ...file, path: '/a' })).toStrictEqual(file);
  const input = { agentId: 'a1', text: '', expected: text };
  expect(parseSaveAgentInstructionsInput({ ...input, force: true })).toStrictEqual(input);
  expect(() => parseSaveAgentInstructionsInput({ ...input, text })).toThrow(
    new Error('Invalid agent instructions input.'),
  );
  expect(() => decodeAgentInstructionsFileFromMain({ ...file, fileName: 'agents.md' })).toThrow(
    new Error('Invalid agent instructions.'),
  );
});
