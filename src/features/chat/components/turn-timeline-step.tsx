/*
 * Draws one step of a turn's timeline: a mark on the left, its text on the right. A thought gets a
 * ring and text of normal size, which can be selected; any other kind gets a gear icon and small,
 * dimmer text. Each step draws its own piece of the joining line, so steps must be stacked without
 * space between them.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { markdownPlainText } from '#/features/message-content/model/markdown-preview';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { SIZES, SPACE } from '#/ui/tokens';
import type { ThinkingStep } from '../model/turn-steps';

const MARK = 10;
/**
 * Wider than the ring of 10, and both kinds of mark are centred in it, so the line runs through
 * the middle of each.
 */
const MARK_COLUMN = 18;

/**
 * The space between steps is padding below the text, which makes the row taller and lets `line`
 * fill the height. Its margin of -3 carries it 3 into the next step; a ring there starts at 7,
 * which leaves a gap of 4.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    step: { flexDirection: 'row', gap: SPACE.l },
    marks: { width: MARK_COLUMN, alignItems: 'center', gap: 3 },
    thought: {
      width: MARK,
      height: MARK,
      // In the middle of the first line.
      marginTop: 7,
      borderRadius: MARK / 2,
      borderWidth: 2,
      borderColor: colors.accentText,
    },
    progress: { marginTop: 2 },
    line: { flex: 1, width: 2, marginBottom: -3, backgroundColor: colors.border },
    text: { flex: 1, minWidth: 0 },
    afterThought: { paddingBottom: SPACE.xl },
    afterProgress: { paddingBottom: SPACE.l },
  }),
);

/** A thought of the agent, or what it did then. The marks of all steps are joined by a line. */
export const TurnTimelineStep = memo(function TurnTimelineStep({
  step,
  last,
}: {
  step: ThinkingStep;
  /**
   * The last step has no line, as nothing follows to join it to.
   */
  last: boolean;
}) {
  const { sourceText } = useText();
  const styles = useStyles();
  const isThought = step.kind === 'thought';
  return (
    <View style={styles.step}>
      <View style={styles.marks}>
        {isThought ? (
          <View style={styles.thought} />
        ) : (
          <View style={styles.progress}>
            <Icon glyph={GLYPHS.gears} tone="text3" size={SIZES.iconSmall} />
          </View>
        )}
        {!last && <View style={styles.line} />}
      </View>
      <View style={[styles.text, isThought ? styles.afterThought : styles.afterProgress]}>
        {isThought ? (
          <Text selectable>{markdownPlainText(step.text)}</Text>
        ) : (
          <Text variant="small" tone="text2">
            {sourceText(step.text)}
          </Text>
        )}
      </View>
    </View>
  );
});
