import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SPACE } from '../tokens';
import { Chip } from './controls';

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: SPACE.s, paddingHorizontal: SPACE.gutter, paddingVertical: SPACE.s },
});

/** So much of the tab before the chosen one stays in sight. */
const BEFORE = SPACE.huge;

export type ChipTabsProps<Key extends string> = {
  items: readonly { key: Key; label: string }[];
  value: Key;
  onChange: (key: Key) => void;
};

/** Any number of views to choose from, in a row to swipe through; two to four fit in a `Segmented`. */
export function ChipTabs<Key extends string>({ items, value, onChange }: ChipTabsProps<Key>) {
  const scroller = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  return (
    <ScrollView
      ref={scroller}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.chips}
    >
      {items.map(({ key, label }) => (
        <View
          key={key}
          // A long name leaves the next tab in sight.
          style={{ maxWidth: width - 2 * BEFORE }}
          // The first choice may lie out of sight.
          onLayout={({ nativeEvent: { layout } }) => {
            if (key === value)
              scroller.current?.scrollTo({ x: Math.max(0, layout.x - BEFORE), animated: false });
          }}
        >
          <Chip
            label={label}
            tone={key === value ? 'on' : 'default'}
            isTab
            onPress={() => onChange(key)}
          />
        </View>
      ))}
    </ScrollView>
  );
}
