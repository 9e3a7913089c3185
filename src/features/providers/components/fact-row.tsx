import type { ReactNode } from 'react';
import { Row } from '#/ui/blocks/list';
import { useLargeText } from '#/ui/primitives/large-text';

/** In characters: what is longer would be cut beside its title. */
const LONGEST = 18;

type FactRowProps = { title: string; value: string; leading: ReactNode };

/** Tells one thing, such as a version: beside its name, or beneath it where that has no room. */
export function FactRow({ title, value, leading }: FactRowProps) {
  const isBelow = useLargeText() || value.length > LONGEST;
  return (
    <Row
      title={title}
      subtitle={isBelow ? value : undefined}
      meta={isBelow ? undefined : value}
      wrap
      leading={leading}
    />
  );
}
