/*
 * Lays a transparent button with a camera badge over whatever picture it is given. Without a photo
 * a press goes straight to `onPick`; with one, an alert offers to change or remove it. No photo is
 * kept here: the parent acts on the callbacks and passes a new picture and `hasPhoto`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { themedStyles } from '#/ui/theme';
import { SIZES } from '#/ui/tokens';

/**
 * A quarter of it stands out at the right and the bottom: 28 / 4 = 7.
 */
const BADGE = 28;

const usePhotoStyles = themedStyles((colors) =>
  StyleSheet.create({
    badge: {
      position: 'absolute',
      right: -BADGE / 4,
      bottom: -BADGE / 4,
      width: BADGE,
      height: BADGE,
      borderRadius: BADGE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surface,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.border,
    },
  }),
);

/** What the button is called without and with a photo, and what it offers for one that is there. */
export type PhotoTexts = Record<'add' | 'edit' | 'title' | 'change' | 'remove', MobileKey>;

export type PhotoButtonProps = {
  hasPhoto: boolean;
  /**
   * Keys, not finished texts: `t` looks them up when the button is drawn or the alert opens.
   */
  texts: PhotoTexts;
  disabled: boolean;
  onPick: () => void;
  onRemove: () => void;
  /** The picture itself. */
  children: ReactNode;
};

/** A picture that the user can replace by a photo of theirs. */
export function PhotoButton({
  hasPhoto,
  texts,
  disabled,
  onPick,
  onRemove,
  children,
}: PhotoButtonProps) {
  const { t } = useText();
  const styles = usePhotoStyles();
  // Governs both the press and the badge, so that no badge invites a press that does nothing.
  const isOff = useDisabled(disabled);
  const choose = () => {
    haptics.impact('soft');
    if (!hasPhoto) {
      onPick();
      return;
    }
    showWarningAlert('settings', t(texts.title), undefined, [
      { text: t(texts.change), onPress: onPick },
      { text: t(texts.remove), style: 'destructive', onPress: onRemove },
      { text: t('common.cancel'), style: 'cancel' },
    ]);
  };
  // The picture alone gives the outer view its size, as the button is laid out absolutely. The
  // button comes after it to lie on top, so it takes the touches.
  return (
    <View>
      {children}
      {/* Lies over the picture, which keeps its colours while it can't be changed. */}
      <Press
        accessibilityRole="button"
        accessibilityLabel={t(hasPhoto ? texts.edit : texts.add)}
        disabled={isOff}
        onPress={choose}
        style={StyleSheet.absoluteFill}
      >
        {!isOff && (
          <View style={styles.badge}>
            <Icon glyph={GLYPHS.camera} size={SIZES.iconSmall} tone="accentText" />
          </View>
        )}
      </Press>
    </View>
  );
}
