import * as Effect from 'effect/Effect';
import { createStepQueue, type StepQueue } from '#/base/step-queue';
import { TEAM_CONVERSATION_UNREAD_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert, showWarningAlert } from '#/shared/errors/failure-alert';
import { createChangeRunner } from '#/shared/lib/change-runner';
import { changedPlaces } from '#/shared/lib/changed-places';
import { withEntry } from '#/shared/lib/read-only-maps';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { mergeRemoteUnreadIds, type RemoteReadRefresh } from '#/team-client/links/remote-reads';
import { decodeConversationPage } from '#/team-client/requests/conversation-pages';
import { type ConversationReads, decodeConversationReads } from '../agent-records';
import type { LiveStore } from '../live-types';
import type { ConversationStore, HostRequest } from '../workspace-types';
import type { ChatListActions } from '../workspace-value-types';

type Needs = {
  liveState: LiveStore;
  readRefresh: RemoteReadRefresh;
  request: HostRequest;
  conversationStore(serverId: string): Pick<ConversationStore, 'get' | 'isUpToDate'>;
  isRemoved(serverId: string): boolean;
  capabilities: ReadonlyMap<string, readonly string[]>;
  activeServerId(): string | null;
};

type ConversationReadActions = Pick<ChatListActions, 'markAgentRead' | 'markAllRead'> & {
  applyConversationReads(serverId: string, reads: ConversationReads): void;
  refreshConversationReads(serverId?: string): Promise<void>;
};

type Refresh = { again: boolean; end: Promise<void> };

const { agent, agents } = TEAM_API_ROUTES;

const ignore = () => {};

