import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type {
  Channel,
  ChannelMessage,
  ChannelPage,
  ChannelSummary,
} from '#/contracts/channels/channels';
import { outboxChatMessage } from '#/features/chat/model/outbox-row';
import {
  outboxChatKey,
  outboxRowId,
  outboxTargetKey,
} from '#/features/outbox/model/outbox-messages';
import type {
  OutboxFile,
  OutboxMessage,
  OutboxSnapshot,
} from '#/features/outbox/model/outbox-types';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import type { AgentWaitReason, PendingApproval } from '#/features/workspace/model/live-types';
import { projectChannelMessages } from './channel-message-rows';
import { channelTaskActivities } from './channel-tasks';
import type { ChannelAgentActivity, ChannelChatRow } from './channel-types';

export type ChannelRowsInput = {
  serverId: string;
  channelId: string;
  /** As the list has it, or else the page. What is unsent outlives it. */
  channel: Channel | ChannelSummary | undefined;
  page: ChannelPage | undefined;
  /** Who the user is on the server. */
  membershipId: string | undefined;
  online: boolean;
  /** These two are all of the server's. */
  approvals: readonly PendingApproval[];
  takeovers: readonly BrowserTakeoverRequest[];
  outbox: Pick<OutboxSnapshot, 'messages' | 'editing'>;
  previewUri(message: OutboxMessage, file: OutboxFile): string | null;
  /** By message of the outbox, how far the channel went when the user sent it. */
  sentAfter?: ReadonlyMap<string, number>;
};

/** Servers that tell the threads of their channels; null for others. */
export function channelThreadIds(channel: Channel | ChannelSummary): ReadonlySet<string> | null {
  const threads = 'threads' in channel ? channel.threads : undefined;
  return threads?.length ? new Set(threads.map(({ threadId }) => threadId)) : null;
}

/** What the channel's agents want done in their browsers, as far as the server tells where they work. */
export function channelTakeovers(
  channel: Channel | ChannelSummary,
  takeovers: readonly BrowserTakeoverRequest[],
): BrowserTakeoverRequest[] {
  const threadIds = channelThreadIds(channel);
  return takeovers.filter(({ threadId }) => threadIds?.has(threadId));
}

/** All that a channel's conversation shows, from top to bottom. */
export function channelRows(input: ChannelRowsInput): ChannelChatRow[] {
  const { page, membershipId = null } = input;
  const approvals = channelApprovals(input);
  const sources = new Map(page?.messages.map((message) => [message.id, message]));
  return [
    ...(page && page.olderCursor !== null ? [{ key: 'older', kind: 'older' } as const] : []),
    ...projectChannelMessages(page?.messages ?? [], membershipId).map(
      (message) =>
        ({ key: message.id, kind: 'chat', message, source: sources.get(message.id) }) as const,
    ),
    ...unsentMessages(input).map(
      (outbox) =>
        ({
          key: outboxRowId(outbox),
          kind: 'outbox',
          outbox,
          message: outboxChatMessage(outbox, (file) => input.previewUri(outbox, file)),
        }) as const,
    ),
    ...approvals.map(
      (approval) =>
        ({ key: `approval:${requestKey(approval)}`, kind: 'approval', approval }) as const,
    ),
    ...channelActivities(input, approvals).map(
      (activity) => ({ key: `activity:${activity.agentId}`, kind: 'activity', activity }) as const,
    ),
  ];
}

function channelApprovals({ channel, page, approvals }: ChannelRowsInput): PendingApproval[] {
  if (!channel || channel.archived) return [];
  const threadIds = channelThreadIds(channel);
  if (threadIds) return approvals.filter(({ threadId }) => threadIds.has(threadId));
  const running = page?.tasks.filter(({ state }) => state === 'running') ?? [];
  return approvals.filter(({ agentId }) =>
    running.some(({ ownerAgentId }) => ownerAgentId === agentId),
  );
}

