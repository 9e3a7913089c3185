import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { currentText } from '#/i18n/text-bundle';
import { WithheldRequestError } from '#/shared/lib/request-fate';
import { mcpConfigWithChanges } from './mcp-server-draft';

/** The MCP servers that a server has. */
export type McpServerStore = {
  read(): Promise<readonly McpServerConfig[]>;
  /** Gives the whole new list. */
  save(config: McpServerConfig): Promise<readonly McpServerConfig[]>;
};

/**
 * Saves what one form holds of an MCP server. A new one gets its id from the server, and is known by its name
 * until then.
 */
export function mcpServerSaving() {
  /** What was there before this form sent anything; null until then. */
  let others: ReadonlySet<string> | null = null;

  const ownIn = (
    list: readonly McpServerConfig[],
    name: string,
    record: McpServerConfig | null,
  ): McpServerConfig | null => {
    const isNew = (id: string) => others !== null && !others.has(id);
    const isOwn = ({ id, name: other }: McpServerConfig) =>
      record ? id === record.id : isNew(id) && other.toLowerCase() === name.toLowerCase();
    return list.find(isOwn) ?? null;
  };
  return {
    /** Also tells of a new one: should the answer come late, the next press changes that one. */
    async save(
      store: McpServerStore,
      config: McpServerConfig,
      record: McpServerConfig | null,
    ): Promise<McpServerConfig | null> {
      const before = await store.read();
      others ??= new Set(before.map(({ id }) => id));
      if (!record) return ownIn(await store.save(config), config.name, null);
      const current = before.find(({ id }) => id === record.id);
      // Saved once more, it would be back for all who wanted it gone.
      if (!current) throw new WithheldRequestError(currentText().t('mobile.server.mcp.gone'));
      const next = mcpConfigWithChanges(current, record, config);
      return ownIn(await store.save(next), next.name, record);
    },

    find: async (
      store: McpServerStore,
      { name }: McpServerConfig,
      record: McpServerConfig | null,
    ): Promise<McpServerConfig | null> => ownIn(await store.read(), name, record),
  };
}
