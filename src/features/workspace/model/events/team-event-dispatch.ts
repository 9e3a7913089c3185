/*
 * Takes each event of a server and hands it to the owners of the state it changes. Events about
 * the server itself end early; agent events go through waiting requests, browser state and
 * listeners, then the query cache, activity and conversations, and several kinds leave on the way.
 * The order carries meaning: activity is worked out from the requests and cached tasks that
 * earlier steps have just written. Nothing is awaited, and reads started here run on in the
 * background. Little state is kept here; what is held lives with the owners passed in.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { ListenerSet } from '#/base/listener-set';
import { AGENT_RUNTIME_ATTENTION_LIMIT } from '#/contracts/agents/agent-runtime-snapshot';
import type { HiddenAgentsSnapshot } from '#/contracts/agents/agent-summary';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import type { SidebarLayoutSnapshot } from '#/contracts/conversation/sidebar-layout';
import { isToolFailureProgress } from '#/contracts/conversation/turn-traces';
import type { TeamPresenceMember } from '#/contracts/hosts/team-realtime-events';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { withEntry } from '#/shared/lib/read-only-maps';
import type { HostEvent } from '#/team-client/peer/remote-peer-types';
import { type ConversationReads, remoteAgentOf } from '../agent-records';
import type { ChannelStore } from '../channel-store-types';
import { reduceAgentActivity } from '../live/agent-activity';
import { applyBrowserEvent } from '../live/browser-events';
import { openRequests } from '../live/open-requests';
import { EMPTY_PERSONAL_ATTENTION, reducePersonalAttention } from '../live/personal-attention';
import { appendTurnStepLine, latestThoughtId } from '../live/turn-step-lines';
import type { AgentEventOf, LiveStore, ServerEvent } from '../live-types';
import { agentListKey, hiddenAgentsKey, sidebarKey } from '../servers/host-updates';
import { setSyncedNotificationLevels } from '../synced-notification-levels';
import type { ConversationStore, ListedAgent } from '../workspace-types';
import { syncEventQueries } from './event-query-sync';
import { taskThreadMessages, withoutTaskRequests, withoutTaskTurns } from './task-threads';

/** What events change. Each owner keeps its own rules. */
type EventOwners = {
  isRemoved(serverId: string): boolean;
  liveState: LiveStore;
  agentEvents: Pick<ListenerSet<ServerEvent>, 'tell'>;
  queryClient: QueryClient;
  queryScope: QueryScope;
  channelStore: Pick<ChannelStore, 'refresh'>;
  conversationStore(serverId: string): ConversationStore;
  loadConversation(agentId: string, serverId: string, dirty?: boolean): Promise<ConversationPage>;
  reads: {
    apply(serverId: string, reads: ConversationReads): void;
    refresh(serverId: string): Promise<unknown>;
    /** What is being read now is out of date, as far as the key goes. */
    invalidate(key: string): void;
  };
  /** Asks the server to tell all that is live there. */
  requestSnapshot(serverId: string): void;
  /**
   * These write what an event carries into the records of the server; no request is needed for it.
   */
  hosts: {
    /** Gives whether some were not listed before. */
    applyAgents(serverId: string, agents: readonly ListedAgent[]): boolean;
    applyHostHidden(serverId: string, agents: HiddenAgentsSnapshot['agents']): void;
    applySidebarLayout(serverId: string, layout: SidebarLayoutSnapshot): void;
    applyIdentity(serverId: string, identity: { name: string; logoKey: string | null }): void;
    applyMembers(serverId: string, members: readonly TeamPresenceMember[]): void;
    knowAgent(serverId: string, agentId: string): void;
  };
};

/** Nobody waits for what an event starts: the next event, or the next load of the server, mends it. */
const inBackground = (work: Promise<unknown>) => void work.catch(() => {});

