/*
 * Builds the full content of a sample agent from a short description. The steps of `chat` become
 * messages, and the last message supplies the preview and the time of the agent's summary.
 */
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { AgentContent } from './host-content';
import { conversation, type Step } from './script';

/**
 * Four members must be given. Other summary members are optional and replace the defaults below.
 */
type Told = Pick<AgentSummary, 'id' | 'name' | 'title' | 'avatarHue'> &
  Partial<AgentSummary> &
  Omit<AgentContent, 'agent' | 'messages' | 'replies'> &
  Partial<Pick<AgentContent, 'replies'>> & { chat?: readonly Step[] };

const REPLIES = [
  'On it. I will write here as soon as I have something to show.',
  'Done. Tell me if you would like it shorter.',
  'Good question. My short answer is yes, as long as we decide before Thursday.',
];

/** An agent as people describe it; the rest follows from its conversation. */
export function agent({
  chat = [],
  photo,
  messageCount,
  unread,
  deliveries,
  replies = REPLIES,
  skills,
  failed,
  approval,
  takeover,
  ...members
}: Told): AgentContent {
  const messages = conversation(members.id, chat);
  // Undefined without a chat; the preview is then empty and `updatedAt` is null.
  const last: ConversationMessage | undefined = messages.at(-1);
  // `members` is spread after the defaults, so whatever a sample names wins. The members picked
  // out in the parameters land beside the summary, not in it.
  return {
    agent: {
      provider: 'claude',
      model: 'claude-sonnet-4-5',
      reasoningEffort: 'medium',
      description: '',
      notifications: true,
      threadId: `${members.id}-main`,
      workspacePath: `/home/studio/agents/${members.id}`,
      preview: last?.text.slice(0, 240) ?? '',
      updatedAt: last?.createdAt ?? null,
      avatarSeed: members.id,
      avatarUrl: null,
      ...members,
    },
    messages,
    messageCount,
    photo,
    unread,
    deliveries,
    replies,
    skills,
    failed,
    approval,
    takeover,
  };
}
