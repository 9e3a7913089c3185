/*
 * Presentational blocks for cards, notices, figures and the heads of profile pages. They keep no
 * state: props go straight into primitives, and the looks come from the shared primitive styles
 * and colour tokens. Optional texts are left out when they are missing or empty, so a caller can
 * pass an empty string without getting a blank line. Where a block takes `onPress`, the handler
 * goes to a press primitive or to the button inside.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { Box, HStack } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { OptionalPress, Press } from '../primitives/press';
import { Text } from '../primitives/text';
import { useColors } from '../theme';
import { type ColorToken, SIZES } from '../tokens';
import { Button } from './controls';
import { usePrimitiveStyles } from './primitive-styles';
import { ProgressBar } from './states';

export type CardProps = {
  children?: ReactNode;
  /**
   * Adds the warning look on top of the normal card style; it changes nothing about the behaviour.
   */
  warn?: boolean;
  /**
   * Its presence decides what the card is: with it a button, without it a plain view.
   */
  onPress?: () => void;
  /**
   * Used only when the card can be pressed; a plain card leaves its content to be read piece by
   * piece.
   */
  accessibilityLabel?: string;
};

/** A bordered block for free content. */
export function Card({ children, warn, onPress, accessibilityLabel }: CardProps) {
  const styles = usePrimitiveStyles();
  const style = [styles.card, warn && styles.cardWarn];
  // Returns before the press wrapper, so that a card without an action is not announced as a
  // button and controls inside it stay separate elements.
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={style}
    >
      {children}
    </Press>
  );
}

export type CardHeadProps = { leading?: ReactNode; title: string; subtitle?: string };

/**
 * The fixed line limits keep heads in a list at similar heights: a title may wrap once, a subtitle
 * is cut after one line. `leading` comes before the texts and takes its own size.
 */
