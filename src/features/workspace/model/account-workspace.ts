import { createListenerSet } from '#/base/listener-set';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import * as keychainStorage from '#/platform/keychain-storage';
import { setReturningItem } from '#/platform/returning-entries';
import { createRemoteReadRefresh } from '#/team-client/links/remote-reads';
import { messageCache } from './caches/message-cache';
import { openCaches } from './caches/workspace-caches';
import { readWorkspaceSnapshot } from './caches/workspace-snapshot';
import { MobileConversationStore } from './conversations/conversation-store';
import { createConversationStores } from './conversations/conversation-stores';
import { LiveWorkspaceStore } from './live/live-workspace-store';
import type { ServerEvent } from './live-types';
import { createHeldWorkspace } from './servers/held-workspace';
import { createKnownHosts } from './servers/known-hosts';
import { createPreferenceChanges } from './servers/preference-changes';
import { createRecoveryCountdowns } from './servers/recovery-countdowns';
import { createServerOrder } from './servers/server-order';
import { createWorkspacePreferences } from './workspace-preferences';
import type { WorkspacePreferences } from './workspace-types';

/** Reads as if it were written word by word, and drawing a few words costs a phone no more than one. */
const DRAWING_MS = 50;

function soon(callback: () => void): () => void {
  const timer = setTimeout(callback, DRAWING_MS);
  return () => clearTimeout(timer);
}

export type AccountWorkspace = ReturnType<typeof createAccountWorkspace>;

/**
 * What the app knows of an account's servers for as long as the account is signed in, also when its
 * session is renewed. It begins with what the phone has kept.
 */
export function createAccountWorkspace({ apiUrl, user, host }: MobileSession) {
  openCaches();
  const snapshot = readWorkspaceSnapshot(user.id);
  const servers = snapshot?.servers ?? [];
  const agents = snapshot?.agents ?? [];
  const known = createKnownHosts();
  for (const { serverId, id } of agents) known.addAgent(serverId, id);

  const preferencesStore = createWorkspacePreferences(apiUrl, user.id, {
    get: keychainStorage.getItem,
    set: setReturningItem,
  });
  const preferencesByServer = new Map<string, WorkspacePreferences>();
  for (const { id } of servers) {
    try {
      preferencesByServer.set(id, preferencesStore.read(id));
    } catch {
      // The load of the server meets the same failure, and tells the user.
    }
  }
  const { defaultServerId, serverOrder } = createServerOrder(apiUrl, user.id, host?.hostId).get();
  const held = createHeldWorkspace({
    servers,
    agents,
    activeServerId: snapshot?.activeServerId ?? defaultServerId ?? serverOrder[0] ?? null,
    preferencesByServer,
  });

  const conversations = createConversationStores(
    (serverId) =>
      new MobileConversationStore(soon, (window) => {
        if (!known.isRemoved(serverId)) messageCache.write(serverId, window);
      }),
  );
  /** Rises when the user turns to something else, so that what is still being read stays unseen. */
  let loadGeneration = 0;

  return {
    held,
    known,
    startUp: { autoSwitchArmed: true, activeGraceElapsed: false },
    conversations,
    liveState: new LiveWorkspaceStore(),
    preferences: createPreferenceChanges(held, preferencesStore),
    /** What servers tell of their agents, in order: for those above who follow it themselves. */
    agentEvents: createListenerSet<ServerEvent>(),
    /** By server, what it can do. Filled in place, and shared with all who ask. */
    capabilities: new Map<string, readonly string[]>(),
    attachmentDownloads: new Map<string, Promise<unknown>>(),
    readRefresh: createRemoteReadRefresh(),
    recoveryCountdowns: createRecoveryCountdowns(),
    /** By server, what connects it anew. */
    serverReloads: new Map<string, () => void>(),

    leaveConversations(): void {
      loadGeneration += 1;
      conversations.cancelRequests();
    },
    /** Gives a check that holds until the user turns to something else, or the server has gone. */
    whileShown(serverId: string): () => boolean {
      const startedIn = loadGeneration;
      return () => loadGeneration === startedIn && !known.isRemoved(serverId);
    },
  };
}
