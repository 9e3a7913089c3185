import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, ScrollView } from 'react-native';

/** Whoever is that close to the end still reads there. */
const NEAR_END = 48;

/** Keeps the end of a growing text in view, until the reader scrolls away from it. */
export function useFollowEnd(isGrowing: boolean) {
  const scroller = useRef<ScrollView>(null);
  const place = useRef({ follows: true, isMeasured: false, viewport: 0, content: 0, top: 0 });
  const [hasMoreBelow, setMoreBelow] = useState(false);

  // It may have been opened in the very moment in which it begins.
  useEffect(() => {
    if (isGrowing) place.current.follows = true;
  }, [isGrowing]);

  const showEnd = () => scroller.current?.scrollToEnd({ animated: false });
  const settle = () => {
    const { follows, viewport, content } = place.current;
    if (!isGrowing || viewport === 0 || content <= viewport) return;
    if (follows) showEnd();
    else setMoreBelow(true);
  };
  return {
    hasMoreBelow,
    showLatest() {
      place.current.follows = true;
      setMoreBelow(false);
      showEnd();
    },
    scrolling: {
      ref: scroller,
      scrollEventThrottle: 64,
      onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
        const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
        const { y } = contentOffset;
        const isNearEnd = y + layoutMeasurement.height >= contentSize.height - NEAR_END;
        // The text may have grown since it was last scrolled: only who goes back wants to stay there.
        if (isNearEnd || y < place.current.top) place.current.follows = isNearEnd;
        if (isNearEnd) setMoreBelow(false);
        place.current.top = y;
      },
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        place.current.viewport = nativeEvent.layout.height;
        if (place.current.follows) settle();
      },
      onContentSizeChange(_width: number, height: number) {
        const { isMeasured } = place.current;
        place.current.content = height;
        // What is finished is read from its top.
        if (!isMeasured) Object.assign(place.current, { isMeasured: true, follows: isGrowing });
        settle();
      },
    },
  };
}
