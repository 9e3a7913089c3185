import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { approvalIsPartial } from '#/features/workspace/model/live/pending-approvals';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import type { MobileKey } from '#/i18n/catalogs/en';
import type { TextBundle } from '#/i18n/text-bundle';

type Translate = TextBundle['t'];

const TITLES: Record<AgentApproval['kind'], MobileKey> = {
  command: 'mobile.chat.approval.title.command',
  'file-change': 'mobile.chat.approval.title.fileChange',
  permissions: 'mobile.chat.approval.title.permissions',
};

const EFFECTS: Record<AgentApproval['kind'], MobileKey> = {
  command: 'mobile.chat.approval.effect.command',
  'file-change': 'mobile.chat.approval.effect.fileChange',
  permissions: 'mobile.chat.approval.effect.permissions',
};

/** What an agent asks to be allowed. */
export function approvalTitle({ kind }: Pick<AgentApproval, 'kind'>, t: Translate): string {
  return t(TITLES[kind]);
}

/** What happens if the user allows it. */
export function approvalEffect(
  approval: PendingApproval,
  names: { name: string; server: string },
  t: Translate,
): string {
  const key = approvalIsPartial(approval) ? 'mobile.chat.approval.partial' : EFFECTS[approval.kind];
  return t(key, names);
}

/** No more of it fits on a line, and a phone is slow with long ones. */
const SUMMARY_LENGTH = 200;

/** One line of what it is about. */
export function approvalSummary({ command, reason }: AgentApproval): string {
  if (!command) return showHiddenSigns(reason ?? '');
  const line = showHiddenSigns(command).replace(/\s+/g, ' ').trim();
  return line.slice(0, SUMMARY_LENGTH);
}

/**
 * Home folders have a short name, and the rest of the path then fits on a phone. "/home/.." is none: "/home/../etc"
 * would pass for a folder of the user's.
 */
export function shortPath(path: string): string {
  return path.replace(/^\/(?:Users|home)\/(?!\.\.?(?:\/|$))[^/]+(?=\/|$)/, '~');
}

const SHELL_CALL = /^(?:(?:\/usr)?\/bin\/)?(?:ba|z)?sh -l?c (?:'([^']*)'|"([^"\\$`]*)")$/;

/** The script alone where a shell does nothing but run it. */
export function commandScript(command: string): string {
  const [, quoted, doubleQuoted] = SHELL_CALL.exec(command) ?? [];
  return quoted ?? doubleQuoted ?? command;
}

/** One line for each permission that is asked for. */
export function permissionLines(
  { kind, permissions }: Pick<AgentApproval, 'kind' | 'permissions'>,
  t: Translate,
): string[] {
  if (kind !== 'permissions' || !permissions) return [];
  const { network, fileSystem } = permissions;
  // Before it is part of a sentence, which may have such signs of its own.
  const shown = (path: string) => showHiddenSigns(shortPath(path));
  return [
    ...(network ? [t('mobile.chat.approval.network')] : []),
    ...fileSystem.read.map((path) => t('mobile.chat.approval.read', { path: shown(path) })),
    ...fileSystem.write.map((path) => t('mobile.chat.approval.write', { path: shown(path) })),
  ];
}
