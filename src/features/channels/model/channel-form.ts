import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import type { Channel, ChannelDraft } from '#/contracts/channels/channels';

const EMPTY: ChannelDraft = {
  name: '',
  title: '',
  instructions: '',
  members: [],
  leadAgentId: null,
};

/** What the form shows of a channel; null for a new one. */
export function channelDraft(channel: ChannelDraft | null): ChannelDraft {
  const { name, title, instructions, members, leadAgentId } = channel ?? EMPTY;
  return { name, title, instructions, members, leadAgentId };
}

/** A channel with members always has a lead: who is none gives way to the first member. */
export function channelLead({ members, leadAgentId }: ChannelDraft): string | null {
  const hasLead = members.some(({ agentId }) => agentId === leadAgentId);
  return hasLead ? leadAgentId : (members[0]?.agentId ?? null);
}

export type ChannelSave = { signature: string; command: ChannelCommand };

type Place = {
  channelId: string;
  /** What is changed; null for a new one. */
  channel: Pick<Channel, 'revision'> | null;
  operationId: () => string;
};

/**
 * The command that saves the draft, which is idempotent. As long as neither the draft nor the channel changes it
 * stays the same, and the server carries it out once, however often its answer gets lost.
 */
export function channelSave(
  draft: ChannelDraft,
  last: ChannelSave | null,
  { channelId, channel, operationId }: Place,
): ChannelSave {
  const signature = JSON.stringify([draft, channel?.revision]);
  if (last?.signature === signature) return last;
  const command: ChannelCommand = {
    type: 'save',
    operationId: operationId(),
    channelId,
    draft: { ...draft, name: draft.name.trim() },
    ...(channel && { update: true }),
  };
  return { signature, command };
}
