/*
 * Builds the parts of an account's workspace for one session and hands each of them the functions
 * and stores of the others that it needs. Requests go out through one shared context, while news
 * from the servers comes in through `links` and is passed on to the stores. The parts work on the
 * same `held` state, conversation stores, `capabilities` and `liveState`, so what one of them
 * writes the others can read. Some callbacks name constants declared further down, so they may run
 * only once all is built. The caller then runs `start`, and keeps the function it gives to end the
 * session.
 */
import type { QueryClient } from '@tanstack/react-query';
import { FOCUS_USE_ROUTES } from '#/contracts/team-protocol/features/hosts/focus-use-v1';
import { ANDROID_PUSH_NOTIFICATIONS_CAPABILITY } from '#/contracts/team-protocol/features/hosts/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CAPABILITY } from '#/contracts/team-protocol/features/hosts/push-notifications-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { isAndroid } from '#/platform/platform-flags';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import type { AccountWorkspace } from '../model/account-workspace';
import { messageCache } from '../model/caches/message-cache';
import { MobileChannelStore } from '../model/channels/channel-store';
import { createChannelListFollower } from '../model/channels/follow-channel-lists';
import { linkCapabilities } from '../model/conversations/cached-chat-reload';
import { createConversationReads } from '../model/conversations/conversation-reads';
import { createTeamEventDispatch } from '../model/events/team-event-dispatch';
import { queryKeys } from '../model/query-keys';
import { createActiveServer } from '../model/servers/active-server';
import { awaitFirstServer } from '../model/servers/await-first-server';
import { createFocusUsePing } from '../model/servers/focus-use-ping';
import { agentOf, serverOf } from '../model/servers/held-workspace';
import { createHostDirectory } from '../model/servers/host-directory';
import { createHostLoading } from '../model/servers/host-loading';
import { createHostPurge } from '../model/servers/host-purge';
import { createHostUpdates } from '../model/servers/host-updates';
import { keepActiveServerAwake } from '../model/servers/wake-hosted-server';
import { startWorkspaceUpkeep } from '../model/servers/workspace-upkeep';
import { createWorkspaceChecks } from '../model/workspace-checks';
import type { ConnectionFailure, WorkspaceServer } from '../model/workspace-types';
import type { WorkspaceActions } from '../model/workspace-value-types';
import type { AccountConnection } from './account-connection';
import { createBrowserActions } from './browser-actions';
import { createChatListActions } from './chat-list-actions';
import { createConversationLoading } from './conversation-loading';
import { createHostRequestActions } from './host-request-actions';
import { createHostRequestContext } from './host-request-context';
import { createMembershipActions } from './membership-actions';
import { createRequestAnswers } from './request-answers';
import { trackWorkspaceActions } from './track-workspace-actions';
import { createWorkflowActions } from './workflow-actions';
import { createWorkspaceActions } from './workspace-actions';

/**
 * The directory, the link manager and the way to wake a hosted server come from
 * `AccountConnection`; the fields here add what depends on the user and on the app around the
 * workspace.
 */
type Needs = AccountConnection & {
  userId: string;
  pairedHostId: string | undefined;
  queryClient: QueryClient;
  queryScope: QueryScope;
  sortByPreference(servers: readonly WorkspaceServer[]): readonly WorkspaceServer[];
  reorderServers(serverIds: readonly string[]): boolean;
  /** The user has left the server for good, or has removed it. */
  onServerLeft(serverId: string): void;
};