export function CardHead({ leading, title, subtitle }: CardHeadProps) {
  const styles = usePrimitiveStyles();
  return (
    <HStack gap="ml">
      {leading}
      <View style={styles.rowText}>
        <Text variant="rowTitle" align="left" numberOfLines={2}>
          {title}
        </Text>
        {subtitle ? (
          <Text variant="caption" tone="text2" align="left" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </HStack>
  );
}

export type FeatureCardProps = {
  eyebrow: string;
  title: string;
  body: string;
  /**
   * The label of the button, which is drawn only if this is given. `onPress` alone shows nothing
   * to press, since the card itself doesn't react.
   */
  action?: string;
  onPress?: () => void;
};

/** A card in the accent colour that promotes one item. */
export function FeatureCard({ eyebrow, title, body, action, onPress }: FeatureCardProps) {
  const styles = usePrimitiveStyles();
  // The glow comes first among the children, so the texts and the button that follow are painted
  // over it where they overlap.
  return (
    <View style={styles.feature}>
      <View style={styles.featureGlow} />
      <Text variant="small" tone="onAccent" style={styles.featureMuted}>
        {eyebrow}
      </Text>
      <Text variant="feature" tone="onAccent" style={styles.featureTitle}>
        {title}
      </Text>
      <Text variant="button" weight="400" tone="onAccent" style={styles.featureBody}>
        {body}
      </Text>
      {action ? (
        <HStack>
          <Button variant="inverse" label={action} onPress={() => onPress?.()} />
        </HStack>
      ) : null}
    </View>
  );
}

export type BigStatProps = {
  label?: string;
  /**
   * Drawn without a check for emptiness, so a 0 is shown as a figure like any other.
   */
  value: string | number;
  /** The unit after the number. */
  suffix?: string;
  /** A share from 0 to 1, shown as a bar. */
  progress?: number;
  /**
   * Matters only together with `progress`; when left out, the bar falls back to its own tone.
   */
  progressTone?: ColorToken;
  footer?: string;
};

/**
 * The suffix sits inside the text of the value, so that both share a baseline and wrap as one; its
 * leading space separates them, as in "12 h". The bar is tested against undefined rather than for
 * truth, so a progress of 0 still shows an empty bar instead of none.
 */
export function BigStat({ label, value, suffix, progress, progressTone, footer }: BigStatProps) {
  const styles = usePrimitiveStyles();
  return (
    <View style={styles.big}>
      {label ? (
        <Text variant="small" tone="text2">
          {label}
        </Text>
      ) : null}
      <Text variant="stat" style={styles.bigValue}>
        {value}
        {suffix ? (
          <Text variant="rowTitle" tone="text2" weight="500">
            {` ${suffix}`}
          </Text>
        ) : null}
      </Text>
      {progress !== undefined && <ProgressBar value={progress} tone={progressTone} />}
      {footer ? (
        <Text variant="small" tone="text2">
          {footer}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `satisfies` checks the tokens and glyphs but keeps the literal keys, which `NoteTone` is derived
 * from. A new tone therefore needs only a new entry here.
 */
const NOTE_TONES = {
  info: { fill: 'accentBg', tone: 'accentText', glyph: GLYPHS.shield2 },
  warn: { fill: 'warnBg', tone: 'warn', glyph: GLYPHS.questionMarkCircle },
  bad: { fill: 'badBg', tone: 'bad', glyph: GLYPHS.questionMarkCircle },
  ok: { fill: 'okBg', tone: 'ok', glyph: GLYPHS.questionMarkCircle },
} as const satisfies Record<string, { fill: ColorToken; tone: ColorToken; glyph: IconGlyph }>;

export type NoteTone = keyof typeof NOTE_TONES;

/**
 * `glyph` replaces the symbol that belongs to the tone; the colours still follow the tone. The
 * children end up inside a text element, so pass text rather than views with a layout of their
 * own.
 */
export type NoteProps = { children?: ReactNode; tone?: NoteTone; glyph?: IconGlyph };

/** An inline notice, read as one text. */
export function Note({ children, tone = 'info', glyph }: NoteProps) {
  const styles = usePrimitiveStyles();
  const colors = useColors();
  // The one lookup gives the background, the text and the icon, so the three can't come from
  // different tones.
  const look = NOTE_TONES[tone];
  return (
    <View
      accessible
      accessibilityRole="text"
      style={[styles.note, { backgroundColor: colors[look.fill] }]}
    >
      <Icon glyph={glyph ?? look.glyph} tone={look.tone} size={SIZES.iconSmall} />
      <Text variant="small" tone={look.tone} flex={1}>
        {children}
      </Text>
    </View>
  );
}

/**
 * The label doubles as the React key in `ProfileHeader`, so two stats of one profile must not
 * share it.
 */
export type ProfileStat = { label: string; value: string; onPress?: () => void };

export type ProfileHeaderProps = {
  avatar: ReactNode;
  title: string;
  subtitle?: string;
  /**
   * Missing and empty come to the same: the whole row is left out, together with its margins.
   */
  stats?: readonly ProfileStat[];
};

/** The centred head of a profile page. */
export function ProfileHeader({ avatar, title, subtitle, stats = [] }: ProfileHeaderProps) {
  return (
    <Box align="center" px="xxl" py="s">
      <Box mb="ml">{avatar}</Box>
      <Text variant="profile" align="center" numberOfLines={2}>
        {title}
      </Text>
      {subtitle ? (
        <Text variant="small" tone="text2" align="center">
          {subtitle}
        </Text>
      ) : null}
      {stats.length > 0 && (
        <HStack wrap gap="huge" my="l" justify="center">
          {stats.map((stat) => (
            <ProfileStatButton key={stat.label} {...stat} />
          ))}
        </HStack>
      )}
    </Box>
  );
}

/**
 * The slop widens the touch area around two short lines of text, by 4 above and below and 12 at
 * the sides, without moving the neighbours. `flexShrink` lets a long label wrap inside the row
 * instead of pushing past its edge.
 */
function ProfileStatButton({ label, value, onPress }: ProfileStat) {
  const styles = usePrimitiveStyles();
  return (
    <OptionalPress
      onPress={onPress}
      hitSlop={{ top: 4, bottom: 4, left: 12, right: 12 }}
      style={[styles.textPress, { alignItems: 'center', flexShrink: 1 }]}
    >
      <Text variant="statSmall">{value}</Text>
      <Text variant="meta" tone="text2" align="center">
        {label}
      </Text>
    </OptionalPress>
  );
}

export type AccountCardProps = {
  avatar: ReactNode;
  title: string;
  subtitle?: string;
  onPress?: () => void;
};

/**
 * The text column lies beside the avatar, and both of its texts are cut after one line, so a long
 * name or address doesn't make the card taller.
 */
export function AccountCard({ avatar, title, subtitle, onPress }: AccountCardProps) {
  const styles = usePrimitiveStyles();
  return (
    <OptionalPress onPress={onPress} style={styles.account}>
      {avatar}
      <View style={styles.rowText}>
        <Text variant="account" numberOfLines={1}>
          {title}
        </Text>
        {subtitle ? (
          <Text variant="small" tone="text2" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </OptionalPress>
  );
}
