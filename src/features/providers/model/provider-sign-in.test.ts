import { expect, test } from 'vitest';
import { codeSignInEnd } from './provider-sign-in';

const reading = (state: string, message: string | null = null) => ({ state, message });
const connecting = (state: string) => ({ ...reading(state), connectionState: 'connecting' });

const first = { wasAvailable: false };
const again = { wasAvailable: true };
const seen = { connecting: null };

test.each([
  ['a first sign-in ends once the provider is there', reading('available'), first, 'done'],
  ['a first one goes on until then', connecting('sign-in-required'), { ...first, ...seen }, null],
  ['one more has not begun yet', reading('available'), again, null],
  ['one more goes on', connecting('available'), { ...again, ...seen }, null],
  ['one more is done', reading('available'), { ...again, ...seen }, 'done'],
  ['the page has refused', reading('sign-in-required', 'No.'), { ...first, ...seen }, 'failed'],
  ['the page has refused one more', reading('available', 'No.'), { ...again, ...seen }, 'failed'],
  [
    'what was said all along is no refusal',
    reading('available', 'Plan ends soon.'),
    { ...again, connecting: 'Plan ends soon.' },
    'done',
  ],
  ['the server has yet to look', reading('checking'), { ...first, ...seen }, null],
  ['it says that it looks', reading('checking', 'One moment.'), { ...first, ...seen }, null],
])('%s', (_, status, readings, end) => {
  expect(codeSignInEnd(status, readings)).toBe(end);
});
