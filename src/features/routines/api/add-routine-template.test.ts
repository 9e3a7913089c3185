/*
 * Tests when adding a routine template makes a routine and when it finds one that is there
 * already. Stub actions supply the agent's routines and record what is created, so each case
 * checks both the outcome and the instruction that was written.
 */
import { beforeAll, expect, test } from 'vitest';
import { PERSONAL_ROUTINE_TEMPLATES } from '#/contracts/personal-assistant';
import { useAppLanguage } from '#/i18n/app-language';
import { loadTextsOf, textFor } from '#/i18n/text-bundle';
import { addRoutineTemplate } from './add-routine-template';

// The German texts have to be loaded before `german` is called.
beforeAll(async () => {
  await loadTextsOf('de');
  useAppLanguage.setState({ value: 'de' });
});

const AGENT = { id: 'mira', serverId: 'studio' };
const { id, instruction } = PERSONAL_ROUTINE_TEMPLATES[0] ?? { id: 'research', instruction: '' };
/**
 * A function, as the table below is built before `beforeAll` has run. The cases wrap their
 * instructions for the same reason.
 */
const german = () => textFor('de').t(`mobile.personal.routineInstructions.${id}`);

// Instructions must match exactly: a single space at the end makes the routine another one, and
// the template is added.
test.each([
  ['an agent gets a routine that it lacks, in the language of the user', () => [], true, 'added'],
  ['one that was renamed is known by its instruction', () => [german()], true, 'existing'],
  ['so is one from an older app, which spoke English', () => [instruction], true, 'existing'],
  ['one that was rewritten is another', () => [`${german()} `], true, 'added'],
  ['nothing is made once the agent is gone', () => [], false, null],
])('%s', async (_, instructions, isWanted, outcome) => {
  const made: string[] = [];
  const actions = {
    loadAgentRoutines: async () =>
      instructions().map((text) => ({ name: 'Mine', instruction: text })),
    createAgentRoutine: async (routine: { instruction: string }) => made.push(routine.instruction),
  };
  expect(await addRoutineTemplate(id, AGENT, actions as never, () => isWanted)).toBe(outcome);
  expect(made).toEqual(outcome === 'added' ? [german()] : []);
});
