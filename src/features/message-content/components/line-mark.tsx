import type { ReactNode } from 'react';
import { Box } from '#/ui/primitives/box';
import { useTextScale } from '#/ui/primitives/text';
import { type TextVariant, TYPE } from '#/ui/tokens';

export type LineMarkProps = {
  variant: TextVariant;
  /** What the mark says, for a browser: there, a text beside it can't speak for it. */
  label?: string;
  children: ReactNode;
};

/** Keeps a mark in the middle of the first line of the text beside it, whatever the text's size. */
export function LineMark({ variant, label, children }: LineMarkProps) {
  return (
    <Box
      role={label === undefined ? undefined : 'img'}
      accessibilityLabel={label}
      height={TYPE[variant].lineHeight * useTextScale()}
      justify="center"
    >
      {children}
    </Box>
  );
}
