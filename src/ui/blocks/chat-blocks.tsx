/*
 * Building blocks for a conversation: message bubbles, the steps of a tool run, a frame for
 * questions and separators. The caller composes them, and nothing here stores or loads messages.
 * Who wrote a message is passed as `mine` to the bubble, its text and its corners, and the three
 * must agree for the colours and the shape to fit together. A step's look follows from its state
 * through a table of ready-made marks.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import { Box, HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { OptionalPress } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles } from '../theme';
import { COLUMN, RADII, SIZES, SPACE } from '../tokens';
import { Spinning } from './states';

/** The share of the free width that a bubble may take. */
const OWN_SHARE = 0.85;
/**
 * Wider than an own bubble, which still leaves a margin on the far side that shows whose message
 * it is.
 */
const OTHERS_SHARE = 0.92;
const STEP_ICON = 18;

/**
 * Outside the themed styles because no colour is involved. The small radius is at the bottom, on
 * the side the bubble is aligned to: right for own messages, left for others.
 */
const corners = StyleSheet.create({
  mine: { borderRadius: RADII.xl, borderBottomRightRadius: RADII.xs },
  others: { borderRadius: RADII.xl, borderBottomLeftRadius: RADII.xs },
});

/** Also for what is drawn around a bubble. */
export const bubbleCorners = (mine = false) => (mine ? corners.mine : corners.others);

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    bubble: { minWidth: 44, paddingVertical: 9, paddingHorizontal: 13 },
    mine: {
      alignSelf: 'flex-end',
      backgroundColor: colors.accent,
    },
    others: {
      alignSelf: 'flex-start',
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    // As faint as a text on it may be.
    failed: { opacity: 0.8 },
    step: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.ml,
      paddingVertical: SPACE.m,
      paddingHorizontal: SPACE.l,
      minHeight: 38,
      borderRadius: RADII.l,
      backgroundColor: colors.surface2,
    },
    stepText: { flex: 1, minWidth: 0 },
    // A name of another script begins where the others do.
    stepTitle: { alignSelf: 'flex-start' },
  }),
);

export type BubbleProps = {
  /** The user's own message. */
  mine?: boolean;
  /**
   * Any content; a plain message goes in as a `BubbleText` with the same `mine`.
   */
  children?: ReactNode;
  /** Takes the place of the accent fill of an own bubble. */
  tint?: string;
  /**
   * Fades the whole bubble, footer included.
   */
  failed?: boolean;
  footer?: ReactNode;
};

/**
 * The memo helps only while the children and the footer are the same elements; a parent that
 * builds them anew on each render gets a new bubble too.
 */
export const Bubble = memo(function Bubble({ mine, children, tint, failed, footer }: BubbleProps) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  // On a wide screen the column is the limit, not the window, so bubbles don't grow past the width
  // of the chat. The gutter counts twice, once for each side.
  const freeWidth = Math.min(width, COLUMN.maxWidth) - 2 * SPACE.gutter;
  // With 360 free, an own bubble may take 306 and another's 331. This is only an upper limit: a
  // short message keeps its bubble small, down to the `minWidth` of 44. In the style list below,
  // `tint` must come after `styles.mine`, because the later background wins.
  const maxWidth = Math.round(freeWidth * (mine ? OWN_SHARE : OTHERS_SHARE));
  return (
    <View
      style={[
        styles.bubble,
        bubbleCorners(mine),
        mine ? styles.mine : styles.others,
        { maxWidth },
        mine && tint ? { backgroundColor: tint } : null,
        failed && styles.failed,
      ]}
    >
      {children}
      {footer}
    </View>
  );
});

/**
 * Needs the same `mine` as the bubble around it, or the text gets the colour meant for the other
 * background.
 */
export function BubbleText({ mine, children }: { mine?: boolean; children?: ReactNode }) {
  return (
    <Text tone={mine ? 'onAccent' : 'text'} selectable>
      {children}
    </Text>
  );
}

/**
 * The elements are made once and shared by all steps, which works because they depend on nothing
 * but the state. The keys also define the states that `ToolStepProps` accepts, so a new state
 * needs a mark here.
 */
const STEP_MARKS = {
  done: <Icon glyph={GLYPHS.checkCircle1} tone="ok" size={STEP_ICON} />,
  running: <Spinning glyph={GLYPHS.spinner3} tone="accentText" size={STEP_ICON} />,
  failed: <Icon glyph={GLYPHS.xmarkCircle} tone="bad" size={STEP_ICON} />,
};

export type ToolStepProps = {
  title: string;
  detail?: string;
  /** How long the step took, as a finished text. */
  duration?: string;
  /**
   * Counts as `done` when left out, so a running step has to say so.
   */
  state?: keyof typeof STEP_MARKS;
  onPress?: () => void;
};

/** One step of an agent's work. */
export const ToolStep = memo(function ToolStep({
  title,
  detail,
  duration,
  state = 'done',
  onPress,
}: ToolStepProps) {
  const styles = useStyles();
  // The slop adds 3 above and below the minimum height of 38, which makes 44 to touch.
  return (
    <OptionalPress hitSlop={{ top: 3, bottom: 3 }} onPress={onPress} style={styles.step}>
      {STEP_MARKS[state]}
      <View style={styles.stepText}>
        <Text variant="smallStrong" numberOfLines={1} style={styles.stepTitle}>
          {title}
        </Text>
        {detail ? (
          <Text variant="caption" tone="text2" numberOfLines={2}>
            {detail}
          </Text>
        ) : null}
      </View>
      {duration ? (
        <Text variant="caption" tone="text2">
          {duration}
        </Text>
      ) : null}
    </OptionalPress>
  );
});

/**
 * The controls are the children and bring their own handlers; the card knows nothing of the
 * answer.
 */
export type AskCardProps = { title: string; detail?: string; children?: ReactNode };

/** Frames a question and the controls that answer it. */
export function AskCard({ title, detail, children }: AskCardProps) {
  return (
    <Box bg="surface" border radius="list" p="l" gap="xxs">
      <Text variant="rowTitle">{title}</Text>
      {detail ? (
        <Text variant="caption" tone="text2" selectable>
          {detail}
        </Text>
      ) : null}
      {children}
    </Box>
  );
}

/** A centred label between messages. */
export function ChatSeparator({ label }: { label: string }) {
  // Only a label: the caller decides between which messages it stands and what it says.
  return (
    <HStack justify="center" py="s">
      <Text variant="meta" tone="text3" align="center">
        {label}
      </Text>
    </HStack>
  );
}
