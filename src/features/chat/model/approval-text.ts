/*
 * Gives the translated heading for an approval that an agent asks for.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { MobileKey } from '#/i18n/catalogs/en';
import type { TextBundle } from '#/i18n/text-bundle';

/**
 * The Record type demands a title for each kind, so a new kind in the contract won't compile
 * without one.
 */
const TITLES: Record<AgentApproval['kind'], MobileKey> = {
  command: 'mobile.chat.approval.title.command',
  'file-change': 'mobile.chat.approval.title.fileChange',
  permissions: 'mobile.chat.approval.title.permissions',
};

/** What an agent asks to be allowed. */
export function approvalTitle({ kind }: Pick<AgentApproval, 'kind'>, t: TextBundle['t']): string {
  return t(TITLES[kind]);
}
