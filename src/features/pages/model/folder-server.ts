import { createContext } from 'react';

/** The server that a folder of pages is about, for a page whose own address does not name it. */
export const FolderServer = createContext<string | undefined>(undefined);
