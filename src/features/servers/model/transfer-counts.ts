import type { TransferAgent } from '#/contracts/hosts/instance-transfer';
import type { TextBundle } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';

type CountKind = 'agent' | 'channel' | 'skill' | 'routine' | 'memory' | 'file';

/** What an agent brings along, in an import as in a transfer. */
export type AgentCounts = Pick<
  TransferAgent,
  'skillCount' | 'routineCount' | 'memoryCount' | 'fileCount'
>;

/** Such as "5 memories", which is never torn apart at the end of a line. */
export const importCount = (t: TextBundle['t'], kind: CountKind, count: number): string =>
  t(`mobile.server.import.count.${kind}`, { count }).replaceAll(' ', '\u00a0');

export const agentContents = (t: TextBundle['t'], agent: AgentCounts): string =>
  joinFacts(
    importCount(t, 'skill', agent.skillCount),
    importCount(t, 'routine', agent.routineCount),
    importCount(t, 'memory', agent.memoryCount),
    agent.fileCount > 0 && importCount(t, 'file', agent.fileCount),
  );

/** All that a transfer moves, in six lines. */
export function transferContents(
  { t, format }: Pick<TextBundle, 't' | 'format'>,
  agents: readonly Omit<AgentCounts, 'fileCount'>[],
  fileBytes: number,
  includeSettings: boolean,
): string[] {
  const sum = (count: 'skillCount' | 'routineCount' | 'memoryCount') =>
    agents.reduce((total, agent) => total + agent[count], 0);
  return [
    importCount(t, 'agent', agents.length),
    importCount(t, 'skill', sum('skillCount')),
    importCount(t, 'routine', sum('routineCount')),
    importCount(t, 'memory', sum('memoryCount')),
    fileBytes > 0
      ? t('mobile.server.transfer.filesSize', { size: format.fileSize(fileBytes) })
      : t('mobile.server.transfer.noFiles'),
    t(includeSettings ? 'mobile.server.transfer.settings' : 'mobile.server.transfer.noSettings'),
  ];
}

/** The day on which an archive was made; a text that is no date stays as it came. */
export const exportDate = (text: string, format: TextBundle['format']): string =>
  format.date(Date.parse(text), { day: 'numeric', month: 'short', year: 'numeric' }) || text;

/** The rows that the user has switched off: all others are included. */
export function toggledKeys(
  excluded: ReadonlySet<string>,
  key: string,
  included: boolean,
): ReadonlySet<string> {
  const next = new Set(excluded);
  if (included) next.delete(key);
  else next.add(key);
  return next;
}
