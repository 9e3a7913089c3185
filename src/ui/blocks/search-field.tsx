/*
 * Draws a pill with a search glyph, a text input and, while there is text, a button that clears
 * it. The text lives with the caller: typing and clearing both go out through `onChangeText` and
 * come back as `value`.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '../icons/glyphs';
import { Icon } from '../primitives/icon';
import { typeStyle } from '../primitives/text';
import { themedStyles, useColors } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';
import { IconButton } from './screen-frame';

/**
 * The glyph and the clear button are positioned absolutely and take no room, so the input's
 * padding keeps the text off them. On the left that is the glyph's offset, its width and a gap; on
 * the right the room stays reserved even while the button is hidden, so the text doesn't shift
 * when it appears.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    pill: {
      justifyContent: 'center',
      minHeight: SIZES.minTouch,
      marginHorizontal: SPACE.gutter,
      marginVertical: SPACE.s,
      borderRadius: RADII.pill,
      backgroundColor: colors.surface2,
    },
    glyph: { position: 'absolute', left: SPACE.l },
    // As large as the pill, so that a browser's ring goes around all of it.
    input: {
      ...typeStyle('body'),
      flex: 1,
      color: colors.text,
      borderRadius: RADII.pill,
      paddingLeft: SPACE.l + SIZES.iconSmall + SPACE.m,
      paddingRight: SIZES.minTouch,
    },
    clear: { position: 'absolute', right: 0 },
  }),
);

/**
 * `style` is left out because the input's padding has to match the glyph and the button. A `ref`
 * travels with the rest and reaches the text input itself.
 */
export type SearchFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  value: string;
  /** What is searched, such as "Search members". */
  label?: string;
  /**
   * Also called with an empty string by the clear button.
   */
  onChangeText: (text: string) => void;
};

/** Where the user types what to look for; whatever a text input takes is passed on to it. */
export function SearchField({ label, value, onChangeText, ...rest }: SearchFieldProps) {
  const { t } = useText();
  const styles = useStyles();
  const colors = useColors();
  // Serves as both placeholder and spoken name, so the field is still announced by it once text
  // hides the placeholder.
  const name = label ?? t('common.search');
  // The order of the input's props matters: those before `rest` are defaults that a caller can
  // replace, such as `returnKeyType`, while the value, the handler and the style after it always
  // win.
  return (
    <View style={styles.pill}>
      <View style={styles.glyph}>
        <Icon glyph={GLYPHS.search} tone="text3" size={SIZES.iconSmall} />
      </View>
      <TextInput
        accessibilityLabel={name}
        placeholder={name}
        placeholderTextColor={colors.text3}
        selectionColor={colors.accent}
        inputMode="search"
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        clearButtonMode="never"
        maxFontSizeMultiplier={1.6}
        {...rest}
        value={value}
        onChangeText={onChangeText}
        style={styles.input}
      />
      {value !== '' && (
        <View style={styles.clear}>
          <IconButton
            glyph={GLYPHS.xmark}
            label={t('mobile.search.clear')}
            variant="plain"
            iconSize={SIZES.iconSmall}
            onPress={() => onChangeText('')}
          />
        </View>
      )}
    </View>
  );
}
