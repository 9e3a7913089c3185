import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import type { WorkspaceAgent } from '../model/workspace-types';

type Props = {
  agent: Pick<WorkspaceAgent, 'id' | 'serverId' | 'avatarSeed' | 'avatarHue'>;
  size?: number;
};

/** The picture of an agent in a list, where none moves by itself. */
export const AgentFace = ({ agent, size }: Props) => (
  <AgentAvatar
    agentId={agent.id}
    serverId={agent.serverId}
    seed={agent.avatarSeed}
    hue={agent.avatarHue}
    size={size}
    animateIdle={false}
  />
);
