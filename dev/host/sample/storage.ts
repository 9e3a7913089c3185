import type { HostName } from './host-content';

/** What an agent has left on the disk of a host that removed it. */
export const LEFT_BEHIND: ReadonlyMap<HostName, { agentId: string; files: readonly string[] }> =
  new Map([['studio', { agentId: 'gunnar', files: ['ferry-poster.png', 'budget.xlsx'] }]]);
