/*
 * Checks the guards of an approval request and of the automation preference, then how a preference
 * is resolved for one agent. The guards only accept or refuse a value, while the lookup takes an
 * agent's override before the default.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type AgentApproval,
  agentAutoApprovalEnabled,
  isAgentApproval,
  isApprovalAutomationPreference,
} from './agent-approvals';

/**
 * Required fills in grantOffer too, so the presence check starts from a value in which no field is
 * missing.
 */
const approval: Required<AgentApproval> = {
  requestId: 0,
  agentId: 'a1',
  threadId: 'th1',
  turnId: 'turn1',
  kind: 'permissions',
  command: 'npm test',
  cwd: '/home/mira',
  reason: 'To check the change',
  grantRoot: '/home/mira/site',
  permissions: { fileSystem: { read: ['/etc/hosts'], write: [] }, network: true },
  grantOffer: 'hosted-site-updates',
};

test('a full approval passes, and each field may be absent or null as agreed', () => {
  expect(fieldPresence(isAgentApproval, approval)).toEqual({
    accepted: true,
    mayBeAbsent: ['grantOffer'],
    mayBeNull: ['command', 'cwd', 'reason', 'grantRoot', 'permissions'],
  });
  const acceptsPermissions = (permissions: unknown) =>
    isAgentApproval({ ...approval, permissions });
  // Nested guards are as strict as the outer one: first the write list is missing, then the
  // network flag.
  expect(acceptsPermissions({ fileSystem: { read: [] }, network: true })).toBe(false);
  expect(acceptsPermissions({ fileSystem: { read: [], write: [] } })).toBe(false);
});

test("an agent's own override decides about its approvals", () => {
  const preference = { defaultAutoApprove: true, autoApproveOverrides: { a1: false } };
  expect(isApprovalAutomationPreference(preference)).toBe(true);
  expect(isApprovalAutomationPreference({ ...preference, autoApproveOverrides: { a1: 1 } })).toBe(
    false,
  );
  expect(agentAutoApprovalEnabled(preference, 'a1')).toBe(false);
  expect(agentAutoApprovalEnabled(preference, 'a2')).toBe(true);
  // Each plain object inherits "constructor", so a lookup without the own-key check would find a
  // function, which is not true, and answer false instead of the default.
  expect(agentAutoApprovalEnabled(preference, 'constructor')).toBe(true);
});
