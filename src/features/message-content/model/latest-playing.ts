import { createContext, use } from 'react';
import { create } from 'zustand';

/** The list's row that a view stands in. */
export const RowContext = createContext<string | undefined>(undefined);

/** The user wants to hear or see something. Its file may still be on its way. */
export type PlayWish = { row: string | undefined };

const useLatestWish = create<{ wish?: PlayWish }>()(() => ({}));

export function makePlayWish(row?: string): PlayWish {
  const wish = { row };
  useLatestWish.setState({ wish });
  return wish;
}

/** Makes a wish for something in the row around. */
export function usePlayWishes(): () => PlayWish {
  const row = use(RowContext);
  return () => makePlayWish(row);
}

/** The user has turned to something else: what has not begun by now no longer does. Its row stays. */
export const outdatePlayWish = (): void =>
  useLatestWish.setState(({ wish }) => ({ wish: wish && { ...wish } }));

/** False once the user has started something else. */
export const isLatestWish = (wish: PlayWish): boolean => useLatestWish.getState().wish === wish;

/** The row of the latest wish. Its list keeps it, so that it plays on while the user reads elsewhere. */
export const usePlayingRow = (): string | undefined => useLatestWish(({ wish }) => wish?.row);
