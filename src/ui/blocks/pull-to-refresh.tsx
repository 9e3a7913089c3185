import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useColors } from '../theme';

export type PullToRefreshProps = Pick<
  RefreshControlProps,
  'children' | 'onRefresh' | 'refreshing' | 'style'
>;

/** The `refreshControl` of a scroll view or list, in the app's colours. */
export function PullToRefresh(props: PullToRefreshProps) {
  const colors = useColors();
  return (
    <RefreshControl
      {...props}
      tintColor={colors.text3}
      colors={[colors.accent]}
      progressBackgroundColor={colors.surface}
    />
  );
}
