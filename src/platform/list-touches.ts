import type { ScrollViewProps } from 'react-native';

type ListTouches = Pick<
  ScrollViewProps,
  'alwaysBounceVertical' | 'keyboardDismissMode' | 'keyboardShouldPersistTaps'
>;

/** How a long list treats touches and the keyboard; a browser's hands what it does not know to the page. */
export const listTouches = (touches: ListTouches): ListTouches => touches;
