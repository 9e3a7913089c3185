import type { ReactNode } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { isAndroid } from '#/shared/lib/platform-flags';

/** Tells the screens within how the phone's keyboard moves. */
export function SoftKeyboardProvider({ children }: { children: ReactNode }): ReactNode {
  return (
    <KeyboardProvider
      preload={false}
      statusBarTranslucent={isAndroid}
      navigationBarTranslucent={isAndroid}
      preserveEdgeToEdge={isAndroid}
    >
      {children}
    </KeyboardProvider>
  );
}
