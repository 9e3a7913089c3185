import { type Ref, useId } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Box } from '../primitives/box';
import { useDisabled } from '../primitives/fieldset';
import { Text, type TextProps } from '../primitives/text';
import { useColors } from '../theme';
import { usePrimitiveStyles } from './primitive-styles';

/** The label of an input that is no text field, such as a group of chips. */
export function FieldLabel(props: TextProps) {
  return <Text variant="smallStrong" tone="text2" {...props} />;
}

/**
 * For a field of ids, commands, addresses or keys: they are no words of a language, and neither a browser nor a
 * phone is to keep them for another time.
 */
export const LITERAL_TEXT = {
  autoComplete: 'off',
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
} as const satisfies TextInputProps;

export type FieldInputProps = TextInputProps & {
  ref?: Ref<TextInput>;
  isInvalid?: boolean;
  mono?: boolean;
};

/** What a browser's screen reader says of an input, besides its label. */
const spokenInBrowsers = (noteId: string | undefined, isInvalid: boolean) => ({
  'aria-describedby': noteId,
  'aria-invalid': isInvalid || undefined,
});

/** The input of a field alone, without margins, for rows that hold several. */
export function FieldInput({
  isInvalid = false,
  multiline,
  mono,
  submitBehavior,
  editable = true,
  style,
  ...rest
}: FieldInputProps) {
  const styles = usePrimitiveStyles();
  const colors = useColors();
  const isOff = useDisabled(!editable);
  return (
    <TextInput
      editable={!isOff}
      multiline={multiline}
      submitBehavior={submitBehavior}
      // The browser's text input only knows this older name.
      blurOnSubmit={submitBehavior && submitBehavior === 'blurAndSubmit'}
      placeholderTextColor={colors.text3}
      selectionColor={colors.accent}
      maxFontSizeMultiplier={1.6}
      {...rest}
      style={[
        styles.field,
        multiline && styles.fieldMultiline,
        mono && styles.fieldMono,
        isInvalid && styles.fieldError,
        style,
      ]}
    />
  );
}

export type FieldProps = Omit<FieldInputProps, 'isInvalid'> & {
  label?: string;
  hint?: string;
  /** Takes the place of the hint and marks the input. */
  error?: string;
  onSubmit?: () => void;
};

/** A labelled text field; whatever a text input takes is passed on to it. */
export function Field({ label, hint, error, onSubmit, ...input }: FieldProps) {
  useSpokenRegion(error);
  const noteId = useId();
  const note = error || hint;
  return (
    <Box gap="xs" mx="gutter" my="s">
      {label ? <FieldLabel>{label}</FieldLabel> : null}
      <FieldInput
        accessibilityLabel={label}
        accessibilityHint={note}
        onSubmitEditing={onSubmit}
        isInvalid={Boolean(error)}
        {...spokenInBrowsers(note ? noteId : undefined, Boolean(error))}
        {...input}
      />
      {error ? (
        <Text nativeID={noteId} variant="caption" tone="bad" accessibilityLiveRegion="polite">
          {error}
        </Text>
      ) : null}
      {hint && !error ? (
        <Text nativeID={noteId} variant="caption" tone="text3">
          {hint}
        </Text>
      ) : null}
    </Box>
  );
}
