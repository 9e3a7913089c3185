import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { putAnswer } from '#/shared/lib/query-client';
import { type ServerUpdate, updateRunning } from './server-update';

const BUSY_POLL_MS = 1000;
const POLL_MS = 15_000;

const pollDelay = (update: ServerUpdate | undefined): number =>
  update && (updateRunning(update.status) || update.release?.phase === 'checking')
    ? BUSY_POLL_MS
    : POLL_MS;

/** The software of a server. With `poll`, it is followed for as long as the caller is shown. */
export function useServerUpdate(serverId: string, { poll }: { poll: boolean }) {
  const { loadServerUpdate, loadServerRelease } = useMobileWorkspaceActions();
  const access = useMobileWorkspaceSelector((workspace) => workspace.serverUpdateAccess(serverId));
  const hasRelease = useMobileWorkspaceSelector((workspace) =>
    workspace.canReadServerRelease(serverId),
  );
  const queryKey = queryKeys.serverUpdate(useQueryScope(), serverId);
  const query = useQuery({
    queryKey,
    async queryFn(): Promise<ServerUpdate> {
      if (!access) throw new Error('No update access.');
      const [status, release] = await Promise.all([
        loadServerUpdate(serverId, access),
        hasRelease ? loadServerRelease(serverId) : null,
      ]);
      return { status, release };
    },
    enabled: access !== null,
    retry: false,
    staleTime: 0,
    refetchInterval: poll && (({ state }) => pollDelay(state.data)),
  });
  return {
    /** As whom the user may update the server now; null while it is away. */
    access,
    query,
    /** Puts what the server has answered to an action where all pages read it. */
    show: (answer: Partial<ServerUpdate>) =>
      putAnswer<ServerUpdate>(queryKey, (held) => {
        if (held) return { ...held, ...answer };
        return answer.status && { status: answer.status, release: null };
      }),
  };
}
