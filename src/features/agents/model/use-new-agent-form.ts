import { useRef, useState } from 'react';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import type { ListedAgent } from '#/features/workspace/model/workspace-types';
import { random } from '#/platform/random';
import { goBack } from '#/shared/lib/go-back';
import { useEditor } from '#/shared/lib/use-editor';
import { agentInitialMessage } from './agent-initial-message';
import { instructionsTooLong } from './instructions-length';
import type { RuntimeChoice } from './runtime-options';

export type NewAgentDraft = RuntimeChoice & {
  name: string;
  instructions: string;
  avatarSeed: string;
  /** Null: the colour follows from the seed. */
  avatarHue: AvatarHue | null;
};

type MadeAgent = NewAgentDraft & { id: string };

/** Of a face that no agent has. */
export const newSeed = () => `mobile:${random.uuid().replaceAll('-', '')}`;

const madeAgent = ({ description, ...agent }: ListedAgent): MadeAgent => ({
  id: agent.id,
  name: agent.name,
  instructions: description,
  avatarSeed: agent.avatarSeed,
  avatarHue: agent.avatarHue,
  provider: agent.provider,
  model: agent.model,
  reasoningEffort: agent.reasoningEffort,
});

/** The form that makes an agent on the active server. The model is one of the server `modelServerId`. */
export function useNewAgentForm(modelServerId: string, available: boolean) {
  const { createAgent, updateAgent } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  const [empty] = useState<NewAgentDraft>(() => ({
    name: '',
    instructions: '',
    avatarSeed: newSeed(),
    avatarHue: null,
  }));
  // The user may go on to another server while it is unknown what became of the agent on this one.
  const askedServer = useRef('');

  return useEditor<MadeAgent, NewAgentDraft, NewAgentDraft>({
    record: null,
    draftOf: (made) => made ?? empty,
    inputOf: (draft) =>
      draft.name.trim() === '' || instructionsTooLong(draft.instructions) ? null : draft,
    available,
    async save(draft, made) {
      const { instructions, avatarSeed, avatarHue, provider, model, reasoningEffort } = draft;
      const agent = {
        name: draft.name.trim(),
        description: instructions.trim(),
        avatarSeed,
        avatarHue,
      };
      if (!made) askedServer.current = readWorkspace().activeServer.id;
      // Another server may not have the model.
      const runtime = askedServer.current === modelServerId &&
        provider && { provider, model, reasoningEffort };
      if (made) {
        await updateAgent({ agentId: made.id, ...agent, ...runtime }, askedServer.current);
        return { ...draft, id: made.id };
      }
      const id = await createAgent({
        ...agent,
        initialMessage: agentInitialMessage(instructions),
        ...runtime,
      });
      return { ...draft, id };
    },
    async find({ avatarSeed }, made) {
      // On a server that the user has left since, nobody can look.
      if (!readWorkspace().servers.some(({ id }) => id === askedServer.current)) return null;
      const agents = await ask.agents(askedServer.current);
      const found = agents.find((agent) =>
        made ? agent.id === made.id : agent.avatarSeed === avatarSeed,
      );
      return found ? madeAgent(found) : null;
    },
    failed: 'mobile.agent.add.failed',
    next: goBack,
  });
}
