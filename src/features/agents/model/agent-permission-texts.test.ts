/*
 * Puts settings and a chosen level through permissionQuestion and compares the last segments of
 * its keys as one string: title, body, then the confirming answer. Where no question is due, the
 * keys stay null, so a missing question can't pass for an empty one.
 */
import { expect, test } from 'vitest';
import type { AgentAdminSettings } from '#/contracts/agents/agent-permission-settings';
import { permissionQuestion } from './agent-permission-texts';

const WORKSPACE = { access: 'workspace', autoApprove: false, autoApproveLocked: false } as const;
/**
 * Full access without autoApprove is the level 'ask'; with it, as in FULL, the level is 'full'.
 */
const ASK: AgentAdminSettings = { ...WORKSPACE, access: 'full' };
const FULL: AgentAdminSettings = { ...ASK, autoApprove: true };

test.each([
  ['from the workspace to asking', WORKSPACE, 'ask', 'askTitle fullBody askNote askConfirm'],
  ['from the workspace to all', WORKSPACE, 'full', 'fullTitle fullBody noApproval fullConfirm'],
  ['from asking to all', ASK, 'full', 'fullTitle noApproval fullConfirm'],
  [
    'to asking where nobody is asked',
    { ...WORKSPACE, autoApproveLocked: true },
    'ask',
    'fullTitle fullBody noApproval fullConfirm',
  ],
  ['from all to asking', FULL, 'ask', null],
  ['from all to the workspace', FULL, 'workspace', null],
] as const)('%s', (_, settings, chosen, expected) => {
  const question = permissionQuestion(settings, chosen);
  const keys = question && [question.title, ...question.body, question.yes];
  expect(keys?.map((key) => key.split('.').at(-1)).join(' ') ?? null).toBe(expected);
});
