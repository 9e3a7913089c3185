import { useRef } from 'react';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { useEditor } from '#/shared/lib/use-editor';
import {
  type AgentIdentity,
  type IdentityInput,
  identityInput,
  identityOf,
} from './appearance-form';
import { useAgentPage, useAgentPageParams } from './use-agent-page';

const UNKNOWN: AgentIdentity = {
  name: '',
  title: '',
  description: '',
  avatarSeed: '',
  avatarHue: null,
  photo: null,
};

/** Who the agent of the page is, and its change. A photo may still be on its way. */
export function useAppearanceForm(isPhotoPending: boolean) {
  const { agentId } = useAgentPageParams();
  const { agent, serverId, available } = useAgentPage();
  const { updateAgent, setAgentAvatar } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  const agentNow = () =>
    readWorkspace().agents.find((one) => one.id === agentId && one.serverId === serverId);
  // The server names each photo anew: another name than this one means that a sent photo has arrived.
  const replacedPhoto = useRef<string | null>(null);
  return useEditor<AgentIdentity, AgentIdentity, IdentityInput>({
    record: agent && identityOf(agent),
    draftOf: (record) => record ?? UNKNOWN,
    inputOf: (draft, record) => record && identityInput(draft, record),
    available,
    isPending: isPhotoPending,
    async save({ update, photo }) {
      replacedPhoto.current = agentNow()?.avatarUrl ?? null;
      if (Object.keys(update).length > 0) await updateAgent({ agentId, ...update }, serverId);
      if (photo !== undefined) await setAgentAvatar(agentId, photo, serverId);
      const saved = agentNow();
      return saved ? identityOf(saved) : null;
    },
    async find({ photo }) {
      const found = (await ask.agents(serverId)).find(({ id }) => id === agentId);
      if (!found) return null;
      const identity = identityOf(found);
      const hasArrived = photo && identity.photo && identity.photo !== replacedPhoto.current;
      return hasArrived ? { ...identity, photo } : identity;
    },
    // A photo waits until the server has the files that are on their way to it.
    answerMs: ({ photo }) => (photo ? LONG_WORK_MS : undefined),
    failed: 'mobile.agent.edit.failed',
  });
}
