import { Alert } from 'react-native';
import { keepLocked, takeNoSecondTap } from './system-alert-rule';

export type SystemAlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type SystemAlertOptions = {
  /** Whether the user may leave without pressing a button: by a tap beside it or the back button. */
  cancelable?: boolean;
  /** The user left without pressing a button. */
  onDismiss?: () => void;
  userInterfaceStyle?: 'unspecified' | 'light' | 'dark';
  /** It belongs to the app's lock, and works while that keeps the user out. */
  isOfLock?: boolean;
};

export type SystemAlert = {
  /** Up to three buttons, shown in their order; without any there is one that closes the alert. */
  show(
    title: string,
    message?: string,
    buttons?: readonly SystemAlertButton[],
    options?: SystemAlertOptions,
  ): void;
};

export const systemAlert: SystemAlert = {
  show: keepLocked(
    takeNoSecondTap((title, message, buttons = [], options) => {
      // Android takes an empty list at its word, and the alert could never be closed.
      Alert.alert(title, message, buttons.length > 0 ? [...buttons] : undefined, options);
    }),
  ),
};
