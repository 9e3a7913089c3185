import { useState } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { haptics } from '#/shared/lib/haptics';

/** Stops the agent's turn. Nothing to stop while there is none. */
export function useTurnStop(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  activeTurnId: string | null,
  fail: (error: unknown) => void,
): { stop?: () => Promise<void>; isStopping: boolean } {
  const { interruptTurn } = useMobileWorkspaceActions();
  const [stoppingId, setStoppingId] = useState<string | null>(null);
  if (activeTurnId === null) return { isStopping: false };
  return {
    isStopping: stoppingId === activeTurnId,
    async stop() {
      setStoppingId(activeTurnId);
      haptics.impact('light');
      try {
        await interruptTurn(agentId, activeTurnId, serverId);
      } catch (error) {
        setStoppingId((id) => (id === activeTurnId ? null : id));
        fail(error);
      }
    },
  };
}
