/*
 * Checks which question comes next and how given answers read in the chat, with three questions of
 * which the last is secret. The stored resolution is checked as well as its labels, since a secret
 * must not get into either.
 */
import { expect, test } from 'vitest';
import type { PromptResolution } from '#/contracts/conversation/question-prompts';
import { textFor } from '#/i18n/text-bundle';
import {
  answeredPromptResolution,
  nextUnansweredQuestion,
  promptAnswerLabel,
} from './prompt-answers';

const question = (id: string, isSecret = false) => ({
  id,
  header: '',
  question: 'Which branch?',
  isSecret,
  options: null,
});
/**
 * Every plain object inherits something named constructor, so this id shows that only an object's
 * own answers count.
 */
const questions = [question('constructor'), question('b'), question('c', true)];

// An empty list, as for b, counts as answered. From index 2 the search goes on with 0, 1 and then
// 2 itself.
test.each([
  ['the one behind', { constructor: ['x'] }, 0, 1],
  ['the first again after the last', {}, 2, 0],
  ['the current one when all others are answered', { constructor: ['x'], b: [] }, 2, 2],
  ['none when all are answered', { constructor: ['x'], b: [], c: ['x'] }, 2, null],
])('the next question is %s', (_, answers, index, next) => {
  expect(nextUnansweredQuestion(questions, answers, index)).toBe(next);
});

test('answers become what the chat shows of them, without secrets', () => {
  const { t } = textFor('en');
  const labels = (resolution: PromptResolution) =>
    questions.map((each) => promptAnswerLabel(each, resolution, t));
  const answered = answeredPromptResolution(questions, { b: ['main', 'next'], c: ['hunter2'] });
  expect(JSON.stringify(answered)).not.toContain('hunter2');
  expect(labels(answered)).toEqual(['Skipped', 'main, next', 'Answered privately']);
  // One empty text is an answer by count, but it leaves nothing to show.
  expect(labels(answeredPromptResolution(questions, { b: [''] }))[1]).toBe('Skipped');
  expect(labels(answeredPromptResolution(questions, {}))).toEqual(Array(3).fill('Cancelled'));
});
