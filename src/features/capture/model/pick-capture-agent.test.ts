/*
 * Pins down the order in which `pickCaptureAgent` decides: a name in the text, then the number of
 * shared words, then the place in the list.
 */
import { expect, test } from 'vitest';
import { pickCaptureAgent } from './pick-capture-agent';

const agent = (name: string, title = '', description = '') => ({ name, title, description });
const SCOUT = agent('Scout', 'Research', 'finds papers about biology');
const QUILL = agent('Quill', 'Writer', 'writes blog posts');

// A row holds title, agents, note and expected name. In 'blog, blog, blog about papers' Quill
// shares 'blog' and Scout 'about' and 'papers', so Scout wins by 2 to 1.
test.each([
  ['a name counts inside a word', [agent('Max'), agent('Ann')], 'Plan the announcement', 'Ann'],
  ['a blank name is in no text', [SCOUT, agent(' '), QUILL], 'Write a blog', 'Quill'],
  ['most words in common', [SCOUT, QUILL], 'Need blog posts about birds', 'Quill'],
  ['a word counts once', [SCOUT, QUILL], 'blog, blog, blog about papers', 'Scout'],
  ['the earlier one of two', [SCOUT, QUILL], 'papers or posts', 'Scout'],
  ['short words say nothing', [QUILL, SCOUT], 'go to it', 'Quill'],
  [
    'letters of every script',
    [SCOUT, agent('Yulia', '', 'Пишет письма')],
    'Ответить на письма!',
    'Yulia',
  ],
  ['nobody', [], 'Anything', undefined],
])('%s', (_, agents, text, picked) => {
  // Without agents the result is null, which `?.name` turns into the undefined of the last row.
  expect(pickCaptureAgent(agents, text)?.name).toBe(picked);
});
