import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { TASKS_CLOSED_SHOWN, taskSections } from '#/features/agents/model/task-rules';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';

const WORKFLOWS_SHOWN = 3;

/** Why the threads of a server are not shown; null while they are, or are still to come. */
export function serverThreadsNotice({
  server,
  supported,
  agents,
  agentsLoaded,
  tasks,
}: {
  /** Nothing when the user has no such server. */
  server: Pick<WorkspaceServer, 'state'> | null | undefined;
  supported: boolean;
  agents: readonly unknown[];
  /** The server has told which agents it has. */
  agentsLoaded: boolean;
  tasks: readonly unknown[];
}): MobileKey | null {
  if (!server) return 'mobile.server.unavailable';
  const online = showsOnline(server);
  if (!supported) {
    return online ? 'mobile.server.threads.unsupported' : 'mobile.server.threads.offline';
  }
  if (agents.length === 0 && agentsLoaded) return 'mobile.server.threads.noAgents';
  return online || tasks.length > 0 ? null : 'mobile.server.threads.offline';
}

/** A line of the list: the rows of a group look like one card. */
export type ThreadListLine = { key: string } & (
  | { kind: 'task'; task: AgentTask; first: boolean; last: boolean }
  | { kind: 'workflow'; workflow: WorkflowSummary; first: boolean; last: boolean }
  | { kind: 'closedHeading'; count: number; canExpand: boolean }
  | { kind: 'workflowsHeading'; canExpand: boolean }
);

const inGroup = (index: number, group: readonly unknown[]) => ({
  first: index === 0,
  last: index === group.length - 1,
});

const taskLine = (task: AgentTask, index: number, group: readonly AgentTask[]): ThreadListLine => ({
  kind: 'task',
  key: `task:${task.agentId}:${task.id}`,
  task,
  ...inGroup(index, group),
});

export const workflowLine = (
  workflow: WorkflowSummary,
  index: number,
  group: readonly WorkflowSummary[],
): ThreadListLine => ({
  kind: 'workflow',
  key: `workflow:${workflow.id}`,
  workflow,
  ...inGroup(index, group),
});

/** The open threads, then the archived ones, then the first workflows. */
export function threadListLines({
  tasks,
  showsAllClosed,
  isUnread,
  workflows,
}: {
  tasks: readonly AgentTask[];
  showsAllClosed: boolean;
  /** Absent while nobody knows what the user has read. */
  isUnread?: (task: AgentTask) => boolean;
  workflows: readonly WorkflowSummary[];
}): ThreadListLine[] {
  const sections = taskSections(tasks, showsAllClosed, isUnread);
  const open = sections.flatMap(({ id, tasks: own }) => (id === 'closed' ? [] : own));
  const closed = sections.find(({ id }) => id === 'closed');
  const lines = open.map(taskLine);
  if (closed && closed.count > 0) {
    const { count } = closed;
    const canExpand = !showsAllClosed && count > TASKS_CLOSED_SHOWN;
    lines.push({ kind: 'closedHeading', key: 'closed', count, canExpand });
    lines.push(...closed.tasks.map(taskLine));
  }
  if (workflows.length > 0) {
    const canExpand = workflows.length > WORKFLOWS_SHOWN;
    lines.push({ kind: 'workflowsHeading', key: 'workflows', canExpand });
    lines.push(...workflows.slice(0, WORKFLOWS_SHOWN).map(workflowLine));
  }
  return lines;
}
