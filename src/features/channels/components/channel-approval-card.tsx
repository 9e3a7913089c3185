/*
 * Joins one pending approval to the context of its channel row and hands both to the shared
 * `ChatApprovalCard`. The decision goes back through `respondToApproval` of that context, together
 * with the approval that it answers.
 */
import { memo } from 'react';
import { ChatApprovalCard } from '#/features/requests/components/chat-approval-card';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import { useText } from '#/i18n/text-bundle';
import { useCardPlaces } from '../model/channel-row-store';
import type { ChannelRowContext } from '../model/channel-types';

type Props = { approval: PendingApproval; context: ChannelRowContext };

/** What one agent of a channel wants to be allowed. */
export const ChannelApprovalCard = memo(function ChannelApprovalCard({ approval, context }: Props) {
  const { t } = useText();
  const { agentsById, serverId, serverName, online, respondToApproval } = context;
  // An answer takes both a server that is online and an agent that is not view-only. Just the
  // second case brings a notice from here.
  const isViewOnly = useAgentViewOnly(serverId, approval.agentId);
  // The agent may be missing from the map, and the card then shows a general name.
  const name = agentsById.get(approval.agentId)?.name ?? t('mobile.chat.exchange.unknownAgent');
  return (
    <ChatApprovalCard
      approval={approval}
      agentName={name}
      showAgentName
      serverName={serverName}
      canAnswer={online && !isViewOnly}
      notice={isViewOnly ? t('mobile.chat.approval.viewOnly', { name }) : undefined}
      place={useCardPlaces()}
      respond={(decision) => respondToApproval(approval, decision)}
    />
  );
});
