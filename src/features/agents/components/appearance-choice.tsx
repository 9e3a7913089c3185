/*
 * Builds rows of looks from which one can be chosen, and marks them up as radio buttons for screen
 * readers. AppearanceChoice is a single button, Choices the wrapping row around several, and
 * HueChoices fills such a row with the colours and puts further choices after them. None of them
 * remembers the selection: it comes in as a prop and goes out through a callback.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { AVATAR_HUE_CHOICES, avatarHueSwatch } from '#/ui/avatars/avatar-hues';
import { SectionLabel } from '#/ui/blocks/list';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Press } from '#/ui/primitives/press';
import { themedStyles } from '#/ui/theme';
import { RADII, SPACE } from '#/ui/tokens';

/**
 * The keys are the hue values themselves. `satisfies` makes a hue without a label a type error, so
 * no colour can lack its spoken name.
 */
const HUE_LABELS = {
  0: 'mobile.agent.appearance.hue.red',
  30: 'mobile.agent.appearance.hue.orange',
  55: 'mobile.agent.appearance.hue.yellow',
  100: 'mobile.agent.appearance.hue.lime',
  150: 'mobile.agent.appearance.hue.green',
  185: 'mobile.agent.appearance.hue.cyan',
  215: 'mobile.agent.appearance.hue.blue',
  245: 'mobile.agent.appearance.hue.indigo',
  280: 'mobile.agent.appearance.hue.violet',
  320: 'mobile.agent.appearance.hue.magenta',
} as const satisfies Record<AvatarHue, MobileKey>;

/**
 * Also sets the width of a full row through ROW_WIDTH, so a change here moves the point at which
 * Choices wraps.
 */
export const CHOICE_SIZE = 46;
const SWATCH = 24;

/**
 * Each frame has the 2-wide border, transparent until selected. Selection changes only colours, so
 * the content doesn't shift. Inside the 46 of the frame the borders leave 42, and a swatch of 24
 * has 9 free on each side.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    frame: {
      width: CHOICE_SIZE,
      height: CHOICE_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADII.l,
      borderWidth: 2,
      borderColor: 'transparent',
    },
    selected: { borderColor: colors.accent, backgroundColor: colors.surface2 },
  }),
);

export type AppearanceChoiceProps = {
  selected: boolean;
  /** What a screen reader says. */
  label: string;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
};

/** One of several looks, within a row that is a radio group. */
export const AppearanceChoice = memo(function AppearanceChoice({
  selected,
  label,
  disabled,
  onPress,
  children,
}: AppearanceChoiceProps) {
  const styles = useStyles();
  // The same result goes to Press and to accessibilityState, so what a screen reader says matches
  // what a tap does.
  const isOff = useDisabled(disabled);
  return (
    <Press
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: selected, disabled: isOff }}
      disabled={isOff}
      onPress={onPress}
      style={[styles.frame, selected && styles.selected]}
    >
      {children}
    </Press>
  );
});

/** Six stand side by side also on the narrowest phone, and on others the rows are as even. */
const ROW_WIDTH = 6 * CHOICE_SIZE + 5 * SPACE.xs;

/** A centred row that wraps; with a label it is a group of which one can be chosen. */
export function Choices({ label, children }: { label?: string; children: ReactNode }) {
  // The width limit lets six choices of 46 and the five gaps between them fill a row, and the
  // seventh starts the next. Without a label the row has no group role, so it can also hold things
  // that are not a choice.
  return (
    <View
      accessibilityRole={label ? 'radiogroup' : undefined}
      accessibilityLabel={label}
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        justifyContent: 'center',
        alignItems: 'center',
        alignSelf: 'center',
        gap: SPACE.xs,
        maxWidth: ROW_WIDTH,
        marginBottom: SPACE.s,
      }}
    >
      {children}
    </View>
  );
}

type HueChoicesProps = {
  title: string;
  /** Null: none of them is chosen. */
  hue: AvatarHue | null;
  disabled?: boolean;
  onChange: (hue: AvatarHue) => void;
  /** Further choices, after the colours. */
  children?: ReactNode;
};

/** The colours that agents and browser profiles can have. */
export function HueChoices({ title, hue, disabled, onChange, children }: HueChoicesProps) {
  const { t } = useText();
  // The selection compares swatch colours and not hue numbers. A hue that is not among the choices
  // thus still marks the one that looks the same, while null marks none.
  return (
    <>
      <SectionLabel title={title} />
      <Choices label={title}>
        {AVATAR_HUE_CHOICES.map(({ hue: choice }) => (
          <AppearanceChoice
            key={choice}
            selected={hue !== null && avatarHueSwatch(hue) === avatarHueSwatch(choice)}
            label={t(HUE_LABELS[choice])}
            disabled={disabled}
            onPress={() => {
              // The tap is felt first; then the hue goes to the parent, even if it is the one
              // already chosen.
              haptics.selection();
              onChange(choice);
            }}
          >
            <HueSwatch color={avatarHueSwatch(choice)} />
          </AppearanceChoice>
        ))}
        {children}
      </Choices>
    </>
  );
}

/**
 * Its only prop is a string, so memo can skip the swatch whenever its colour is unchanged.
 */
const HueSwatch = memo(function HueSwatch({ color }: { color: string }) {
  return (
    <View
      style={{
        width: SWATCH,
        height: SWATCH,
        borderRadius: RADII.pill,
        backgroundColor: color,
      }}
    />
  );
});
