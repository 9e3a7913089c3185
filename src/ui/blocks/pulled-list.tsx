import type { ReactElement } from 'react';
import { Platform, type RefreshControlProps } from 'react-native';
import { PullToRefresh, type PullToRefreshProps } from './pull-to-refresh';

type Props = Pick<PullToRefreshProps, 'refreshing' | 'onRefresh'> & {
  /** Draws the list, which takes the control where it gets one. */
  children: (refreshControl?: ReactElement<RefreshControlProps>) => ReactElement;
};

/** Lets the user pull a list down. In a browser, the gesture belongs to what stands around the list. */
export function PulledList({ children, ...pull }: Props) {
  if (Platform.OS !== 'web') return children(<PullToRefresh {...pull} />);
  return (
    <PullToRefresh {...pull} style={{ flex: 1 }}>
      {children()}
    </PullToRefresh>
  );
}
