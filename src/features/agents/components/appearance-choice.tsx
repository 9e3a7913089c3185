import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { MobileKey } from '#/i18n/mobile-translate';
import { themedStyles } from '#/ui';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Press } from '#/ui/primitives/press';
import { RADII } from '#/ui/tokens';

export const HUE_LABELS = {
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

export const CHOICE_SIZE = 46;
const SWATCH = 24;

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

/** A colour to choose. */
export const HueSwatch = memo(function HueSwatch({ color }: { color: string }) {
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
