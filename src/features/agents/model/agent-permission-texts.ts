/*
 * Maps permission levels to translation keys and picks the confirmation that a change of level
 * needs. The current level is derived from the settings, and a change that doesn't widen it ends
 * without a question. Otherwise the level being left and the lock on approval decide the texts.
 * Callers get keys, not sentences.
 */
import {
  type AgentAdminSettings,
  type AgentPermissionLevel,
  agentPermissionLevel,
  widensAgentPermission,
} from '#/contracts/agents/agent-permission-settings';
import type { MobileKey } from '#/i18n/mobile-translate';

export const PERMISSION_LABEL = {
  workspace: 'mobile.agent.access.workspace',
  ask: 'mobile.agent.access.ask',
  full: 'mobile.agent.access.full',
} as const satisfies Record<AgentPermissionLevel, MobileKey>;

const NOTES = {
  workspace: 'mobile.agent.access.workspaceNote',
  ask: 'mobile.agent.access.askNote',
  full: 'mobile.agent.access.fullNote',
} as const satisfies Record<AgentPermissionLevel, MobileKey>;

/**
 * The lock wins over the level: while it is set, the note is the same for all levels.
 */
export const permissionNote = (settings: AgentAdminSettings): MobileKey =>
  settings.autoApproveLocked
    ? 'mobile.agent.access.autoApproveLocked'
    : NOTES[agentPermissionLevel(settings)];

export type PermissionQuestion = { title: MobileKey; body: readonly MobileKey[]; yes: MobileKey };

/** What the user has to confirm before an agent may do more than now; null when it may do less. */
export function permissionQuestion(
  settings: AgentAdminSettings,
  chosen: AgentPermissionLevel,
): PermissionQuestion | null {
  const level = agentPermissionLevel(settings);
  if (!widensAgentPermission(level, chosen)) return null;
  // Only leaving the workspace adds this text; from 'ask' to 'full' the body is noApproval alone.
  const reach: readonly MobileKey[] = level === 'workspace' ? ['mobile.agent.access.fullBody'] : [];
  // Where the server approves everything by itself, no agent ever asks.
  if (chosen === 'ask' && !settings.autoApproveLocked) {
    return {
      title: 'mobile.agent.access.askTitle',
      body: [...reach, 'mobile.agent.access.askNote'],
      yes: 'mobile.agent.access.askConfirm',
    };
  }
  // Serves 'full', and also 'ask' under the lock.
  return {
    title: 'mobile.agent.access.fullTitle',
    body: [...reach, 'mobile.agent.access.noApproval'],
    yes: 'mobile.agent.access.fullConfirm',
  };
}
