/*
 * Switches an agent's notifications back on through its server, and tells whether a change can be
 * started now. One busy state covers all agents of the hook, so a running change makes `canTurnOn`
 * false for each of them.
 */
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useChange } from '#/shared/lib/use-change';
import { LEVEL_FAILURE } from './use-notification-levels';

export type TurnOnNotifications = {
  canTurnOn: boolean;
  turnOn(agentId: string): Promise<boolean>;
};

/** Turns the notifications of agents on again that were off for everyone, one agent at a time. */
export function useTurnOnNotifications(serverId: string): TurnOnNotifications {
  const isOnline = useServerOnline(serverId);
  const { updateAgent } = useMobileWorkspaceActions();
  const ask = useAskServer();
  const { run, isBusy } = useChange();
  return {
    canTurnOn: isOnline && !isBusy,
    turnOn: (agentId) =>
      run(() => updateAgent({ agentId, notifications: true }, serverId), {
        ...LEVEL_FAILURE,
        // Looks the agent up in the server's own list: an absent `notifications` counts as on, and
        // an agent that is not in the list as not changed.
        hasHappened: async () =>
          (await ask.agents(serverId)).some(
            ({ id, notifications }) => id === agentId && notifications !== false,
          ),
      }),
  };
}
