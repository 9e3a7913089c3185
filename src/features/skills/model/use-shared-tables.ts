/*
 * Loads the shared tables of one server through a cached query and offers their removal. The query
 * key joins the user's scope with the server id, and a removal edits the cached list under that
 * same key. Removal runs in a fixed order: question, server call, cached list, then a fresh read.
 * The table name serves as identity throughout, for the request, the busy mark and the filter.
 */
import { useQuery } from '@tanstack/react-query';
import type { SharedTable } from '#/contracts/hosts/shared-tables';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { putAnswer } from '#/shared/lib/query-client';
import { READ_ANEW } from '#/shared/lib/query-states';
import { useChange } from '#/shared/lib/use-change';

/** The tables of a server: the same on the pages of all its agents. */
export function useSharedTables(serverId: string, enabled: boolean) {
  const { t } = useText();
  const { listSharedTables, deleteSharedTable } = useMobileWorkspaceActions();
  const queryKey = queryKeys.sharedTables(useQueryScope(), serverId);
  const tables = useQuery({
    queryKey,
    queryFn: () => listSharedTables(serverId),
    enabled,
    ...READ_ANEW,
  });
  const { run, isBusyWith } = useChange();
  return {
    tables,
    isBusyWith,
    async remove({ name }: SharedTable): Promise<void> {
      const isSure = await askFirst({
        title: t('mobile.agent.tables.deleteTitle', { name }),
        body: t('mobile.agent.tables.deleteBody'),
        yes: t('common.delete'),
        no: t('mobile.agent.tables.keep'),
      });
      if (!isSure) return;
      // An unloaded list stays undefined here, so a removal never puts an empty list where nothing
      // was read.
      const others = (list: SharedTable[] | undefined) => list?.filter((one) => one.name !== name);
      await run(
        async () => {
          await deleteSharedTable(name, serverId);
          await putAnswer<SharedTable[]>(queryKey, others);
        },
        {
          failed: 'mobile.agent.tables.deleteFailedBody',
          alert: 'mobile.agent.tables.deleteFailed',
          about: name,
          // Judges by a fresh read. Without throwOnError a failed refetch would resolve with the
          // older data, and the answer would rest on a stale list.
          isGone: async () => {
            const { data = [] } = await tables.refetch({ throwOnError: true });
            return !data.some((one) => one.name === name);
          },
        },
      );
      // Whatever came of it, the list is the server's.
      void tables.refetch();
    },
  };
}
