import type { ReactNode } from 'react';

/** Lets a new screen come in. On a phone its router does that. */
export function ScreenEntrance({ children }: { children: ReactNode }): ReactNode {
  return children;
}
