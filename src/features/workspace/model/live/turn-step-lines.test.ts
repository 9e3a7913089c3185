/*
 * Checks the limits on lines within a turn and on turns, and that blank or repeated texts give
 * back the same map.
 */
import { expect, test } from 'vitest';
import { appendTurnStepLine, type TurnLines } from './turn-step-lines';

test('a turn keeps its last 200 lines, each with its own id', () => {
  let lines: TurnLines = new Map();
  // This adds 201 lines, numbered 0 to 200, so number 0 drops out.
  for (let step = 0; step <= 200; step++) {
    lines = appendTurnStepLine(lines, 't:1', `Step ${step}`, null);
  }
  expect(appendTurnStepLine(lines, 't:1', 'Step 200', 'm1')).toBe(lines);
  expect(appendTurnStepLine(lines, 't:1', '  ', null)).toBe(lines);
  const ids = lines.get('t:1')?.map(({ id }) => id);
  expect([ids?.length, ids?.at(0), ids?.at(-1)]).toEqual([200, 't:1:1', 't:1:200']);
});

test('of more than 50 turns, the one that has rested longest goes', () => {
  let lines: TurnLines = new Map();
  for (let turn = 0; turn < 50; turn++) lines = appendTurnStepLine(lines, `t${turn}`, 'Go', null);
  // The new line moves t0 to the end, so t1 is the oldest when t50 comes.
  lines = appendTurnStepLine(lines, 't0', 'On', null);
  lines = appendTurnStepLine(lines, 't50', 'Go', null);
  expect([lines.size, lines.has('t0'), lines.has('t1')]).toEqual([50, true, false]);
});
