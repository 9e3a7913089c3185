import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { PullToRefresh } from '#/ui/blocks/pull-to-refresh';

type Props = { refreshing: boolean; onRefresh: () => void; children?: ReactNode };

/** What stands in a list's place can be pulled down like the list. */
export function StateScroller({ refreshing, onRefresh, children }: Props) {
  return (
    <ScrollView
      style={{ flex: 1 }}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
    >
      {children}
    </ScrollView>
  );
}
