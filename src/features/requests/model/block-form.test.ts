/*
 * Checks a form from single fields up to the answers that are sent: what counts as a problem,
 * which fields are left out, and what a blank form turns into.
 */
import { expect, test } from 'vitest';
import type { UiFormField, UiFormSpec } from '#/contracts/question-blocks/ui-block-form';
import { blockAnswers, initialBlockValues } from './block-answers';
import { formFieldProblem, formProblems, formResponse } from './block-form';

/**
 * Every kind gets the same options, which matter to the choice fields alone; the cast lets the
 * members be mixed freely.
 */
const field = (kind: string, members: object = {}) =>
  ({ id: 'a', kind, label: 'A', options: ['Yes', 'No'], ...members }) as UiFormField;

// The last column is the expected problem, undefined for none. "1,000" stays as it is in English
// and is refused, while "1.000,5" becomes "1.000.5", which is no number either.
test.each([
  ['a comma is a point', field('number', { min: -3 }), ' -2,5 ', undefined],
  ['half a person', field('number', { integer: true }), '2.5', 'invalidNumber'],
  ['beyond the range', field('number', { max: 12 }), '13', 'invalidNumber'],
  ['a thousand in English', field('number'), '1,000', 'invalidNumber'],
  ['a thousand with both signs', field('number'), '1.000,5', 'invalidNumber'],
  ['a blank where nothing is needed', field('date'), ' ', undefined],
  ['a blank where something is', field('textarea', { required: true }), ' \n', 'required'],
  ['29 February in a leap year', field('date'), '2028-02-29 ', undefined],
  ['and in another', field('date'), '2027-02-29', 'invalid'],
  ['an address with a blank behind it', field('email'), 'ada@example.com ', undefined],
  ['an address of one word', field('url'), 'localhost', 'invalidUrl'],
  ['six digits', field('phone'), '040 123', 'invalidPhone'],
  ['one tag too many', field('tags', { max: 2 }), 'a\n\nb\nc', 'tooManyTags'],
  ['a text beyond its own limit', field('text', { maxLength: 3 }), 'Ahoy', 'tooLong'],
  ['something else than the options', field('select'), 'Maybe', 'invalid'],
  ['a file that nobody can attach here', field('file', { required: true }), '', 'required'],
])('a field tells what is wrong: %s', (_, asked, value, problem) => {
  expect(formFieldProblem(asked, value)).toBe(problem);
});

/**
 * "power" depends on "kind", which comes later in the list and in another step, so a condition has
 * to look at the values of the whole form.
 */
const STAND: UiFormSpec = {
  type: 'form',
  title: 'A stand',
  fields: [
    {
      id: 'power',
      kind: 'text',
      label: 'Power',
      required: true,
      showWhen: { field: 'kind', equals: ['Till'] },
    },
    { id: 'size', kind: 'number', label: 'Size' },
    { id: 'kind', kind: 'select', options: ['Till', 'Poster'] },
  ],
  steps: [
    { title: 'Stand', fields: ['power', 'size'] },
    { title: 'Kind', fields: ['kind'] },
  ],
};

test('fields that no choice calls for are neither needed nor sent', () => {
  // "power" has a value but is hidden by the choice of a poster, so it must be missing from the
  // response.
  const poster = new Map([
    ['power', '230 V'],
    ['size', ' 2,5'],
    ['kind', 'Poster'],
  ]);
  expect(formResponse(STAND, poster)?.values).toEqual({ size: '2.5', kind: 'Poster' });
  // Now "power" is shown, required and blank. Step 1 holds "kind" alone and so has no problem, yet
  // the form as a whole gives no response.
  const till = new Map([['kind', 'Till']]);
  expect([...formProblems(STAND, till).keys()]).toEqual(['power']);
  expect([...formProblems(STAND, till, 1).keys()]).toEqual([]);
  expect(formResponse(STAND, till)).toBeUndefined();
});

test('a form that is left blank is answered, not cancelled', () => {
  // With no kind chosen "power" stays hidden, and the two optional fields become empty lists
  // instead of vanishing.
  const response = formResponse(STAND, initialBlockValues(STAND));
  expect(response && blockAnswers(STAND, response)).toEqual({ size: [], kind: [] });
});
