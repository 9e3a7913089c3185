/*
 * Keeps each server's list of unread chats and their unread counts in the live state, and sends
 * the user's marks to the server. A mark changes the list at once and then waits in a queue of its
 * own chat before it is sent. Answers and told states go through one function that writes both the
 * list and the counts. Each request takes a check from the shared read refresh before it starts,
 * and each change to a chat invalidates that chat's key, so an answer overtaken by a newer change
 * is not applied to it.
 */
import { createStepQueue, type StepQueue } from '#/base/step-queue';
import { TEAM_CONVERSATION_UNREAD_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert, showWarningAlert } from '#/shared/errors/failure-alert';
import { createChangeRunner } from '#/shared/lib/change-runner';
import { changedPlaces } from '#/shared/lib/changed-places';
import { withEntry } from '#/shared/lib/read-only-maps';
import { watchAccount } from '#/shared/lib/watch-account';
import { mergeRemoteUnreadIds, type RemoteReadRefresh } from '#/team-client/links/remote-reads';
import { decodeConversationPage } from '#/team-client/requests/conversation-pages';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import { type ConversationReads, decodeConversationReads } from '../agent-records';
import type { LiveStore } from '../live-types';
import type { ConversationStore, HostRequest } from '../workspace-types';
import type { ChatListActions } from '../workspace-value-types';

type Needs = {
  liveState: LiveStore;
  readRefresh: RemoteReadRefresh;
  request: HostRequest;
  conversationStore(serverId: string): Pick<ConversationStore, 'get' | 'isUpToDate'>;
  /**
   * Asked again after each wait, since a server can be removed while a request is under way.
   */
  isRemoved(serverId: string): boolean;
  capabilities: ReadonlyMap<string, readonly string[]>;
  activeServerId(): string | null;
};

/**
 * The two marks report failure differently: markAgentRead returns at once and shows or swallows
 * it, markAllRead rejects with it.
 */
export type ConversationReadActions = Pick<ChatListActions, 'markAgentRead' | 'markAllRead'> & {
  /** Takes what the server has told by itself. */
  applyConversationReads(serverId: string, reads: ConversationReads): void;
  loadConversationReads(
    serverId: string,
    client: TeamApiFunction,
    isCurrent: () => boolean,
  ): Promise<void>;
  refreshConversationReads(serverId?: string): Promise<void>;
};

/**
 * `end` is the read now running; `next` is the single read that all who ask meanwhile share, null
 * until somebody does.
 */
type Refresh = { end: Promise<void>; next: Promise<void> | null };

const { agent, agents } = TEAM_API_ROUTES;

/** Those that follow wait for the answer to a mark: one that gets lost must not hold them up for minutes. */
const MARK_ANSWER_MS = 15_000;

const ignore = () => {};

/**
 * A JSON pair instead of joined text, so that two different pairs of ids can't give the same key.
 */
