import { memo, type ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useFontScale } from '#/platform/accessibility-settings';
import type { IconGlyph } from '../icons/icon-glyph';
import { HStack } from '../primitives/box';
import { useDisabled } from '../primitives/fieldset';
import { Icon } from '../primitives/icon';
import { Press } from '../primitives/press';
import { Text } from '../primitives/text';
import { useColors } from '../theme';
import { type ColorToken, SIZES } from '../tokens';
import { FittingText } from './fitting-text';
import { usePrimitiveStyles } from './primitive-styles';
import { textLength } from './text-length';

type FillAndTone = readonly [fill: ColorToken, tone: ColorToken];

const BUTTON_VARIANTS = {
  primary: ['accent', 'onAccent'],
  secondary: ['surface2', 'text'],
  inverse: ['inverse', 'inverseText'],
  danger: ['badBg', 'bad'],
} as const satisfies Record<string, FillAndTone>;

export type ButtonProps = {
  label: string;
  onPress: () => void;
  variant?: keyof typeof BUTTON_VARIANTS;
  /** Full width, taller, with larger text. */
  wide?: boolean;
  /** Shares the free width of its row. */
  flex?: boolean;
  /** Takes what is left of its line, and goes on to the next one where its label has no room. */
  grow?: boolean;
  glyph?: IconGlyph;
  loading?: boolean;
  disabled?: boolean;
  accessibilityHint?: string;
};

export const Button = memo(function Button({
  label,
  onPress,
  variant = 'secondary',
  wide,
  flex,
  grow,
  glyph,
  loading = false,
  disabled = false,
  accessibilityHint,
}: ButtonProps) {
  const styles = usePrimitiveStyles();
  const colors = useColors();
  const [fill, tone] = BUTTON_VARIANTS[variant];
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={accessibilityHint}
      accessibilityState={{ busy: loading, disabled: disabled || loading }}
      disabled={disabled || loading}
      hitSlop={{ top: 3, bottom: 3 }}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: colors[fill] },
        variant === 'inverse' && styles.buttonInverse,
        wide && styles.buttonWide,
        flex && styles.flex1,
        grow && { flexGrow: 1 },
      ]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={colors[tone]} />
      ) : (
        glyph && <Icon glyph={glyph} tone={tone} size={SIZES.iconSmall} />
      )}
      <FittingText variant={wide ? 'largeStrong' : 'button'} tone={tone}>
        {label}
      </FittingText>
    </Press>
  );
});

export type ToggleProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  /** What a screen reader says; the switch shows no text. */
  label: string;
  disabled?: boolean;
};

export const Toggle = memo(function Toggle({ value, onChange, label, disabled }: ToggleProps) {
  const styles = usePrimitiveStyles();
  const isOff = useDisabled(disabled);
  return (
    <Press
      accessibilityRole="switch"
      accessibilityLabel={label}
      accessibilityState={{ checked: value, disabled: isOff }}
      disabled={isOff}
      hitSlop={{ top: 10, bottom: 10, left: 8, right: 8 }}
      onPress={() => onChange(!value)}
      style={[styles.toggle, value && styles.toggleOn]}
    >
      <View style={[styles.knob, value && styles.knobOn]} />
    </Press>
  );
});

export type SegmentedProps<Key extends string> = {
  items: readonly { key: Key; label: string }[];
  value: Key;
  onChange: (key: Key) => void;
};

/** More of them go on to a second line where one is too short for all. */
const MOST_SEGMENTS = 4;
/** What the space around a label takes, in letters. */
const SEGMENT_PADDING = 2;
/** An average one, in points. */
const LETTER_WIDTH = 7;

