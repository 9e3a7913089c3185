/*
 * Shows the reactions to a message as a row of pills. They come from useShownReactions, which also
 * backs the action sheet's way of reacting, and a press on the user's own pill goes through
 * reactToMessage to remove it. Agents' pills are only labelled, never pressable.
 */
import { StyleSheet } from 'react-native';
import type { ConversationReaction } from '#/contracts/conversation/message-reactions';
import { useText } from '#/i18n/text-bundle';
import { Box, HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { ChatRowShared } from '../model/chat-types';
import { type ReactedMessage, reactToMessage, useShownReactions } from '../model/pending-reactions';

/** With it, a pill is as large as a finger. */
const TOUCH_AREA = { top: 8, bottom: 12, left: 4, right: 4 };

/**
 * With 4 points of touch area on either side, even a narrow pill can be hit across 46 points.
 */
const styles = StyleSheet.create({ press: { minWidth: 38 } });

/** One emoji; whoever holds it says whose. */
function ReactionPill({ emoji, own }: { emoji: string; own: boolean }) {
  // Hidden from screen readers because the element around it carries the label; the emoji would
  // otherwise be read by itself.
  return (
    <Box
      aria-hidden
      align="center"
      px="m"
      py="xxs"
      radius="pill"
      bg={own ? 'accentBg' : 'surface2'}
      border={own ? 'accentText' : 'surface2'}
    >
      <Text>{emoji}</Text>
    </Box>
  );
}

export type MessageReactionsProps = {
  message: ReactedMessage;
  agentsById: ChatRowShared['agentsById'];
  /**
   * Whether the message is the user's, which only picks the side. Whose a reaction is gets decided
   * by its actor.
   */
  mine: boolean;
  /** Absent where the user can't change reactions. */
  onReact?: (emoji?: string) => Promise<void>;
};

/** What the user and the agents say to a message with one emoji each. */
export function MessageReactions({ message, agentsById, mine, onReact }: MessageReactionsProps) {
  const { t } = useText();
  const reactions = useShownReactions(message);
  if (reactions.length === 0) return null;
  // An agent that isn't in the map still gets a label, with a general name in place of its own.
  const labelOf = ({ emoji, actor }: ConversationReaction) => {
    if (actor.kind === 'user') return emoji;
    const name = agentsById.get(actor.agentId)?.name ?? t('mobile.chat.exchange.unknownAgent');
    return t('mobile.chat.message.agentReaction', { name, emoji });
  };
  return (
    <HStack wrap gap="xs" mb="xs" justify={mine ? 'flex-end' : 'flex-start'}>
      {reactions.map((reaction, key) => {
        const { emoji } = reaction;
        const own = reaction.actor.kind === 'user';
        // Needs both: the user's reaction and the right to change it. Passing undefined as the
        // emoji removes it. Keys are positions, so after a removal the later pills move up a key,
        // and a pill must keep no state of its own.
        return own && onReact ? (
          <Press
            key={key}
            accessibilityRole="button"
            accessibilityLabel={t('mobile.chat.message.removeReaction', { emoji })}
            hitSlop={TOUCH_AREA}
            onPress={() => reactToMessage(message, undefined, onReact)}
            style={styles.press}
          >
            <ReactionPill emoji={emoji} own />
          </Press>
        ) : (
          <Box
            key={key}
            accessible
            accessibilityRole="image"
            accessibilityLabel={labelOf(reaction)}
          >
            <ReactionPill emoji={emoji} own={own} />
          </Box>
        );
      })}
    </HStack>
  );
}
