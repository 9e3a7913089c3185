/*
 * Draws the notification levels as a row of radio buttons, in the order of
 * `SERVER_NOTIFICATION_LEVELS`. It holds no selection of its own: the parent passes `value` and
 * changes it in answer to `onSelect`. `LevelSegments` settles one look for each level, and the
 * button uses that name to pick both its style and its text tone.
 */
import { StyleSheet } from 'react-native';
import {
  SERVER_NOTIFICATION_LEVELS,
  type ServerNotificationLevel,
} from '#/contracts/hosts/notification-levels';
import { useText } from '#/i18n/text-bundle';
import { FittingText } from '#/ui/blocks/fitting-text';
import { HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';
import { NOTIFICATION_LEVEL_KEYS, SHORT_LEVEL_KEYS } from '../model/notification-level-keys';

/**
 * `selected` and `fromAbove` are looked up by the name of the look, so they have to match the keys
 * of `TONES`. Both only recolour or dash the border that `segment` already has, so its width stays
 * the same.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    segment: {
      flexShrink: 1,
      justifyContent: 'center',
      minHeight: 30,
      paddingHorizontal: SPACE.m,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.m,
    },
    selected: { borderColor: colors.accent, backgroundColor: colors.accent },
    fromAbove: { borderColor: colors.accentText, borderStyle: 'dashed' },
  }),
);

export type LevelSegmentsProps = {
  /** What the levels are for. */
  label: string;
  /** Null where none is set. */
  value: ServerNotificationLevel | null;
  /** What then holds. */
  inherited?: ServerNotificationLevel;
  /** Tells a screen reader where that comes from. */
  inheritedHint?: string;
  disabled: boolean;
  /** Also for the level that is set already. */
  onSelect: (level: ServerNotificationLevel) => void;
};

export function LevelSegments({
  label,
  value,
  inherited,
  inheritedHint,
  disabled,
  onSelect,
}: LevelSegmentsProps) {
  return (
    <HStack accessibilityRole="radiogroup" accessibilityLabel={label} gap="xs">
      {SERVER_NOTIFICATION_LEVELS.map((level) => {
        // An inherited level is marked only while `value` is null. Once a level is set, the
        // inherited one looks like any other unselected level.
        const isFromAbove = value === null && level === inherited;
        return (
          <LevelSegmentButton
            key={level}
            level={level}
            look={level === value ? 'selected' : isFromAbove ? 'fromAbove' : null}
            hint={isFromAbove ? inheritedHint : undefined}
            disabled={disabled}
            onSelect={onSelect}
          />
        );
      })}
    </HStack>
  );
}

/**
 * The keys also form the type of `look`, so a look added here needs a style of the same name.
 */
const TONES = { selected: 'onAccent', fromAbove: 'accentText' } as const;

type ButtonProps = Pick<LevelSegmentsProps, 'disabled' | 'onSelect'> & {
  level: ServerNotificationLevel;
  /**
   * Null for a level that is neither set nor inherited: it gets the bare `segment` style and the
   * 'text2' tone.
   */
  look: keyof typeof TONES | null;
  hint: string | undefined;
};

/**
 * A screen reader hears the label from `NOTIFICATION_LEVEL_KEYS`, while the button shows the short
 * one. An inherited level is not reported as checked; only the hint speaks of it. With 8 added
 * above and below, the minimum height of 30 gives a touch area at least 46 high.
 */
function LevelSegmentButton({ level, look, hint, disabled, onSelect }: ButtonProps) {
  const { t } = useText();
  const styles = useStyles();
  return (
    <Press
      accessibilityRole="radio"
      accessibilityLabel={t(NOTIFICATION_LEVEL_KEYS[level])}
      accessibilityHint={hint}
      accessibilityState={{ checked: look === 'selected', disabled }}
      disabled={disabled}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => onSelect(level)}
      style={[styles.segment, look && styles[look]]}
    >
      <FittingText variant="chip" tone={look ? TONES[look] : 'text2'} align="center">
        {t(SHORT_LEVEL_KEYS[level])}
      </FittingText>
    </Press>
  );
}
