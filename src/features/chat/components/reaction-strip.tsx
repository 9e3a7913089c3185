/*
 * Shows a wrapping row of emoji buttons and reports the one pressed. It keeps only whether the
 * longer list is open; which emoji is chosen belongs to the caller and comes back in as `chosen`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  MESSAGE_REACTIONS,
  MORE_MESSAGE_REACTIONS,
} from '#/contracts/conversation/message-reactions';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES } from '#/ui/tokens';

/**
 * Shared by the emoji circles and the plus button, so that both have the same size in the row.
 */
const CIRCLE = SIZES.iconButton + 6;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    emoji: {
      width: CIRCLE,
      height: CIRCLE,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.pill,
      backgroundColor: colors.surface,
    },
    chosen: { borderColor: colors.accentText, backgroundColor: colors.accentBg },
  }),
);

/** The emoji to react with: a few, and more on demand. */
export function ReactionStrip({
  chosen,
  onChoose,
}: {
  /**
   * Compared by exact string. An emoji that is in neither list, or only in the one still folded,
   * marks no button.
   */
  chosen?: string;
  /**
   * Called for the chosen emoji as well, so the caller decides whether a second press takes the
   * reaction back.
   */
  onChoose: (emoji: string) => void;
}) {
  const { t } = useText();
  const styles = useStyles();
  const [isExpanded, setIsExpanded] = useState(false);
  // Added after the first list, so the buttons already in view keep their place. The emoji is the
  // React key, so none may occur twice across both lists.
  const more = isExpanded ? MORE_MESSAGE_REACTIONS : [];
  // There is no way back: the plus button goes away, and the strip stays open until it is
  // unmounted.
  const expand = () => {
    haptics.selection();
    setIsExpanded(true);
  };
  return (
    <HStack
      role="group"
      accessibilityLabel={t('mobile.chat.message.addReaction')}
      wrap
      gap="s"
      px="gutter"
      pb="l"
    >
      {[...MESSAGE_REACTIONS, ...more].map((emoji) => (
        <Press
          key={emoji}
          accessibilityRole="button"
          accessibilityLabel={t('mobile.chat.message.react', { emoji })}
          accessibilityState={{ selected: emoji === chosen }}
          onPress={() => onChoose(emoji)}
          style={[styles.emoji, emoji === chosen && styles.chosen]}
        >
          <Text variant="largeStrong">{emoji}</Text>
        </Press>
      ))}
      {!isExpanded && (
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.chat.message.moreEmoji')}
          size={CIRCLE}
          onPress={expand}
        />
      )}
    </HStack>
  );
}