/** Knows which conversations hold something new, and marks them read or unread. */
export function createConversationReads(needs: Needs): ConversationReadActions {
  const { liveState, readRefresh, request, conversationStore } = needs;
  const refreshes = new Map<string, Refresh>();
  /** By server and agent: one marking waits for the one before. */
  const markings = new Map<string, StepQueue>();

  function changeUnread(
    serverId: string,
    change: (agentIds: readonly string[]) => readonly string[],
  ): void {
    liveState.update('unreadAgentIds', (all) => {
      const before = all.get(serverId);
      const after = change(before ?? []);
      // Each opened chat is marked, and most of them hold nothing new: the list of chats need not be drawn again.
      return before && changedPlaces(before, after)?.length === 0
        ? all
        : withEntry(all, serverId, after);
    });
  }

  function applyConversationReads(serverId: string, reads: ConversationReads): void {
    changeUnread(serverId, (agentIds) => mergeRemoteUnreadIds(agentIds, reads));
    liveState.update('unreadCounts', (all) => {
      const before = all.get(serverId) ?? new Map<string, number>();
      const counts = Object.entries(reads).reduce<ReadonlyMap<string, number>>(
        (map, [agentId, { unreadCount }]) => withEntry(map, agentId, unreadCount),
        before,
      );
      return withEntry(all, serverId, counts);
    });
  }

  const readAll = (serverId: string) =>
    runTeamEffect(
      readRefresh.refresh(
        serverId,
        Effect.tryPromise({
          try: () =>
            request('GET', agents.conversationReads, decodeConversationReads, undefined, serverId),
          catch: (error) => error,
        }),
        (reads) => applyConversationReads(serverId, reads),
        () => !needs.isRemoved(serverId),
      ),
    );

  async function runRefresh(serverId: string, refresh: Refresh): Promise<void> {
    try {
      do {
        refresh.again = false;
        await readAll(serverId).catch((error) => {
          if (!refresh.again) throw error;
        });
      } while (refresh.again && !needs.isRemoved(serverId));
    } finally {
      refreshes.delete(serverId);
    }
  }

  /** One at a time for each server: whoever asks meanwhile gets one more. */
  function refreshConversationReads(serverId = needs.activeServerId()): Promise<void> {
    if (!serverId) return Promise.resolve();
    const running = refreshes.get(serverId);
    if (running) {
      running.again = true;
      return running.end;
    }
    const refresh: Refresh = { again: false, end: Promise.resolve() };
    refreshes.set(serverId, refresh);
    refresh.end = runRefresh(serverId, refresh);
    return refresh.end;
  }

  async function latestMessageId(serverId: string, agentId: string): Promise<string | undefined> {
    const store = conversationStore(serverId);
    const window = store.isUpToDate(agentId) ? store.get(agentId) : undefined;
    const route = `${agent.conversationPage(agentId)}?limit=1`;
    const { messages } =
      window ?? (await request('GET', route, decodeConversationPage, undefined, serverId));
    return messages.at(-1)?.id;
  }

  function sendMark(
    serverId: string,
    agentId: string,
    throughMessageId: string | null,
  ): Promise<ConversationReads> {
    const isUnread = throughMessageId === null;
    const route = isUnread ? agent.conversationUnread : agent.conversationRead;
    return request(
      'POST',
      route(agentId),
      (state) => decodeConversationReads({ [agentId]: state }),
      isUnread ? {} : { throughMessageId },
      serverId,
    );
  }

  /**
   * Through the latest message when none is named; null marks the conversation unread. It holds as well
   * when the user turns to another server at once.
   */
  async function mark(
    serverId: string,
    agentId: string,
    throughMessageId: string | null | undefined,
  ): Promise<void> {
    const key = JSON.stringify([serverId, agentId]);
    const isLatest = readRefresh.invalidate(serverId);
    const isLatestOfAgent = readRefresh.invalidate(key);
    const isCurrent = () => !needs.isRemoved(serverId);
    changeUnread(serverId, (agentIds) => {
      if (throughMessageId !== null) return agentIds.filter((id) => id !== agentId);
      return agentIds.includes(agentId) ? agentIds : [...agentIds, agentId];
    });

    const inTurn = markings.get(key) ?? createStepQueue();
    markings.set(key, inTurn);
    try {
      await inTurn(async () => {
        if (!isCurrent()) return;
        const through =
          throughMessageId === undefined
            ? await latestMessageId(serverId, agentId)
            : throughMessageId;
        if (through === undefined || !isCurrent()) return;
        const reads = await sendMark(serverId, agentId, through);
        if (!isCurrent()) return;
        if (isLatest()) {
          readRefresh.invalidate(serverId);
          applyConversationReads(serverId, reads);
        } else if (isLatestOfAgent()) {
          // What was told since may be from before the server had this mark.
          refreshConversationReads(serverId).catch(ignore);
        }
      });
    } catch (error) {
      if (isCurrent()) refreshConversationReads(serverId).catch(ignore);
      throw error;
    }
  }

  return {
    applyConversationReads,
    refreshConversationReads,

    markAgentRead(agentId, throughMessageId, serverId) {
      if (throughMessageId !== null) {
        // The next message, or the next look at the chat, marks it again.
        mark(serverId, agentId, throughMessageId).catch(ignore);
        return;
      }
      const { t } = currentText();
      if (!needs.capabilities.get(serverId)?.includes(TEAM_CONVERSATION_UNREAD_CAPABILITY)) {
        showWarningAlert(
          'agent',
          t('mobile.workspace.alert.updateRequiredTitle'),
          t('mobile.workspace.alert.updateRequiredUnread'),
        );
        return;
      }
      void createChangeRunner(() => {})
        .run(() => mark(serverId, agentId, null), {
          async hasHappened() {
            await refreshConversationReads(serverId);
            return liveState.get().unreadAgentIds.get(serverId)?.includes(agentId) ?? false;
          },
        })
        .then((outcome) => {
          if (typeof outcome !== 'object') return;
          showFailureAlert(
            outcome.error,
            'agent',
            t('mobile.workspace.alert.markUnreadTitle'),
            t('mobile.workspace.alert.markUnreadBody'),
          );
        });
    },

    /** On the active server. */
    async markAllRead() {
      const serverId = needs.activeServerId();
      if (!serverId) return;
      const unread = liveState.get().unreadAgentIds.get(serverId) ?? [];
      const outcomes = await Promise.allSettled(
        unread.map(async (agentId) => {
          const lastId = await latestMessageId(serverId, agentId);
          if (lastId !== undefined) await mark(serverId, agentId, lastId);
        }),
      );
      const failure = outcomes.find((outcome) => outcome.status === 'rejected');
      if (!failure) return;
      await refreshConversationReads(serverId).catch(ignore);
      throw failure.reason;
    },
  };
}
