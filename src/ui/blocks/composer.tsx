import { type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  StyleSheet,
  type TextInput,
  type TextInputChangeEvent,
  type TextInputProps,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { useMotionPreference } from '../motion-preferences';
import { Icon } from '../primitives/icon';
import { PressScale } from '../primitives/press';
import { typeStyle } from '../primitives/text';
import { themedStyles, useColors } from '../theme';
import { COLUMN, RADII, SIZES, SPACE } from '../tokens';
import { MessageTextInput } from './message-text-input';

const MAX_INPUT_HEIGHT = 140;

const GROWING: CSSStyle<ViewStyle> = { transitionProperty: 'height', transitionDuration: 120 };

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    ground: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      borderTopWidth: SIZES.hairline,
      borderTopColor: colors.border,
      backgroundColor: colors.surface,
    },
    row: {
      flexDirection: 'row',
      // The buttons stay level with the last line of a growing input.
      alignItems: 'flex-end',
      gap: SPACE.m,
      paddingTop: SPACE.m,
      paddingHorizontal: SPACE.m,
    },
    // The input has its new height at once, for its text to stand still while the frame follows.
    inputFrame: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'flex-start',
      minWidth: 0,
      overflow: 'hidden',
      borderRadius: SIZES.composerControl / 2,
      backgroundColor: colors.surface2,
    },
    input: {
      ...typeStyle('large'),
      flex: 1,
      minWidth: 0,
      paddingHorizontal: SPACE.xl,
      paddingVertical: 10,
      color: colors.text,
      textAlignVertical: 'center',
      // The caret says where the keyboard is; a ring would stand there all day.
      outlineWidth: 0,
    },
    send: {
      width: SIZES.composerControl,
      height: SIZES.composerControl,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADII.pill,
      backgroundColor: colors.accent,
    },
  }),
);

export type ComposerBarProps = {
  /** What belongs to the message besides its text, such as files. */
  above?: ReactNode;
  children?: ReactNode;
  /** The space that the phone or its keyboard takes below the bar. */
  bottomInset?: number;
};

export function ComposerBar({ above, children, bottomInset = 0 }: ComposerBarProps) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  // Its ground goes on beside the column in which it stands, to the edges of the window.
  const edge = Math.min(0, (COLUMN.maxWidth - width) / 2);
  return (
    <View>
      <View style={[styles.ground, { left: edge, right: edge }]} />
      {above}
      <View style={[styles.row, { paddingBottom: Math.max(SPACE.m, bottomInset) }]}>
        {children}
      </View>
    </View>
  );
}

export type ComposerInputProps = TextInputProps & {
  ref?: Ref<TextInput>;
  onHeightChange?: (height: number) => void;
  /** As `onChangeText`, also with the place of the caret behind what was typed. */
  onEdit?: (text: string, caret: number) => void;
};

/** Phones tell the selection with each change; React Native's types don't know it. */
const caretOf = ({ nativeEvent }: TextInputChangeEvent) =>
  (nativeEvent as typeof nativeEvent & { selection: { end: number } }).selection.end;

/** A text input that grows with its text; whatever a text input takes is passed on to it. */
export function ComposerInput({
  onHeightChange,
  onContentSizeChange,
  onChange,
  onEdit,
  style,
  ...rest
}: ComposerInputProps) {
  const styles = useStyles();
  const colors = useColors();
  const growsSmoothly = useMotionPreference('composerResize');
  const [contentHeight, setContentHeight] = useState(0);
  const height = Math.min(
    MAX_INPUT_HEIGHT,
    Math.max(SIZES.composerControl, Math.floor(contentHeight)),
  );
  useEffect(() => {
    onHeightChange?.(height);
  }, [height, onHeightChange]);
  return (
    <Animated.View style={[styles.inputFrame, { height }, growsSmoothly && GROWING]}>
      <MessageTextInput
        multiline
        placeholderTextColor={colors.text3}
        selectionColor={colors.accent}
        maxFontSizeMultiplier={1.6}
        {...rest}
        onChange={(event) => {
          onChange?.(event);
          onEdit?.(event.nativeEvent.text, caretOf(event));
        }}
        onContentSizeChange={(event) => {
          setContentHeight(event.nativeEvent.contentSize.height);
          onContentSizeChange?.(event);
        }}
        style={[styles.input, { height }, style]}
      />
    </Animated.View>
  );
}

export type SendButtonProps = {
  /** What a screen reader says; the button shows no text. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  glyph?: IconGlyph;
};

export function SendButton({
  label,
  onPress,
  disabled,
  glyph = GLYPHS.arrowUpward,
}: SendButtonProps) {
  return (
    <PressScale
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={useStyles().send}
    >
      <Icon glyph={glyph} tone="onAccent" />
    </PressScale>
  );
}
