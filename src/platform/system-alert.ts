import { Alert } from 'react-native';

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
  show(title, message, buttons = [], options) {
    // Android takes an empty list at its word, and the alert could never be closed.
    Alert.alert(title, message, buttons.length > 0 ? [...buttons] : undefined, options);
  },
};
