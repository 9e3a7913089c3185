/*
 * Draws the lines that tell of messages between agents, singly or gathered into a group. Both
 * forms take the ids at the other end, look them up among the known agents, and show them as
 * badges or behind a toggle with a few thumbnails. An opened group draws the single form for each
 * of its messages. Whether a line is open is kept through the open-rows hook under the row's id,
 * so these ids must not clash.
 */
import { memo } from 'react';
import type { ConversationExchange } from '#/contracts/conversation/conversation-messages';
import type {
  ChatExchangeGroupRow,
  ChatExchangeRow,
} from '#/features/message-content/model/chat-rows';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { ChatRowShared } from '../model/chat-types';
import { useOpenRow } from '../model/open-rows';
import { MarkerLine } from './marker-line';

const THUMBNAIL = 22;
const CHEVRON = 14;
/**
 * Limits the pictures in a toggle and not the agents it stands for; its label still covers them
 * all.
 */
const MOST_THUMBNAILS = 3;

type AgentsById = ChatRowShared['agentsById'];

/** The server may no longer have the agent. */
type Other = { agent?: WorkspaceAgent; name: string };

/** The agents at the other end. */
const otherAgentIds = ({ direction, senderAgentId, recipientAgentIds }: ConversationExchange) =>
  direction === 'incoming' ? [senderAgentId] : recipientAgentIds;

/**
 * Gives one entry for each id, in the same order, so the length can serve as the agent count. An
 * id that is not in the map keeps its place with a fallback name and no agent, and therefore no
 * picture.
 */
const findOthers = (ids: readonly string[], agentsById: AgentsById, t: TextBundle['t']) =>
  ids.map((id): Other => {
    const agent = agentsById.get(id);
    return { agent, name: agent?.name ?? t('mobile.chat.exchange.unknownAgent') };
  });

/**
 * The comparison with false is strict on purpose of the result: when expectsReply is undefined,
 * the message gets the ordinary title. An outgoing message with false gives 'informed', and one
 * with true or undefined gives 'messaged'.
 */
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
  // Called before the early return below, though a line with one agent never opens, because hooks
  // must run in the same order on each render.
  const [isOpen, toggle] = useOpenRow(message.id, false);
  const title = t(titleKey(message.exchange));
  const others = findOthers(otherAgentIds(message.exchange), agentsById, t);
  // Keyed by position, as two unknown agents would share the same fallback name.
  const badges = others.map((other, position) => <AgentBadge key={position} {...other} />);
  // With one agent the name fits on the line itself, so there is nothing to open. With none the
  // line is the title alone. The label joins title and names with spaces, so that they are read as
  // one phrase.
  if (others.length <= 1) {
    return (
      <MarkerLine label={[title, ...others.map(({ name }) => name)].join(' ')}>
        <Title>{title}</Title>
        {badges}
      </MarkerLine>
    );
  }
  const count = t('mobile.chat.exchange.agentCount', { count: others.length });
  return (
    <Box>
      <MarkerLine>
        <Title>{title}</Title>
        <AgentsToggle
          others={others}
          label={count}
          accessibilityLabel={count}
          isOpen={isOpen}
          onToggle={toggle}
        />
      </MarkerLine>
      {isOpen && <MarkerLine gap="l">{badges}</MarkerLine>}
    </Box>
  );
});

/** Several such messages in a row, as one line that opens. */
export const ChatExchangeGroup = memo(function ChatExchangeGroup({
  group: { id, exchanges },
  agentsById,
}: {
  group: ChatExchangeGroupRow;
  agentsById: AgentsById;
}) {
  const { t } = useText();
  // Its first message has the same id.
  const [isOpen, toggle] = useOpenRow(`group:${id}`, false);
  // The set drops repeats and keeps the order of first appearance. One message from A followed by
  // one sent to B and A gives A, A, B, A, and so the two agents A and B, while the title still
  // counts two messages.
  const ids = new Set(exchanges.flatMap(({ exchange }) => otherAgentIds(exchange)));
  const others = findOthers([...ids], agentsById, t);
  // Tells exactly one agent from several: a first without a second is shown by name, anything else
  // as a count.
  const [first, second] = others;
  const names =
    first && !second ? first.name : t('mobile.chat.exchange.agentCount', { count: others.length });
  const count = exchanges.length;
  const toggleKey = isOpen ? 'hideMessages' : 'showMessages';
  return (
    <Box>
      <MarkerLine>
        <Title>{t('mobile.chat.exchange.group', { count })}</Title>
        <AgentsToggle
          others={others}
          label={names}
          accessibilityLabel={t(`mobile.chat.exchange.${toggleKey}`, { count, agents: names })}
          isOpen={isOpen}
          onToggle={toggle}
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
  others: readonly Other[];
  label: string;
  /**
   * Spoken in place of the visible label. In a group it says what a press will do, to show or to
   * hide the messages, and names the agents too.
   */
  accessibilityLabel: string;
  isOpen: boolean;
  onToggle: () => void;
};

/**
 * Unknown agents are dropped before the cut, so they use up no thumbnail place. Of five others
 * whose first is unknown, the second, third and fourth are pictured, and the label may still say
 * five.
 */
function AgentsToggle({ others, label, accessibilityLabel, isOpen, onToggle }: AgentsToggleProps) {
  return (
    <Press
      accessibilityRole="button"
      accessibilityState={{ expanded: isOpen }}
      accessibilityLabel={accessibilityLabel}
      hitSlop={8}
      onPress={onToggle}
      style={{ minHeight: 28, maxWidth: '100%', justifyContent: 'center' }}
    >
      <HStack gap="xs">
        {others
          .flatMap(({ agent }) => agent ?? [])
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

/**
 * An agent the lookup did not find is shown by its fallback name alone.
 */
function AgentBadge({ agent, name }: Other) {
  return (
    <HStack gap="xs" maxWidth="100%">
      {agent && <AgentThumbnail agent={agent} />}
      <Text variant="smallStrong" tone="text2" numberOfLines={1} style={{ flexShrink: 1 }}>
        {name}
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
