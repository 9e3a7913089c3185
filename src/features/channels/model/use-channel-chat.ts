import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { useConversationVisit } from '#/features/chat/model/use-conversation-visit';
import { useOutbox } from '#/features/outbox/components/outbox-provider';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import {
  useApprovalRequests,
  useBrowserRequests,
} from '#/features/workspace/model/live/use-live-workspace';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { channelRows } from './channel-rows';
import { useChannels } from './use-channels';
import { useReadReceipts } from './use-read-receipts';

const NO_SENT: ReadonlyMap<string, number> = new Map();

export type ChannelChatModel = ReturnType<typeof useChannelChat>;

/** All that the conversation of a channel shows. */
export function useChannelChat(serverId: string, channelId: string) {
  const state = useChannels(serverId, channelId);
  const page = state.pages.get(channelId);
  const channel = state.channels.find(({ id }) => id === channelId) ?? page?.channel;
  const server = useMobileWorkspaceSelector(({ servers }) =>
    servers.find(({ id }) => id === serverId),
  );
  const hasLeft = useMobileWorkspaceSelector(
    ({ servers, serverDirectoryState }) =>
      serverDirectoryState === 'ready' && servers.every(({ id }) => id !== serverId),
  );
  const hostAgents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const agents = hostAgents.filter((agent) => agent.serverId === serverId);
  const memberIds = new Set(channel?.members.map(({ agentId }) => agentId));
  const { store: outbox, snapshot } = useOutbox();
  const takeovers = useBrowserRequests(serverId);
  const [sentAfter, setSentAfter] = useState(NO_SENT);
  const isOnline = server?.state === 'online';
  const throughSequence = page?.throughSequence ?? 0;

  const rows = channelRows({
    serverId,
    channel,
    page,
    membershipId: server?.membershipId,
    online: isOnline,
    approvals: useApprovalRequests(serverId),
    takeovers,
    outbox: snapshot,
    previewUri: (message, file) => outbox.previewUri(message, file),
    sentAfter,
  });

  // Until the host has told its channels, one that is missing may only be late.
  const isGone = hasLeft || (state.listed && !state.loading && !channel);
  const hasFailed = !page && (isGone || state.error !== null);
  const [isAtLatest, setAtLatest] = useState(true);
  const isInFront = [useIsFocused(), useAppForeground()].every(Boolean);
  useReadReceipts(serverId, channelId, throughSequence, isInFront && isAtLatest && isOnline);
  useConversationVisit(
    page !== undefined,
    hasFailed || (!isOnline && server?.initialConnectionPending === false),
  );

  return {
    channel,
    page,
    server,
    agents,
    members: agents.filter(({ id }) => memberIds.has(id)),
    takeovers,
    rows,
    isOnline,
    isWritable: channel !== undefined && !channel.archived,
    isGone,
    hasFailed,
    failure: state.error,
    reload: () => state.store.refresh(serverId),
    isAtLatest,
    setAtLatest,
    send(text: string, recipientAgentId: string | null) {
      const target = { kind: 'channel', serverId, channelId, recipientAgentId } as const;
      const message = outbox.add(target, { text, replyToMessageId: null, files: [] });
      setSentAfter((known) => new Map(known).set(message.clientMessageId, throughSequence));
    },
  };
}
