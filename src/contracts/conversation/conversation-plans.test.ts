/*
 * Covers the way of a plan into message text and back, the cleaning of loose plans, and the guard
 * for finished ones. Expected ids are spelled out because the cleaning derives them from the
 * number of steps kept so far.
 */
import { expect, test } from 'vitest';
import {
  clampConversationPlan,
  conversationPlanText,
  isConversationPlan,
  parseConversationPlanText,
} from './conversation-plans';

const step = (id: string, text = 'Do it') => ({ id, text, status: 'pending' });

test('a plan written as text can be read back', () => {
  // Text keeps less than the plan had: step B comes back as pending without its active wording,
  // and the ids become positions.
  const text = conversationPlanText({
    explanation: 'Goal',
    steps: [
      { id: 'a', text: 'A', status: 'pending' },
      { id: 'b', text: 'B', activeText: 'Doing B', status: 'inProgress' },
      { id: 'c', text: 'C', status: 'completed' },
    ],
  });
  expect(text).toBe('Goal\n\n- [ ] A\n- [ ] B\n- [x] C');
  expect(parseConversationPlanText(text)).toStrictEqual({
    explanation: 'Goal',
    steps: [
      { id: '0', text: 'A', status: 'pending' },
      { id: '1', text: 'B', status: 'pending' },
      { id: '2', text: 'C', status: 'completed' },
    ],
  });
  expect(parseConversationPlanText('One\ntwo\n- [ ] A')?.explanation).toBe('One two');
});

// A final line break leaves an empty last line, which isn't a step. A carriage return isn't
// matched by the dot in the pattern, and a capital X is no mark.
test.each([
  'No steps',
  '- [ ] A\n',
  '- [ ] A\r\n- [ ] B\r',
  '- [ ] A\n- [X] B',
  '- [ ] A\n\n- [ ] B',
])('%j is no plan', (text) => {
  expect(parseConversationPlanText(text)).toBeNull();
});

test('a cleaned plan has at most 100 steps, each with a text and an id of its own', () => {
  const ids = (...steps: ReturnType<typeof step>[]) =>
    clampConversationPlan({ explanation: null, steps })?.steps.map(({ id }) => id);
  // The blank step is dropped. The second `a` is taken with one id in use, so it becomes `step-1`;
  // the empty id becomes `2`, the count by then.
  expect(ids(step('a'), step('x', ' \n'), step('a'), step(''))).toEqual(['a', 'step-1', '2']);
  // With two ids in use `step-2` would be next, but it is taken, so the number moves on to 3.
  expect(ids(step('step-2'), step('a'), step('a'))).toEqual(['step-2', 'a', 'step-3']);
  expect(ids(...Array(120).fill(step('a')))).toHaveLength(100);
  expect(ids(step('a', ' '))).toBeUndefined();
  expect(
    clampConversationPlan({
      explanation: ' \n',
      steps: [{ id: ' a ', text: ' Do\n it ', activeText: ' ', status: 'done' }],
    }),
  ).toStrictEqual({ explanation: null, steps: [{ id: 'a', text: 'Do it', status: 'pending' }] });
});

test('a plan has an explanation or null, and 100 steps at most', () => {
  expect(isConversationPlan({ explanation: null, steps: Array(100).fill(step('a')) })).toBe(true);
  expect(isConversationPlan({ explanation: null, steps: Array(101).fill(step('a')) })).toBe(false);
  expect(isConversationPlan({ steps: [] })).toBe(false);
});
