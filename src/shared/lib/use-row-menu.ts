import { useState } from 'react';

/** The menu of one row of a list. Somebody else may take the row away meanwhile: the menu then closes. */
export function useRowMenu<Row>(rows: readonly Row[], keyOf: (row: Row) => string) {
  // The menu keeps its row while it slides out.
  const [held, setHeld] = useState<Row | null>(null);
  const [isOpen, setOpen] = useState(false);
  const found = held && rows.find((row) => keyOf(row) === keyOf(held));
  if (isOpen && !found) setOpen(false);
  return {
    target: found ?? held,
    isOpen,
    open(row: Row): void {
      setHeld(row);
      setOpen(true);
    },
    close: () => setOpen(false),
  };
}

export type RowMenu<Row> = ReturnType<typeof useRowMenu<Row>>;
