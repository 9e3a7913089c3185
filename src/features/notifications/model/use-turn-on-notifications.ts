import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useChange } from '#/shared/lib/use-change';
import { LEVEL_FAILURE } from './use-notification-levels';

/** Turns the notifications of agents on again that were off for everyone. */
export function useTurnOnNotifications(serverId: string) {
  const isOnline = useServerOnline(serverId);
  const { updateAgent } = useMobileWorkspaceActions();
  const ask = useAskServer();
  const { run, isBusy } = useChange();
  return {
    canTurnOn: isOnline && !isBusy,
    turnOn: (agentId: string) =>
      run(() => updateAgent({ agentId, notifications: true }, serverId), {
        ...LEVEL_FAILURE,
        hasHappened: async () =>
          (await ask.agents(serverId)).some(
            ({ id, notifications }) => id === agentId && notifications !== false,
          ),
      }),
  };
}
