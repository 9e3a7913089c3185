import { appForeground } from '#/shared/lib/app-foreground';
import { ClockTimer } from '#/team-client/clock';
import type { WorkspaceServer } from '../workspace-types';
import { type HeldWorkspaceStore, serverOf } from './held-workspace';
import { showsOnline } from './server-records';

/** How long a server may take to answer before the app opens another one. */
export const ACTIVE_SERVER_GRACE_MS = 4000;

/** Outlasts a session, so that a renewed one takes nobody away from their server. */
export type StartUp = {
  /** The app may still open another server by itself. */
  autoSwitchArmed: boolean;
  /** The active server has had its time to answer, and is still silent. */
  activeGraceElapsed: boolean;
};

type Needs = {
  held: HeldWorkspaceStore;
  startUp: StartUp;
  sortByPreference(servers: readonly WorkspaceServer[]): readonly WorkspaceServer[];
  /** The user has a chat of the server open. */
  isInUse(serverId: string): boolean;
  /** The user no longer looks at what is being loaded. */
  leaveConversations(): void;
};

/**
 * Which server the user works on. If the one from last time is dead when the app starts, the first one
 * that answers takes its place: once, and never against the user's own choice, such as a chat that they
 * have opened from what the phone had kept.
 */
export function createActiveServer(needs: Needs) {
  const { held, startUp, sortByPreference, isInUse, leaveConversations } = needs;
  const grace = new ClockTimer();

  const isDead = (server?: WorkspaceServer) =>
    server?.state === 'offline' || server?.state === 'error';

  function leaveDeadServer(): void {
    const { servers, activeServerId } = held.getState();
    const active = serverOf(held, activeServerId);
    // A hosted server is woken, not left.
    if (showsOnline(active) || active?.hosted) {
      startUp.autoSwitchArmed = false;
      return;
    }
    if (!isDead(active) && !startUp.activeGraceElapsed) return;
    const living = sortByPreference(servers).find(showsOnline);
    if (!living) return;
    if (active && isInUse(active.id)) startUp.autoSwitchArmed = false;
    else select(living.id);
  }

  function timeActiveServer(): void {
    const active = serverOf(held, held.getState().activeServerId);
    if (!active || isDead(active) || !appForeground.current()) {
      // Back from a tunnel or another app, it has as much time as at first: nothing could connect before.
      grace.stop();
      startUp.activeGraceElapsed = false;
    } else if (!startUp.activeGraceElapsed && !grace.isRunning) {
      grace.start(ACTIVE_SERVER_GRACE_MS, () => {
        startUp.activeGraceElapsed = true;
        follow();
      });
    }
  }

  function follow(): void {
    if (!startUp.autoSwitchArmed) return;
    timeActiveServer();
    leaveDeadServer();
    if (!startUp.autoSwitchArmed) grace.stop();
  }

  function select(serverId: string): void {
    startUp.autoSwitchArmed = false;
    leaveConversations();
    held.setState({ activeServerId: serverId });
  }

  return {
    select,
    /** Gives the function that ends it. */
    start(): () => void {
      follow();
      const stops = [held, appForeground].map((source) => source.subscribe(follow));
      return () => {
        for (const stop of stops) stop();
        grace.stop();
      };
    },
  };
}
