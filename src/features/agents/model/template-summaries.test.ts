/*
 * Checks how long instructions and lists of names are shortened to fit a row, at the edges of the
 * 120 character limit.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { instructionsSummary, namesSummary } from './template-summaries';

/**
 * One short of the limit: one more letter fits, while an emoji, which takes two units of length,
 * would be cut in half.
 */
const A_119 = 'a'.repeat(119);

test.each([
  ['the first line', '  Answers letters. \nKindly.', 'Answers letters.'],
  ['the role without instructions', ' ', 'Clerk'],
  ['whole words', `${'word '.repeat(23)}words more`, `${'word '.repeat(23).trimEnd()}…`],
  ['one endless word', A_119.repeat(2), `${A_119}a…`],
  ['no half of an emoji', `${A_119}🎈${A_119}`, `${A_119}…`],
])('a template’s instructions show %s', (_, description, summary) => {
  expect(instructionsSummary(description, ' Clerk ')).toBe(summary);
});

test.each([
  [[], 'No skills'],
  [['Maps', 'Mail'], 'Maps and Mail'],
  [['Maps', 'Mail', 'Music'], 'Maps and 2 more'],
])('a template with the skills %j shows "%s"', (names, summary) => {
  const skills = names.map((name) => ({ name }));
  expect(namesSummary(skills, 'mobile.agent.publish.noSkills', textFor('en'))).toBe(summary);
});
