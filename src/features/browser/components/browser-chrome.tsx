import { memo, type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  type AccessibilityValue,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { LITERAL_TEXT } from '#/ui/blocks/field';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text, typeStyle } from '#/ui/primitives/text';
import { themedStyles, useTheme } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

export const FILL: ViewStyle = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 };

const DOT = 7;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.s,
      minWidth: 38,
      minHeight: 34,
      paddingHorizontal: SPACE.l,
      borderRadius: RADII.pill,
      backgroundColor: colors.surface2,
    },
    pillOn: { backgroundColor: colors.accent },
    shrinks: { flexShrink: 1 },
    // A long title leaves room for that of its neighbour.
    pillShrinks: { flexShrink: 1, maxWidth: '50%' },
    dot: { width: DOT, height: DOT, borderRadius: DOT, backgroundColor: colors.accent },
    dotOn: { backgroundColor: colors.onAccent },

    bar: {
      justifyContent: 'center',
      minHeight: 37,
      marginHorizontal: SPACE.gutter,
      marginVertical: SPACE.s,
      borderRadius: RADII.l,
      backgroundColor: colors.surface2,
    },
    barGlyph: { position: 'absolute', left: SPACE.l },
    // As large as the bar, so that a browser's ring goes around all of it.
    address: {
      ...typeStyle('small'),
      flex: 1,
      minHeight: 37,
      paddingHorizontal: SPACE.l + SIZES.iconSmall + SPACE.m,
      borderRadius: RADII.l,
      color: colors.text,
    },
    clear: { position: 'absolute', right: SPACE.l },

    frame: {
      flex: 1,
      marginHorizontal: SPACE.gutter,
      marginBottom: SPACE.m,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.xl,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    overlay: {
      ...FILL,
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.l,
      paddingHorizontal: SPACE.huge,
    },
    dim: { backgroundColor: colors.scrim },
    // The page beneath has colours and texts of its own.
    message: {
      alignItems: 'center',
      gap: SPACE.l,
      padding: SPACE.xl,
      borderRadius: RADII.l,
      backgroundColor: colors.surface,
    },
    activity: { ...FILL, top: 'auto', bottom: SPACE.gutter, alignItems: 'center' },
    activityPill: {
      maxWidth: '80%',
      paddingVertical: SPACE.xs,
      paddingHorizontal: SPACE.l,
      borderRadius: RADII.pill,
      backgroundColor: colors.accent,
    },
    activityText: { fontSize: 12 },

    keyboard: { position: 'absolute', top: 0, left: -100, width: 1, height: 1, opacity: 0 },
  }),
);

type Content = { children?: ReactNode };

export function BrowserTabRow({ children }: Content) {
  return (
    <HStack gap="s" px="gutter">
      {children}
    </HStack>
  );
}

export type BrowserTabPillProps = {
  label?: string;
  /** It stands for the tab that is shown. */
  on: boolean;
  dot: boolean;
  glyph?: IconGlyph;
  /** It may become too narrow for its label. */
  shrink: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityValue?: AccessibilityValue;
};

export const BrowserTabPill = memo(function BrowserTabPill({
  label,
  on,
  dot,
  glyph,
  shrink,
  onPress,
  accessibilityLabel = label,
  accessibilityValue,
}: BrowserTabPillProps) {
  const styles = useStyles();
  const tone = on ? 'onAccent' : 'text2';
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={accessibilityValue}
      accessibilityState={{ selected: on }}
      disabled={!onPress}
      hitSlop={{ top: 5, bottom: 5 }}
      onPress={onPress}
      style={[styles.pill, on && styles.pillOn, shrink && styles.pillShrinks]}
    >
      {dot && <View style={[styles.dot, on && styles.dotOn]} />}
      {glyph && <Icon glyph={glyph} size={SIZES.iconSmall} tone={tone} />}
      {label ? (
        <Text variant="small" tone={tone} numberOfLines={1} style={styles.shrinks}>
          {label}
        </Text>
      ) : null}
    </Press>
  );
});

