import {
  getStringAsync,
  getUrlAsync,
  hasStringAsync,
  hasUrlAsync,
  setStringAsync,
} from 'expo-clipboard';
import { AppState, Platform } from 'react-native';
import { appState } from './app-state';

/** All but the last fail when the phone refuses. */
export type Clipboard = {
  write(text: string): Promise<void>;
  /** The empty text when the clipboard holds none. */
  read(): Promise<string>;
  /** An address that was copied as such and not as a text; empty when there is none. */
  readUrl(): Promise<string>;
  /** Whether `read` would find something. The phone tells the user of reading, not of this. */
  hasText(): Promise<boolean>;
  hasUrl(): Promise<boolean>;
  /** Tells when the user comes back, maybe with something copied. Gives the function that ends it. */
  onReturn(listener: () => void): () => void;
};

/** Elsewhere, addresses are texts like others. */
const KEEPS_URLS = Platform.OS === 'ios';

export const clipboard: Clipboard = {
  async write(text) {
    if (!(await setStringAsync(text))) throw new Error('The clipboard took no text.');
  },
  read: () => getStringAsync(),
  readUrl: async () => (KEEPS_URLS && (await getUrlAsync())) || '',
  hasText: () => hasStringAsync(),
  hasUrl: async () => KEEPS_URLS && hasUrlAsync(),
  onReturn(listener) {
    if (Platform.OS === 'android') {
      // Only the window with the focus sees what is copied, and it gets that after the app has come back.
      const subscription = AppState.addEventListener('focus', listener);
      return () => subscription.remove();
    }
    return appState.subscribe((state) => {
      if (state === 'active') listener();
    });
  },
};
