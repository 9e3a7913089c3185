/*
 * Draws the small rows between the messages of a channel: what an agent is doing, who work went
 * to, a plan and a train of thought. These functions keep no state; they turn a row into texts and
 * one of the states 'running', 'done' or 'failed' for ToolStep, or into a marker line for routing.
 * Names of agents are looked up in agentsById as it is now.
 */
import { MarkerLine } from '#/features/chat/components/marker-line';

import type {
  ChatPlanRow,
  ChatRoutingRow,
  ChatThinkingRow,
} from '#/features/message-content/model/chat-rows';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { useText } from '#/i18n/text-bundle';
import { ToolStep } from '#/ui/blocks/chat-blocks';
import { Text } from '#/ui/primitives/text';
import type { ChannelAgentActivity, ChannelRowContext } from '../model/channel-types';

type AgentsById = ChannelRowContext['agentsById'];

/**
 * Text keys by the reason for waiting. ActivityRow takes 'other' when no reason is given.
 */
const WAITING = {
  approval: 'mobile.chat.activity.waitingForApproval',
  takeover: 'mobile.chat.activity.waitingForBrowser',
  question: 'mobile.chat.activity.waitingForAnswer',
  other: 'mobile.chat.activity.waitingOnDesktop',
} as const;

/** What one agent does now. */
export function ActivityRow({
  activity: { agentId, phase, reason },
  agentsById,
}: {
  activity: ChannelAgentActivity;
  agentsById: AgentsById;
}) {
  const { t } = useText();
  const isWaiting = phase === 'waiting';
  // Phases other than 'responding' count as thinking. This goes unused while the agent waits.
  const working =
    phase === 'responding' ? 'mobile.chat.activity.responding' : 'mobile.chat.activity.thinking';
  // A waiting agent is drawn as 'done', because it makes no progress until somebody acts.
  return (
    <ToolStep
      title={agentsById.get(agentId)?.name ?? t('mobile.chat.exchange.unknownAgent')}
      detail={t(isWaiting ? WAITING[reason ?? 'other'] : working)}
      state={isWaiting ? 'done' : 'running'}
    />
  );
}

/** Who work went to. */
export function RoutingRow({
  event: { action, agentId, agentName },
  agentsById,
}: Pick<ChatRoutingRow, 'event'> & { agentsById: AgentsById }) {
  const { t } = useText();
  const label = t(
    action === 'assigned'
      ? 'mobile.chat.exchange.assignedTo'
      : 'mobile.chat.exchange.continuingWith',
  );
  // Without an id, the name in the event is all there is. With one, the current name counts, so a
  // renamed agent appears under its new name, and one that is gone as unavailable.
  const known = agentId === null ? agentName : agentsById.get(agentId)?.name;
  const name = known ?? t('mobile.chat.exchange.unavailableAgent');
  return (
    <MarkerLine label={`${label} ${name}`}>
      <Text variant="meta" tone="text3">
        {label}
      </Text>
      <Text variant="meta" tone="text2" weight="600" numberOfLines={1}>
        {name}
      </Text>
    </MarkerLine>
  );
}

type PlanProps = { plan: ChatPlanRow; isStreaming: boolean };

export function PlanRow({ plan: { heading, steps, stopped }, isStreaming }: PlanProps) {
  const { t } = useText();
  const done = steps.filter(({ state }) => state === 'done').length;
  // A channel's plans do not say which step is the current one.
  const isActive = steps.some(({ state }) => state === 'active') || isStreaming;
  // `stopped` goes first, so a stopped plan is 'failed' even while its message streams. With three
  // steps of which two are done, the summary gets done 2 and total 3.
  return (
    <ToolStep
      title={heading ?? t('mobile.chat.plan.title')}
      detail={
        stopped
          ? t('mobile.chat.plan.stopped')
          : t('mobile.chat.plan.summary', { done, total: steps.length })
      }
      state={stopped ? 'failed' : isActive ? 'running' : 'done'}
    />
  );
}

/**
 * The detail previews the newest step, or an empty text if there is none yet. The number of steps
 * appears once streaming has ended.
 */
export function ThinkingRow({ row: { steps, streaming } }: { row: ChatThinkingRow }) {
  const { t } = useText();
  return (
    <ToolStep
      title={
        streaming
          ? t('mobile.chat.activity.thinking')
          : t('mobile.chat.thinking.steps', { count: steps.length })
      }
      detail={markdownPreviewText(steps.at(-1)?.text ?? '')}
      state={streaming ? 'running' : 'done'}
    />
  );
}
