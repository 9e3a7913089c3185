/*
 * Shows the account's servers as a strip of cards and handles a press on one. Pressing the active
 * server opens its settings, and pressing another makes that one active. The cards share a single
 * callback and pass their own id to it. The tone of a server's status is also exported for use
 * outside the strip.
 */
import { memo, useCallback } from 'react';
import { ToolsServerAvatar } from '#/features/pages/components/tools-server-avatar';
import { SERVER_ROLE_LABEL_KEYS } from '#/features/servers/model/server-role-keys';
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { SectionLabel } from '#/ui/blocks/list';
import { Carousel, ServerCard } from '#/ui/blocks/server-cards';
import type { ColorToken } from '#/ui/tokens';

export function serverTone(server: WorkspaceServer): ColorToken {
  // Asked first, so a server that shows online is ok whatever its state; error counts only for one
  // that does not.
  if (showsOnline(server)) return 'ok';
  return server.state === 'error' ? 'bad' : 'text3';
}

export type ServerCarouselProps = {
  servers: readonly WorkspaceServer[];
  /**
   * Undefined when no listed server is active; then no card is selected and each press chooses a
   * server.
   */
  activeId: string | undefined;
};

/** The account's servers, to change to another one. */
export function ServerCarousel({ servers, activeId }: ServerCarouselProps) {
  const { t } = useText();
  const { selectServer } = useMobileWorkspaceActions();
  // Kept stable so that the memoised cards can skip a render. It changes with activeId, since a
  // press has to be compared with the current one.
  const choose = useCallback(
    (serverId: string) => {
      // Returns before the haptic and selectServer, so the active server is not selected a second
      // time.
      if (serverId === activeId) {
        openPage({ pathname: '/server-settings', params: { serverId } });
        return;
      }
      haptics.selection();
      selectServer(serverId);
    },
    [activeId, selectServer],
  );
  // Comes after the hooks, and leaves out the title as well as the strip.
  if (servers.length === 0) return null;
  return (
    <>
      <SectionLabel
        title={t('mobile.server.drawer.title')}
        right={t('mobile.start.me.seeAll')}
        onPressRight={() => openPage('/servers')}
      />
      <Carousel accessibilityLabel={t('mobile.server.drawer.title')}>
        {servers.map((server) => (
          <MeServerCard
            key={server.id}
            server={server}
            selected={server.id === activeId}
            onSelect={choose}
          />
        ))}
      </Carousel>
    </>
  );
}

type MeServerCardProps = {
  server: WorkspaceServer;
  selected: boolean;
  onSelect: (serverId: string) => void;
};

/**
 * Memoised, so it relies on onSelect staying the same between renders; the arrow that adds the id
 * is made inside the card for that reason.
 */
const MeServerCard = memo(function MeServerCard({ server, selected, onSelect }: MeServerCardProps) {
  const { t } = useText();
  // The server's kind completes the key, so a new kind needs a text of its own.
  const kind = t(`mobile.server.drawer.${server.kind}`);
  const role = t(SERVER_ROLE_LABEL_KEYS[server.role]);
  const status = serverStatusLabel(server, t);
  return (
    <ServerCard
      avatar={<ToolsServerAvatar server={server} />}
      title={server.name}
      status={{ tone: serverTone(server), label: status }}
      meta={`${kind} · ${role}`}
      selected={selected}
      onPress={() => onSelect(server.id)}
      accessibilityLabel={[server.name, kind, role, status].join(', ')}
      accessibilityHint={t(
        selected ? 'mobile.start.me.serverSettingsHint' : 'mobile.computerTools.servers.selectHint',
      )}
    />
  );
});
