import type { ReactNode } from 'react';
import { FieldInput, type FieldInputProps } from '#/ui/blocks/field';
import { Box, HStack } from '#/ui/primitives/box';
import { typeStyle } from '#/ui/primitives/text';

type Props = Omit<FieldInputProps, 'multiline' | 'style'> & {
  /** What belongs to the note besides its text, such as files. */
  footer?: ReactNode;
  /** Buttons in one row. */
  tools?: ReactNode;
};

/** Where a note is written; whatever a text input takes is passed on to it. */
export function CaptureBox({ footer, tools, ...input }: Props) {
  return (
    <Box mx="gutter" my="s" minHeight={150} bg="surface" radius="l" border>
      <FieldInput
        {...input}
        multiline
        style={[typeStyle('large'), { flexGrow: 1, minHeight: 90, backgroundColor: 'transparent' }]}
      />
      {footer}
      {tools && (
        <HStack px="s" pb="s">
          {tools}
        </HStack>
      )}
    </Box>
  );
}
