/*
 * Draws one row that can be pressed, with a tile on the left and a label with an optional
 * description beside it. It keeps no state: the caller says whether it is selected or disabled and
 * handles the press.
 */
import { StyleSheet } from 'react-native';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

/**
 * Built from the theme's colours, so the component has to fetch it through the hook. The tile has
 * a fixed width but only a minimum height, which leaves room for a taller letter.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.l,
      minHeight: SIZES.minTouch,
      marginHorizontal: SPACE.m,
      padding: SPACE.s,
      borderRadius: RADII.l,
    },
    selectedRow: { backgroundColor: colors.accentBg },
    tile: {
      width: SIZES.iconTile,
      minHeight: SIZES.iconTile,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADII.m,
      backgroundColor: colors.surface2,
    },
    selectedTile: { backgroundColor: colors.accent },
  }),
);

type Props = {
  /** Without one, the option stands for what is written in the chat. */
  letter?: string;
  /**
   * Also the accessibility label of the whole row, which leaves the letter out.
   */
  label: string;
  /**
   * An empty one leaves out both the second line and the accessibility hint.
   */
  description: string;
  /**
   * Colours row and tile; the icon changes its tone with it, a letter does not.
   */
  selected?: boolean;
  disabled: boolean;
  onPress: () => void;
};

/** One answer to pick. */
export function PromptOption({
  letter,
  label,
  description,
  selected = false,
  disabled,
  onPress,
}: Props) {
  const styles = useStyles();
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={description || undefined}
      accessibilityState={{ selected, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, selected && styles.selectedRow]}
    >
      <Box style={[styles.tile, selected && styles.selectedTile]}>
        {letter ? (
          <Text variant="smallStrong" tone="text2">
            {letter}
          </Text>
        ) : (
          <Icon glyph={GLYPHS.messageText} tone={selected ? 'onAccent' : 'text2'} />
        )}
      </Box>
      <Box flex={1} style={{ minWidth: 0 }}>
        <Text variant="bodyStrong">{label}</Text>
        {description ? (
          <Text variant="caption" tone="text2">
            {description}
          </Text>
        ) : null}
      </Box>
    </Press>
  );
}
