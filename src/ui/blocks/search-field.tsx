import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '../icons/glyphs';
import { Icon } from '../primitives/icon';
import { typeStyle } from '../primitives/text';
import { themedStyles, useColors } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';
import { IconButton } from './screen-frame';

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.m,
      minHeight: SIZES.minTouch,
      marginHorizontal: SPACE.gutter,
      marginVertical: SPACE.s,
      paddingLeft: SPACE.l,
      borderRadius: RADII.pill,
      backgroundColor: colors.surface2,
    },
    input: {
      ...typeStyle('body'),
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      color: colors.text,
      paddingRight: SPACE.l,
    },
  }),
);

export type SearchFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  value: string;
  /** What is searched, such as "Search members". */
  label?: string;
  onChangeText: (text: string) => void;
};

/** Where the user types what to look for; whatever a text input takes is passed on to it. */
export function SearchField({ label, value, onChangeText, ...rest }: SearchFieldProps) {
  const { t } = useText();
  const styles = useStyles();
  const colors = useColors();
  const name = label ?? t('common.search');
  return (
    <View style={styles.pill}>
      <Icon glyph={GLYPHS.search} tone="text3" size={SIZES.iconSmall} />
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
        <IconButton
          glyph={GLYPHS.xmark}
          label={t('mobile.search.clear')}
          variant="plain"
          iconSize={SIZES.iconSmall}
          onPress={() => onChangeText('')}
        />
      )}
    </View>
  );
}