export function Segmented<Key extends string>({ items, value, onChange }: SegmentedProps<Key>) {
  const { width } = useWindowDimensions();
  const room = width / (LETTER_WIDTH * useFontScale());
  const lengths = items.map(({ label }) => textLength(label) + SEGMENT_PADDING);
  const wraps =
    items.length > MOST_SEGMENTS && lengths.reduce((sum, length) => sum + length, 0) > room;
  // Equal shares would cut long labels beside short ones with room to spare.
  const isTight = items.length * Math.max(...lengths) > room;
  return (
    <View
      accessibilityRole="tablist"
      style={[usePrimitiveStyles().segTrack, wraps && { flexWrap: 'wrap' }]}
    >
      {items.map(({ key, label }) => (
        <SegmentButton
          key={key}
          label={label}
          selected={key === value}
          style={[
            isTight && { flexGrow: textLength(label) + SEGMENT_PADDING },
            wraps && { flexBasis: '30%' },
          ]}
          onPress={() => onChange(key)}
        />
      ))}
    </View>
  );
}

function SegmentButton({
  label,
  selected,
  style,
  onPress,
}: {
  label: string;
  selected: boolean;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}) {
  const styles = usePrimitiveStyles();
  return (
    <Press
      accessibilityRole="tab"
      accessibilityState={{ selected }}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={[styles.segItem, style, selected && styles.segItemOn]}
    >
      <FittingText
        variant={selected ? 'smallStrong' : 'smallMedium'}
        tone={selected ? 'text' : 'text2'}
        align="center"
      >
        {label}
      </FittingText>
    </Press>
  );
}

const CHIP_TONES = {
  default: ['surface2', 'text2'],
  count: ['accent', 'onAccent'],
  ok: ['okBg', 'ok'],
  warn: ['warnBg', 'warn'],
  bad: ['badBg', 'bad'],
  pri: ['accentBg', 'accentText'],
  on: ['accent', 'onAccent'],
} as const satisfies Record<string, FillAndTone>;

export type ChipTone = keyof typeof CHIP_TONES;

export type ChipProps = {
  label: string;
  /** Behind the label: what a press does, such as a cross where it removes something. */
  glyph?: IconGlyph;
  /** A chosen option takes "on", the others "default". */
  tone?: ChipTone;
  onPress?: () => void;
  /** One of several that share the width of their row, however narrow. */
  flex?: boolean;
  /** It shows one of several views. */
  isTab?: boolean;
  /** It is a button, which can't be pressed now. */
  disabled?: boolean;
  accessibilityLabel?: string;
};

export const Chip = memo(function Chip({
  label,
  glyph,
  tone = 'default',
  onPress,
  flex,
  isTab = false,
  disabled,
  accessibilityLabel,
}: ChipProps) {
  const styles = usePrimitiveStyles();
  const colors = useColors();
  const [fill, textTone] = CHIP_TONES[tone];
  const pill = [
    styles.chip,
    { backgroundColor: colors[fill] },
    tone === 'count' && styles.chipCount,
  ];
  const text = (
    <Text
      variant="chip"
      tone={textTone}
      align="center"
      numberOfLines={1}
      style={glyph && { flexShrink: 1, minWidth: 0 }}
    >
      {label}
    </Text>
  );
  const content = glyph ? (
    <HStack gap="xs" maxWidth="100%">
      {text}
      <Icon glyph={glyph} tone={textTone} size={SIZES.iconSmall} />
    </HStack>
  ) : (
    text
  );
  if (!onPress) {
    // Without a name of its own, it is read as part of what it stands in.
    const spoken = accessibilityLabel ? { accessible: true, accessibilityLabel } : null;
    return (
      <View {...spoken} style={pill}>
        {content}
      </View>
    );
  }
  return (
    <Press
      accessibilityRole={isTab ? 'tab' : 'button'}
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected: tone === 'on' }}
      disabled={disabled}
      // Half the way to the next chip: beyond it, a tap on one would choose its neighbour.
      hitSlop={{ top: 6, bottom: 6, left: 3, right: 3 }}
      onPress={onPress}
      style={[pill, styles.chipPress, flex && styles.chipFlex]}
    >
      {content}
    </Press>
  );
});

/** A row of chips that goes on to the next line. */
export function Chips({ children }: { children?: ReactNode }) {
  return (
    <HStack wrap gap="s" mx="gutter" mb="ml">
      {children}
    </HStack>
  );
}
