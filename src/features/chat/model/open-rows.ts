import { createContext, use, useState } from 'react';
import { haptics } from '#/shared/lib/haptics';

/**
 * What the user has opened and closed in a list, by row. Out of sight the row itself is gone: it comes back as it
 * was, and as high.
 */
export const OpenRowsContext = createContext(new Map<string, boolean>());

/** Whether a row is open, and what a press on it does. */
export function useOpenRow(rowId: string, atFirst: boolean): [boolean, () => void] {
  const openRows = use(OpenRowsContext);
  const [isOpen, setIsOpen] = useState(() => openRows.get(rowId) ?? atFirst);
  const toggle = () => {
    haptics.selection();
    openRows.set(rowId, !isOpen);
    setIsOpen(!isOpen);
  };
  return [isOpen, toggle];
}
