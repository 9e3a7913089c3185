/*
 * Checks the preview of a waiting message: references to people and files shrink to names, and
 * file names stand in for blank text.
 */
import { expect, test } from 'vitest';
import { queuedMessagePreview } from './queue-order';

test.each([
  [
    'people and files by their names',
    '@[Ann](agent:1), see @[a.pdf](attachment:2) ',
    '@Ann, see a.pdf',
  ],
  ['its files where it has no text', ' ', 'a.pdf, b.pdf'],
])('a waiting message shows %s', (_, text, preview) => {
  const attachments = [{ name: 'a.pdf' }, { name: 'b.pdf' }];
  expect(queuedMessagePreview({ text, attachments })).toBe(preview);
});
