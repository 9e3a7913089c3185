/*
 * Matches the exact start of the built document, so that neither a source's own doctype nor its
 * leading text can come before the policy.
 */
import { expect, test } from 'vitest';
import { htmlPageDocument } from './html-page';

test.each([
  ['a whole page', '<!doctype html><html><head><title>a</title></head><body>b'],
  ['a text before the page', 'x<html><head></head><body>b'],
  ['a fragment', '<p>b'],
])('nothing comes before the rule against forms: %s', (_, source) => {
  expect(htmlPageDocument(source, 'dark')).toMatch(
    /^<!doctype html><meta http-equiv="Content-Security-Policy" content="form-action 'none'">/,
  );
});
