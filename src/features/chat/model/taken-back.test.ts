/*
 * Runs drafts through `partDraft` and compares both the words given back to each message and the
 * text that remains the user's own.
 */
import { expect, test } from 'vitest';
import { partDraft, type TakenBack } from './taken-back';

/**
 * The text doubles as the id, so the expected words are keyed by what each message said at first.
 */
const taken = (text: string, below = ''): TakenBack => ({ clientMessageId: text, text, below });

// In the last case "Two" was taken back later and is parted first: 14 characters less the 9 below
// and a line break leave the 4 of "Two!". The rest, "One" above "Gulls", then parts the same way.
test.each<[string, string, TakenBack[], Record<string, string>, string]>([
  ['as it was', 'Note 1', [taken('Note 1')], { 'Note 1': 'Note 1' }, ''],
  ['in other words', 'Note 3\nand more', [taken('Note 1')], { 'Note 1': 'Note 3\nand more' }, ''],
  ['above a draft', 'Note 3\nGulls', [taken('Note 1', 'Gulls')], { 'Note 1': 'Note 3' }, 'Gulls'],
  [
    'above a draft that went on',
    'Note 1\nGulls sing',
    [taken('Note 1', 'Gulls')],
    { 'Note 1': 'Note 1' },
    'Gulls sing',
  ],
  ['emptied', ' ', [taken('Note 1')], { 'Note 1': 'Note 1' }, ''],
  ['of files alone', 'Gulls', [taken('', 'Gulls')], { '': '' }, 'Gulls'],
  [
    'two, one above the other',
    'Two!\nOne\nGulls',
    [taken('One', 'Gulls'), taken('Two', 'One\nGulls')],
    { One: 'One', Two: 'Two!' },
    'Gulls',
  ],
])('a message that was taken back leaves the composer: %s', (_, draft, all, words, own) => {
  const parted = partDraft(draft, all);
  expect([Object.fromEntries(parted.words), parted.own]).toEqual([words, own]);
});
