import type { ServerThreads } from '#/features/tasks/model/use-server-threads';
import { usePersonalAttention } from '#/features/workspace/model/live/use-live-workspace';
import { countRequests } from './attention-count';
import { decodeAttentionItem } from './attention-items';
import { useTabFrame } from './tab-frames';
import { decodeTodayRow, isTaskDue, type TodaySource } from './today-rows';

const READ_ONLY = { rows: [], complete: false };

/**
 * How much needs the user on a server: what its agents ask, and the threads that are due. What the server has yet to
 * tell counts as it was saved last; null while there is nothing to go by.
 */
export function useNeedCount(
  serverId: string,
  { agents, tasks, isAgentSettled }: ServerThreads,
  source: TodaySource,
): number | null {
  const attention = usePersonalAttention(serverId);
  const savedNow = useTabFrame(serverId, 'today.now', decodeTodayRow, READ_ONLY);
  const savedItems = useTabFrame(serverId, 'attention.needsYou', decodeAttentionItem, READ_ONLY);

  const isListed = (agentId: string) => agents.some(({ id }) => id === agentId);
  const requestCount = attention.loaded
    ? countRequests(attention, agents)
    : savedItems?.rows.filter(({ agentId }) => isListed(agentId)).length;
  if (requestCount === undefined) return null;
  const due = tasks.filter((task) => isTaskDue(task, source));
  const savedDue = (savedNow?.rows ?? []).filter(
    (row) =>
      row.kind === 'task' && row.due && !isAgentSettled(row.agentId) && isListed(row.agentId),
  );
  return requestCount + due.length + savedDue.length;
}
