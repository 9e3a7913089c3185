import { LineMark } from '#/features/message-content/components/line-mark';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { type BoxProps, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';

const GLYPH = 12;

export type MessageNoteProps = Pick<BoxProps, 'mt' | 'mb'> & {
  glyph: IconGlyph;
  tone: ColorToken;
  text: string;
  /** What a screen reader says in place of the text. */
  label?: string;
  isAlert?: boolean;
  variant?: 'caption' | 'meta';
  lines?: number;
};

/** What stands above or below a bubble about its message. */
export function MessageNote(props: MessageNoteProps) {
  const { glyph, tone, text, label = text, isAlert, variant = 'caption', lines = 1 } = props;
  const { mt, mb } = props;
  return (
    <HStack
      accessible
      accessibilityRole={isAlert ? 'alert' : 'text'}
      // Without a role, a browser reads no label.
      role={label !== text && !isAlert ? 'note' : undefined}
      accessibilityLabel={label}
      align="flex-start"
      gap="xs"
      px="xs"
      mt={mt}
      mb={mb}
      maxWidth="82%"
    >
      <LineMark variant={variant}>
        <Icon glyph={glyph} tone={tone} size={GLYPH} />
      </LineMark>
      <Text
        variant={variant}
        tone={tone}
        numberOfLines={lines}
        style={{ flexShrink: 1, minWidth: 0 }}
      >
        {text}
      </Text>
    </HStack>
  );
}
