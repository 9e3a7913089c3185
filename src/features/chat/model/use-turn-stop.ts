/*
 * Offers a stop function while a turn is active and remembers which turn is being stopped. A
 * failed request is reported only if the conversation store still shows that turn as active and
 * the account has not gone meanwhile.
 */
import { useState } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { watchAccount } from '#/shared/lib/watch-account';
import { withinTime } from '#/shared/lib/within-time';
import type { useFailureNote } from './use-failure-note';

/** Stops the agent's turn. Nothing to stop while there is none. */
export function useTurnStop(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  activeTurnId: string | null,
  failure: Pick<ReturnType<typeof useFailureNote>, 'clear' | 'fail'>,
): { stop?: () => Promise<void>; isStopping: boolean } {
  const { conversationStore, interruptTurn } = useMobileWorkspaceActions();
  const { t } = useText();
  // An id rather than a flag: after a stop of t1, isStopping turns false by itself once t2 is
  // active. Success doesn't clear it, so the stop counts as under way until the turn itself ends.
  const [stoppingId, setStoppingId] = useState<string | null>(null);
  if (activeTurnId === null) return { isStopping: false };
  return {
    isStopping: stoppingId === activeTurnId,
    async stop() {
      setStoppingId(activeTurnId);
      failure.clear();
      haptics.impact('light');
      const account = watchAccount();
      try {
        await withinTime(interruptTurn(agentId, activeTurnId, serverId));
      } catch (error) {
        // Clears only its own mark, since another turn may be the one being stopped by now.
        setStoppingId((id) => (id === activeTurnId ? null : id));
        // Only the answer got lost.
        const hasStopped = conversationStore(serverId).get(agentId)?.activeTurnId !== activeTurnId;
        if (hasStopped || account.hasGone()) return;
        failure.fail(error, t('mobile.chat.composer.stopFailed'), { turnId: activeTurnId });
      } finally {
        // Runs on the early return as well, so the watch ends on each path.
        account.stop();
      }
    },
  };
}
