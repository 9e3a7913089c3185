/*
 * Offers the servers to switch to in a sheet, with extra actions that apply to the chats of the
 * active one. Which actions appear is worked out on each render from the channels, the unread
 * agents and the hidden chats, and a pressed action comes back as its key. Marking everything as
 * read changes the workspace and is tracked as busy; the other actions only push a route.
 */
import { router } from 'expo-router';
import {
  ServerSwitcherSheet,
  type SwitcherAction,
} from '#/features/servers/components/server-switcher-sheet';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useUnreadAgentIds } from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useAnyHidden } from '../model/use-home-chats';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The active server, unless there is none. */
  server: WorkspaceServer | undefined;
};

/** The servers to choose from, and what can be done with all chats of the present one. */
export function ChatSwitcher({ visible, onClose, server }: Props) {
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const { selectServer, refreshServer } = useMobileWorkspaceActions();
  const { actions, run } = useListActions(server);
  return (
    <ServerSwitcherSheet
      visible={visible}
      onClose={onClose}
      servers={servers}
      currentId={server?.id ?? null}
      onSelect={(serverId) => {
        // A tap on the server that is already active ends here, so it gives no haptic and selects
        // nothing.
        if (serverId === server?.id) return;
        haptics.selection();
        selectServer(serverId);
      }}
      // How it went stands beside the server.
      onRetry={(serverId) => void refreshServer(serverId).catch(() => {})}
      onAddServer={() => router.push('/add-server')}
      onManage={() => router.push('/servers')}
      actions={actions}
      onAction={run}
    />
  );
}

function useListActions(server: WorkspaceServer | undefined) {
  const { t } = useText();
  // The hooks below have to run on every render, so they need a string even while there is no
  // server.
  const serverId = server?.id ?? '';
  const { channels, supported } = useChannels(serverId);
  const unreadAgentIds = useUnreadAgentIds(serverId);
  // Only agents in activeAgents count. An unread id without such an agent doesn't enable the
  // action.
  const hasUnreadAgent = useMobileWorkspaceSelector(({ activeAgents }) =>
    activeAgents.some(({ id }) => unreadAgentIds.includes(id)),
  );
  const isAnyHidden = useAnyHidden(serverId);
  const { isMarking, markAllRead } = useMarkAllRead(serverId);

  const isAnyUnread = hasUnreadAgent || channels.some(({ unreadCount }) => unreadCount > 0);
  const isAnyDeleted = supported && channels.some(({ archived }) => archived);
  const actions: SwitcherAction[] = [];
  // With a server the entry stays in place and is merely disabled: when nothing is unread, when
  // the server doesn't show as online, or while a marking is still busy.
  if (server) {
    actions.push({
      key: 'mark-all-read',
      label: t('mobile.agent.home.markAllRead'),
      glyph: GLYPHS.envelope,
      disabled: !isAnyUnread || !showsOnline(server) || isMarking,
    });
  }
  if (isAnyHidden) {
    actions.push({ key: 'hidden-chats', label: t('mobile.agent.hidden.title'), glyph: GLYPHS.eye });
  }
  if (isAnyDeleted) {
    actions.push({
      key: 'deleted-chats',
      label: t('mobile.app.route.deletedChannels'),
      glyph: GLYPHS.trash3,
    });
  }
  // The keys have to match those pushed above; an unknown key does nothing.
  const run = (key: string) => {
    if (key === 'mark-all-read') void markAllRead();
    if (key === 'hidden-chats') router.push('/hidden-chats');
    if (key === 'deleted-chats') router.push({ pathname: '/deleted-chats', params: { serverId } });
  };
  return { actions, run };
}

function useMarkAllRead(serverId: string) {
  const workspace = useMobileWorkspaceReader();
  const { isBusy: isMarking, run } = useChange();
  // Reads the stores when called, not the values of the last render, so it sees what the marking
  // has changed. Without channel support the list is empty and every() gives true, so the unread
  // agents alone decide.
  const isAllRead = async () => {
    const { channelStore, liveState } = workspace();
    const { supported } = channelStore.get(serverId);
    const channels = supported ? await channelStore.list(serverId) : [];
    const unreadAgents = liveState.get().unreadAgentIds.get(serverId) ?? [];
    return unreadAgents.length === 0 && channels.every(({ unreadCount }) => unreadCount === 0);
  };
  const markAllRead = () => {
    // A press during a running marking gets no haptic, though run is called either way.
    if (!isMarking) haptics.impact('soft');
    return run(() => workspace().markAllRead(), {
      alert: 'mobile.workspace.alert.markAllReadTitle',
      failed: 'mobile.workspace.alert.markAllReadBody',
      hasHappened: isAllRead,
      // Only an end of 'error' counts as felt; the press itself has already given its haptic.
      isFelt: (end) => end === 'error',
    });
  };
  return { isMarking, markAllRead };
}