/** Joins the owners of the workspace's parts for one session: here alone do they meet. */
export function connectWorkspace(account: AccountWorkspace, needs: Needs) {
  const { held, known, conversations, liveState, preferences, capabilities } = account;
  const { leaveConversations, whileShown, readRefresh, serverReloads } = account;
  const { teamDirectory, manager, userId, queryClient, queryScope, sortByPreference } = needs;
  const conversationStore = conversations.of;
  // A function and not a value, because the server in view changes while the parts that hold this
  // live on.
  const activeServerId = () => held.getState().activeServerId;
  // Before the servers are connected: the one in view goes first.
  manager.setSelected(activeServerId());

  // The actions, the answers and the membership all get this one context, so they share its
  // request function and its record of what each server can do.
  const context = createHostRequestContext(account, manager, queryClient, queryScope);
  const { request } = context;
  const requestSnapshot = (serverId: string) => manager.requestRuntimeSnapshot(serverId);
  const answers = createRequestAnswers({
    account,
    context,
    requestSnapshot,
    // `onTeamEvent` is declared further down, so it is named only inside a function: passing it
    // directly would throw a ReferenceError while the workspace is being built.
    tell: (serverId, event) => onTeamEvent(serverId, event),
  });

  // Takes `respondToQuestions` at once, so `answers` must exist by now. What `answers` tells comes
  // back to this store by way of `tell` and the event dispatch.
  const channelStore = new MobileChannelStore(
    request,
    answers.actions.respondToQuestions,
    createChannelListFollower({ held, preferences, queryClient, queryScope }),
  );
  const updates = createHostUpdates({
    ...account,
    queryClient,
    queryScope,
    // Takes away the agent's conversation, its cached messages and its unread count. Without the
    // last step the count could outlive the agent. `reads` is declared below, so this too may run
    // only after everything is built.
    forgetAgent(serverId, agentId) {
      conversationStore(serverId).remove(agentId);
      messageCache.purgeAgent(serverId, agentId);
      reads.applyConversationReads(serverId, { [agentId]: { unreadCount: 0 } });
    },
  });
  const hosts = createHostDirectory({
    held,
    known,
    // Handed over without being run; compare `hasServer` below, where `runTeamEffect` runs the
    // same call.
    listHosts: () => teamDirectory.listHosts(),
    pairedHostId: needs.pairedHostId,
    sortByPreference,
    purge: createHostPurge({
      ...account,
      conversationStore,
      disconnect: (serverId) => manager.disconnect(serverId),
      queryClient,
      queryScope,
    }),
    serverLeft(serverId) {
      preferences.reset(serverId);
      needs.onServerLeft(serverId);
    },
    leaveConversations,
  });
  const activeServer = createActiveServer({
    ...account,
    sortByPreference,
    // A server is in use while the conversation of at least one of its agents is observed. The
    // server id is compared first, so with agent a on s1 and agent b on s2, a question about s1
    // asks the store about a alone.
    isInUse: (serverId) =>
      held
        .getState()
        .agents.some(
          (agent) =>
            agent.serverId === serverId && conversationStore(serverId).isObserved(agent.id),
        ),
  });

  const loading = createConversationLoading({
    request,
    activeServerId,
    conversationStore,
    cachedPage: (serverId, agentId) => messageCache.read(serverId, agentId),
    knowAgent: known.addAgent,
    whileShown,
  });
  const reads = createConversationReads({
    liveState,
    readRefresh,
    request,
    conversationStore,
    isRemoved: known.isRemoved,
    capabilities,
    activeServerId,
  });

  // The members of `loading`, `reads` and `updates` are read right here and not in some later
  // call, so all three must be declared above this line. Moving one of them below would fail as
  // soon as a workspace is connected.
  const onTeamEvent = createTeamEventDispatch({
    isRemoved: known.isRemoved,
    liveState,
    agentEvents: account.agentEvents,
    queryClient,
    queryScope,
    channelStore,
    conversationStore,
    loadConversation: loading.loadConversation,
    reads: {
      apply: reads.applyConversationReads,
      refresh: reads.refreshConversationReads,
      invalidate: readRefresh.invalidate,
    },
    requestSnapshot,
    hosts: { ...updates, knowAgent: known.addAgent },
  });

  const groups = createHostRequestActions(context);
  // `browserViewSupport` is a check and not an action, so it is taken out here and goes to
  // `checks` below.
  const { browserViewSupport, ...browser } = createBrowserActions({
    request,
    capabilities,
    liveState,
    manager,
  });
  // `dispose` is taken out so that it does not end up among the actions that screens can call; the
  // function that `start` gives runs it.
  const { dispose: disposeMembership, ...membership } = createMembershipActions({
    context,
    held,
    accountDirectory: teamDirectory,
    hosts,
    updates,
    readRefresh,
    selectServer: activeServer.select,
    reorderServers: needs.reorderServers,
    serverReloads,
  });
  // Where two groups have a member of the same name, the later spread wins without a word. Names
  // must therefore stay distinct across the groups, or the order becomes part of the behaviour.
  const actions: WorkspaceActions = {
    ...groups.actions,
    ...createWorkflowActions(context),
    ...browser,
    ...membership,
    ...loading,
    ...answers.actions,
    ...createWorkspaceActions({
      context,
      held,
      conversationStore,
      loadConversation: loading.loadConversation,
      respondToQuestions: answers.actions.respondToQuestions,
    }),
    ...createChatListActions({
      context,
      held,
      known,
      preferences,
      channelStore,
      reads,
    }),
    liveState,
    conversationStore,
    channelStore,
    teamDirectory,
  };

  // A failed ping is dropped, since nobody waits for it and its rejection would otherwise go
  // unhandled.
  const focusUse = createFocusUsePing((serverId) => {
    // The next one follows soon.
    request('POST', FOCUS_USE_ROUTES.ping, ignoreResponse, {}, serverId).catch(() => {});
  });

  return {
    context,
    manager,
    actions: trackWorkspaceActions(actions, {
      // The server that the caller names comes first, then the one in view.
      agent: (agentId, serverId) => agentOf(held, agentId, serverId ?? activeServerId() ?? ''),
      // A server whose preferences are not held yet counts as one with nothing pinned.
      isPinned: (agentId, serverId) =>
        held.getState().preferencesByServer.get(serverId)?.pinned.includes(agentId) ?? false,
    }),
    checks: {
      ...groups.checks,
      browserViewSupport,
      ...createWorkspaceChecks({
        server: (serverId) => serverOf(held, serverId),
        capabilities,
        // Without an entry for the server, no agent counts as hidden.
        hostHides: (serverId, agentId) =>
          held.getState().hostHiddenByServer.get(serverId)?.includes(agentId) ?? false,
        pushCapability: isAndroid
          ? ANDROID_PUSH_NOTIFICATIONS_CAPABILITY
          : PUSH_NOTIFICATIONS_CAPABILITY,
      }),
    },
    /** What the link to each server hands its news to. */
    links: {
      // Keeps the function that reconnects a server, and null takes it away again. The membership
      // actions hold the same map, so they find a server here only while it is registered.
      register(serverId: string, reconnect: (() => void) | null): void {
        if (reconnect) serverReloads.set(serverId, reconnect);
        else serverReloads.delete(serverId);
      },
      load: createHostLoading({
        request,
        capabilities,
        linkStatus: (serverId) => manager.status(serverId),
        isRemoved: known.isRemoved,
        loadPreferences: preferences.load,
        updates,
        liveState,
        channelStore,
        conversationStore,
        readRefresh,
        loadConversationReads: reads.loadConversationReads,
      }),
      onMembershipChanged: hosts.membershipChanged,
      onStatus(serverId: string, status: RecoveryStatus, failure: ConnectionFailure | null): void {
        // Before anybody sees the server online: what they send then depends on what it can do.
        const offered = linkCapabilities(manager.status(serverId));
        // When the link gives no capabilities, the ones known before stay in place. An empty list
        // is truthy and does replace them, so a server that now offers nothing is not taken for
        // one that has told nothing.
        if (offered) {
          capabilities.set(serverId, offered);
          channelStore.configure(serverId, offered);
        }
        updates.applyServerStatus(serverId, status, failure);
      },
      onTeamEvent,
    },

    /** Gives the function that ends it. */
    start(): () => void {
      // Each entry is a function that ends what was started on its line, so a new part that is
      // started here needs to give one back.
      const stops = [
        answers.start(),
        startWorkspaceUpkeep({
          account,
          userId,
          manager,
          hosts,
          channelStore,
          focusUse,
          loadConversation: loading.loadConversation,
        }),
        activeServer.start(),
        awaitFirstServer({
          held,
          // Needs only to know whether the list has an entry; taking the servers in is left to
          // `reload`.
          hasServer: async () => (await runTeamEffect(teamDirectory.listHosts())).length > 0,
          reload: hosts.refresh,
        }),
        keepActiveServerAwake({
          held,
          wake: needs.wakeHostedServer,
          serverStarting: membership.hostedServerStarting,
          serverResting: () => updates.applyStart(null),
        }),
      ];
      // What runs is stopped first, and the parts it works with are disposed after: the upkeep,
      // for one, uses `hosts`, `channelStore` and `focusUse`. The other way round, it could still
      // call a part that has already ended.
      return () => {
        for (const stop of stops) stop();
        disposeMembership();
        for (const part of [hosts, focusUse, channelStore, conversations]) part.dispose();
        // Without `exact`, React Query takes the key as a prefix, so all queries whose keys begin
        // with it go.
        queryClient.removeQueries({ queryKey: queryKeys.chatQueue() });
      };
    },
  };
}
