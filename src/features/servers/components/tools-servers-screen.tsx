/*
 * Shows the account's servers with a menu for each, an editing mode for their order, and the tools
 * of the active one. The screen owns two pieces of state, whether the list is being edited and
 * whose menu is open, while the servers and their order live in the workspace. A row reports its
 * id upwards, the screen looks up the server for that id, and the menu then opens the settings,
 * starts editing or runs the exit.
 */
import { useState } from 'react';
import { useHostedServerOffer } from '#/features/hosted-servers/model/use-hosted-server-offer';
import { ServersFailed } from '#/features/workspace/components/choose-server';
import { moveServerId } from '#/features/workspace/model/servers/server-order';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useChange } from '#/shared/lib/use-change';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { LinkRow } from '#/ui/blocks/link-row';
import { Header, HeaderAction, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { EXIT_TEXTS, serverExitOf, useServerExit } from '../model/use-server-exit';
import { ServerRow } from './server-list-row';
import { ServerTools } from './server-tools';

/**
 * Shared by the plus button and the link row, so both open the plans with the same parameters.
 */
const PLANS = { pathname: '/hosted-server', params: { entryPoint: 'drawer' } } as const;

/** The account's servers: to choose, to put in order and to join, with the tools of the active one. */
export function ToolsServersScreen() {
  const { t } = useText();
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const { refreshServers } = useMobileWorkspaceActions();
  const { refreshing, refresh } = useRefreshing(refreshServers);
  const { isOffered, serverIds: hostedIds } = useHostedServerOffer();
  // While true, the tools and the add section are unmounted, and the header shows the done action
  // in place of the plus.
  const [isEditing, setEditing] = useState(false);
  // Holds the id and not the server, so the menu gets the current entry on each render, and closes
  // by itself when that server leaves the list.
  const [menuId, setMenuId] = useState<string | null>(null);
  // Undefined when the active id is not in the list, and the tools are then left out.
  const active = servers.find(({ id }) => id === activeId);

  const endEditing = () => {
    haptics.selection();
    setEditing(false);
  };
  return (
    <Screen
      header={
        <Header
          title={t('mobile.server.drawer.title')}
          back
          right={
            isEditing ? (
              <HeaderAction label={t('common.done')} onPress={endEditing} />
            ) : (
              <IconButton
                glyph={GLYPHS.plus}
                label={t(isOffered ? 'mobile.server.drawer.add' : 'mobile.server.drawer.join')}
                onPress={() => openPage(isOffered ? PLANS : '/add-server')}
              />
            )
          }
        />
      }
      onRefresh={refresh}
      refreshing={refreshing}
    >
      {servers.length === 0 ? (
        <NoServers />
      ) : (
        <ServerList
          servers={servers}
          activeId={activeId}
          isEditing={isEditing}
          onMenu={setMenuId}
        />
      )}
      {!isEditing && (
        <AfterFirstFrame>
          {active && <ServerTools key={active.id} server={active} />}
          <AddSection isOffered={isOffered} />
        </AfterFirstFrame>
      )}
      <ServerMenu
        server={servers.find(({ id }) => id === menuId)}
        canReorder={servers.length > 1}
        hostedIds={hostedIds}
        onReorder={() => setEditing(true)}
        onClose={() => setMenuId(null)}
      />
    </Screen>
  );
}

/**
 * An empty list can mean three things: still loading, failed to load, or no servers at all. The
 * directory state is checked first, so that the invitation to join does not show while the list is
 * on its way.
 */
function NoServers() {
  const { t } = useText();
  const directory = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryState);
  if (directory === 'loading') return <Skeleton rows={2} leading="icon" />;
  if (directory === 'error') return <ServersFailed />;
  return (
    <EmptyState
      glyph={GLYPHS.devices}
      title={t('mobile.server.join.title')}
      body={t('mobile.server.join.description')}
      action={t('mobile.server.drawer.join')}
      onAction={() => openPage('/add-server')}
    />
  );
}

type ServerListProps = {
  servers: readonly WorkspaceServer[];
  activeId: string;
  isEditing: boolean;
  onMenu: (serverId: string) => void;
};

/**
 * Gives each row the same three handlers, which take the server's id, so no closure is made per
 * row. The ends are marked by place, which makes a lone server both first and last.
 */
