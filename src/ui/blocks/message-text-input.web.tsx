import {
  Children,
  isValidElement,
  memo,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import {
  type BlurEvent,
  StyleSheet,
  Text,
  TextInput,
  type TextInputContentSizeChangeEvent,
  type TextInputEndEditingEvent,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import type * as phone from './message-text-input';

const styles = StyleSheet.create({
  frame: { flex: 1, flexDirection: 'row', minWidth: 0 },
  // The colours come from the text that lies over the input; its own shows the caret and the selection.
  covered: { color: 'transparent' },
  cover: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: 'transparent',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});

if (typeof document !== 'undefined') {
  const sheet = document.createElement('style');
  sheet.textContent = `
    textarea::selection { background: color-mix(in srgb, var(--focus-ring) 25%, transparent); }
  `;
  document.head.append(sheet);
}

const INPUT = {
  // The caret alone shows the focus, so it takes the colour of the focus ring, which also reads in the dark.
  caretColor: 'var(--focus-ring)',
  // A scroll bar would take width from the input only, and its lines would break elsewhere than those over it.
  scrollbarWidth: 'none',
  // Else the line that is written touches the edge of a full input.
  scrollPaddingBlock: 10,
} as TextStyle;

/** Each line begins on the side of its own language, as in the input. */
const COVER = { unicodeBidi: 'plaintext' } as TextStyle;

export const placeCaret: typeof phone.placeCaret = (input, caret) => {
  const { selectionStart, selectionEnd } = input as unknown as HTMLTextAreaElement;
  // What the user has selected since is to be replaced by the next letter.
  if (selectionStart === selectionEnd) input.setSelection(caret, caret);
  return () => {};
};

export const showsByItself: typeof phone.showsByItself = (input, text) =>
  (input as unknown as HTMLTextAreaElement | null)?.value === text;

/** Gives the last line of a text a height even when it is empty. */
const ZERO_WIDTH_SPACE = '\u200b';

function plainText(content: ReactNode): string {
  return Children.toArray(content)
    .map((part) =>
      isValidElement<{ children?: ReactNode }>(part)
        ? plainText(part.props.children)
        : String(part),
    )
    .join('');
}

/**
 * The browser's text input with what a phone's has besides: styled text as its content, a selection that can
 * be set, an event for the end of editing, and a content height that also falls.
 */
export function MessageTextInput({
  ref,
  children,
  value,
  multiline,
  placeholder,
  placeholderTextColor,
  onBlur,
  onChange,
  onContentSizeChange,
  onEndEditing,
  onScroll,
  style,
  ...rest
}: TextInputProps & { ref?: Ref<TextInput> }) {
  const input = useRef<TextInput>(null);
  const cover = useRef<Text>(null);
  const measuredText = useRef<string>(undefined);
  const reportedHeight = useRef(0);
  const isContent = children !== undefined;
  const text = isContent ? plainText(children) : value;
  // A text of several lines can't cut its own placeholder; another text does it in its place.
  const isHinted = multiline && text === '';
  const isStyled = Children.toArray(children).some(isValidElement);

  useImperativeHandle(ref, () => {
    const element = input.current as unknown as HTMLTextAreaElement;
    const setSelection = (start: number, end: number) => element.setSelectionRange(start, end);
    return Object.assign(element, { setSelection }) as unknown as TextInput;
  });

  const fitContent = () => {
    const element = input.current as unknown as HTMLTextAreaElement;
    const holder = element.parentElement;
    if (!multiline || !onContentSizeChange || !holder) return;
    measuredText.current = element.value;
    // An element never reports a content lower than itself. What lies around it must not move meanwhile: a list
    // that gets higher for a moment loses its place.
    const { height } = element.style;
    holder.style.minHeight = `${holder.offsetHeight}px`;
    element.style.height = '0';
    const contentSize = { width: element.scrollWidth, height: element.scrollHeight };
    element.style.height = height;
    holder.style.minHeight = '';
    if (contentSize.height === reportedHeight.current) return;
    reportedHeight.current = contentSize.height;
    onContentSizeChange({ nativeEvent: { contentSize } } as TextInputContentSizeChangeEvent);
  };
  const moveCover = () => {
    const element = input.current as unknown as HTMLTextAreaElement;
    if (cover.current) (cover.current as unknown as HTMLElement).scrollTop = element.scrollTop;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same content again leaves what was typed since.
  useLayoutEffect(() => {
    const element = input.current as unknown as HTMLTextAreaElement;
    if (isContent && element.value !== text) element.value = text ?? '';
  }, [children]);
  useLayoutEffect(() => {
    const element = input.current as unknown as HTMLTextAreaElement;
    // To measure a text costs more than to draw it, and what the user has typed is measured already.
    if (element.value !== measuredText.current) fitContent();
    moveCover();
  });

  const endEditing = (event: BlurEvent) => {
    onBlur?.(event);
    onEndEditing?.(event as unknown as TextInputEndEditingEvent);
  };
  return (
    <Field
      {...rest}
      ref={input}
      multiline={multiline}
      // React would write each letter that the user types into the page once more.
      {...(isContent ? { defaultValue: '' } : { value })}
      {...(isHinted ? { 'aria-placeholder': placeholder } : { placeholder })}
      placeholderTextColor={placeholderTextColor}
      onLayout={fitContent}
      onBlur={endEditing}
      onChange={(event) => {
        fitContent();
        const { selectionStart: start, selectionEnd: end } =
          event.target as unknown as HTMLTextAreaElement;
        Object.assign(event.nativeEvent, { selection: { start, end } });
        onChange?.(event);
      }}
      onScroll={(event) => {
        moveCover();
        onScroll?.(event);
      }}
      style={[style, INPUT, isStyled && styles.covered]}
      cover={
        (isStyled && (
          <Text ref={cover} aria-hidden style={[style, styles.cover, COVER]}>
            {children}
            {ZERO_WIDTH_SPACE}
          </Text>
        )) ||
        (isHinted && (
          <Text
            aria-hidden
            numberOfLines={1}
            style={[style, styles.cover, { color: placeholderTextColor }]}
          >
            {placeholder}
          </Text>
        ))
      }
    />
  );
}

type FieldProps = TextInputProps & { ref: Ref<TextInput>; cover: ReactNode };

/** Not drawn again for one more letter: the browser shows that already. */
const Field = memo(function Field({ cover, onLayout, ...input }: FieldProps) {
  return (
    <View style={styles.frame} onLayout={onLayout}>
      <TextInput {...input} />
      {cover}
    </View>
  );
});
