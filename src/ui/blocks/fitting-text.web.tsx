import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { Text, typeStyle } from '../primitives/text';
import type { FittingTextProps } from './fitting-text';

/** A browser shrinks no text by itself. */
export function FittingText({ minimumFontScale, ...props }: FittingTextProps) {
  const frame = useRef<View>(null);
  const fit = () => {
    const line = (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    const fullSize = String(typeStyle(props.variant).fontSize);
    line.style.fontSize = fullSize;
    const scale = line.clientWidth / line.scrollWidth;
    if (scale < 1) {
      line.style.fontSize = `calc(${fullSize} * ${Math.max(minimumFontScale, scale)})`;
    }
  };
  useLayoutEffect(fit);
  return (
    <View ref={frame} onLayout={fit}>
      <Text {...props} numberOfLines={1} />
    </View>
  );
}
