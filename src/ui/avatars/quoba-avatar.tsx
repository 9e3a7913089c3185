import { memo } from 'react';
import { SIZES } from '../tokens';
import { AgentOrbitRings } from './agent-orbit-rings';
import { AgentPhoto, type AgentPhotoProps } from './agent-photo';
import { useAgentSource } from './agent-source';
import { avatarMoodPresentation } from './mood-table';
import {
  AnimatedAvatarPreview,
  type AnimatedAvatarProps,
  AvatarThumbnail,
  type AvatarThumbnailProps,
} from './quoba-drawing';

type PhotoSource = Pick<AgentPhotoProps, 'agentId' | 'serverId' | 'imageUrl'>;

export type QuobaAvatarPreviewProps = PhotoSource &
  AnimatedAvatarProps & {
    /** Rings may orbit it, when its mood asks for them. */
    rings?: boolean;
  };

/** The animated avatar of given values, or the agent's photo. */
export const QuobaAvatarPreview = memo(function QuobaAvatarPreview({
  rings = false,
  ...avatar
}: QuobaAvatarPreviewProps) {
  const { size = 54, mood = 'idle', disconnected = false } = avatar;
  const photo = (
    <AgentPhoto {...avatar} size={size}>
      <AnimatedAvatarPreview {...avatar} size={size} />
    </AgentPhoto>
  );
  if (!rings) return photo;
  return (
    <AgentOrbitRings active={!disconnected && avatarMoodPresentation(mood).rings} size={size}>
      {photo}
    </AgentOrbitRings>
  );
});

export type QuobaAvatarThumbnailProps = PhotoSource & AvatarThumbnailProps;

/** The still avatar for lists and pickers, or the agent's photo. */
export const QuobaAvatarThumbnail = memo(function QuobaAvatarThumbnail(
  props: QuobaAvatarThumbnailProps,
) {
  const { size = 48 } = props;
  return (
    <AgentPhoto {...props} size={size}>
      <AvatarThumbnail {...props} size={size} />
    </AgentPhoto>
  );
});

export type QuobaAvatarProps = {
  agentId: string;
  serverId?: string;
  seed: string;
  hue?: number | null;
  size?: number;
  animateIdle?: boolean;
  rings?: boolean;
};

/** The avatar of an agent of the workspace, as it is there now. */
export function QuobaAvatar(props: QuobaAvatarProps) {
  const { agentId } = props;
  const home = useAgentSource((agents) => agents.serverOf(agentId));
  const serverId = props.serverId ?? home;
  const isOnline = useAgentSource((agents) => !!serverId && agents.isOnline(serverId));
  const mood = useAgentSource((agents) =>
    isOnline && serverId ? agents.mood(serverId, agentId) : 'idle',
  );
  return (
    <QuobaAvatarPreview
      {...props}
      serverId={serverId}
      disconnected={isOnline === false}
      mood={mood}
    />
  );
}

/** The avatar of an agent as screens draw it. */
export const AgentAvatar = memo(function AgentAvatar({
  size = SIZES.avatar,
  ...avatar
}: QuobaAvatarProps) {
  return <QuobaAvatar {...avatar} size={size} />;
});
