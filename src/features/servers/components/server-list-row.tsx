/*
 * Draws one server of the list in one of two forms that share avatar, name and details. Normally a
 * press selects the server, a long press asks for its menu, and the chevron opens its settings.
 * While the list is being put in order, these give way to two arrows that report a step to the
 * parent, which owns the order.
 */
import { memo } from 'react';
import { ToolsServerAvatar } from '#/features/pages/components/tools-server-avatar';
import { serverStatusLabel } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { openPage } from '#/shared/lib/open-page';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';

export type ServerRowProps = {
  server: WorkspaceServer;
  selected: boolean;
  /** The user is putting the servers in order. */
  editing: boolean;
  /**
   * Switches off the upward arrow, as `last` does the downward one; a lone server with both set
   * can't be moved.
   */
  first: boolean;
  last: boolean;
  onSelect: (serverId: string) => void;
  onMenu: (serverId: string) => void;
  /** Up by -1, down by 1. */
  onMove: (serverId: string, step: number) => void;
};

/**
 * `memo` skips a render when all props are the same. The callbacks take the server's id, so the
 * parent can hand the same functions to each row; a new function on each render would undo the
 * saving.
 */
export const ServerRow = memo(function ServerRow({
  server,
  selected,
  editing,
  first,
  last,
  onSelect,
  onMenu,
  onMove,
}: ServerRowProps) {
  const { t } = useText();
  const { id, name, kind, state } = server;
  // Shown in the subtitle and read out in the accessibility label. The key is built from `kind`,
  // so a new kind needs a text under the same prefix.
  const details = [t(`mobile.server.drawer.${kind}`), serverStatusLabel(server, t)];
  // `as const` keeps the tone as 'bad' or 'text2'; otherwise it would widen to any string.
  const look = {
    leading: <ToolsServerAvatar server={server} />,
    title: name,
    subtitle: joinFacts(...details),
    subtitleTone: state === 'error' ? 'bad' : 'text2',
  } as const;
  if (editing) {
    return (
      <ControlRow
        {...look}
        trailing={
          <>
            <IconButton
              glyph={GLYPHS.arrowUpward}
              variant="plain"
              label={t('mobile.server.drawer.moveUp')}
              disabled={first}
              onPress={() => onMove(id, -1)}
            />
            <IconButton
              glyph={GLYPHS.arrowDownward}
              variant="plain"
              label={t('mobile.server.drawer.moveDown')}
              disabled={last}
              onPress={() => onMove(id, 1)}
            />
          </>
        }
      />
    );
  }
  return (
    <ControlRow
      {...look}
      selected={selected}
      accessibilityLabel={[name, ...details].join(', ')}
      accessibilityHint={t('mobile.computerTools.servers.selectHint')}
      onPress={() => onSelect(id)}
      onLongPress={() => onMenu(id)}
      trailing={
        <IconButton
          glyph={GLYPHS.chevronRight}
          variant="plain"
          size={SIZES.iconSmall}
          tone="text3"
          label={t('mobile.computerTools.servers.openSettings', { name })}
          onPress={() => openPage({ pathname: '/server-settings', params: { serverId: id } })}
        />
      }
    />
  );
});
