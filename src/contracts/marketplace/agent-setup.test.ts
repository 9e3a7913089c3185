/*
 * Tests the guards for a setup and its questions, the texts made from the answers, and the
 * decoders for what a host reports. The cases share one valid setup with five kinds of question,
 * and most change a part of it to see it refused. The text cases show that answers go in as plain
 * text and that passwords and attachments stay out.
 */
import { expect, test } from 'vitest';
import {
  type AgentSetupQuestion,
  agentSetupMemory,
  agentSetupRoutineInstruction,
  decodeAgentSetupState,
  decodeSetupFolderChoice,
  isAgentSetup,
  isAgentSetupQuestion,
} from './agent-setup';

/**
 * The cases below pick by position: 0 text, 1 choice, 2 password, 3 attachment, 4 folder, so the
 * order must stay. "Monday" and "monday" together show that options may differ by case alone.
 */
const questions: AgentSetupQuestion[] = [
  { id: 'name', kind: 'text', title: 'Your name?', memory: 'The user is {value}.' },
  {
    id: 'days',
    kind: 'choice',
    title: 'When?',
    description: 'Pick some.',
    memory: 'Works on {value}.',
    options: ['Monday', 'monday', 'Friday'],
    multiple: true,
  },
  { id: 'token', kind: 'password', title: 'Token?', key: 'API_TOKEN', docsUrl: 'https://x.test' },
  { id: 'files', kind: 'attachment', title: 'Files?', accept: ['image', 'document'], max: 5 },
  { id: 'folder', kind: 'folder', title: 'Where?', memory: 'Use {value}.', subfolder: 'My notes' },
];

const setup = {
  intro: 'Welcome.',
  start: 'Say hello.',
  questions,
  routines: [
    {
      question: 'days',
      options: ['Friday'],
      name: 'Week in review',
      instruction: 'Write to {answers.name}.',
      schedule: { kind: 'weekly', weekday: 5, time: '16:00' },
    },
  ],
  modules: [{ label: 'Plan', description: 'Your week', icon: 'calendar', prompt: 'Plan my week.' }],
};

/**
 * Gives a full list with one changed routine, because spreading it over the setup replaces
 * routines as a whole.
 */
function withRoutine(change: object) {
  return { routines: [{ ...setup.routines[0], ...change }] };
}

test.each([
  ['full', {}, true],
  ['bare', { questions: [], routines: undefined, modules: undefined }, true],
  ['an empty list of modules', { modules: [] }, false],
  ['two modules of one name', { modules: [setup.modules[0], setup.modules[0]] }, false],
  ['two questions of one id', { questions: [questions[0], questions[0]] }, false],
  ['a routine of a text question', withRoutine({ question: 'name' }), false],
  ['a routine of an unknown option', withRoutine({ options: ['Sunday'] }), false],
  ['a routine of no option', withRoutine({ options: [] }), false],
  [
    'a routine on one date',
    withRoutine({ schedule: { kind: 'once', date: '2026-03-02', time: '16:00' } }),
    false,
  ],
])('setup: %s', (_, change, accepted) => {
  // Spreading undefined leaves the key in place, so the bare row also shows that undefined counts
  // as left out.
  expect(isAgentSetup({ ...setup, ...change })).toBe(accepted);
});

test.each([
  ['a memory without a place for the answer', 0, { memory: 'The user.' }],
  ['one option', 1, { options: ['Monday'] }],
  ['two equal options', 1, { options: ['Monday', 'Monday'] }],
  ['a key in small letters', 2, { key: 'api_token' }],
  ['instructions on a plain page', 2, { docsUrl: 'http://x.test' }],
  ['no files', 3, { max: 0 }],
  ['videos', 3, { accept: ['video'] }],
  ['a folder outside', 4, { subfolder: '../notes' }],
  ['an unknown kind', 0, { kind: 'colour' }],
])('no question with %s', (_, index, change) => {
  // One member changes per row, so the refusal can come from nothing else.
  expect(isAgentSetupQuestion({ ...questions[index], ...change })).toBe(false);
});

test('answers enter a routine instruction, but never passwords or attachments', () => {
  // The name holds another placeholder, which must not be filled in a second pass, and $&, which
  // String.replace would turn into the matched text if the answer were its replacement string.
  const answers = {
    name: ' {answers.token} $& ',
    days: ['Monday', 'Friday'],
    token: 'hunter2',
    files: ['draft-1'],
  };
  // The folder has no answer, and "constructor" is no question, although a plain object inherits a
  // member of that name. Both must give "not given".
  const instruction =
    '{answers.name}|{answers.days}|{answers.token}|{answers.files}|{answers.folder}|{answers.constructor}';
  expect(agentSetupRoutineInstruction({ instruction }, answers, questions)).toBe(
    '{answers.token} $&|Monday, Friday|not given|not given|not given|not given',
  );
  const long = agentSetupRoutineInstruction(
    { instruction: '{answers.name}' },
    { name: 'x'.repeat(3000) },
    questions,
  );
  // The limit holds after the answer is put in: 3000 letters come out as 2000.
  expect(long).toHaveLength(2000);
});

test.each([
  ['a text', 0, ' $& {value} ', 'The user is $& {value}.'],
  ['several options', 1, ['Monday', 'Friday'], 'Works on Monday, Friday.'],
  ['blanks', 0, '  ', null],
  ['a password', 2, 'hunter2', null],
  ['attachments', 3, ['draft-1'], null],
])('memory of %s', (_, index, answer, memory) => {
  // Blanks give null instead of a sentence with a gap.
  expect(agentSetupMemory(questions[index] as AgentSetupQuestion, answer)).toBe(memory);
});

test('a host reports a setup and a chosen folder, or that there is none', () => {
  const state = { agentId: 'agent-1', agentName: 'Ada', intro: 'Welcome.', questions };
  expect(decodeAgentSetupState({ ...state, extra: 1 })).toStrictEqual(state);
  expect(decodeAgentSetupState(null)).toBeNull();
  // Null says that there is no setup, whereas undefined is an error.
  expect(() => decodeAgentSetupState(undefined)).toThrow('Invalid agent setup.');
  expect(decodeSetupFolderChoice(null)).toBeNull();
  // The space at the end stays, since it can be part of a folder's name.
  expect(decodeSetupFolderChoice('/home/ada ')).toBe('/home/ada ');
  expect(() => decodeSetupFolderChoice(' ')).toThrow('Invalid setup folder.');
});
