import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { chatTagReferences } from '#/contracts/conversation/chat-tags';
import { parseDateTime } from '#/contracts/values/date-time-text';
import type { TextBundle } from '#/i18n/text-bundle';

/** How many closed tasks a list shows until the user asks for all. */
export const TASKS_CLOSED_SHOWN = 2;

export const isAgentTaskOpen = ({ state }: AgentTask): boolean => state !== 'closed';

export const isAgentTaskActive = ({ state }: AgentTask): boolean =>
  state === 'running' || state === 'queued';

/** It has stopped with a result that the user has yet to deal with. */
export const taskNeedsYou = ({ state, outcome }: AgentTask): boolean =>
  state === 'idle' && outcome !== null;

export type TaskSection = {
  id: 'needsYou' | 'working' | 'waiting' | 'unread' | 'read' | 'closed';
  tasks: AgentTask[];
  /** More than `tasks` holds where only the newest closed ones are listed. */
  count: number;
};

type TaskTest = (task: AgentTask) => boolean;

/** 0 where there is none. */
export const timeOf = (text: string | null) => (text === null ? null : parseDateTime(text)) ?? 0;

function newestFirst(tasks: AgentTask[], timeText: (task: AgentTask) => string): AgentTask[] {
  return tasks.sort((one, other) => timeOf(timeText(other)) - timeOf(timeText(one)));
}

/**
 * All sections of a list of tasks, empty ones too. Without `isUnread`, what the user has read is
 * not known, and tasks are told apart by how they ended. `needsAnswer` names running tasks that
 * wait for the user.
 */
export function taskSections(
  tasks: readonly AgentTask[],
  showAll: boolean,
  isUnread?: TaskTest,
  needsAnswer?: TaskTest,
): TaskSection[] {
  const open = newestFirst(tasks.filter(isAgentTaskOpen), ({ updatedAt }) => updatedAt);
  const closed = newestFirst(
    tasks.filter((task) => !isAgentTaskOpen(task)),
    ({ closedAt, updatedAt }) => closedAt ?? updatedAt,
  );
  const sectionOf = (task: AgentTask): TaskSection['id'] => {
    if (isUnread) {
      if (isAgentTaskActive(task)) return 'working';
      return isUnread(task) ? 'unread' : 'read';
    }
    if (taskNeedsYou(task)) return 'needsYou';
    if (task.state !== 'running') return 'waiting';
    return needsAnswer?.(task) ? 'needsYou' : 'working';
  };
  const ids = isUnread
    ? (['working', 'unread', 'read'] as const)
    : (['needsYou', 'working', 'waiting'] as const);
  return [
    ...ids.map((id) => {
      const inSection = open.filter((task) => sectionOf(task) === id);
      return { id, tasks: inSection, count: inSection.length };
    }),
    {
      id: 'closed',
      tasks: showAll ? closed : closed.slice(0, TASKS_CLOSED_SHOWN),
      count: closed.length,
    },
  ];
}

/** The approval that the task waits for. */
export function taskApproval<Approval extends { agentId: string; threadId: string | null }>(
  { agentId, threadId }: AgentTask,
  approvals: readonly Approval[],
): Approval | undefined {
  return approvals.find(
    (approval) => approval.agentId === agentId && approval.threadId === threadId,
  );
}

export function taskTone(task: AgentTask): 'working' | 'attention' | 'danger' | undefined {
  if (task.state === 'running') return 'working';
  if (!taskNeedsYou(task)) return undefined;
  return task.outcome === 'completed' ? 'attention' : 'danger';
}

/** The title in one line. A task that is addressed to agents reads as the request alone. */
export function plainTaskTitle(text: string): string {
  let plain = '';
  let position = 0;
  for (const { kind, name, start, end } of chatTagReferences(text)) {
    plain += text.slice(position, start);
    if (kind !== 'agent' || plain.trim() !== '') plain += name;
    position = end;
  }
  plain += text.slice(position);
  return plain
    .replace(/^[\s,:]+/, '')
    .replace(/\s+/g, ' ')
    .trim();
}

/** What a list calls the thread: one that began with a file or a mention alone may have no words of its own. */
export const threadTitle = ({ title }: Pick<AgentTask, 'title'>, t: TextBundle['t']): string =>
  plainTaskTitle(title) || t('mobile.browser.tabs.untitled');
