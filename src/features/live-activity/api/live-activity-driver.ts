import { redactText } from '#/base/redact-text';
import type { DynamicIslandAction } from '#/contracts/desktop/dynamic-island';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { liveActivityHostKeys } from '#/features/notifications/model/live-activity-secret';
import type { LiveWorkspaceState, ServerEvent } from '#/features/workspace/model/live-types';
import { currentOpenChat, type OpenChat } from '#/features/workspace/model/open-chat';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { currentText, type TextBundle } from '#/i18n/text-bundle';
import type { LiveActivityStarter } from '#/native/live-activity';
import { getQuobaAvatarColor } from '#/ui/avatars/avatar-hues';
import { DynamicIslandCoordinator } from '../model/dynamic-island-coordinator';
import { fitLiveActivityProps } from '../model/live-activity-props';
import { LiveActivitySync, type PushTokenListener } from '../model/live-activity-sync';
import {
  liveActivityIslandText,
  liveActivityView,
  type UnreadAgent,
} from '../model/live-activity-view';
import type { LiveActivityAvatars } from './live-activity-avatars';

/** How long after the user has left the phone calls the activity out of date. */
const FRESH_MS = 300_000;
/** Between two updates, as long as the same kind of thing is shown. */
const PAUSE_MS = 1000;

/** What decides besides the events of the servers. Null stands for what is not known yet. */
export type LiveActivityState = {
  servers: readonly WorkspaceServer[];
  activeServerId: string | null;
  agents: readonly WorkspaceAgent[];
  unreadAgentIds: LiveWorkspaceState['unreadAgentIds'];
  unreadCounts: LiveWorkspaceState['unreadCounts'];
  agentListLoaded: LiveWorkspaceState['agentListLoaded'];
  hidden: ReadonlySet<string> | null;
  /** The user wants live activities. */
  isWanted: boolean | null;
  secret: Uint8Array | null;
  isForeground: boolean;
  /** The user is in the app, past its lock. */
  isInUse: boolean;
  /** The last chat that was opened, which may be closed again. */
  openedChat: OpenChat | null;
  /** The texts of the app's language, which can change meanwhile. */
  t: TextBundle['t'];
};

type Needs = {
  starter: LiveActivityStarter;
  avatars: LiveActivityAvatars;
  onPushToken: PushTokenListener;
};

const hasMoreToCome = ({ servers, hidden, agentListLoaded }: LiveActivityState): boolean =>
  servers.some(
    ({ id, state, initialConnectionPending }) =>
      !hidden?.has(id) &&
      (initialConnectionPending || (state === 'online' && !agentListLoaded.has(id))),
  );

