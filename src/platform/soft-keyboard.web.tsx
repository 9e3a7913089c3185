import { ScrollView, StyleSheet, View } from 'react-native';
import type * as phone from './soft-keyboard';

// A browser makes room for the keyboard by itself.

export const SoftKeyboardProvider: typeof phone.SoftKeyboardProvider = ({ children }) => children;

const styles = StyleSheet.create({ fill: { flex: 1 } });

export const AboveKeyboard: typeof phone.AboveKeyboard = ({ children }) => (
  <View style={styles.fill}>{children}</View>
);

export const FieldScrollView: typeof phone.FieldScrollView = (props) => <ScrollView {...props} />;

export const useKeyboardVisible: typeof phone.useKeyboardVisible = () => false;
