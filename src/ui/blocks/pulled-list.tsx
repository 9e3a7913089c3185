import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { SPACE } from '../tokens';
import { OneOfMany } from './error-boundary';
import { PullToRefresh, type PullToRefreshProps } from './pull-to-refresh';
import { useKeptPlace } from './use-kept-place';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: SPACE.xxxl },
});

type Props<Item> = Pick<PullToRefreshProps, 'refreshing' | 'onRefresh'> &
  Pick<
    LegendListProps<Item>,
    'getItemType' | 'extraData' | 'recycleItems' | 'drawDistance' | 'ListEmptyComponent'
  > & {
    ref?: Ref<LegendListRef>;
    data: readonly Item[];
    keyExtractor: (item: Item) => string;
    renderItem: (row: { item: Item; index: number }) => ReactElement;
    estimatedItemSize: number;
    /** Stands above the rows, and scrolls with them. */
    header: ReactElement;
    /** Stands below them. */
    footer?: ReactElement;
  };

/** The first tap on a row opens it, also while the user types above the rows. A page has no such keyboard. */
const KEYBOARD = { keyboardShouldPersistTaps: 'handled', keyboardDismissMode: 'on-drag' } as const;

/** A long list, drawn as far as the user has come, that can be pulled down to load it again. */
export function PulledList<Item>({
  ref,
  refreshing,
  onRefresh,
  header,
  footer,
  renderItem,
  ...list
}: Props<Item>) {
  const ownRef = useRef<LegendListRef>(null);
  useImperativeHandle(ref, () => ownRef.current as LegendListRef, []);
  useKeptPlace(ownRef);
  const pull = { refreshing, onRefresh };
  const isPage = Platform.OS === 'web';
  const rows = (
    <LegendList
      {...list}
      renderItem={(row) => <OneOfMany>{renderItem(row)}</OneOfMany>}
      ref={ownRef}
      style={styles.fill}
      contentContainerStyle={styles.content}
      {...(isPage ? undefined : KEYBOARD)}
      refreshControl={isPage ? undefined : <PullToRefresh {...pull} />}
      // In a browser, its upper margin would else make the list higher than the screen.
      ListHeaderComponent={<View>{header}</View>}
      ListFooterComponent={footer}
    />
  );
  if (!isPage) return rows;
  // There, the gesture belongs to what stands around the list.
  return (
    <PullToRefresh {...pull} style={styles.fill}>
      {rows}
    </PullToRefresh>
  );
}
