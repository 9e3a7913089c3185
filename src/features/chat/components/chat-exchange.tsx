import { memo, useState } from 'react';
import type { ConversationExchange } from '#/contracts/conversation/conversation-messages';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { ChatExchangeGroupRow, ChatExchangeRow, ChatRowShared } from '../model/chat-types';
import { MarkerLine } from './marker-line';

const THUMBNAIL = 22;
const CHEVRON = 14;
const MOST_THUMBNAILS = 3;

type AgentsById = ChatRowShared['agentsById'];

/** The agents at the other end. */
const otherAgentIds = ({ direction, senderAgentId, recipientAgentIds }: ConversationExchange) =>
  direction === 'incoming' ? [senderAgentId] : recipientAgentIds;

function titleKey({ direction, expectsReply }: ConversationExchange) {
  if (expectsReply === false) {
    return direction === 'incoming'
      ? 'mobile.chat.exchange.updateFrom'
      : 'mobile.chat.exchange.informed';
  }
  return direction === 'incoming'
    ? 'mobile.chat.exchange.messageFrom'
    : 'mobile.chat.exchange.messaged';
}

const Title = ({ children }: { children: string }) => (
  <Text variant="small" tone="text3">
    {children}
  </Text>
);

/** That this agent wrote to others, or one of them to it. */
export const ChatExchangeMarker = memo(function ChatExchangeMarker({
  message,
  agentsById,
}: {
  message: ChatExchangeRow;
  agentsById: AgentsById;
}) {
  const { t } = useText();
  const [isOpen, setIsOpen] = useState(false);
  const title = t(titleKey(message.exchange));
  const ids = otherAgentIds(message.exchange);
  const badges = ids.map((id, position) => (
    <AgentBadge key={position} agent={agentsById.get(id)} />
  ));
  if (ids.length <= 1) {
    return (
      <MarkerLine>
        <Title>{title}</Title>
        {badges}
      </MarkerLine>
    );
  }
  const count = t('mobile.chat.exchange.agentCount', { count: ids.length });
  return (
    <Box>
      <MarkerLine>
        <Title>{title}</Title>
        <AgentsToggle
          agents={ids.map((id) => agentsById.get(id))}
          label={count}
          accessibilityLabel={count}
          isOpen={isOpen}
          onToggle={() => setIsOpen(!isOpen)}
        />
      </MarkerLine>
      {isOpen && <MarkerLine>{badges}</MarkerLine>}
    </Box>
  );
});

/** Several such messages in a row, as one line that opens. */
export const ChatExchangeGroup = memo(function ChatExchangeGroup({
  group: { exchanges },
  agentsById,
}: {
  group: ChatExchangeGroupRow;
  agentsById: AgentsById;
}) {
  const { t } = useText();
  const [isOpen, setIsOpen] = useState(false);
  const ids = [...new Set(exchanges.flatMap(({ exchange }) => otherAgentIds(exchange)))];
  const agents = ids.map((id) => agentsById.get(id));
  const names =
    ids.length === 1
      ? (agents[0]?.name ?? t('mobile.chat.exchange.unknownAgent'))
      : t('mobile.chat.exchange.agentCount', { count: ids.length });
  const count = exchanges.length;
  const toggleKey = isOpen ? 'hideMessages' : 'showMessages';
  return (
    <Box>
      <MarkerLine>
        <Title>{t('mobile.chat.exchange.group', { count })}</Title>
        <AgentsToggle
          agents={agents}
          label={names}
          accessibilityLabel={t(`mobile.chat.exchange.${toggleKey}`, { count, agents: names })}
          isOpen={isOpen}
          onToggle={() => setIsOpen(!isOpen)}
        />
      </MarkerLine>
      {isOpen &&
        exchanges.map((exchange) => (
          <ChatExchangeMarker key={exchange.id} message={exchange} agentsById={agentsById} />
        ))}
    </Box>
  );
});

type AgentsToggleProps = {
  /** Those that the host no longer has are absent. */
  agents: readonly (WorkspaceAgent | undefined)[];
  label: string;
  accessibilityLabel: string;
  isOpen: boolean;
  onToggle: () => void;
};

function AgentsToggle({ agents, label, accessibilityLabel, isOpen, onToggle }: AgentsToggleProps) {
  const toggle = () => {
    haptics.selection();
    onToggle();
  };
  return (
    <Press
      accessibilityRole="button"
      accessibilityState={{ expanded: isOpen }}
      accessibilityLabel={accessibilityLabel}
      hitSlop={8}
      onPress={toggle}
      style={{ minHeight: 28, maxWidth: '100%', justifyContent: 'center' }}
    >
      <HStack gap="xs">
        {agents
          .filter((agent) => agent !== undefined)
          .slice(0, MOST_THUMBNAILS)
          .map((agent, position) => (
            <AgentThumbnail key={position} agent={agent} />
          ))}
        <Text variant="smallStrong" tone="text2" numberOfLines={1} style={{ flexShrink: 1 }}>
          {label}
        </Text>
        <Icon glyph={isOpen ? GLYPHS.chevronUp : GLYPHS.chevronDown} tone="text3" size={CHEVRON} />
      </HStack>
    </Press>
  );
}

function AgentBadge({ agent }: { agent?: WorkspaceAgent }) {
  const { t } = useText();
  return (
    <HStack gap="xs" maxWidth="100%">
      {agent && <AgentThumbnail agent={agent} />}
      <Text variant="smallStrong" tone="text2" numberOfLines={1} style={{ flexShrink: 1 }}>
        {agent?.name ?? t('mobile.chat.exchange.unknownAgent')}
      </Text>
    </HStack>
  );
}

function AgentThumbnail({ agent }: { agent: WorkspaceAgent }) {
  return (
    <QuobaAvatarThumbnail
      agentId={agent.id}
      serverId={agent.serverId}
      seed={agent.avatarSeed}
      hue={agent.avatarHue}
      size={THUMBNAIL}
    />
  );
}