const keyOf = (serverId: string, agentId: string) => JSON.stringify([serverId, agentId]);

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
      // Undefined for a server without a list yet: the shortcut below is then skipped, and the
      // server gets its entry even when that is empty.
      const before = all.get(serverId);
      const after = change(before ?? []);
      // Each opened chat is marked, and most of them hold nothing new: the list of chats need not be drawn again.
      return before && changedPlaces(before, after)?.length === 0
        ? all
        : withEntry(all, serverId, after);
    });
  }

  function apply(serverId: string, reads: ConversationReads): void {
    changeUnread(serverId, (agentIds) => mergeRemoteUnreadIds(agentIds, reads));
    // Only the agents named in `reads` change their count. Reads that name just one chat, as after
    // a mark, leave the counts of the others as they were.
    liveState.update('unreadCounts', (all) => {
      const before = all.get(serverId) ?? new Map<string, number>();
      const counts = Object.entries(reads).reduce<ReadonlyMap<string, number>>(
        (map, [agentId, { unreadCount }]) => withEntry(map, agentId, unreadCount),
        before,
      );
      return withEntry(all, serverId, counts);
    });
  }

  function applyConversationReads(serverId: string, reads: ConversationReads): void {
    // Comes first, so that a read or mark already under way can't put its older answer over what
    // the server has just told.
    for (const agentId of Object.keys(reads)) readRefresh.invalidate(keyOf(serverId, agentId));
    apply(serverId, reads);
  }

  async function loadConversationReads(
    serverId: string,
    client: TeamApiFunction,
    isCurrent: () => boolean,
  ): Promise<void> {
    // Has to come before the request: a chat that is marked or told of while the answer is under
    // way is then left out below, and the others are still taken.
    const isNews = readRefresh.begin();
    const reads = await client('GET', agents.conversationReads, decodeConversationReads);
    if (!isCurrent()) return;
    const news = Object.entries(reads).filter(([agentId]) => isNews(keyOf(serverId, agentId)));
    apply(serverId, Object.fromEntries(news));
  }

  /** One at a time for each server: whoever asks meanwhile gets the next one. */
  function refreshConversationReads(serverId = needs.activeServerId()): Promise<void> {
    if (!serverId) return Promise.resolve();
    const running = refreshes.get(serverId);
    if (running) {
      // The running read may have been answered before the caller's change, so its result is not
      // enough. Three callers during one read share one further read, and a failed read does not
      // keep it from starting.
      running.next ??= running.end.catch(ignore).then(() => refreshConversationReads(serverId));
      return running.next;
    }
    const client: TeamApiFunction = (method, route, decode, body) =>
      request(method, route, decode, body, serverId);
    // The entry goes away on failure too, or later callers would wait behind a read that is over.
    // The callback runs after the `set` below even if the read fails at once.
    const end = loadConversationReads(serverId, client, () => !needs.isRemoved(serverId)).finally(
      () => refreshes.delete(serverId),
    );
    refreshes.set(serverId, { end, next: null });
    return end;
  }

  async function latestMessageId(serverId: string, agentId: string): Promise<string | undefined> {
    const store = conversationStore(serverId);
    // A window that is stale or shows an older part would name too early a message, so the server
    // is then asked for its last one. An empty conversation gives undefined.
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
    // The answer is the state of one chat. It is wrapped under the agent's id so that the decoder
    // for many chats, and `apply`, can take it.
    return request(
      'POST',
      route(agentId),
      (state) => decodeConversationReads({ [agentId]: state }),
      isUnread ? {} : { throughMessageId },
      serverId,
      undefined,
      undefined,
      { timeoutMs: MARK_ANSWER_MS },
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
    const key = keyOf(serverId, agentId);
    const isCurrent = () => !needs.isRemoved(serverId);
    readRefresh.invalidate(key);
    // The list changes before the server knows. An agent already listed is not added twice.
    changeUnread(serverId, (agentIds) => {
      if (throughMessageId !== null) return agentIds.filter((id) => id !== agentId);
      return agentIds.includes(agentId) ? agentIds : [...agentIds, agentId];
    });

    // Only the requests wait their turn, not the list. Read and then unread in quick succession
    // shows unread at once, while the server gets the two in the order they were made.
    const inTurn = markings.get(key) ?? createStepQueue();
    markings.set(key, inTurn);
    try {
      await inTurn(async () => {
        if (!isCurrent()) return;
        const through =
          throughMessageId === undefined
            ? await latestMessageId(serverId, agentId)
            : throughMessageId;
        if (!isCurrent()) return;
        // Taken just before sending: a second mark of this chat while the request is out makes
        // `isNews` false, and this answer can't undo what that mark shows.
        const isNews = readRefresh.begin();
        // Undefined means that the conversation has no message to mark through. Nothing is sent,
        // and the refresh below brings the server's own state.
        const reads = through === undefined ? null : await sendMark(serverId, agentId, through);
        if (!isCurrent()) return;
        if (reads && isNews(key)) apply(serverId, reads);
        // What was told since may be from before the server had this mark.
        else refreshConversationReads(serverId).catch(ignore);
      });
    } catch (error) {
      // The list already shows the mark that failed, so the server's state is read again.
      if (isCurrent()) refreshConversationReads(serverId).catch(ignore);
      throw error;
    }
  }

  return {
    applyConversationReads,
    loadConversationReads,
    refreshConversationReads,

    markAgentRead(agentId, throughMessageId, serverId) {
      if (throughMessageId !== null) {
        // The next message, or the next look at the chat, marks it again.
        mark(serverId, agentId, throughMessageId).catch(ignore);
        return;
      }
      const { t } = currentText();
      // Without the capability nothing is changed or sent; the user is only told.
      if (!needs.capabilities.get(serverId)?.includes(TEAM_CONVERSATION_UNREAD_CAPABILITY)) {
        showWarningAlert(
          'agent',
          t('mobile.workspace.alert.updateRequiredTitle'),
          t('mobile.workspace.alert.updateRequiredUnread'),
        );
        return;
      }
      const account = watchAccount();
      void createChangeRunner(() => {})
        .run(() => mark(serverId, agentId, null), {
          // The list alone proves nothing, because `mark` adds the chat before the server has
          // answered. Only after a new read does it show whether a mark with a lost answer did
          // arrive.
          async hasHappened() {
            await refreshConversationReads(serverId);
            return liveState.get().unreadAgentIds.get(serverId)?.includes(agentId) ?? false;
          },
        })
        .then((outcome) => {
          account.stop();
          if (typeof outcome !== 'object' || account.hasGone()) return;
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
      // One chat that fails does not stop the others.
      const outcomes = await Promise.allSettled(
        unread.map(async (agentId) => {
          // A chat without messages is skipped here and keeps its place in the list.
          const lastId = await latestMessageId(serverId, agentId);
          if (lastId !== undefined) await mark(serverId, agentId, lastId);
        }),
      );
      const failure = outcomes.find((outcome) => outcome.status === 'rejected');
      if (!failure) return;
      // Waits for the server's state before it throws. If the second and third of three chats
      // fail, the caller gets the second's error.
      await refreshConversationReads(serverId).catch(ignore);
      throw failure.reason;
    },
  };
}
