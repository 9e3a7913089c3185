/*
 * Lists the MCP servers configured on a server and leads to the editor for each of them or for a
 * new one. Two queries feed the page: the configurations themselves and the sign-ins, which
 * `isSignedIn` matches to a configuration by its id. One obstacle, worked out from permission and
 * the state of the list, decides whether the page shows its content and whether adding is
 * possible.
 */
import type { Href } from 'expo-router';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Chip } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { mcpServerDetail } from '../model/mcp-server-draft';
import { mcpServerDisplayName } from '../model/plugin-config';
import { useServerMcp } from '../model/use-server-mcp';

/**
 * Builds the editor's address for both uses. `editorHref('s1')` carries only the server's id and
 * so asks for a new entry, while `editorHref('s1', 'm1')` also names the entry to edit.
 */
const editorHref = (serverId: string, mcpServerId = ''): Href => ({
  pathname: '/server-settings/mcp-server',
  params: mcpServerId ? { serverId, mcpServerId } : { serverId },
});

/** The MCP servers whose tools the agents of a server use. */
export function ServerMcpScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { canManageMcpServers: allowed } = useServerChecks(serverId, 'canManageMcpServers');
  const { list, signIns, isSignedIn } = useServerMcp(serverId);
  // Only the list counts towards the obstacle. Sign-ins that are late or fail don't block the
  // page; they merely affect the status on the rows.
  const obstacle = useObstacle(serverId, { allowed, data: readState(list) });
  // Guards both ways to add, the button in the header and the action of the empty state, so they
  // are open or closed together.
  const isOpen = canChange(obstacle);
  const add = () => openPage(editorHref(serverId));
  const label = t('mobile.server.mcp.add');
  // Refreshing waits for both queries, since a row's status is made from both. The empty state
  // needs a loaded list of length 0: while `list.data` is undefined, neither it nor the section
  // appears. A row's key falls back to the name for a configuration without an id.
  return (
    <SettingsPage
      title={t('mobile.server.route.mcp')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.mcp.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.mcp.unsupported'),
        failed: 'mobile.server.mcp.loadFailed',
      }}
      onRefresh={() => Promise.all([list.refetch(), signIns.refetch()])}
      right={<IconButton glyph={GLYPHS.plus} label={label} disabled={!isOpen} onPress={add} />}
    >
      {list.data?.length === 0 && (
        <EmptyState
          glyph={GLYPHS.plug}
          title={t('mobile.server.mcp.empty')}
          body={t('mobile.server.mcp.description')}
          action={label}
          onAction={isOpen ? add : undefined}
        />
      )}
      {list.data && list.data.length > 0 && (
        <ToolsSection footer={t('mobile.server.mcp.description')}>
          {list.data.map((config) => (
            <McpServerRow
              key={config.id || config.name}
              serverId={serverId}
              config={config}
              isSignedIn={isSignedIn(config.id)}
            />
          ))}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}

type McpServerRowProps = { serverId: string; config: McpServerConfig; isSignedIn: boolean };

function McpServerRow({ serverId, config, isSignedIn }: McpServerRowProps) {
  const { t } = useText();
  const { id, enabled } = config;
  // A configuration without a display name of its own is shown under its plain `name`.
  const name = mcpServerDisplayName(config) ?? config.name;
  const state = enabled ? 'enabled' : 'disabled';
  // Being signed in takes precedence over the enabled state in the chip. A disabled server with a
  // sign-in therefore reads as signed in, and only its icon, which depends on `enabled` alone,
  // shows the warning tone.
  const status = t(`mobile.server.mcp.${isSignedIn ? 'signedIn' : state}`);
  // The label for screen readers holds the name and status but not the address, which is also cut
  // to a single line on screen.
  return (
    <LinkRow
      title={name}
      subtitle={
        // An address has no good place for a second line.
        <Text variant="caption" tone="text2" align="left" numberOfLines={1}>
          {mcpServerDetail(config)}
        </Text>
      }
      leading={<IconTile glyph={GLYPHS.plug} tone={enabled ? 'default' : 'warn'} />}
      trailing={<Chip label={status} tone={isSignedIn || enabled ? 'ok' : 'default'} />}
      stacks
      accessibilityLabel={t('mobile.server.mcp.rowLabel', { name, status })}
      href={editorHref(serverId, id)}
    />
  );
}
