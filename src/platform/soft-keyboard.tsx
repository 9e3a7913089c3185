import { type ReactNode, type Ref, useEffect, useState } from 'react';
import { type ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardEvents,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
import { isAndroid } from './platform-flags';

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

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Fills what its parent has left, and ends where the keyboard begins. */
export function AboveKeyboard({ children }: { children: ReactNode }): ReactNode {
  return (
    // It finds out by itself where on the screen it stands.
    <KeyboardAvoidingView automaticOffset behavior="padding" style={styles.fill}>
      {children}
    </KeyboardAvoidingView>
  );
}

/** Below the field, so that it does not stick to the keyboard. */
const FIELD_MARGIN = 24;

/** Scrolls as far as the field in which the user types would lie behind the keyboard. */
export function FieldScrollView({
  ref,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollView> }): ReactNode {
  // It gives a scroll view that can do a little more.
  const scroller = ref as Ref<KeyboardAwareScrollViewRef>;
  return <KeyboardAwareScrollView ref={scroller} bottomOffset={FIELD_MARGIN} {...props} />;
}

/** Whether the keyboard is there, or on its way. */
export function useKeyboardVisible(): boolean {
  const [isVisible, setVisible] = useState(() => KeyboardController.isVisible());
  useEffect(() => {
    const subscriptions = [
      KeyboardEvents.addListener('keyboardWillShow', () => setVisible(true)),
      KeyboardEvents.addListener('keyboardWillHide', () => setVisible(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isVisible;
}
