import { Keyboard } from 'react-native';

/** Some keyboards never say that they are gone. */
const LONGEST_WAIT_MS = 600;

/** Settles once the soft keyboard is closed; at once when none is open. */
export function closeKeyboard(): Promise<void> {
  if (!Keyboard.isVisible()) return Promise.resolve();
  return new Promise((resolve) => {
    const settle = () => {
      listener.remove();
      clearTimeout(timer);
      resolve();
    };
    const listener = Keyboard.addListener('keyboardDidHide', settle);
    const timer = setTimeout(settle, LONGEST_WAIT_MS);
    Keyboard.dismiss();
  });
}