/** Has the lock screen show what the agents of all servers do. */
export function createLiveActivityDriver({ starter, avatars, onPushToken }: Needs) {
  const coordinator = new DynamicIslandCoordinator(() => liveActivityIslandText(currentText().t));
  let state: LiveActivityState | null = null;
  let activity: LiveActivitySync | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let hasEvents = false;
  let hasEnded = false;
  let staleDate: Date | undefined;
  let shown: { mode: string | null; at: number } = { mode: null, at: 0 };

  function sync(): LiveActivitySync {
    activity ??= new LiveActivitySync(
      starter,
      (...token) => {
        if (!hasEnded) onPushToken(...token);
      },
      (action) => mobileAnalytics.track('live_activity_action', { action }),
    );
    return activity;
  }

  function stopTimer(): void {
    clearTimeout(timer);
    timer = undefined;
  }

  function refreshIn(ms: number): void {
    timer ??= setTimeout(refresh, ms);
  }

  /** In the background, the phone may stop the app at any moment. */
  function refreshSoon(): void {
    if (state?.isForeground === false) refresh();
    else refreshIn(PAUSE_MS);
  }

  function unreadAgents({
    agents,
    unreadAgentIds,
    unreadCounts,
  }: LiveActivityState): UnreadAgent[] {
    return agents.flatMap(({ id, serverId, name, avatarSeed, avatarHue, avatarUrl }) => {
      if (!unreadAgentIds.get(serverId)?.includes(id)) return [];
      const count = Math.max(1, unreadCounts.get(serverId)?.get(id) ?? 1);
      return { id, serverId, name, avatarSeed, avatarHue, avatarUrl, count };
    });
  }

  /** What to show now; null for nothing. */
  function view(current: LiveActivityState, hidden: ReadonlySet<string>, secret: Uint8Array) {
    const { servers, activeServerId } = current;
    const order = new Set([
      ...servers.flatMap(({ id }) => (id === activeServerId ? id : [])),
      ...servers.map(({ id }) => id),
    ]);
    const visible = [...order].filter((serverId) => !hidden.has(serverId));
    const shown = coordinator.presentation(visible);
    const muted = new Map(visible.map((id) => [id, coordinator.mutedAgentIds(id)]));
    const unread = unreadAgents(current).filter(
      ({ id, serverId }) => muted.get(serverId)?.has(id) === false,
    );
    // The agents of all servers have rows: the number above them counts all replies, too.
    const presentation =
      shown.mode === 'message'
        ? { ...shown, unreadCount: unread.reduce((sum, { count }) => sum + count, 0) }
        : shown;
    return liveActivityView(presentation, {
      t: current.t,
      agentColor: getQuobaAvatarColor,
      avatar: avatars.fileOf,
      unreadAgents: unread,
      actionKey: liveActivityHostKeys(secret, presentation.serverId).keys.action,
      redact: redactText,
    });
  }

  function refresh(isForced = false): void {
    stopTimer();
    if (!state || hasEnded) return;
    const { isWanted, hidden, secret, isForeground } = state;
    // Also that of an earlier run, whose servers may all be away.
    if (isWanted === false) void sync().show(null);
    if (!isWanted || !hasEvents || !hidden || !secret) return;
    // Else a failure would hide all that other agents do, long after the user has seen it.
    const seen = state.isInUse ? currentOpenChat() : null;
    if (seen) coordinator.dismissFailure(seen.serverId, seen.agentId);
    const props = view(state, hidden, secret);
    // The activity of an earlier run may be about a server that has yet to answer.
    if (!props && hasMoreToCome(state)) return;
    const mode = props?.mode ?? null;
    const now = Date.now();
    const restMs = shown.at + PAUSE_MS - now;
    if (!isForced && !isForeground && mode === shown.mode && restMs > 0) {
      refreshIn(restMs);
      return;
    }
    shown = { mode, at: now };
    void sync().show(props && fitLiveActivityProps(props), staleDate);
  }

  function countUnread(current: LiveActivityState): void {
    coordinator.retainServers(current.servers.map(({ id }) => id));
    const unread = unreadAgents(current);
    for (const { id: serverId } of current.servers) {
      const own = unread.filter((agent) => agent.serverId === serverId);
      coordinator.replaceUnreadReplies(serverId, new Map(own.map(({ id, count }) => [id, count])));
    }
  }

  return {
    eventArrived(event: ServerEvent): void {
      hasEvents = true;
      // Unread replies are counted by the workspace: to the coordinator, each server is in view.
      coordinator.applyEvent(event, event.serverId);
      refreshSoon();
    },

    follow(next: LiveActivityState): void {
      const before = state;
      state = next;
      const isNew = (...keys: (keyof LiveActivityState)[]) =>
        keys.some((key) => next[key] !== before?.[key]);
      if (isNew('servers', 'agents', 'unreadAgentIds', 'unreadCounts', 'agentListLoaded')) {
        countUnread(next);
        refreshSoon();
      }
      if (isNew('isForeground')) {
        staleDate = next.isForeground ? undefined : new Date(Date.now() + FRESH_MS);
        if (next.isForeground) activity?.forget();
        refresh(!next.isForeground);
      } else if (isNew('hidden', 'isWanted', 'secret', 'isInUse', 'openedChat', 't')) {
        refresh();
      }
    },

    photoArrived: refreshSoon,

    /** The server has accepted what the user has pressed. */
    resolve(action: DynamicIslandAction): void {
      coordinator.resolveAction(action);
      refreshSoon();
    },

    end(): void {
      hasEnded = true;
      stopTimer();
      void sync().show(null);
    },
  };
}
