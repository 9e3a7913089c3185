/*
 * Lists the tables that a server's agents share, and lets a user with the right to manage them
 * delete one. The screen settles the right and the connection, then hands the result of the tables
 * hook down to the list. The list does no reading of its own, so the skills screen can show it in
 * a tab with a read that it owns. A delete travels from a row through one callback to the hook's
 * remove.
 */
import { memo } from 'react';
import type { SharedTable } from '#/contracts/hosts/shared-tables';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage } from '#/features/agents/model/use-agent-page';
import { ReadSection } from '#/features/pages/components/read-section';
import { adminRefusal } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { Footnote, List } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useSharedTables } from '../model/use-shared-tables';

/** The tables that the agents of a server share, opened from one of them. */
export function AgentTablesScreen() {
  const { t } = useText();
  const { serverId, host, available } = useAgentPage();
  const { canManageSharedTables: allowed } = useServerChecks(serverId, 'canManageSharedTables');
  // The right counts as much as the connection: the hook gets false if either is missing, even
  // though the list below is left out without the right anyway.
  const shared = useSharedTables(serverId, available && allowed);
  return (
    <AgentPageScreen
      title={t('mobile.agent.tables.title')}
      allowed={allowed}
      texts={{
        away: 'mobile.agent.tables.reconnect',
        stale: 'mobile.computer.settings.offline',
        refused: adminRefusal(host?.role, 'mobile.agent.tables.unsupported'),
      }}
      onRefresh={shared.tables.refetch}
    >
      {allowed && <AgentSharedTables serverId={serverId} available={available} shared={shared} />}
    </AgentPageScreen>
  );
}

type Props = {
  serverId: string;
  /** The server can be asked now. */
  available: boolean;
  /**
   * Handed in by the caller, so that its pull to refresh refetches the same read that the list
   * shows.
   */
  shared: ReturnType<typeof useSharedTables>;
};

export function AgentSharedTables({ serverId, available, shared }: Props) {
  const { t } = useText();
  const { tables, isBusyWith } = shared;
  // The rows are memoised, and a handler with a new identity on each render would make all of them
  // render again.
  const remove = useLatestCallback(shared.remove);
  return (
    <ReadSection read={tables} available={available} failed="mobile.agent.tables.failed">
      {(list) => (
        <>
          {list.length === 0 ? (
            <EmptyState glyph={GLYPHS.database} title={t('mobile.agent.tables.empty')} />
          ) : (
            <List grouped>
              {list.map((table) => (
                <SharedTableRow
                  key={table.name}
                  serverId={serverId}
                  table={table}
                  disabled={!available || isBusyWith(table.name)}
                  onDelete={remove}
                />
              ))}
            </List>
          )}
          <Footnote>{t('mobile.agent.tables.note')}</Footnote>
        </>
      )}
    </ReadSection>
  );
}

type RowProps = {
  serverId: string;
  table: SharedTable;
  disabled: boolean;
  onDelete: (table: SharedTable) => void;
};

const SharedTableRow = memo(function SharedTableRow({
  serverId,
  table,
  disabled,
  onDelete,
}: RowProps) {
  const { t } = useText();
  const { name, ownerAgentId, rowCount } = table;
  // Two servers may have an agent of the same id, so both parts have to match. Selecting the bare
  // name gives a string, which compares equal while the name stays the same, where a new object
  // would not. It is undefined when the workspace has no such agent.
  const keeper = useMobileWorkspaceSelector(
    ({ agents }) =>
      agents.find((agent) => agent.id === ownerAgentId && agent.serverId === serverId)?.name,
  );
  // Null means that the records were not counted, which is not the same as none: a count of 0
  // still takes the second text.
  const records =
    rowCount === null
      ? t('mobile.agent.tables.notCounted')
      : t('mobile.agent.tables.records', { count: rowCount });
  // For a table with a null owner no keeper is found, so this holds the text for a deleted agent.
  // The subtitle therefore has to test ownerAgentId for null before it uses this value.
  const keptBy = keeper
    ? t('mobile.agent.tables.keptBy', { name: keeper })
    : t('mobile.agent.tables.keptByDeleted');
  return (
    <ControlRow
      title={name}
      subtitle={`${records} · ${ownerAgentId === null ? t('mobile.agent.tables.madeOutside') : keptBy}`}
      leading={<IconTile glyph={GLYPHS.database} />}
      trailing={
        <IconButton
          glyph={GLYPHS.trash3}
          variant="plain"
          tone="bad"
          label={t('mobile.agent.tables.deleteNamed', { name })}
          disabled={disabled}
          onPress={() => onDelete(table)}
        />
      }
    />
  );
});
