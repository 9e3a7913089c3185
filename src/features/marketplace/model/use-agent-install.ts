import { useState } from 'react';
import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { phoneLocale } from '#/platform/phone-locale';
import { random } from '#/platform/random';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { isAnswer } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { isOutdated } from './install-rules';
import { useAgentArrival } from './use-agent-arrival';

type Options = {
  serverId: string;
  detail: MarketplaceAgentDetail;
  /** This very version, and not the latest. */
  pinned: boolean;
  /** The agent that was made from it before: it is brought up to date. */
  installed: WorkspaceAgent | undefined;
};

/**
 * The idempotency keys of presses that no server has answered, by what was to be installed where. The next press for
 * the same sends the same key, also from a page that was opened anew. Later on, the agent shows whether it was added.
 */
const openReceipts = new Map<string, { id: string; endsAt: number }>();

/** Adds an agent of the marketplace to a server, once, or gives the one that is there the offered version. */
export function useAgentInstall({ serverId, detail, pinned, installed }: Options) {
  const { installMarketplaceAgent } = useMobileWorkspaceActions();
  const ask = useAskServer();
  const showArrival = useAgentArrival();
  const { run, isBusy, isBusyWith, error } = useChange();
  const [addedId, setAddedId] = useState<string | null>(null);
  const { id: listingId, versionId } = detail;
  const action = installed ? 'update' : 'install';
  const wish = [serverId, listingId, versionId, installed?.id].join(' ');

  return {
    /** The agent that was added here. */
    addedId,
    isBusy,
    isUpdating: isBusyWith('update'),
    error,
    async install(): Promise<void> {
      haptics.impact('light');
      let agentId: string | undefined;
      const earlier = openReceipts.get(wish);
      const receiptId = earlier && Date.now() < earlier.endsAt ? earlier.id : random.uuid();
      const input = {
        listingId,
        timezone: phoneLocale.timeZone(),
        receiptId,
        ...(pinned && { versionId }),
        ...(installed && { agentId: installed.id }),
      };
      const add = async () => {
        openReceipts.set(wish, { id: receiptId, endsAt: Date.now() + LONG_WORK_MS });
        try {
          const { id } = await mobileAnalytics.operation(
            'marketplace_action',
            { entity: 'agent', action },
            () => installMarketplaceAgent(input, serverId),
          );
          agentId = id;
        } catch (error) {
          if (isAnswer(error)) openReceipts.delete(wish);
          throw error;
        }
      };
      const isDone = await run(add, {
        about: action,
        failed: installed
          ? 'mobile.server.acpRegistry.updateFailed'
          : 'mobile.marketplace.installFailed',
        answerMs: LONG_WORK_MS,
        async hasHappened() {
          const agent = (await ask.agents(serverId)).find(
            ({ id, marketplaceSource }) =>
              marketplaceSource?.listingId === listingId && (!installed || id === installed.id),
          );
          if (!agent || (installed && isOutdated(agent, detail, pinned))) return false;
          agentId = agent.id;
          return true;
        },
      });
      if (!isDone || agentId === undefined) return;
      openReceipts.delete(wish);
      setAddedId(agentId);
      showArrival(serverId, (agent) => agent.id === agentId && !isOutdated(agent, detail, pinned));
    },
  };
}
