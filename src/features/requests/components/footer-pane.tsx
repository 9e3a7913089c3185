import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

const styles = StyleSheet.create({
  // What waits may be much, and a phone with its keyboard is low: the messages keep the other half.
  pane: { flexGrow: 0, flexShrink: 1, maxHeight: '50%' },
});

/** Holds what stands above the composer. It scrolls before the composer would leave the screen. */
export function FooterPane({ children }: { children: ReactNode }) {
  return (
    <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="always" style={styles.pane}>
      {children}
    </ScrollView>
  );
}
