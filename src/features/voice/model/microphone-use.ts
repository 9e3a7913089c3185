import { create } from 'zustand';

/** How many dictations and conversations run now. */
const useHolders = create<{ holders: number }>()(() => ({ holders: 0 }));

export const isMicrophoneInUse = (): boolean => useHolders.getState().holders > 0;

export const useMicrophoneInUse = (): boolean => useHolders(({ holders }) => holders > 0);

/**
 * Whoever lets the user speak holds it for as long: nothing is read aloud meanwhile, or the app would take its
 * own voice for the user's. Gives the function that ends it.
 */
export function holdMicrophone(): () => void {
  const add = (change: number) =>
    useHolders.setState(({ holders }) => ({ holders: holders + change }));
  let isHeld = true;
  add(1);
  return () => {
    if (isHeld) add(-1);
    isHeld = false;
  };
}

/** Calls whenever nobody held it before. */
export const whenMicrophoneTaken = (taken: () => void): (() => void) =>
  useHolders.subscribe((now, before) => {
    if (before.holders === 0 && now.holders > 0) taken();
  });
