import { useRef } from 'react';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { agentInitialMessage } from '#/features/agents/model/agent-initial-message';
import { useOutbox } from '#/features/outbox/components/outbox-provider';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/components/workspace-contexts';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useChange } from '#/shared/lib/use-change';

type AgentWish = {
  name: string;
  description: string;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  /** What it is to do first; empty for nothing yet. */
  task: string;
};

type MadeAgent = { serverId: string; agentId: string };

/**
 * Makes an agent on the active server, and only one: when the answer of an earlier press got lost, the agent that is
 * there gets the wishes of the next. Null when it failed; `error` then tells why.
 */
export function useFirstAgent(): {
  make(wish: AgentWish): Promise<MadeAgent | null>;
  error: string | null;
} {
  const { createAgent, updateAgent } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  const { store: outbox } = useOutbox();
  const { run, error } = useChange();
  const asked = useRef({ serverId: '', task: '', others: new Set<string>() });
  const made = useRef<MadeAgent | null>(null);

  const make = async ({ task, ...wish }: AgentWish): Promise<MadeAgent | null> => {
    const create = async () => {
      const { activeServer, agents } = readWorkspace();
      const serverId = activeServer.id;
      asked.current = { serverId, task, others: new Set(agents.map(({ id }) => id)) };
      const initialMessage = agentInitialMessage(wish.description, task);
      made.current = { serverId, agentId: await createAgent({ ...wish, initialMessage }) };
    };
    const hasHappened = async () => {
      const { serverId, others } = asked.current;
      // On a server that the user has left since, nobody can look.
      if (!readWorkspace().servers.some(({ id }) => id === serverId)) return false;
      // A colleague may have begun with the same ready-made agent.
      const agent = (await ask.agents(serverId)).find(
        ({ id, avatarSeed, name }) =>
          avatarSeed === wish.avatarSeed && name === wish.name && !others.has(id),
      );
      if (agent) made.current = { serverId, agentId: agent.id };
      return agent !== undefined;
    };
    const amend = async () => {
      if (!made.current) return;
      const { serverId, agentId } = made.current;
      await updateAgent({ agentId, ...wish }, serverId);
      if (task.trim() === '' || task === asked.current.task) return;
      asked.current.task = task;
      outbox.add(
        { kind: 'agent', serverId, agentId },
        { text: task, replyToMessageId: null, files: [] },
      );
    };
    const failed = 'mobile.onboarding.task.failed';
    return (await run(create, { failed, hasHappened, amend })) ? made.current : null;
  };
  return { make, error };
}
