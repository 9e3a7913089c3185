/*
 * Checks how permission levels map to stored settings and back, which levels are offered for a
 * provider, and how settings responses and updates are decoded. A level is turned into an update,
 * and the resulting settings must give the same level again. The decoders differ in what they do
 * with unknown fields: admin settings keep them, while updates and backup models drop them.
 */
import { expect, test } from 'vitest';
import { AGENT_PROVIDER_DESCRIPTORS } from '../providers/agent-providers';
import {
  AGENT_PERMISSION_LEVELS,
  agentPermissionLevel,
  agentPermissionLevels,
  agentPermissionUpdate,
  decodeAgentAdminSettings,
  decodeAgentBackupModelSettings,
  decodeAgentTaskLimitSettings,
  decodeHostAddedAgent,
  parseUpdateAgentAdminSettingsInput,
  parseUpdateAgentHostSettingsInput,
  widensAgentPermission,
} from './agent-permission-settings';

test('a chosen level reads back as itself, unless the host locks approval on', () => {
  for (const level of AGENT_PERMISSION_LEVELS) {
    // An update may leave out a setting, and the defaults stand in for it. For "workspace" it
    // holds only the access, so autoApprove becomes false here.
    const { access = 'full', autoApprove = false } = agentPermissionUpdate('a1', level);
    const settings = { access, autoApprove, autoApproveLocked: false };
    expect(agentPermissionLevel(settings)).toBe(level);
    // With approval locked on, "ask" cannot take effect and reads as "full"; "workspace" is still
    // told apart by its access.
    expect(agentPermissionLevel({ ...settings, autoApproveLocked: true })).toBe(
      level === 'workspace' ? 'workspace' : 'full',
    );
  }
  expect(agentPermissionUpdate('a1', 'workspace')).toEqual({ agentId: 'a1', access: 'workspace' });
});

test('"ask" is offered where the provider can ask, or where it is the level now', () => {
  const withoutAsk = ['workspace', 'full'];
  for (const { id, approvalsInFullAccess } of AGENT_PROVIDER_DESCRIPTORS) {
    expect(agentPermissionLevels(id, 'full')).toEqual(
      approvalsInFullAccess ? AGENT_PERMISSION_LEVELS : withoutAsk,
    );
    // The current level stays in the list even where the provider cannot ask, so the present
    // choice can be shown.
    expect(agentPermissionLevels(id, 'ask')).toEqual(AGENT_PERMISSION_LEVELS);
  }
  // Without a known provider nothing is held back.
  expect(agentPermissionLevels(undefined, 'full')).toEqual(AGENT_PERMISSION_LEVELS);
  expect(widensAgentPermission('ask', 'full')).toBe(true);
  expect(widensAgentPermission('full', 'workspace')).toBe(false);
});

test('settings of a newer host keep what it adds', () => {
  const settings = { access: 'full', autoApprove: true, autoApproveLocked: false, sandbox: 'vm' };
  // Identity is compared, not just content: the decoder hands back the object it was given, and so
  // the unknown sandbox field survives.
  expect(decodeAgentAdminSettings(settings)).toBe(settings);
  // "ask" is a permission level but not a value of access, which is why it is refused here.
  expect(() => decodeAgentAdminSettings({ ...settings, access: 'ask' })).toThrow(
    'Invalid agent settings response.',
  );
});

test('an update changes something', () => {
  expect(parseUpdateAgentAdminSettingsInput({ agentId: 'a1', access: 'full', x: 1 })).toEqual({
    agentId: 'a1',
    access: 'full',
  });
  // Null counts as a change, because it resets the mode to the default; an absent field would
  // leave nothing to update.
  const backToDefault = { agentId: 'a1', busyMessageMode: null };
  expect(parseUpdateAgentHostSettingsInput(backToDefault)).toEqual(backToDefault);
  // The unknown x does not count as a change, so with the agent id alone both parsers refuse the
  // input.
  for (const parse of [parseUpdateAgentAdminSettingsInput, parseUpdateAgentHostSettingsInput]) {
    expect(() => parse({ agentId: 'a1', x: 1 })).toThrow('Invalid agent settings update.');
  }
});

test('backup models are copied without the reason of the return', () => {
  const choice = { provider: 'codex', model: 'gpt-5' };
  const usageLimitReturn = { ...choice, providerAccountId: 'default', reasoningEffort: 'low' };
  // The note inside a listed model and the cause of the return are both dropped, so the copy is
  // clean at each depth.
  expect(
    decodeAgentBackupModelSettings({
      backupModels: { automatic: false, order: [{ ...choice, note: '' }] },
      usageLimitReturn: { ...usageLimitReturn, cause: 'limit' },
    }),
  ).toEqual({ backupModels: { automatic: false, order: [choice] }, usageLimitReturn });
  const none = { backupModels: null, usageLimitReturn: null };
  expect(decodeAgentBackupModelSettings(none)).toEqual(none);
  // Null is a valid answer for either field, but the field itself must be there: usageLimitReturn
  // is missing here.
  expect(() => decodeAgentBackupModelSettings({ backupModels: null })).toThrow(
    'Invalid backup models.',
  );
});

test('null means the default task limit, a missing one nothing', () => {
  expect(decodeAgentTaskLimitSettings({ taskLimit: null })).toEqual({ taskLimit: null });
  expect(() => decodeAgentTaskLimitSettings({})).toThrow('Invalid task limit.');
});

test('a host names an added agent by its agent id', () => {
  // The host's agentId becomes id in the result.
  expect(decodeHostAddedAgent({ agentId: 'a1', name: 'Mira' })).toEqual({ id: 'a1', name: 'Mira' });
});
