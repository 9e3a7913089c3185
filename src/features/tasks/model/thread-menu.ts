/*
 * Builds the menu of a thread from the state of its task and the caller's rights. The first entry
 * follows the state, and rename and delete come after it only where threads can be edited. Labels
 * are translated here, so callers get entries that are ready to show.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { isAgentTaskActive } from '#/features/agents/model/task-rules';
import type { ThreadActionKey, ThreadMenuEntry } from '#/features/chat/model/task-thread-types';
import type { TextBundle } from '#/i18n/text-bundle';

type Rights = {
  /** The server lets threads be renamed and deleted. */
  canEdit: boolean;
  /** Something is being done with the task already. */
  isActing: boolean;
  t: TextBundle['t'];
};

/** What the user can do with a thread. */
export function threadMenu(task: AgentTask, { canEdit, isActing, t }: Rights): ThreadMenuEntry[] {
  const isActive = isAgentTaskActive(task);
  // The options are spread last, so an entry's own `disabled` replaces the default instead of
  // adding to it. That is why delete has to name `isActing` again beside `isActive`.
  const entry = (key: ThreadActionKey, label: string, options?: Partial<ThreadMenuEntry>) => ({
    key,
    label,
    disabled: isActing,
    destructive: false,
    ...options,
  });
  const stateEntry = () => {
    if (isActive) return entry('stop', t('mobile.server.threads.stop'), { destructive: true });
    return task.state === 'closed'
      ? entry('reopen', t('mobile.server.threads.reopen'))
      : entry('close', t('mobile.server.threads.close'));
  };
  if (!canEdit) return [stateEntry()];
  return [
    stateEntry(),
    entry('rename', t('mobile.chat.threads.rename')),
    entry('delete', t('mobile.chat.threads.delete.action'), {
      destructive: true,
      disabled: isActing || isActive,
    }),
  ];
}
