import { expect, test } from 'vitest';
import { PERSONAL_ROUTINE_TEMPLATES } from '#/contracts/personal-assistant';
import { addRoutineTemplate } from './add-routine-template';

const AGENT = { id: 'mira', serverId: 'studio' };
const { id, instruction } = PERSONAL_ROUTINE_TEMPLATES[0] ?? { id: 'research', instruction: '' };

test.each([
  ['an agent gets a routine that it lacks', [], true, 'added', 1],
  ['one that was renamed is known by its instruction', [instruction], true, 'existing', 0],
  ['one that was rewritten is another', [`${instruction} `], true, 'added', 1],
  ['nothing is made once the agent is gone', [], false, null, 0],
])('%s', async (_, instructions, isWanted, outcome, count) => {
  const made: unknown[] = [];
  const actions = {
    loadAgentRoutines: async () =>
      instructions.map((text) => ({ name: 'Mine', instruction: text })),
    createAgentRoutine: async (...routine: unknown[]) => made.push(routine),
  };
  const added = addRoutineTemplate(id, AGENT, actions as never, () => isWanted);
  expect([await added, made.length]).toEqual([outcome, count]);
});