export type BrowserAddressBarProps = {
  /** The short form, for whoever only reads it. */
  display: string;
  url: string;
  secure: boolean;
  editable: boolean;
  /** Gets what was typed, which may be no address. */
  onSubmit: (text: string) => void;
  label: string;
  placeholder: string;
  clearLabel: string;
};

/** In a browser, a press would take the focus from the field, and so end what is typed there. */
export const LEAVES_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() };

export function BrowserAddressBar({
  display,
  url,
  secure,
  editable,
  onSubmit,
  label,
  placeholder,
  clearLabel,
}: BrowserAddressBarProps) {
  const styles = useStyles();
  const { colors, scheme } = useTheme();
  const [editing, setEditing] = useState(false);
  const [text, setText] = useState('');
  const [selection, setSelection] = useState<TextInputProps['selection']>();

  // A phone would select it all again each time that a finger places the cursor.
  useEffect(() => {
    if (selection) setSelection(undefined);
  }, [selection]);
  const edit = () => {
    setText(url);
    setEditing(true);
    // Once the field shows the whole address, the next letter replaces it.
    requestAnimationFrame(() => setSelection({ start: 0, end: url.length }));
  };
  const submit = () => {
    const typed = text.trim();
    setEditing(false);
    if (typed !== '' && typed !== url) onSubmit(typed);
  };
  return (
    <View style={styles.bar}>
      <View style={styles.barGlyph}>
        <Icon glyph={secure ? GLYPHS.lock : GLYPHS.globe} size={SIZES.iconSmall} tone="text2" />
      </View>
      <TextInput
        {...LITERAL_TEXT}
        value={editing ? text : display}
        selection={selection}
        // Whoever types loses nothing when the picture stands still for a moment.
        editable={editable || editing}
        onFocus={edit}
        onBlur={() => setEditing(false)}
        onChangeText={setText}
        onSubmitEditing={submit}
        submitBehavior="blurAndSubmit"
        keyboardType="url"
        returnKeyType="go"
        textContentType="URL"
        keyboardAppearance={scheme}
        selectionColor={colors.accent}
        placeholder={placeholder}
        placeholderTextColor={colors.text3}
        accessibilityLabel={label}
        maxFontSizeMultiplier={1.6}
        style={styles.address}
      />
      {editing && text !== '' && (
        <Press
          accessibilityRole="button"
          accessibilityLabel={clearLabel}
          hitSlop={8}
          style={styles.clear}
          {...LEAVES_FOCUS}
          onPress={() => setText('')}
        >
          <Icon glyph={GLYPHS.xmarkCircle} size={SIZES.iconSmall} tone="text3" />
        </Press>
      )}
    </View>
  );
}

/** Holds the live picture, and cuts off what is too near to fit. */
export function BrowserViewFrame({ children }: Content) {
  return <View style={useStyles().frame}>{children}</View>;
}

/** Says something over the picture. Fingers beside its buttons reach what lies beneath. */
export function BrowserViewOverlay({ dim, children }: Content & { dim: boolean }) {
  const styles = useStyles();
  return (
    <View pointerEvents="box-none" style={[styles.overlay, dim && styles.dim]}>
      {dim ? <View style={styles.message}>{children}</View> : children}
    </View>
  );
}

export function BrowserActivityPill({ label }: { label: string }) {
  const styles = useStyles();
  useSpokenRegion(label);
  return (
    <View pointerEvents="none" style={styles.activity}>
      <View accessibilityLiveRegion="polite" style={styles.activityPill}>
        <Text
          variant="chip"
          tone="onAccent"
          align="center"
          numberOfLines={2}
          style={styles.activityText}
        >
          {label}
        </Text>
      </View>
    </View>
  );
}

/** Nobody sees it: it is there to raise the keyboard and to take what is typed. */
export function BrowserKeyboardField({ ref, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
  const styles = useStyles();
  const { scheme } = useTheme();
  return (
    <TextInput
      {...LITERAL_TEXT}
      ref={ref}
      multiline
      smartInsertDelete={false}
      importantForAutofill="no"
      textContentType="none"
      caretHidden
      contextMenuHidden
      keyboardAppearance={scheme}
      style={styles.keyboard}
      {...rest}
    />
  );
}
