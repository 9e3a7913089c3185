/*
 * Checks the picker rows and the choices made from them against one small list of models with two
 * providers. The rows are compared by label alone, in order, so a lost choice has to come in front
 * of what is offered. The English texts are the real ones, so a changed translation can fail these
 * tests too.
 */
import { expect, test } from 'vitest';
import type { AgentModelOption } from '#/contracts/providers/agent-models';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { textFor } from '#/i18n/text-bundle';
import {
  chooseModel,
  chooseProvider,
  effortOptions,
  modelOptions,
  providerOptions,
} from './runtime-options';

const model = (
  provider: AgentProvider,
  id: string,
  supportedReasoningEfforts: AgentModelOption['supportedReasoningEfforts'],
): AgentModelOption => ({
  provider,
  id,
  name: `Model ${id}`,
  description: '',
  defaultReasoningEffort: 'low',
  supportedReasoningEfforts,
});
const QUICK = model('claude', 'quick', ['low', 'medium']);
const DEEP = model('claude', 'deep', ['low', 'max']);
/**
 * Claude stands on both sides of Codex, so a provider that was listed once per model would show up
 * twice.
 */
const MODELS = [QUICK, model('codex', 'coder', ['low']), DEEP];
const { t } = textFor('en');
const labels = (options: readonly { label: string }[]) => options.map(({ label }) => label);

// Each row gives the saved choice, what differs from a plain server, and the labels from top to
// bottom.
test.each([
  ['one of those offered', { provider: 'codex' }, {}, ['Claude', 'ChatGPT']],
  ['one that the server no longer has', { provider: 'grok' }, {}, ['Grok', 'Claude', 'ChatGPT']],
  ['none, for an agent that is there', {}, {}, ['Unavailable', 'Claude', 'ChatGPT']],
  ['the server’s default', {}, { hostDefault: true }, ['Server default', 'Claude', 'ChatGPT']],
  [
    'a lost one beside the default',
    { provider: 'grok' },
    { hostDefault: true },
    ['Server default', 'Grok', 'Claude', 'ChatGPT'],
  ],
  ['one of a newer app', {}, { foreignProvider: 'open-hands' }, ['Update Dovik to use Open Hands']],
] as const)('providers beside %s', (_, choice, from, expected) => {
  const options = providerOptions(MODELS, choice, { hostDefault: false, ...from }, t);
  expect(labels(options)).toEqual(expected);
});

// A lost effort shows its raw value, "high", while the offered ones are translated to "Low" and
// "Medium".
test('a model and an effort that the server no longer has stay to be seen', () => {
  const choice = { model: 'gone', reasoningEffort: 'high' } as const;
  expect(labels(modelOptions([QUICK, DEEP], choice, t))).toEqual([
    'gone',
    'Model quick',
    'Model deep',
  ]);
  expect(labels(effortOptions(QUICK, choice, t))).toEqual(['high', 'Low', 'Medium']);
  expect(labels(effortOptions(undefined, {}, t))).toEqual(['Unavailable']);
});

test('a provider comes with its first model, and a model keeps the effort that it can do', () => {
  expect(chooseProvider(MODELS, 'claude')).toEqual({
    provider: 'claude',
    model: 'quick',
    reasoningEffort: 'low',
  });
  expect(chooseProvider(MODELS, 'grok')).toBeNull();
  expect(chooseModel(DEEP, 'max').reasoningEffort).toBe('max');
  // DEEP can do low and max, so medium gives way to its default, low.
  expect(chooseModel(DEEP, 'medium').reasoningEffort).toBe('low');
});