/** The one way from a server's events to whoever they concern, in an order that counts. */
export function createTeamEventDispatch(owners: EventOwners) {
  const { liveState, queryClient, queryScope, channelStore, reads, hosts } = owners;
  const { conversationStore } = owners;
  const attentionOf = (serverId: string) =>
    liveState.get().personalAttentionByServer.get(serverId) ?? EMPTY_PERSONAL_ATTENTION;

  /** Follows what waits for the user on a server. */
  function followRequests(serverId: string, event: AgentEvent): void {
    // Taken before the update, because the number of open requests is compared with what it was.
    const before = attentionOf(serverId);
    const attention = reducePersonalAttention(before, event);
    liveState.update('personalAttentionByServer', (all) => withEntry(all, serverId, attention));
    // Before anything is loaded there is no list to compare, and a complete list hides nothing. A
    // runtime snapshot is itself the answer to `requestSnapshot`; asking again because of one
    // could go round in circles.
    if (!attention.loaded || attention.complete || event.type === 'runtime-snapshot') return;
    // A server names a few requests only. When fewer are left, it has room for others.
    const { length } = openRequests(attention);
    // With an incomplete list, going from one open request to none asks again, while staying at
    // one does not. As long as the limit is still filled, the server could name no more. A list
    // that has just turned from complete to incomplete is asked for whatever its length.
    const hasRoom = length < openRequests(before).length && length < AGENT_RUNTIME_ATTENTION_LIMIT;
    if (hasRoom || before.complete) owners.requestSnapshot(serverId);
  }

  function followActivity(serverId: string, event: AgentEvent): void {
    // Null when the event belongs to a task altogether; a runtime snapshot comes back as a copy
    // without the turns and requests of tasks. The chat's activity must not show either.
    const ownEvent = withoutTaskTurns(queryClient, queryScope, serverId, event);
    if (!ownEvent) return;
    if (ownEvent.type === 'conversation') {
      const { agentId, revision } = ownEvent.snapshot;
      // The + 1 lets a snapshot of the very revision held pass, and stops older ones. With the
      // chat at 3, revision 2 is dropped because 3 is held; revision 3 goes on because 4 is not.
      if (conversationStore(serverId).holdsRevision(agentId, revision + 1)) return;
    }
    // Reads what `followRequests` has stored for this same event, so that has to run first.
    const attention = withoutTaskRequests(queryClient, queryScope, serverId, attentionOf(serverId));
    liveState.update('activityByServer', (activity) =>
      withEntry(
        activity,
        serverId,
        reduceAgentActivity(activity.get(serverId) ?? new Map(), ownEvent, attention),
      ),
    );
  }

  function addStepLine(serverId: string, event: AgentEventOf<'turn-progress'>): void {
    const { agentId, threadId, turnId, detail } = event;
    // A task whose conversation is not fetched gives an empty list, and `??` keeps it: the chat is
    // used only when no task has the thread. Otherwise a step of a task could be tied to a thought
    // from the chat.
    const messages =
      taskThreadMessages(queryClient, queryScope, serverId, agentId, threadId) ??
      conversationStore(serverId).get(agentId)?.messages ??
      [];
    liveState.update('turnLinesByServer', (lines) =>
      withEntry(
        lines,
        serverId,
        appendTurnStepLine(
          lines.get(serverId) ?? new Map(),
          turnId,
          detail,
          latestThoughtId(messages, turnId),
        ),
      ),
    );
  }

  /** Reads the conversation again if someone looks at it; else it is read when it is opened. */
  function outdated(
    serverId: string,
    agentId: string,
    readAgain: () => Promise<unknown> = () => owners.loadConversation(agentId, serverId, true),
  ): void {
    const store = conversationStore(serverId);
    // `invalidate` runs only for a chat the store follows, and its answer decides whether to read
    // now. A chat that nobody looks at is left out of date until it is opened.
    if (store.follows(agentId) && store.invalidate(agentId)) inBackground(readAgain());
  }

  async function readEndOfTurn(
    serverId: string,
    { agentId, turnId }: AgentEventOf<'turn-completed'>,
  ): Promise<void> {
    // This page may come from a request made before the turn ended. If it still names the turn, as
    // t1 when t1 has just completed, one more read follows; there is no third, whatever that one
    // says.
    const { activeTurnId } = await owners.loadConversation(agentId, serverId);
    // The server had been asked before the turn ended.
    if (activeTurnId === turnId) await owners.loadConversation(agentId, serverId);
  }

  // Brings the chat up to date. Snapshots and invalidations carry a revision and cause a read only
  // when the store does not hold it; deltas and pages are handed to the store directly. Other
  // events pass through without effect.
  function followConversation(serverId: string, event: AgentEvent): void {
    const store = conversationStore(serverId);
    switch (event.type) {
      case 'conversation': {
        const { agentId, revision, threadId } = event.snapshot;
        // Comes before the revision check, so the agent becomes known even if the chat has nothing
        // to read.
        hosts.knowAgent(serverId, agentId);
        if (!store.holdsRevision(agentId, revision, threadId)) outdated(serverId, agentId);
        break;
      }
      case 'conversation-invalidated':
        if (!store.holdsRevision(event.agentId, event.revision)) {
          outdated(serverId, event.agentId);
        }
        break;
      case 'turn-completed':
        outdated(serverId, event.agentId, () => readEndOfTurn(serverId, event));
        break;
      case 'conversation-delta':
        store.enqueue(event);
        break;
      case 'conversation-page': {
        const { page } = event;
        // A page with a read state settles the marks of its one agent; without it the marks of the
        // whole server are asked for.
        if (page.readState) {
          reads.apply(serverId, { [page.agentId]: page.readState });
        } else {
          inBackground(reads.refresh(serverId));
        }
        // The read state above is taken in any case, the messages only for a chat that the store
        // follows.
        if (store.follows(page.agentId)) store.applyPage(page);
        break;
      }
    }
  }

  return function dispatchTeamEvent(serverId: string, event: HostEvent): void {
    // A link that has just been closed may still deliver one.
    if (owners.isRemoved(serverId)) return;
    // Events of the server rather than of an agent. Each case returns, which also narrows `event`
    // to an agent event for the calls below.
    switch (event.type) {
      case 'team-identity':
        hosts.applyIdentity(serverId, { name: event.serverName, logoKey: event.logoVersion });
        return;
      case 'team-presence':
        hosts.applyMembers(serverId, event.snapshot.members);
        return;
      case 'team-direct-message':
      case 'team-direct-typing':
      case 'machine-alert':
        return;
    }

    // Has to come before `followActivity`, which works from the requests stored here.
    followRequests(serverId, event);
    applyBrowserEvent(liveState, serverId, event);
    // Listeners hear of the event when requests and browser state are already new, but queries,
    // activity and chat are not yet.
    owners.agentEvents.tell({ serverId, event });
    switch (event.type) {
      case 'sidebar-layout-changed':
        // A read under way may bring a layout older than this event, so it is declared out of date
        // before the new one is applied. Hidden agents and the agent list are treated alike.
        reads.invalidate(sidebarKey(serverId));
        hosts.applySidebarLayout(serverId, event.layout);
        return;
      case 'hidden-agents-changed':
        reads.invalidate(hiddenAgentsKey(serverId));
        hosts.applyHostHidden(serverId, event.agents);
        return;
      case 'agent-notification-levels-changed':
        setSyncedNotificationLevels(serverId, { server: event.server, agents: event.agents });
        return;
    }

    // Before `followActivity`, since this writes a changed task list into the cache at once, and
    // the tests for what belongs to a task look there.
    syncEventQueries(queryClient, queryScope, serverId, event);
    // The queries of a channel are dealt with by now. These events touch neither an agent's
    // activity nor its chat, so they end here.
    switch (event.type) {
      case 'channels-changed':
        inBackground(channelStore.refresh(serverId, event.channelId));
        return;
      case 'channel-memories-changed':
      case 'channel-routines-changed':
        return;
    }

    if (event.type === 'turn-progress') {
      // A step that failed is the agent's own business: it tries another way.
      if (isToolFailureProgress(event.detail)) return;
      followActivity(serverId, event);
      addStepLine(serverId, event);
      return;
    }
    followActivity(serverId, event);
    if (
      event.type === 'conversation' ||
      event.type === 'conversation-invalidated' ||
      event.type === 'turn-completed'
    ) {
      // These may change what counts as read. A conversation page is not among them, as
      // `followConversation` takes the read state from the page or asks for it.
      inBackground(reads.refresh(serverId));
    }
    if (event.type === 'agents-changed') {
      reads.invalidate(agentListKey(serverId));
      // True only when the list names somebody new, so an ordinary change of a known agent costs
      // no further requests.
      if (hosts.applyAgents(serverId, event.agents.map(remoteAgentOf))) {
        // The user may just have got access to them, while they wait or have something to read.
        owners.requestSnapshot(serverId);
        inBackground(reads.refresh(serverId));
      }
    }
    // Last, so the activity has already followed a finished turn when the chat is read again.
    followConversation(serverId, event);
  };
}
