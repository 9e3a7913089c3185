import { useState } from 'react';
import { errorReference } from '#/base/error-reference';
import type { HostUpdateStatus, UpdateRestartMode } from '#/contracts/hosts/host-update';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import { haptics } from '#/shared/lib/haptics';
import { lastError } from '#/shared/lib/last-error';
import { requestFate } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { useSetting } from '#/shared/lib/use-setting';
import { hasChecked, hasStarted, type ServerUpdate } from './server-update';
import type { useServerUpdate } from './use-server-update';

const FAILURE = {
  failed: 'mobile.server.update.actionFailed',
  page: 'mobile.server.route.updates',
} as const;

export type UpdateActions = ReturnType<typeof useUpdateActions>;

/** What can be asked of a server about its updates: one thing at a time. */
export function useUpdateActions(
  serverId: string,
  { query, show }: Pick<ReturnType<typeof useServerUpdate>, 'query' | 'show'>,
) {
  const actions = useMobileWorkspaceActions();
  const workspace = useMobileWorkspaceReader();
  const change = useChange();
  const [isChecking, setChecking] = useState(false);
  /** When the one came that was shown as the server was told to restart at once. */
  const [lastReading, setLastReading] = useState<number | null>(null);

  const readAgain = async () => (await query.refetch({ throwOnError: true })).data;
  const run = (
    send: () => Promise<Partial<ServerUpdate> | null>,
    isSo: (latest: ServerUpdate) => boolean,
  ) =>
    change.run(
      async () => {
        const answer = await send();
        if (answer) await show(answer);
      },
      {
        ...FAILURE,
        async hasHappened() {
          const latest = await readAgain();
          return latest !== undefined && isSo(latest);
        },
      },
    );
  const setting = useSetting(
    query.data?.status,
    async (settings) => show({ status: await actions.setServerUpdateSettings(settings, serverId) }),
    {
      ...FAILURE,
      read: async () => (await readAgain())?.status,
    },
  );

  return {
    isBusy: change.isBusy || setting.isBusy,
    isChecking,
    error: lastError(change, setting),
    /** It was told to restart at once, and has not been heard of since. */
    isLeaving: lastReading === query.dataUpdatedAt,
    settings: setting.value,
    set(settings: Partial<HostUpdateStatus>) {
      haptics.selection();
      void setting.set(settings);
    },
    async check(isReadOnly: boolean): Promise<void> {
      const access = workspace().serverUpdateAccess(serverId);
      if (!access) return;
      setChecking(true);
      const before = query.data;
      await run(
        async () =>
          isReadOnly
            ? { release: await actions.checkServerRelease(serverId) }
            : { status: await actions.checkServerUpdate(serverId, access) },
        (latest) => hasChecked(before, latest, isReadOnly),
      );
      setChecking(false);
    },
    start(before: HostUpdateStatus, asked: UpdateRestartMode) {
      // The user may have taken a while to answer, and have lost a right meanwhile.
      const access = workspace().serverUpdateAccess(serverId);
      if (!access) return;
      const mode = access === 'admin' ? asked : 'when-idle';
      void run(
        async () => {
          if (mode === 'now') setLastReading(query.dataUpdatedAt);
          try {
            return { status: await actions.startServerUpdate(serverId, access, mode) };
          } catch (error) {
            // A server that restarts at once may go before it has answered: the next reading tells how it went.
            if (mode === 'now' && isLoss(error)) return null;
            setLastReading(null);
            throw error;
          }
        },
        ({ status }) => hasStarted(before, status, mode),
      );
    },
    cancel() {
      void run(
        async () => ({ status: await actions.cancelServerUpdate(serverId) }),
        ({ status }) => status.restart === null,
      );
    },
  };
}

/** No answer came, not even one that tells of a failure. */
const isLoss = (error: unknown): boolean =>
  requestFate(error) === 'unknown' && !errorReference(error)?.startsWith('http/');
