import { ScrollView, StyleSheet } from 'react-native';
import { SPACE } from '../tokens';
import { Chip } from './controls';

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: SPACE.s, paddingHorizontal: SPACE.gutter, paddingVertical: SPACE.s },
});

export type ChipTabsProps<Key extends string> = {
  items: readonly { key: Key; label: string }[];
  value: Key;
  onChange: (key: Key) => void;
};

/** Any number of views to choose from, in a row to swipe through; two to four fit in a `Segmented`. */
export function ChipTabs<Key extends string>({ items, value, onChange }: ChipTabsProps<Key>) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.chips}
    >
      {items.map(({ key, label }) => (
        <Chip
          key={key}
          label={label}
          tone={key === value ? 'on' : 'default'}
          isTab
          onPress={() => onChange(key)}
        />
      ))}
    </ScrollView>
  );
}
