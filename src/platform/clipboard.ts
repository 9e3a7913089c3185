import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Both fail when the phone refuses. */
export type Clipboard = {
  write(text: string): Promise<void>;
  /** The empty text when the clipboard holds none. */
  read(): Promise<string>;
};

export const clipboard: Clipboard = {
  async write(text) {
    if (!(await setStringAsync(text))) throw new Error('The clipboard took no text.');
  },
  read: () => getStringAsync(),
};