function ServerList({ servers, activeId, isEditing, onMenu }: ServerListProps) {
  const { t } = useText();
  const { selectServer, reorderServers } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const select = useLatestCallback((serverId: string) => {
    haptics.selection();
    selectServer(serverId);
  });
  const openMenu = useLatestCallback((serverId: string) => {
    haptics.longPress();
    onMenu(serverId);
  });
  const move = useLatestCallback((serverId: string, step: number) => {
    // Reads the order at the moment of the press and not from the servers prop, so a move starts
    // from what the workspace holds by then.
    const ids = readWorkspace().servers.map(({ id }) => id);
    // The target is the present place plus the step: with a, b, c, moving b by -1 asks for place
    // 0, and moving a by -1 asks for place -1.
    const moved = moveServerId(ids, serverId, ids.indexOf(serverId) + step);
    // When the order comes back unchanged, neither haptics nor a reorder follows.
    if (moved.every((id, place) => id === ids[place])) return;
    haptics.selection();
    reorderServers(moved);
  });
  return (
    <ToolsSection footer={isEditing ? t('mobile.server.drawer.orderHint') : undefined}>
      {servers.map((server, place) => (
        <ServerRow
          key={server.id}
          server={server}
          selected={server.id === activeId}
          editing={isEditing}
          first={place === 0}
          last={place === servers.length - 1}
          onSelect={select}
          onMenu={openMenu}
          onMove={move}
        />
      ))}
    </ToolsSection>
  );
}

/**
 * Joining is open to everyone here, while the row with the plans depends on the offer.
 */
function AddSection({ isOffered }: { isOffered: boolean }) {
  const { t } = useText();
  return (
    <ToolsSection title={t('mobile.computerTools.servers.addTitle')}>
      <LinkRow
        glyph={GLYPHS.ticket}
        title={t('mobile.server.drawer.join')}
        subtitle={t('mobile.server.hosted.joinHint')}
        href="/add-server"
      />
      {isOffered && (
        <LinkRow
          glyph={GLYPHS.cloud}
          title={t('mobile.app.route.hostedServerPlans')}
          subtitle={t('mobile.server.hosted.intro.title')}
          href={PLANS}
        />
      )}
    </ToolsSection>
  );
}

type ServerMenuProps = {
  /** The menu is open while there is one. */
  server: WorkspaceServer | undefined;
  /**
   * False with a single server, which leaves the reorder action out of the menu.
   */
  canReorder: boolean;
  hostedIds: ReadonlySet<string> | null;
  onReorder: () => void;
  onClose: () => void;
};

/**
 * Visibility follows the server prop, while the title and the actions come from the copy in state.
 * This split lets the prop become undefined at once on closing without emptying the sheet.
 */
function ServerMenu({ server, canReorder, hostedIds, onReorder, onClose }: ServerMenuProps) {
  const { t } = useText();
  const leave = useServerExit(useChange().run, { tellsByAlert: true });
  // It stays as it was while it slides out.
  const [shown, setShown] = useState(server);
  // Setting state during render makes React render again before painting, so a newly opened menu
  // does not flash the previous server's name. The first test keeps the last server after closing,
  // and the second ends the loop once both are the same object. A refreshed object for the same
  // server is taken over as well.
  if (server && server !== shown) setShown(server);
  const exit = shown && serverExitOf(shown, hostedIds);
  // The exit action uses the exit itself as its key, so whatever is neither settings nor reorder
  // lands in the last branch. A new action needs its own branch before that one, or choosing it
  // would start the exit.
  const choose = (key: string) => {
    if (!shown) return;
    if (key === 'settings') {
      openPage({ pathname: '/server-settings', params: { serverId: shown.id } });
    } else if (key === 'reorder') {
      onReorder();
    } else if (exit) {
      haptics.notification('warning');
      void leave(shown, exit);
    }
  };
  return (
    <ActionSheet
      visible={server !== undefined}
      title={shown?.name}
      actions={[
        { key: 'settings', label: t('mobile.server.drawer.serverSettings'), glyph: GLYPHS.gear },
        ...(canReorder
          ? [
              {
                key: 'reorder',
                label: t('mobile.server.drawer.editOrder'),
                glyph: GLYPHS.arrowDownward,
              },
            ]
          : []),
        ...(exit ? [{ key: exit, label: t(EXIT_TEXTS[exit].yes), destructive: true }] : []),
      ]}
      onClose={onClose}
      onSelect={choose}
    />
  );
}