/** For each agent that waits for somebody, what it waits for: its question counts most. */
function waitReasons(
  channel: Channel | ChannelSummary,
  { page, takeovers }: ChannelRowsInput,
  approvals: readonly PendingApproval[],
): ReadonlyMap<string, AgentWaitReason> {
  const asking = page?.messages.filter(
    ({ author, superseded, message }) =>
      author.kind === 'agent' && !superseded && message.questionPrompt?.resolution === null,
  );
  return new Map<string, AgentWaitReason>([
    ...approvals.map(({ agentId }) => [agentId, 'approval'] as const),
    ...channelTakeovers(channel, takeovers).map(({ agentId }) => [agentId, 'takeover'] as const),
    ...(asking ?? []).map(({ author }) => [author.id, 'question'] as const),
  ]);
}

function channelActivities(
  input: ChannelRowsInput,
  approvals: readonly PendingApproval[],
): ChannelAgentActivity[] {
  const { channel, page, online } = input;
  if (!online || !channel || channel.archived) return [];
  const reasons = waitReasons(channel, input, approvals);
  const working = channelTaskActivities(
    page?.tasks ?? [],
    page?.messages ?? [],
    channel.leadAgentId,
  );
  const known = new Set(working.map(({ agentId }) => agentId));
  const idle = [...reasons.keys()].filter((agentId) => !known.has(agentId));
  return [...working, ...idle.map((agentId) => ({ agentId, turnId: null }))].map((activity) => {
    const reason = reasons.get(activity.agentId);
    return reason || !('phase' in activity)
      ? { ...activity, phase: 'waiting', detail: null, reason }
      : activity;
  });
}

/** What the server does not have yet, as far as the phone can tell. */
function unsentMessages(input: ChannelRowsInput): OutboxMessage[] {
  const { serverId, channelId, page, outbox } = input;
  const key = outboxChatKey({ kind: 'channel', serverId, id: channelId });
  const copies = new Set<ChannelMessage>();
  return outbox.messages.filter((message) => {
    if (outboxTargetKey(message.target) !== key) return false;
    if (outbox.editing.has(message.clientMessageId)) return false;
    const copy = page?.messages.find(
      (other) => !copies.has(other) && isCopy(other, message, input),
    );
    if (copy) copies.add(copy);
    return !copy;
  });
}

/**
 * The channel may show a message before its server has answered for it. An answer says nothing of which
 * message it was, so the user's own new one with the same text stands for it.
 */
function isCopy(
  { author, sequence, message }: ChannelMessage,
  sent: OutboxMessage,
  { membershipId, sentAfter }: ChannelRowsInput,
): boolean {
  // Without an answer, it waits to go again.
  const mayHaveArrived =
    sent.state === 'waiting' ? sent.firstAttemptAt !== null : sent.state !== 'failed';
  if (!mayHaveArrived || author.kind !== 'member' || author.id !== membershipId) return false;
  if (message.text !== sent.text) return false;
  const before = sentAfter?.get(sent.clientMessageId);
  // The phone's clock and the server's may differ: the time counts only where nobody knew how far the channel went.
  return before === undefined
    ? Date.parse(message.createdAt) >= Date.parse(sent.firstAttemptAt ?? sent.createdAt)
    : sequence > before;
}

/** Whose browser the channel's button opens; null when no member has one. */
export function channelBrowserTarget({
  channel,
  agentIds,
  takeovers,
}: {
  channel: Channel | ChannelSummary;
  /** The members that the server has. */
  agentIds: readonly string[];
  takeovers: readonly BrowserTakeoverRequest[];
}): { agentId: string; tabId?: string } | null {
  const threadIds = channelThreadIds(channel);
  const request = takeovers.find(
    ({ agentId, threadId }) =>
      agentIds.includes(agentId) && (threadIds === null || threadIds.has(threadId)),
  );
  if (request) return { agentId: request.agentId, tabId: request.tabId };
  const agentId = agentIds.find((id) => id === channel.leadAgentId) ?? agentIds[0];
  return agentId === undefined ? null : { agentId };
}
