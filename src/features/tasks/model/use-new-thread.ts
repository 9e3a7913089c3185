/*
 * Connects the form for a new thread to the outbox, through one thread starter that lives as long
 * as the form. The editor turns the draft into an input, and saving hands that to the starter,
 * which settles once the server has the thread or throws. Agents, view-only state and obstacle are
 * returned too, for the screen to show.
 */
import { useEffect, useState } from 'react';
import { plainTaskTitle } from '#/features/agents/model/task-rules';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useViewOnlyAgents } from '#/features/workspace/model/servers/use-agent-view-only';
import { useListedAgents } from '#/features/workspace/model/servers/use-server-agents';
import { goBack } from '#/shared/lib/go-back';
import { useEditor } from '#/shared/lib/use-editor';
import { createThreadStart } from './thread-start';

/** The form that begins a thread with one of a server's agents. */
export function useNewThread(serverId: string, firstAgentId: string) {
  const agents = useListedAgents(serverId);
  const isViewOnly = useViewOnlyAgents(serverId);
  const { canUseTasks: allowed } = useServerChecks(serverId, 'canUseTasks');
  const obstacle = useObstacle(serverId, { allowed });

  const { store: outbox } = useOutbox();
  // Kept in state because the starter remembers the message that failed; a new one on each render
  // would send a second message instead of retrying the first.
  const [thread] = useState(() => createThreadStart(outbox, serverId));
  // `drop` is the cleanup, not the effect: leaving the form cancels a message that failed and
  // still waits for another try.
  useEffect(() => thread.drop, [thread]);

  const form = useEditor({
    record: null,
    draftOf: () => ({ text: '', agentId: firstAgentId }),
    inputOf({ text, agentId }) {
      // Checked against the current list, since the chosen agent can disappear or become view-only
      // while the form is open.
      const canBegin = agents.some(({ id }) => id === agentId) && !isViewOnly(agentId);
      return canBegin && plainTaskTitle(text) !== '' ? { text, agentId } : null;
    },
    // Who has only chosen an agent has nothing to lose.
    compared: ({ text }) => plainTaskTitle(text),
    available: canChange(obstacle),
    async save(input) {
      await thread.start(input);
      return null;
    },
    failed: 'mobile.server.threads.error.start',
    next: goBack,
  });
  return { form, obstacle, agents, isViewOnly };
}
