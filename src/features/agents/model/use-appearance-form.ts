import { useRef } from 'react';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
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
  const ask = useAskServer();
  // The server names each photo anew: another name than this one means that a sent photo has arrived.
  const replacedPhoto = useRef<string | null>(null);
  return useEditor<AgentIdentity, AgentIdentity, IdentityInput>({
    record: agent && identityOf(agent),
    draftOf: (record) => record ?? UNKNOWN,
    inputOf: (draft, record) => record && identityInput(draft, record),
    available,
    isPending: isPhotoPending,
    async save({ update, photo }, record) {
      if (Object.keys(update).length > 0) await updateAgent({ agentId, ...update }, serverId);
      replacedPhoto.current = agent?.avatarUrl ?? null;
      if (photo !== undefined) await setAgentAvatar(agentId, photo, serverId);
      return record && { ...record, ...update, ...(photo !== undefined && { photo }) };
    },
    async find({ photo }) {
      const found = (await ask.agents(serverId)).find(({ id }) => id === agentId);
      if (!found) return null;
      const identity = identityOf(found);
      const hasArrived = photo && identity.photo && identity.photo !== replacedPhoto.current;
      return hasArrived ? { ...identity, photo } : identity;
    },
    failed: 'mobile.agent.edit.failed',
  });
}
