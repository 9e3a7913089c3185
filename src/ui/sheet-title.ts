import { createContext } from 'react';

/** Where a sheet around a screen is read out by the screen's title, the id that the title takes. */
export const SheetTitleId = createContext<string | undefined>(undefined);
