/*
 * Draws the faces of up to four members, two to a row, in a square box, or a folder icon when the
 * channel has no members.
 */
import { memo } from 'react';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { SIZES } from '#/ui/tokens';

const SHOWN = 4;
/** What a row of two leaves free. */
const REST = 6;

type Props = {
  channel: Pick<ChannelSummary, 'members'>;
  serverId: string;
  /** Those of the server. Who was deleted may still be a member. */
  agents: readonly WorkspaceAgent[];
  /**
   * The side of the whole box, from which the faces are derived: at 40 each one gets (40 - 6) / 2
   * = 17, so two take 34 and the remaining 6 hold the gap between them.
   */
  size?: number;
};

/** A channel as the faces of its first members. */
export const ChannelAvatar = memo(function ChannelAvatar({
  channel: { members },
  serverId,
  agents,
  size = SIZES.avatar,
}: Props) {
  return (
    <Box
      aria-hidden
      row
      wrap
      align="center"
      justify="center"
      gap="xxs"
      width={size}
      height={size}
      bg="surface2"
      radius="avatar"
      style={{ alignContent: 'center' }}
    >
      {members.slice(0, SHOWN).map(({ agentId }) => {
        // A deleted member is not found here but keeps its face: its id then serves as the seed,
        // and no hue is passed.
        const agent = agents.find(({ id }) => id === agentId);
        return (
          <AgentAvatar
            key={agentId}
            agentId={agentId}
            serverId={serverId}
            seed={agent?.avatarSeed ?? agentId}
            hue={agent?.avatarHue}
            size={(size - REST) / 2}
            animateIdle={false}
          />
        );
      })}
      {members.length === 0 && <Icon glyph={GLYPHS.folder1} tone="text2" size={size / 2} />}
    </Box>
  );
});
