/*
 * Checks the guards and decoders for model servers and command-line agents that an administrator
 * adds to a host. One complete sample of each kind goes through its guard field by field, then in
 * lists large enough to show which decoder has a limit. The remaining tests cover the presets' ids
 * and the text rules for header names and usage prompts.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import { isAgentModel } from './agent-models';
import {
  ACP_AGENT_PRESETS,
  CUSTOM_AGENT_LIMITS,
  type CustomAgentSummary,
  decodeCustomAgentSummaries,
  isCustomAgentSummary,
  isCustomAgentUsagePrompt,
  isNewCustomAgentId,
} from './custom-agents';
import {
  type CustomProviderSummary,
  composedCustomModelId,
  decodeCustomProviderResult,
  decodeCustomProviderSummaries,
  isCustomProviderHeaderName,
  isCustomProviderSummary,
  isNewCustomProviderId,
} from './custom-providers';
import { DEFAULT_MODEL_SERVERS } from './model-server-detection';

/**
 * Required makes the optional harness mandatory here, so the field check below has a value for
 * every field to take away or set to null.
 */
const provider: Required<CustomProviderSummary> = {
  id: 'ollama',
  name: 'Ollama',
  baseUrl: 'http://127.0.0.1:11434/v1',
  hasApiKey: false,
  harness: 'opencode',
  models: [{ id: 'llama3.3:70b', name: 'Llama 3.3' }],
};
const agent: CustomAgentSummary = {
  id: 'goose',
  name: 'Goose',
  command: 'goose',
  args: ['acp', ''],
  envNames: ['GOOSE_KEY'],
  usagePrompt: '/usage',
};

test('custom providers pass as they came', () => {
  expect(fieldPresence(isCustomProviderSummary, provider)).toEqual({
    accepted: true,
    mayBeAbsent: ['harness'],
    mayBeNull: ['harness'],
  });
  // The provider list decoder is given no limit, so 1000 entries pass, and toBe shows that the
  // same array comes back rather than a copy. A single {} at the end is enough to reject the whole
  // list.
  const many = Array(1000).fill(provider);
  expect(decodeCustomProviderSummaries(many)).toBe(many);
  expect(() => decodeCustomProviderSummaries([...many, {}])).toThrow('Invalid custom providers.');
  // revision is not part of the result type; the guard tolerates it, and it stays because the
  // object is returned as it came.
  const result = { providers: [provider], revision: 2 };
  expect(decodeCustomProviderResult(result)).toBe(result);
});

test('custom agents pass as they came', () => {
  expect(fieldPresence(isCustomAgentSummary, agent)).toEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['usagePrompt'],
  });
  // Exactly 100 agents pass; the 101st makes the list invalid although each entry is valid.
  const many = Array(CUSTOM_AGENT_LIMITS.agents).fill(agent);
  expect(decodeCustomAgentSummaries(many)).toBe(many);
  expect(() => decodeCustomAgentSummaries([...many, agent])).toThrow('Invalid custom agents.');
});

test('every preset can be saved under its own id', () => {
  for (const id of Object.keys(DEFAULT_MODEL_SERVERS)) {
    expect(isNewCustomProviderId(id)).toBe(true);
    expect(isAgentModel(composedCustomModelId(id, 'qwen3_coder:30b'))).toBe(true);
  }
  expect(ACP_AGENT_PRESETS.filter(({ id }) => !isNewCustomAgentId(id))).toEqual([]);
  // "codex" fits the id pattern, so only the check against the built-in agents can refuse it.
  expect(isNewCustomProviderId('codex')).toBe(false);
  expect(isNewCustomAgentId('codex')).toBe(false);
});

test('a header name and a usage prompt are one line each', () => {
  // The apostrophe and exclamation mark are legal in a header name. The last name has 129
  // characters, one more than the pattern allows.
  const names = ['X-Api-Key', "it's!", '', 'X Api', 'X:Y', 'Ä', 'X\r\nY', 'a'.repeat(129)];
  expect(names.filter(isCustomProviderHeaderName)).toEqual(['X-Api-Key', "it's!"]);
  // A line break is a control character, so the third prompt fails; otherwise "/quit" would reach
  // the agent as a second line. The last is one over the 200 allowed.
  const prompts = ['/usage', 'How much is left?', '/usage\n/quit', 'a'.repeat(201)];
  expect(prompts.filter(isCustomAgentUsagePrompt)).toEqual(['/usage', 'How much is left?']);
});
