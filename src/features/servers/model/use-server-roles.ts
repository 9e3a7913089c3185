import { useQuery } from '@tanstack/react-query';
import { useShallow } from 'zustand/react/shallow';
import type { AgentAccessSnapshot } from '#/contracts/agents/agent-access';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { putAnswer, queryClient } from '#/shared/lib/query-client';
import { RefusedRequestError, requestFate } from '#/shared/lib/request-fate';
import { type AccessEdit, editedAccess, holdsEdit } from './server-roles';

export type ServerRoles = ReturnType<typeof useServerRoles>;

/**
 * What members may do with the agents of a server, for its owners and admins. The server keeps it as one record,
 * and refuses a change of one that somebody else has changed since.
 */
export function useServerRoles(serverId: string) {
  const { loadServerRoles, setServerRoles } = useMobileWorkspaceActions();
  const available = useMobileWorkspaceSelector((workspace) =>
    workspace.canManageServerRoles(serverId),
  );
  const agents = useMobileWorkspaceSelector(
    useShallow((workspace) => workspace.agents.filter((agent) => agent.serverId === serverId)),
  );
  const queryKey = queryKeys.serverRoles(useQueryScope(), serverId);
  const query = useQuery({
    queryKey,
    queryFn: () => loadServerRoles(serverId),
    enabled: available,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });

  const readAgain = async () => (await query.refetch({ throwOnError: true })).data;

  /** Gives what the server has now, which `show` then puts where all pages read it. */
  const send = async (edit: AccessEdit): Promise<AgentAccessSnapshot> => {
    // Not what the page was drawn with: it may have looked since what became of an earlier press.
    const held = queryClient.getQueryData<AgentAccessSnapshot>(queryKey);
    const change = held && editedAccess(held, edit);
    if (!change) throw new Error('The access is not known yet.');
    try {
      return await setServerRoles(change, serverId);
    } catch (error) {
      const latest = query.refetch();
      if (requestFate(error) !== 'refused') throw error;
      const { data } = await latest;
      if (!data || data.revision <= change.revision) throw error;
      throw new RefusedRequestError(currentText().t('mobile.server.roles.changed'));
    }
  };
  const show = (answer: AgentAccessSnapshot) =>
    // Somebody else's change may have been told already.
    putAnswer<AgentAccessSnapshot>(queryKey, (held) =>
      held && held.revision > answer.revision ? held : answer,
    );

  return {
    /** The server can be asked now. */
    available,
    query,
    everyone: query.data?.everyone,
    list: query.data?.roles,
    agents,
    send,
    show,
    async save(edit: AccessEdit): Promise<AgentAccessSnapshot> {
      const answer = await send(edit);
      await show(answer);
      return answer;
    },
    readAgain,
    /** For `useChange`: the change is there, only its answer got lost. */
    async hasHappened(edit: AccessEdit): Promise<boolean> {
      const latest = await readAgain();
      return latest !== undefined && holdsEdit(latest, edit);
    },
  };
}
