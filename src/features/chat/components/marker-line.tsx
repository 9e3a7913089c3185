import type { ReactNode } from 'react';
import { HStack } from '#/ui/primitives/box';

/** A centred line between messages, which goes on below where it is too long. */
export function MarkerLine({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <HStack
      // Without a label, its parts are read one by one.
      accessible={label !== undefined}
      accessibilityLabel={label}
      wrap
      justify="center"
      gap="s"
      py="xs"
    >
      {children}
    </HStack>
  );
}
