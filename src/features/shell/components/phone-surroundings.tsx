/*
 * Feeds the workspace to what the phone shows outside the app. The live activity is followed from
 * the first render, while push notifications, quick actions and sharing sit within
 * AfterFirstFrame. The last two get their data from one component, which joins the servers, the
 * account's store and the live state into plain props.
 */
import { useSyncExternalStore } from 'react';
import { useStore } from 'zustand';
import { useLiveActivity } from '#/features/live-activity/api/use-live-activity';
import { usePushNotifications } from '#/features/notifications/api/use-push-notifications';
import { QuickActionsSync } from '#/features/quick-actions/components/quick-actions-sync';
import { ShareExtensionSync } from '#/features/share/components/share-extension-sync';
import { ShareShortcutsSync } from '#/features/share/components/share-shortcuts-sync';
import { hiddenAgentIds } from '#/features/workspace/model/servers/workspace-view';
import type { SurroundingsProps } from '#/features/workspace/model/surroundings';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { AfterFirstFrame } from '#/ui/after-first-frame';

/** Keeps what the phone shows outside the app in step with the workspace. */
export function PhoneSurroundings(workspace: SurroundingsProps) {
  useLiveActivity(workspace.account);
  return (
    <AfterFirstFrame>
      <PushNotifications />
      <HomeScreenAndShareSheet {...workspace} />
    </AfterFirstFrame>
  );
}

/** By itself, so that nothing else is drawn anew for it. */
function PushNotifications() {
  usePushNotifications();
  return null;
}

/**
 * Reads two sources: the zustand store for agents and preferences, and the live state for the
 * servers whose agents have arrived. A change in either draws the three syncs anew.
 */
function HomeScreenAndShareSheet({ account, session, orderedServers }: SurroundingsProps) {
  const { held, liveState } = account;
  const { agents, activeServerId, serverDirectoryState, preferencesByServer, hostHiddenByServer } =
    useStore(held);
  const agentListLoaded = useSyncExternalStore(
    liveState.subscribe,
    () => liveState.get().agentListLoaded,
  );
  // A server is online before it has told its agents: until then none of them counts as gone.
  const servers = orderedServers.map((server): WorkspaceServer => {
    // An online server that is not yet in `agentListLoaded` is passed on as a copy that says
    // "connecting"; the others keep their object and state.
    const isComing = server.state === 'online' && !agentListLoaded.has(server.id);
    return isComing ? { ...server, state: 'connecting' } : server;
  });
  // One entry for each server, by its id, with the hidden agents spread into a plain array.
  const preferences = new Map(
    servers.map(({ id }) => [
      id,
      { hidden: [...hiddenAgentIds({ preferencesByServer, hostHiddenByServer }, id)] },
    ]),
  );
  // The share extension gets only this part; the active server and the hidden agents go to the
  // other two alone.
  const known = { servers, serversReady: serverDirectoryState === 'ready', agents };
  const shown = { ...known, activeServerId, preferences };
  const { apiUrl, user, sessionToken } = session;
  return (
    <>
      <QuickActionsSync apiUrl={apiUrl} userId={user.id} {...shown} />
      <ShareShortcutsSync {...shown} />
      <ShareExtensionSync apiUrl={apiUrl} userId={user.id} sessionToken={sessionToken} {...known} />
    </>
  );
}
