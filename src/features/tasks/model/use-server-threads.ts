import { useMemo } from 'react';
import {
  type ServerThreadReads,
  useServerThreadReadState,
} from '#/features/agents/model/use-thread-reads';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { type ServerTasks, type ServerTasksOptions, useServerTasks } from './use-server-tasks';

export type ServerThreads = Omit<ServerTasks, 'retry'> &
  Pick<ServerThreadReads, 'isUnread' | 'retry'> & {
    /** What is shown of the agent's tasks is all there is. */
    isAgentSettled: (agentId: string) => boolean;
    /** The server has told everything, and nothing has failed. */
    complete: boolean;
  };

/** The tasks of one server's agents, with what the user has read of them. */
export function useServerThreads(
  serverId: string,
  options: Omit<ServerTasksOptions, 'agentId'>,
): ServerThreads {
  const lists = useServerTasks(serverId, options);
  const reads = useServerThreadReadState(serverId, lists.tasks, options);
  // Before its agents have come, an online server looks as if it had none.
  const hasListedAgents = useServersWithAgents().has(serverId);
  return useMemo(() => {
    const { agents, online, supported, settledAgentIds, ready } = lists;
    // What a server can do is not known before it is first online.
    const hasNoTasks = online && !supported;
    const isAgentSettled = (agentId: string) =>
      hasNoTasks || (settledAgentIds.has(agentId) && reads.settled(agentId));
    const retries = [lists.retry, reads.retry].filter((retry) => retry !== null);
    return {
      ...lists,
      isUnread: reads.isUnread,
      isAgentSettled,
      complete:
        online &&
        hasListedAgents &&
        (hasNoTasks ||
          (ready && retries.length === 0 && agents.every(({ id }) => isAgentSettled(id)))),
      fetching: lists.fetching || reads.fetching,
      retry:
        retries.length === 0
          ? null
          : () => {
              for (const retry of retries) retry();
            },
    };
  }, [lists, reads, hasListedAgents]);
}
