/*
 * Tests how answers to a prompt are collected, sent and kept after a failure. The pure steps are
 * called directly with plain progress objects, and `PromptSubmission` gets a stub for its send, so
 * no component has to be rendered.
 */
import { expect, test } from 'vitest';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { InactiveRequestError } from '#/shared/lib/request-fate';
import { afterSending, answerQuestion, startQuestions } from './question-progress';
import { PromptSubmission } from './question-prompt';

const question = (id: string, isSecret = false) => ({
  id,
  header: '',
  question: `${id}?`,
  isSecret,
  options: null,
});
/**
 * Plain objects inherit a property named `constructor`, so a lookup that ignores ownership would
 * take that question for answered. Only `pin` is secret.
 */
const QUESTIONS = [question('seats'), question('constructor'), question('pin', true)];
const ANSWERS = { seats: ['Twelve'], constructor: [], pin: ['1234'] };

test('questions are answered in any order, and sent when the last one is', () => {
  const shown: (number | null)[] = [];
  let answers: PromptAnswers = {};
  // From 1 the search goes on to 2, from 2 it wraps round to 0, and after 0 nothing is left, which
  // gives null.
  for (const index of [1, 2, 0]) {
    const given = answerQuestion({ index, answers }, QUESTIONS, [`answer ${index}`]);
    answers = given.answers;
    shown.push(given.next);
  }
  expect(shown).toEqual([2, 0, null]);
  expect(Object.keys(answers)).toEqual(['constructor', 'pin', 'seats']);
});

test('answers on their way are not sent a second time, those to another prompt are', async () => {
  const submission = new PromptSubmission();
  let sent = 0;
  const send = async () => {
    sent += 1;
  };
  const submit = (scope: string) => submission.submit(scope, QUESTIONS, ANSWERS, send);
  // The second call for `a` starts while the first still waits, so it yields null and its status
  // reads as undefined. Scope `b` is independent, which makes two sends.
  const results = await Promise.all([submit('a'), submit('a'), submit('b')]);
  expect(results.map((result) => result?.resolution?.status)).toEqual([
    'answered',
    undefined,
    'answered',
  ]);
  expect(sent).toBe(2);
  expect(submission.pending('a')).toBe(false);
});

test.each<[string, PromptAnswers, Error | null, object]>([
  ['no answer at all cancels', {}, null, { resolution: { status: 'cancelled' } }],
  [
    'a closed prompt has expired',
    ANSWERS,
    new InactiveRequestError(),
    { resolution: { status: 'expired' }, failedAnswers: null },
  ],
  [
    'what can be sent again holds no secret',
    ANSWERS,
    new Error('offline'),
    { resolution: null, failedAnswers: { seats: ['Twelve'], constructor: [] } },
  ],
])('%s', async (_, answers, error, expected) => {
  // The error has to come back as a result: `submit` must not reject.
  const send = async () => {
    if (error) throw error;
  };
  const result = await new PromptSubmission().submit('a', QUESTIONS, answers, send);
  expect(result).toMatchObject(expected);
});

// The columns are the answers that were sent, the index expected afterwards and whether a private
// answer was lost. Progress starts at index 0, so 2 means a jump to `pin`.
test.each([
  ['a private answer is asked for again', ANSWERS, 2, true],
  ['one that was skipped is not', { ...ANSWERS, pin: [] }, 0, false],
  ['nor after a failed cancel', {}, 0, false],
])('all other answers outlive a failure: %s', (_, sent, index, lostPrivateAnswer) => {
  const progress = { ...startQuestions('a'), answers: ANSWERS, drafts: new Map([['pin', '1234']]) };
  const failed = { resolution: null, failedAnswers: {} };
  const after = afterSending(progress, QUESTIONS, sent, failed);
  expect(after).toMatchObject({ index, lostPrivateAnswer, answers: { seats: ['Twelve'] } });
  // A Map turns into {} in JSON, so the drafts are spread into an array to be searched too.
  expect(JSON.stringify([after, [...after.drafts]])).not.toContain('1234');
});
