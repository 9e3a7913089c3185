/*
 * Checks the texts that sum up a transfer against exact English strings, no-break spaces and
 * plural forms included, and that switching a row off or on leaves the given set untouched.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { agentContents, exportDate, toggledKeys, transferContents } from './transfer-counts';

const text = textFor('en');
const ada = { skillCount: 2, routineCount: 0, memoryCount: 1, fileCount: 0 };

test('a line tells what an agent brings along, and of files only where there are some', () => {
  expect(agentContents(text.t, ada)).toBe('2\u00a0skills · 0\u00a0routines · 1\u00a0memory');
  expect(agentContents(text.t, { ...ada, fileCount: 3 })).toMatch(/1\smemory · 3\sfiles$/);
});

test('the contents of a transfer always take six lines', () => {
  const grace = { ...ada, routineCount: 4 };
  // Sums over both agents: 2 + 2 skills, 0 + 4 routines, 1 + 1 memories; 2048 bytes are 2 × 1024.
  expect(transferContents(text, [ada, grace], 2048, true)).toEqual([
    '2\u00a0agents',
    '4\u00a0skills',
    '4\u00a0routines',
    '2\u00a0memories',
    'Files: 2 KB',
    'Server settings',
  ]);
  expect(transferContents(text, [], 0, false).slice(4)).toEqual(['No files', 'No server settings']);
});

test('a date that nobody can read stays as it came', () => {
  // Noon in UTC falls on the same day in every zone less than twelve hours ahead, so the result
  // hardly depends on where the test runs.
  expect(exportDate('2026-03-07T12:00:00Z', text.format)).toBe('Mar 7, 2026');
  expect(exportDate('some day', text.format)).toBe('some day');
});

test('what is switched off and on again is included, and the given set stays as it is', () => {
  const none = new Set<string>();
  const off = toggledKeys(none, 'ada', false);
  expect([...off]).toEqual(['ada']);
  expect(toggledKeys(off, 'ada', true).size).toBe(0);
  expect(none.size).toBe(0);
});
