import { notifyManager, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import type {
  ConversationMessage,
  ConversationSnapshot,
} from '#/contracts/conversation/conversation-messages';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useConversation } from '#/features/workspace/model/conversations/use-conversation';
import { useTurnStepLines } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { type ThinkingStep, turnThinkingSteps, turnTimes } from './turn-steps';

const NO_MESSAGES: readonly ConversationMessage[] = [];

export type TurnAddress = {
  serverId: string;
  agentId: string;
  /** Of a thread beside the chat. */
  taskId?: string;
  turnId: string;
};

export type TurnTimeline = {
  /** The chat or thread with the turn has been opened: else nobody knows what the agent did. */
  isKnown: boolean;
  steps: readonly ThinkingStep[];
  /** The agent is still at it. */
  isLive: boolean;
  /** How long it has taken so far, or took; null when no message tells. */
  seconds: number | null;
};

/** How one turn of an agent goes, or went. */
export function useTurnTimeline(address: TurnAddress): TurnTimeline {
  const { serverId, turnId } = address;
  const { isKnown, messages, activeTurnId } = useTurnSource(address);
  const stepLines = useTurnStepLines(serverId).get(turnId);
  const isLive = activeTurnId === turnId;
  const now = useTickingClock(isLive);
  const times = turnTimes(messages, turnId);
  return {
    isKnown,
    steps: turnThinkingSteps(messages, turnId, stepLines),
    isLive,
    seconds:
      times && Math.max(0, Math.round(((isLive ? now : times.endedAt) - times.startedAt) / 1000)),
  };
}

/** What the chat or the thread holds that the turn was opened from. Nothing is fetched for it. */
function useTurnSource({ serverId, agentId, taskId }: TurnAddress) {
  const scope = useQueryScope();
  const chat = useConversation(serverId, agentId);
  const thread = useCached<ConversationSnapshot>(
    queryKeys.agentTaskConversation(scope, serverId, taskId ?? ''),
  );
  const list = useCached<AgentTasksSnapshot>(queryKeys.agentTasks(scope, serverId, agentId));
  const source =
    taskId === undefined
      ? chat
      : {
          messages: thread?.messages,
          activeTurnId: list?.tasks.find(({ id }) => id === taskId)?.activeTurnId,
        };
  return {
    isKnown: source?.messages !== undefined,
    messages: source?.messages ?? NO_MESSAGES,
    activeTurnId: source?.activeTurnId ?? null,
  };
}

/** What another screen has fetched, as it stands now. */
function useCached<Data>(queryKey: QueryKey): Data | undefined {
  const queryClient = useQueryClient();
  const subscribe = useCallback(
    // The cache also tells of what a screen asks for while it is being drawn.
    (tell: () => void) => queryClient.getQueryCache().subscribe(notifyManager.batchCalls(tell)),
    [queryClient],
  );
  return useSyncExternalStore(subscribe, () => queryClient.getQueryData<Data>(queryKey));
}

function useTickingClock(isTicking: boolean): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!isTicking) return undefined;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isTicking]);
  return now;
}
