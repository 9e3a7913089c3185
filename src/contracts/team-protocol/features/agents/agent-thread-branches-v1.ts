/*
 * Lets a task be branched off from a message and lists where an agent's tasks came from. The
 * branch route answers with a full task that must carry its branch, while the list route gives
 * flat links keyed by task. `withAgentThreadBranches` then joins such links to a snapshot of
 * tasks, which carries no branches when it comes from the task codecs.
 */
import {
  type AgentTaskBranch,
  type AgentTasksSnapshot,
  isAgentTaskBranch,
} from '../../../agents/agent-tasks';
import { isDynamicRecord, isIdentifier } from '../../../values/value-guards';
import {
  adminRoute,
  fields,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  strictFields,
} from '../route-codecs';
import { AGENT_TASK_FIELDS, taskTitle } from './agent-tasks-v1';

export const AGENT_THREAD_BRANCHES_CAPABILITY = 'agent-thread-branches-v1';

export const AGENT_THREAD_BRANCHES_ROUTES = {
  branch: '/v1/agent-threads/branch',
  list: '/v1/agent-threads/branches',
} as const;

/** The most links of one answer. */
export const AGENT_THREAD_BRANCHES_LIMIT = 50;

/** The task that was branched off, and from where. */
export type AgentThreadBranchLink = AgentTaskBranch & { taskId: string };

const INVALID_REQUEST = 'Invalid agent thread branch request.';

/**
 * Used in two places: nested under `branch` in a task, and spread beside `taskId` in a link.
 */
const BRANCH = {
  sourceTaskId: nullable(identifier),
  sourceTitle: nullable(taskTitle),
  sourceMessageId: identifier,
  throughMessageId: identifier,
};

export const AGENT_THREAD_BRANCHES_CODECS: RouteCodecs = new Map([
  [
    AGENT_THREAD_BRANCHES_ROUTES.branch,
    adminRoute(
      strictFields(INVALID_REQUEST, {
        agentId: identifier,
        /** Null for the agent's main conversation. */
        taskId: nullable(identifier),
        messageId: identifier,
        requestId: identifier,
      }),
      fields({ ...AGENT_TASK_FIELDS, branch: fields(BRANCH) }),
    ),
  ],
  [
    AGENT_THREAD_BRANCHES_ROUTES.list,
    adminRoute(
      strictFields(INVALID_REQUEST, { agentId: identifier }),
      fields({
        branches: list(fields({ taskId: identifier, ...BRANCH }), AGENT_THREAD_BRANCHES_LIMIT),
      }),
    ),
  ],
]);

/**
 * A link is flat, so the branch check is given the same record that holds `taskId`.
 */
function isBranchLink(value: unknown): value is AgentThreadBranchLink {
  return isDynamicRecord(value) && isIdentifier(value.taskId) && isAgentTaskBranch(value);
}

/**
 * Checks the shape of each link but not how many there are; the codec of the list route holds the
 * limit. An empty list passes.
 */
export function isAgentThreadBranchLinks(
  value: unknown,
): value is { branches: AgentThreadBranchLink[] } {
  return (
    isDynamicRecord(value) && Array.isArray(value.branches) && value.branches.every(isBranchLink)
  );
}

/** Tells of every task where it was branched off; null for one that was started. */
export function withAgentThreadBranches(
  snapshot: AgentTasksSnapshot,
  links: readonly AgentThreadBranchLink[],
): AgentTasksSnapshot {
  // `taskId` becomes the key and is left out of the stored branch. With two links for one task the
  // later one wins, as a `Map` keeps the last value set for a key.
  const branches = new Map(links.map(({ taskId, ...branch }) => [taskId, branch]));
  // Copies each task instead of changing it, so the snapshot passed in stays as it was. With a
  // link for task-1 alone, task-2 gets null.
  const tasks = snapshot.tasks.map((task) => ({ ...task, branch: branches.get(task.id) ?? null }));
  return { ...snapshot, tasks };
}
