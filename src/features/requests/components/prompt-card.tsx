import { type ReactNode, use, useRef } from 'react';
import type { TextInput } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { Field, type FieldProps } from '#/ui/blocks/field';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { QuestionScrollContext } from '../model/use-question-scroll';
import { ReadFirst } from './read-first';

/** Small to look at; a finger has more room. */
export const CARD_BUTTON = 28;

type Props = {
  /** What a screen reader calls the whole card. */
  label: string;
  title: string;
  /** Takes everything back that the agent asks here. */
  onCancel?: () => void;
  disabled: boolean;
  children?: ReactNode;
};

/** The frame of what an agent asks. Fields and buttons in it keep their own distance from its sides. */
export function PromptCard({ label, title, onCancel, disabled, children }: Props) {
  const { t } = useText();
  return (
    // It comes by itself, and may do so under a finger that was meant for something else.
    <ReadFirst
      shown={label}
      role="group"
      accessibilityLabel={label}
      bg="surface"
      border
      radius="list"
      py="l"
      gap="m"
    >
      <HStack align="flex-start" gap="m" px="gutter">
        <Text variant="rowTitle" selectable flex={1}>
          {title}
        </Text>
        {onCancel && (
          <IconButton
            variant="plain"
            glyph={GLYPHS.xmark}
            size={CARD_BUTTON}
            iconSize={SIZES.icon}
            label={t('mobile.chat.question.cancelForm')}
            disabled={disabled}
            onPress={onCancel}
          />
        )}
      </HStack>
      {children}
    </ReadFirst>
  );
}

/** A field that the keyboard never covers. */
export function CardField(props: Omit<FieldProps, 'ref' | 'onFocus' | 'onBlur'>) {
  const { follow } = use(QuestionScrollContext);
  const input = useRef<TextInput>(null);
  return (
    <Field
      {...props}
      ref={input}
      onFocus={() => follow(input.current)}
      onBlur={() => follow(null)}
    />
  );
}
