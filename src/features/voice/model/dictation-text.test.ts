/*
 * Checks how the recogniser's results add up to the spoken text, and how that text joins a draft.
 */
import { expect, test } from 'vitest';
import {
  applyDictationResult,
  dictationDraft,
  emptyDictationTranscript,
  spokenText,
} from './dictation-text';

/**
 * Folds the results in order, starting from nothing heard; without 'final' a result is a guess.
 * For ['One.', 'final'], ['hm'], [' ', 'final'], 'One.' is committed, 'hm' becomes interim, and
 * the blank final trims to nothing and clears it, which leaves 'One.'.
 */
const heard = (...results: [text: string, isFinal?: 'final'][]) =>
  spokenText(
    results.reduce(
      (transcript, [text, isFinal]) =>
        applyDictationResult(transcript, { text, isFinal: isFinal !== undefined }),
      emptyDictationTranscript,
    ),
  );

test.each([
  ['revised words stand once', heard(['buy'], ['by milk'], [' Buy milk. ', 'final']), 'Buy milk.'],
  ['segments join', heard(['Buy milk.', 'final'], ['and'], ['And eggs']), 'Buy milk. And eggs'],
  ['a blank final result ends the guess', heard(['One.', 'final'], ['hm'], [' ', 'final']), 'One.'],
  ['nothing heard keeps the draft', dictationDraft('Hello  ', ''), 'Hello  '],
  ['words are set apart', dictationDraft('Hello', 'there'), 'Hello there'],
  ['a line break sets them apart too', dictationDraft('Hello\n', 'there'), 'Hello\nthere'],
  [
    'Japanese has no blanks',
    dictationDraft('明日の', heard(['会議', 'final'], ['です'])),
    '明日の会議です',
  ],
  ['a blank draft gives way', dictationDraft(' \n', 'Hello'), 'Hello'],
])('%s', (_, text, expected) => {
  expect(text).toBe(expected);
});
