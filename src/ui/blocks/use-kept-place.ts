import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * How far the user had come in a list when another page covered it. In a browser, such a list has no height and
 * no rows meanwhile, and would begin at its top again.
 */
export function useKeptPlace(list: RefObject<LegendListRef | null>) {
  const place = useRef(0);
  const isCovered = useRef(false);
  const comeBack = () => {
    isCovered.current = false;
    void list.current?.scrollToOffset({ offset: place.current, animated: false });
  };
  return {
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      if (!isCovered.current) place.current = nativeEvent.contentOffset.y;
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      if (nativeEvent.layout.height === 0) isCovered.current = true;
      // Its rows come with the next frame.
      else if (isCovered.current) requestAnimationFrame(() => requestAnimationFrame(comeBack));
    },
  };
}
