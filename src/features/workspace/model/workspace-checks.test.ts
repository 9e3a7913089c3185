/*
 * Builds the checks for a single server `s1` with a chosen role, state and list of capabilities,
 * and compares their answers. The tables set roles against capabilities, since a check needs both
 * to fit.
 */
import { expect, test } from 'vitest';
import { exampleServer } from '../testing/sample-hosts';
import { createWorkspaceChecks } from './workspace-checks';
import type { WorkspaceServer } from './workspace-types';

/**
 * With `null` the server is unknown, though its capabilities are still listed: a refusal then
 * comes from the server's absence alone.
 */
function checksOf(server: Partial<WorkspaceServer> | null, ...capabilities: string[]) {
  return createWorkspaceChecks({
    server: () => (server ? exampleServer('s1', server) : undefined),
    capabilities: new Map([['s1', capabilities]]),
    // Every agent counts as hidden by its host, so `canUnhideAgent` rests on the role and the
    // capability.
    hostHides: () => true,
    pushCapability: 'push',
  });
}

/**
 * Names no role, so the rows for a member rely on the one that the example server brings along.
 */
const ONLINE = { state: 'online' } as const;
const ADMIN = { ...ONLINE, role: 'admin' } as const;
const OWNER = { ...ONLINE, role: 'owner' } as const;
const FEATURES = ['vault-v1', 'agent-import-v1', 'agent-access-v1', 'host-key-rotation-v1', 'push'];

// The expected answers stand in the order of the list of checks in the test's body.
test.each([
  ['an owner', OWNER, [true, true, false, true, true]],
  ['an admin', ADMIN, [true, true, false, false, true]],
  ['a member', ONLINE, [false, true, true, false, true]],
  ['an owner whose server is away', { role: 'owner' }, [false, false, false, false, false]],
  ['nobody', null, [false, false, false, false, false]],
] as const)('what %s may do', (_, server, expected) => {
  const checks = checksOf(server, ...FEATURES);
  const { canManageVault, canImportAgents, hasAgentAccessLimits } = checks;
  const { canRotateServerKey, canSendNotifications } = checks;
  expect(
    [
      canManageVault,
      canImportAgents,
      hasAgentAccessLimits,
      canRotateServerKey,
      canSendNotifications,
    ].map((check) => check('s1')),
  ).toEqual(expected);
});

// An admin is not served by the members' capability, nor a member by the admins': each gets null.
test.each([
  ['admin', ADMIN, ['host-update-v1', 'host-member-update-v1']],
  [null, ADMIN, ['host-member-update-v1']],
  ['member', ONLINE, ['host-update-v1', 'host-member-update-v1']],
  [null, ONLINE, ['host-update-v1']],
] as const)('the server is updated as %s', (access, server, capabilities) => {
  expect(checksOf(server, ...capabilities).serverUpdateAccess('s1')).toBe(access);
});

test('a sign-in is relayed only where the server has the servers and the relay', () => {
  expect(checksOf(ADMIN, 'mcp-servers-v1').canRelayMcpSignIn('s1')).toBe(false);
  expect(checksOf(ADMIN, 'mcp-servers-v1', 'sign-in-relay-v1').canRelayMcpSignIn('s1')).toBe(true);
});

test('what a server hides only those may show who hide there', () => {
  expect(checksOf(ADMIN, 'agent-hidden-v1').canUnhideAgent('a1', 's1')).toBe(true);
  expect(checksOf(ONLINE, 'agent-hidden-v1').canUnhideAgent('a1', 's1')).toBe(false);
});
