import type { ReactNode } from 'react';
import { Box } from '#/ui/primitives/box';
import { useTextScale } from '#/ui/primitives/text';
import { type TextVariant, TYPE } from '#/ui/tokens';

/** Keeps a mark in the middle of the first line of the text beside it, whatever the text's size. */
export function LineMark({ variant, children }: { variant: TextVariant; children: ReactNode }) {
  return (
    <Box height={TYPE[variant].lineHeight * useTextScale()} justify="center">
      {children}
    </Box>
  );
}
