import { useRef } from 'react';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { agentInitialMessage } from '#/features/agents/model/agent-initial-message';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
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
 * Makes an agent on the active server, and only one: whatever answer got lost, the next press changes the agent that is
 * there. Null when it failed; `error` then tells why.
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

  /** On a server that the user has left since, nobody can look or change anything. */
  const isMember = (serverId: string) => readWorkspace().servers.some(({ id }) => id === serverId);

  const make = async ({ task, ...wish }: AgentWish): Promise<MadeAgent | null> => {
    const create = async () => {
      const { activeServer, agents } = readWorkspace();
      const serverId = activeServer.id;
      asked.current = { serverId, task, others: new Set(agents.map(({ id }) => id)) };
      made.current = null;
      const initialMessage = agentInitialMessage(wish.description, task);
      made.current = { serverId, agentId: await createAgent({ ...wish, initialMessage }) };
    };
    const change = async ({ serverId, agentId }: MadeAgent) => {
      if (task.trim() !== '' && task !== asked.current.task) {
        asked.current.task = task;
        const message = { text: task, replyToMessageId: null, files: [] };
        outbox.add({ kind: 'agent', serverId, agentId }, message);
      }
      await updateAgent({ agentId, ...wish }, serverId);
    };
    const send = () => {
      const agent = made.current;
      return agent && isMember(agent.serverId) ? change(agent) : create();
    };

    const hasHappened = async () => {
      const { serverId, others } = asked.current;
      if (!isMember(serverId)) return false;
      const known = made.current?.agentId;
      const agent = (await ask.agents(serverId)).find(
        ({ id, avatarSeed, name }) =>
          // A colleague may have begun with the same ready-made agent.
          (known ? id === known : !others.has(id)) &&
          avatarSeed === wish.avatarSeed &&
          name === wish.name,
      );
      if (agent) made.current = { serverId, agentId: agent.id };
      return agent !== undefined;
    };
    const failed = 'mobile.onboarding.task.failed';
    return (await run(send, { failed, hasHappened, amend: send })) ? made.current : null;
  };
  return { make, error };
}
