/*
 * Gathers the channel store, the outbox, the agents' open requests and the state of the server
 * into one model of a conversation. The rows are derived from these on each render, and unsent
 * rows among them can bring up the list before a page has loaded. Sending adds to the outbox and
 * notes how far the channel had gone; that note flows back into the rows, where it tells the
 * arrived copy of a message from an older one with the same text.
 */
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import { useScreenSeen } from '#/features/app-lock/model/use-screen-seen';
import { useAtLatest } from '#/features/chat/model/use-at-latest';
import { useConversationVisit } from '#/features/chat/model/use-conversation-visit';
import { keptComposer } from '#/features/composer/model/kept-composers';
import { useSeenNotifications } from '#/features/notifications/model/use-seen-notifications';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import type { ChannelStoreState } from '#/features/workspace/model/channel-store-types';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import {
  useApprovalRequests,
  useBrowserRequests,
} from '#/features/workspace/model/live/use-live-workspace';
import { useServer, useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { channelRows, channelTakeovers } from './channel-rows';
import { useReadReceipts } from './use-read-receipts';

const NO_SENT: ReadonlyMap<string, number> = new Map();

/** Why there is no such channel. Until the server has told its channels, it may only be late. */
function missingReason({ listed, loading, supported }: ChannelStoreState): MobileKey | null {
  if (!listed || loading) return null;
  return supported ? 'mobile.channel.form.gone' : 'mobile.channel.unsupported';
}

export type ChannelChatModel = ReturnType<typeof useChannelChat>;

/** All that the conversation of a channel shows. */
export function useChannelChat(serverId: string, channelId: string) {
  const { t } = useText();
  const state = useChannels(serverId, channelId);
  const page = state.pages.get(channelId);
  const listedChannel = state.channels.find(({ id }) => id === channelId);
  const channel = listedChannel ?? page?.channel;
  const server = useServer(serverId);
  const hasLeft = useServerLeft(serverId);
  const allAgents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const agents = allAgents.filter((agent) => agent.serverId === serverId);
  const memberIds = new Set(channel?.members.map(({ agentId }) => agentId));
  const { store: outbox, snapshot } = useOutbox();
  const takeovers = useBrowserRequests(serverId);
  const [sentAfter, setSentAfter] = useState(NO_SENT);
  // The initializer runs once per mount, so the composer stays that of the server and channel
  // given first.
  const [composer] = useState(() => keptComposer({ serverId, channelId }));
  const isOnline = server?.state === 'online';
  const throughSequence = page?.throughSequence ?? 0;

  const rows = channelRows({
    serverId,
    channelId,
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

  // Having left the server comes before all else, even while the channel is still known from the
  // list or the page.
  const missing: MobileKey | null = hasLeft
    ? 'mobile.server.unavailable'
    : channel
      ? null
      : missingReason(state);
  // An error counts as failure only without a page: what has loaded stays when a later refresh
  // goes wrong.
  const hasFailed = !page && (missing !== null || state.error !== null);
  const hasUnsent = rows.some(({ kind }) => kind === 'outbox');
  const hasList = page !== undefined || (hasUnsent && !hasFailed);
  const { isAtLatest, seesLatest, onAtLatestChange } = useAtLatest(hasList, false);
  // Both hooks sit in an array so that both run on every render. Joined with `&&`, the second
  // would be skipped while the screen is out of focus, which breaks the order of hooks.
  const isInFront = [useIsFocused(), useAppForeground()].every(Boolean);
  const isSeen = useScreenSeen();
  useReadReceipts(serverId, channelId, throughSequence, isSeen && isAtLatest && isOnline);
  const threads = listedChannel?.threads ?? [];
  // The threads come from the listed channel alone; while the list lacks it, or tells no threads,
  // no notification matches.
  useSeenNotifications(serverId, isSeen && isOnline && page !== undefined, (target) =>
    threads.some(({ threadId }) => threadId === target.threadId),
  );
  // Compared with `false` so that a server not known yet doesn't count as one whose first
  // connection is over.
  useConversationVisit(
    page !== undefined,
    hasFailed || (!isOnline && server?.initialConnectionPending === false),
  );

  const isWritable = channel !== undefined && !channel.archived;
  // Empty for an archived channel or an offline server, which leaves no secret request either.
  const browserRequests = isWritable && isOnline ? channelTakeovers(channel, takeovers) : [];
  return {
    channel,
    page,
    server,
    agents,
    members: agents.filter(({ id }) => memberIds.has(id)),
    nameOf: (agentId: string) =>
      agents.find(({ id }) => id === agentId)?.name ?? t('mobile.chat.exchange.unknownAgent'),
    takeovers,
    /** What the agents want done in their browsers. */
    browserRequests,
    /** The first of them that wants a password or code. What is typed goes as soon as nobody looks at it. */
    secretRequest: isInFront ? browserRequests.find(asksForSecret) : undefined,
    isUnsaved: snapshot.storageFailed && hasUnsent,
    rows,
    isOnline,
    isWritable,
    missing,
    hasFailed,
    /** What the user writes shows, even while the messages before it are still to come. */
    hasList,
    failure: state.error,
    /** Absent where there is nobody to ask. */
    reload: state.supported ? () => state.store.refresh(serverId) : undefined,
    seesLatest,
    onAtLatestChange,
    composer,
    send(text: string, recipientAgentId: string | null) {
      const target = { kind: 'channel', serverId, channelId, recipientAgentId } as const;
      const message = outbox.add(target, { text, replyToMessageId: null, files: [] });
      // The message is in the outbox by now. Without a page nobody knows how far the channel went,
      // so no mark is set and its copy is recognised by time instead.
      if (!page) return;
      // What was written before it goes first.
      const before = throughSequence + rows.filter(({ kind }) => kind === 'outbox').length;
      // With `throughSequence` 40 and two unsent rows the mark is 42, which leaves 41 and 42 to
      // those two: a copy of this message must come after 42. The rows are those of the last
      // render, so the new message isn't counted. Updating from `known` keeps the marks of two
      // quick sends.
      setSentAfter((known) => new Map(known).set(message.clientMessageId, before));
    },
  };
}
