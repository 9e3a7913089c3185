import type { ReactNode } from 'react';
import { HStack } from '#/ui/primitives/box';
import type { SpaceToken } from '#/ui/tokens';

/** A centred line between messages, which goes on below where it is too long. */
export function MarkerLine({
  label,
  gap = 's',
  children,
}: {
  label?: string;
  gap?: SpaceToken;
  children: ReactNode;
}) {
  return (
    <HStack
      // Without a label, its parts are read one by one: some can be pressed.
      accessible={label !== undefined}
      accessibilityLabel={label}
      wrap
      justify="center"
      gap={gap}
      py="xs"
    >
      {children}
    </HStack>
  );
}
