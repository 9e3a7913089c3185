import { type McpServerConfig, normalizeMcpConfig } from '#/contracts/providers/mcp-servers';
import { type McpServerStore, mcpServerSaving } from '#/features/providers/model/mcp-server-saving';
import { isPluginAppConfig, pluginAppConfig } from '#/features/providers/model/plugin-config';
import type { PluginApp } from '#/features/providers/model/plugin-types';

/** Adds to a configuration what the user has typed. */
export type WithTyped = (config: McpServerConfig) => McpServerConfig;

const findApp = (saved: readonly McpServerConfig[], app: PluginApp) =>
  saved.find((config) => isPluginAppConfig(config, app));

const isSame = (one: McpServerConfig, other: McpServerConfig): boolean =>
  JSON.stringify(normalizeMcpConfig(one)) === JSON.stringify(normalizeMcpConfig(other));

/** Whether the app is there, with all that the user has typed. */
export function isAppSaved(
  saved: readonly McpServerConfig[],
  app: PluginApp,
  withTyped: WithTyped,
): boolean {
  const config = findApp(saved, app);
  return config !== undefined && isSame(withTyped(config), config);
}

/** Saves the app once: as a server of its own, as a service of its group's, or over what is there of it. */
export async function saveApp(
  store: McpServerStore,
  app: PluginApp,
  withTyped: WithTyped,
): Promise<void> {
  const saved = await store.read();
  if (isAppSaved(saved, app, withTyped)) return;
  const config = withTyped(findApp(saved, app) ?? pluginAppConfig(app, saved));
  const record = saved.find(({ id }) => id === config.id) ?? null;
  await mcpServerSaving().save(store, config, record);
}
