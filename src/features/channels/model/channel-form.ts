import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import { type ChannelDraft, isChannelDraft } from '#/contracts/channels/channels';

const EMPTY: ChannelDraft = {
  name: '',
  title: '',
  instructions: '',
  members: [],
  leadAgentId: null,
};

const FIELDS = ['name', 'title', 'instructions', 'members', 'leadAgentId'] as const;

export type ChannelFormState = {
  /** What would be saved now. */
  draft: ChannelDraft;
  changed: boolean;
  valid: boolean;
};

/** The channel with the user's edits laid over it; null for a new one. */
export function channelFormState(
  channel: ChannelDraft | null,
  edits: Partial<ChannelDraft>,
): ChannelFormState {
  const base = channel ?? EMPTY;
  const { name, title, instructions, members, leadAgentId } = { ...base, ...edits };
  const hasLead = members.some(({ agentId }) => agentId === leadAgentId);
  const draft: ChannelDraft = {
    name,
    title,
    instructions,
    members,
    leadAgentId: hasLead ? leadAgentId : (members[0]?.agentId ?? null),
  };
  return {
    draft,
    changed: FIELDS.some((field) => JSON.stringify(draft[field]) !== JSON.stringify(base[field])),
    valid: isChannelDraft(draft),
  };
}

export type ChannelSave = { signature: string; command: ChannelCommand };

/**
 * The command that saves the draft. While the draft stays the same so does the command, and the host
 * carries it out once, however often its answer gets lost.
 */
export function channelSave(
  draft: ChannelDraft,
  last: ChannelSave | null,
  {
    channelId,
    exists,
    operationId,
  }: { channelId: string; exists: boolean; operationId: () => string },
): ChannelSave {
  const signature = JSON.stringify(draft);
  if (last?.signature === signature) return last;
  const command: ChannelCommand = {
    type: 'save',
    operationId: operationId(),
    channelId,
    draft: { ...draft, name: draft.name.trim() },
    ...(exists && { update: true }),
  };
  return { signature, command };
}
