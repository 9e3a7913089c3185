/*
 * Follows the draft of a custom agent from a saved summary, a preset or typed text, through its
 * errors and readiness, to the input that is sent. The later tests cover what happens around
 * sending: merging with changes that others made meanwhile, and rebuilding a draft from an input.
 * Nothing here touches a server, as the functions take plain values and return new ones.
 */
import { expect, test } from 'vitest';
import type { CustomAgentSummary } from '#/contracts/providers/custom-agents';
import {
  type CustomAgentDraft,
  customAgentDraft,
  customAgentErrors,
  customAgentInput,
  customAgentReady,
  presetCustomAgentDraft,
  sentAgentDraft,
  suggestedCustomAgentId,
  withOthersChanges,
} from './custom-agent-draft';

/**
 * Stands in for the translator: the short key and its parameters make one string, such as "idTaken
 * goose", so a row checks both.
 */
const said = (key: string, params: object = {}) =>
  [key.replace('mobile.server.customAgents.', ''), ...Object.values(params)].join(' ');

const saved: CustomAgentSummary = {
  id: 'goose',
  name: 'Goose',
  command: 'goose',
  args: ['acp', ''],
  envNames: ['MODEL_DIR'],
  usagePrompt: null,
};
/**
 * Name, id and command are filled, so a draft that isn't ready can owe that to its errors alone.
 */
const fresh = (change: Partial<CustomAgentDraft> = {}): CustomAgentDraft => ({
  ...customAgentDraft(),
  name: 'Mine',
  id: 'mine',
  command: 'mine',
  ...change,
});
const pair = (key: string, value = '') => ({ key, value });

// A name without Latin letters or digits leaves no id to suggest. The last one has 41 characters,
// and a cut at 40 would end in a dash, so 39 letters are expected.
test.each([
  ['Café Agent 2', 'cafe-agent-2'],
  ['  --My Agent!!', 'my-agent'],
  ['my_agent', 'my-agent'],
  ['代理', ''],
  [`${'a'.repeat(39)} b`, 'a'.repeat(39)],
])('%s suggests an id', (name, id) => expect(suggestedCustomAgentId(name)).toBe(id));

// Variable names are trimmed but keep their case: path passes beside PATH, while " PATH" is the
// duplicate.
test.each<[string, Partial<CustomAgentDraft>, string]>([
  ['an id has no capitals', { id: 'Mine' }, 'idPattern'],
  ['an id is not one of ours', { id: 'codex' }, 'idBuiltIn codex'],
  ['an id is not taken', { id: 'goose' }, 'idTaken goose'],
  ['a usage prompt has one line', { usagePrompt: 'a\nb' }, 'usagePromptInvalid'],
  ['a variable has a name', { env: [pair('', 'x')] }, 'envNameInvalid'],
  [
    'a variable is there once',
    { env: [pair('PATH', 'x'), pair('path', 'x'), pair(' PATH', 'y')] },
    'envDuplicate PATH',
  ],
  ['a new variable has a value', { env: [pair('MODEL_DIR')] }, 'envValueRequired'],
])('%s', (_, change, message) => {
  const errors = customAgentErrors(fresh(change), undefined, ['goose'], said);
  expect(Object.values(errors).filter(Boolean)).toEqual([message]);
  expect(customAgentReady(fresh(change), errors)).toBe(false);
});

test('a saved variable keeps its value while it is left empty, and goes with its row', () => {
  const draft = customAgentDraft(saved);
  expect(customAgentReady(draft, customAgentErrors(draft, saved, ['goose'], said))).toBe(true);
  // The empty second argument stays because the saved agent has an empty one at the same index;
  // null tells the server to keep the stored value.
  expect(customAgentInput(draft, saved)).toMatchObject({
    args: ['acp', ''],
    env: [{ name: 'MODEL_DIR', value: null }],
  });
  // The third argument is dropped, as the saved agent has none at that index. A value of one blank
  // counts as filled and is sent untrimmed.
  const changed = { ...draft, args: ['acp', ' x ', ''], env: [pair('OTHER', ' ')] };
  expect(customAgentInput(changed, saved)).toMatchObject({
    args: ['acp', ' x '],
    env: [{ name: 'OTHER', value: ' ' }],
  });
});

test('what others have changed or added meanwhile stays, and what the user has changed is sent', () => {
  const draft = { ...customAgentDraft(saved), name: 'Duck', env: [pair('NEW', '1')] };
  const held = { ...saved, command: 'goose-2', envNames: ['MODEL_DIR', 'NEW', 'THEIRS'] };
  const input = customAgentInput(draft, saved);
  // The command equals the known one, so the held goose-2 wins. MODEL_DIR was seen and its row
  // removed, so it stays away; NEW is in the input already and isn't added twice; THEIRS was never
  // seen and goes along with null.
  expect(withOthersChanges(input, saved, held, new Set(['MODEL_DIR']))).toMatchObject({
    name: 'Duck',
    command: 'goose-2',
    env: [
      { name: 'NEW', value: '1' },
      { name: 'THEIRS', value: null },
    ],
  });
});

test('a blank that was taken out of an argument is a change', () => {
  const known = { ...saved, args: ['acp '] };
  const input = { ...customAgentInput(fresh()), args: ['acp'] };
  expect(withOthersChanges(input, known, known, new Set()).args).toEqual(['acp']);
});

test('a template leaves what it knows nothing of', () => {
  const typed = fresh({ idEdited: true, args: ['x'], env: [pair('KEY', '1')] });
  expect(presetCustomAgentDraft(typed, 'goose')).toMatchObject({
    id: 'goose',
    idEdited: false,
    args: ['acp'],
    env: [pair('KEY', '1')],
  });
  // For an id without a preset the very same object comes back, hence toBe.
  expect(presetCustomAgentDraft(typed, '')).toBe(typed);
});

test('a new agent that was sent makes the same request again, with its values', () => {
  const input = customAgentInput(fresh({ args: [' a'], env: [pair('KEY', ' 1')] }));
  expect(customAgentInput(sentAgentDraft(input))).toEqual(input);
});
