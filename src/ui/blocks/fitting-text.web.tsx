/*
 * Shrinks one line of text in a browser by measuring it at full size, then writing a smaller font
 * size and letter spacing straight to its element.
 */
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { SMALLEST_FIT, Text, typeStyle } from '../primitives/text';
import type * as phone from './fitting-text';

/** The browser cuts a line that is too wide by a fraction of a pixel. */
const SPARE_PIXELS = 0.5;

/**
 * A range measures the text itself, including what overflows the line's own box.
 */
function widthOfText(line: HTMLElement): number {
  const range = document.createRange();
  range.selectNodeContents(line);
  return range.getBoundingClientRect().width;
}

/** A browser shrinks no text by itself. */
export const FittingText: typeof phone.FittingText = (props) => {
  const frame = useRef<View>(null);
  const fit = () => {
    const line = (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    const { fontSize, letterSpacing = 0 } = typeStyle(props.variant);
    const scaleTo = (scale: number) => {
      line.style.fontSize = `calc(${fontSize} * ${scale})`;
      line.style.letterSpacing = `${letterSpacing * scale}px`;
    };
    // Back to full size first, or an earlier shrink would be measured as the text's natural width.
    scaleTo(1);
    const room = line.getBoundingClientRect().width;
    const wanted = widthOfText(line);
    // With room 80.5 and wanted 100 the scale is 0.8; SMALLEST_FIT is the floor, below which the
    // line is cut.
    if (wanted > room) scaleTo(Math.max(SMALLEST_FIT, (room - SPARE_PIXELS) / wanted));
  };
  // Without a dependency list it runs after every render, before the browser paints; onLayout
  // catches width changes that come without one.
  useLayoutEffect(fit);
  return (
    <View ref={frame} onLayout={fit} style={{ flexShrink: 1, minWidth: 0, maxWidth: '100%' }}>
      <Text {...props} numberOfLines={1} />
    </View>
  );
};
