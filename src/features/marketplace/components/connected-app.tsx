/*
 * Shows the state of a connected app, with a row that leads to its settings and, where allowed,
 * one to disconnect it. The id, the off state and the offer to disconnect are all derived from
 * `saved`, the list that the parent holds. Disconnecting reads the list from the server anew, so
 * an outdated `saved` affects what is shown and not what is written.
 */
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import {
  isPluginOff,
  pluginGroupDisconnect,
  pluginServerId,
} from '#/features/providers/model/plugin-config';
import type { MobilePlugin } from '#/features/providers/model/plugin-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { usePluginGroupDisconnect } from '../api/use-plugin-disconnect';

type ConnectedAppProps = {
  serverId: string;
  plugin: MobilePlugin;
  saved: readonly McpServerConfig[];
  canDisconnect: boolean;
  /** The user signs in to it there. */
  isOnComputer: boolean;
};

/** What can be done with an app that is connected. */
export function ConnectedApp({
  serverId,
  plugin,
  saved,
  canDisconnect,
  isOnComputer,
}: ConnectedAppProps) {
  const { t } = useText();
  const { busy, error, disconnect } = usePluginGroupDisconnect(serverId);
  // Without an id the row below leads to the list of MCP servers instead of the page of a single
  // one.
  const mcpServerId = pluginServerId(plugin, saved);
  const isOff = isPluginOff(plugin, saved);
  // Used while the app is on. One that is switched off shows `offHint` instead, wherever the user
  // signs in.
  const hint = isOnComputer ? 'computerHint' : 'connectedHint';
  const confirm = async () => {
    const question = {
      title: t('mobile.marketplace.app.disconnectTitle', { name: plugin.name }),
      body: t('mobile.marketplace.app.disconnectBody'),
      yes: t('mobile.marketplace.app.disconnect'),
    };
    // A "no" ends here with nothing changed. The row stays disabled through `busy` while the
    // disconnect runs.
    if (await askFirst(question)) await disconnect(plugin);
  };
  // The permission alone does not bring up the row to disconnect: `pluginGroupDisconnect` gives
  // null when `saved` holds nothing to take the app out of.
  return (
    <ToolsSection
      footer={t(`mobile.marketplace.app.${isOff ? 'offHint' : hint}`)}
      error={error ?? undefined}
    >
      <LinkRow
        leading={<IconTile glyph={GLYPHS.plug} tone={isOff ? 'default' : 'ok'} />}
        title={t('mobile.marketplace.app.connected')}
        meta={isOff ? t('mobile.marketplace.app.off') : undefined}
        href={
          mcpServerId
            ? { pathname: '/server-settings/mcp-server', params: { serverId, mcpServerId } }
            : { pathname: '/server-settings/mcp', params: { serverId } }
        }
      />
      {canDisconnect && pluginGroupDisconnect(plugin, saved) && (
        <DestructiveRow
          title={t('mobile.marketplace.app.disconnect')}
          disabled={busy}
          onPress={confirm}
        />
      )}
    </ToolsSection>
  );
}
