/*
 * Lays out the app's mark, pages that swipe sideways and one dot for each page. `WelcomePager`
 * measures its width first and mounts `Pages` only when that is above 0, since every page is given
 * exactly that width. Scrolling reports its offset back up, where `settle` turns it into the page
 * whose dot is drawn wide.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMousePaging } from '#/platform/mouse-paging';
import { AppMark } from '#/ui/blocks/screen-frame';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

export type WelcomePage = { key: string; title: string; body: string };

export type WelcomePagerProps = {
  pages: readonly WelcomePage[];
  /** What a screen reader says of the dots; the first page is 1. */
  pageLabel: (page: number, count: number) => string;
};

const DOT = 7;
/**
 * Only the width differs: the current dot keeps the height of the others and so becomes a pill.
 */
const CURRENT_DOT = 22;
/** How far above and below its text a page can be swiped. */
const REACH = 140;

/**
 * `strip` pads the pages by `REACH` above and below, and `pages` takes the same amount off again
 * as a negative margin. A text 200 high thus gets a swipe area of 480 but still takes up 200 in
 * the layout. The two must change together.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    block: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: SPACE.l },
    // Large text on a small phone takes its room from the mark and the space.
    mark: { flexBasis: SIZES.logo, flexShrink: 1, minHeight: SIZES.mark },
    space: { flexBasis: SPACE.huge, flexShrink: 1, minHeight: SPACE.s },
    // The keyboard's ring stays on the screen.
    pages: { flexGrow: 0, flexShrink: 0, marginVertical: -REACH, outlineOffset: -4 },
    strip: { paddingVertical: REACH },
    page: { gap: SPACE.l, paddingHorizontal: SPACE.huge },
    dot: { width: DOT, height: DOT, borderRadius: RADII.pill, backgroundColor: colors.border },
    currentDot: { width: CURRENT_DOT, backgroundColor: colors.accentText },
  }),
);

/** The app's mark over pages to swipe through. */
export function WelcomePager({ pages, pageLabel }: WelcomePagerProps) {
  const styles = useStyles();
  // Stays 0 until the first layout. `Pages` is not mounted before that, so `settle` never divides
  // by zero.
  const [width, setWidth] = useState(0);
  // Starts at the full size and then follows the height that the layout leaves for the mark,
  // rounded down so that the mark does not outgrow its box.
  const [markSize, setMarkSize] = useState<number>(SIZES.logo);
  const [current, setCurrent] = useState(0);
  // Rounds to the nearest page, so the dot changes halfway through a swipe: at a width of 400, an
  // offset of 190 gives page 0 and 210 gives page 1. The limits keep the index on a real page when
  // the scroll bounces past an end: -240 rounds to -1 and becomes 0.
  const settle = (offset: number) =>
    setCurrent(Math.min(pages.length - 1, Math.max(0, Math.round(offset / width))));
  return (
    <View style={styles.block} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View
        style={styles.mark}
        onLayout={({ nativeEvent }) => setMarkSize(Math.floor(nativeEvent.layout.height))}
      >
        <AppMark size={markSize} />
      </View>
      <View style={styles.space} />
      {width > 0 && <Pages pages={pages} width={width} onScroll={settle} />}
      <View style={styles.space} />
      <HStack
        accessible
        accessibilityRole="image"
        accessibilityLabel={pageLabel(current + 1, pages.length)}
        gap="s"
      >
        {pages.map(({ key }, index) => (
          <View key={key} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
      </HStack>
    </View>
  );
}

type PagesProps = {
  pages: readonly WelcomePage[];
  width: number;
  onScroll: (offset: number) => void;
};

function Pages({ pages, width, onScroll }: PagesProps) {
  const styles = useStyles();
  const scroller = useRef<ScrollView>(null);
  useMousePaging(scroller);
  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      style={[styles.pages, { width }]}
      contentContainerStyle={styles.strip}
    >
      {pages.map(({ key, title, body }) => (
        <View key={key} style={[styles.page, { width }]}>
          <Text variant="display" align="center" accessibilityRole="header">
            {title}
          </Text>
          <Text variant="large" tone="text2" align="center">
            {body}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}
