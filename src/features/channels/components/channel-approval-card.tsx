import { memo } from 'react';
import { ChatApprovalCard } from '#/features/requests/components/chat-approval-card';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { useCardPlaces } from '../model/channel-row-store';
import type { ChannelRowContext } from '../model/channel-types';

type Props = { approval: PendingApproval; context: ChannelRowContext };

/** What one agent of a channel wants to be allowed. */
export const ChannelApprovalCard = memo(function ChannelApprovalCard({ approval, context }: Props) {
  const { t } = useText();
  const { agentsById, serverName, online, respondToApproval } = context;
  return (
    <ChatApprovalCard
      approval={approval}
      agentName={agentsById.get(approval.agentId)?.name ?? t('mobile.chat.exchange.unknownAgent')}
      showAgentName
      serverName={serverName}
      canAnswer={online}
      place={useCardPlaces()}
      respond={(decision) => respondToApproval(approval, decision)}
    />
  );
});
