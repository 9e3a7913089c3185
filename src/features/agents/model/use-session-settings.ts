import { useQuery } from '@tanstack/react-query';
import type {
  AgentSessionSettings,
  SessionSettingValue,
} from '#/contracts/agents/agent-session-settings';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { putAnswer } from '#/shared/lib/query-client';
import { READ_ANEW } from '#/shared/lib/query-states';
import { useChange } from '#/shared/lib/use-change';

/** What a user has set. The ids are the provider's: one may be called like a member of every object. */
export const overrideOf = (
  overrides: AgentSessionSettings['overrides'],
  id: string,
): SessionSettingValue | undefined => (Object.hasOwn(overrides, id) ? overrides[id] : undefined);

/** What the agent's provider lets people set. Another model may offer something else. */
export function useSessionSettings(agent: WorkspaceAgent, available: boolean) {
  const { id: agentId, serverId, provider = '', model = '' } = agent;
  const actions = useMobileWorkspaceActions();
  const queryKey = queryKeys.agentSessionSettings(
    useQueryScope(),
    serverId,
    agentId,
    provider,
    model,
  );
  const read = useQuery({
    queryKey,
    queryFn: () => actions.loadAgentSessionSettings(agentId, serverId),
    enabled: available,
    ...READ_ANEW,
  });
  const { run, isBusy } = useChange();
  return {
    settings: read.data ?? null,
    isLoading: read.isLoading,
    isError: read.isError,
    isBusy,
    /** Without a value, the setting goes back to the provider's own. */
    save: (settingId: string, value?: SessionSettingValue) =>
      run(
        () =>
          putAnswer(
            queryKey,
            value === undefined
              ? actions.resetAgentSessionSetting({ agentId, settingId }, serverId)
              : actions.setAgentSessionSetting({ agentId, settingId, value }, serverId),
          ),
        {
          failed: 'mobile.agent.session.failed',
          alert: 'mobile.agent.session.failed',
          async hasHappened() {
            const { data } = await read.refetch({ throwOnError: true });
            return data ? overrideOf(data.overrides, settingId) === value : false;
          },
        },
      ),
  };
}
