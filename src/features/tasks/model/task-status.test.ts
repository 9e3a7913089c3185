/*
 * Checks that a running thread's status line translates the progress texts that servers write,
 * leaves the agent's own words alone, and falls back to a general word without progress.
 */
import { expect, test } from 'vitest';
import { loadLanguage } from '#/i18n/load-language';
import { textFor } from '#/i18n/text-bundle';
import { agentTaskStatus } from './task-status';

test.each([
  [
    'a line that servers write',
    'Using an app on this computer…',
    'Nutzt eine App auf diesem Computer…',
  ],
  ['the words of the agent', 'Asking the weather service', 'Asking the weather service'],
  ['nothing yet', null, 'Arbeitet'],
])('a thread that runs tells %s', async (_, progress, status) => {
  // Loaded first, so that `textFor` has German to work with.
  await loadLanguage('de');
  const task = { state: 'running', outcome: null, progress } as const;
  expect(agentTaskStatus(task, textFor('de'))).toBe(status);
});
