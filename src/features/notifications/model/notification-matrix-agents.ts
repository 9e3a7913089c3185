import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { NotificationLevels } from './use-notification-levels';

export type MatrixAgents<Agent> = {
  /** With a level of their own, or without notifications for anybody. */
  listed: readonly Agent[];
  /** They follow the server. */
  others: readonly Agent[];
};

/** Which of a server's agents have a row of their own. `asked` is the one that the user has come for. */
export function notificationMatrixAgents<
  Agent extends Pick<WorkspaceAgent, 'id' | 'notifications'>,
>(
  agents: readonly Agent[],
  levels: NotificationLevels | undefined,
  asked: string | null,
): MatrixAgents<Agent> {
  const isListed = ({ id, notifications }: Agent) =>
    notifications === false || id === asked || !!levels?.[id];
  return {
    listed: agents.filter(isListed),
    others: agents.filter((agent) => !isListed(agent)),
  };
}
