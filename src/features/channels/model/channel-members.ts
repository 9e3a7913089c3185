import type { ChannelDraft, ChannelMember } from '#/contracts/channels/channels';
import { chatTagReferences } from '#/contracts/conversation/chat-tags';

/** Adds the agent to the channel or takes it out. A channel with members always has a lead. */
export function toggleChannelMember<Draft extends ChannelDraft>(
  draft: Draft,
  agentId: string,
): Draft {
  const others = draft.members.filter((member) => member.agentId !== agentId);
  const members = others.length < draft.members.length ? others : [...draft.members, { agentId }];
  const hasLead = members.some((member) => member.agentId === draft.leadAgentId);
  const leadAgentId = hasLead ? draft.leadAgentId : (members[0]?.agentId ?? null);
  return { ...draft, members, leadAgentId };
}

/** The member that the message begins with; null for a message to the whole channel. */
export function channelRecipient(text: string, members: readonly ChannelMember[]): string | null {
  const first = chatTagReferences(text).find(
    ({ kind, start }) => kind === 'agent' && text.slice(0, start).trim() === '',
  );
  return members.find(({ agentId }) => agentId === first?.id)?.agentId ?? null;
}
