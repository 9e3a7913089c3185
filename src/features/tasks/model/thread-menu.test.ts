/*
 * Pins which entries threadMenu offers for a task's state and the caller's rights, and in which
 * order. Each menu is flattened to one string, so a missing, moved or wrongly disabled entry fails
 * the same comparison.
 */
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { currentText } from '#/i18n/text-bundle';
import { threadMenu } from './thread-menu';

const { t } = currentText();

/** The keys of what can be chosen; those in brackets can't be now. */
const menuOf = (state: AgentTask['state'], rights = { canEdit: true, isActing: false }) =>
  threadMenu({ state } as AgentTask, { ...rights, t })
    .map(({ key, disabled }) => (disabled ? `(${key})` : key))
    .join(' ');

test('a thread is deleted only while nobody works in it, and one thing is done at a time', () => {
  // A queued task counts as active just like a running one: both offer stop in place of close, and
  // both hold delete back.
  expect(menuOf('running')).toBe('stop rename (delete)');
  expect(menuOf('queued')).toBe('stop rename (delete)');
  expect(menuOf('idle')).toBe('close rename delete');
  expect(menuOf('closed')).toBe('reopen rename delete');
  expect(menuOf('idle', { canEdit: true, isActing: true })).toBe('(close) (rename) (delete)');
  expect(menuOf('idle', { canEdit: false, isActing: false })).toBe('close');
});
