import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardVisible } from '#/platform/soft-keyboard';

/** What the phone takes of the screen below a composer. The keyboard covers it. */
export function useComposerInset(): number {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardVisible() ? 0 : bottom;
}
