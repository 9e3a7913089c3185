import type { TextStyle } from 'react-native';

const MAX_SCALE = 1.6;
const BROWSER_DEFAULT = 16;

/** A length that follows the text size chosen in the browser, as text does on a phone. */
function scaled(points: number): number {
  const length = `min(${points / BROWSER_DEFAULT}rem, ${points * MAX_SCALE}px)`;
  // The browser takes any CSS length here; the type knows the phone's numbers only.
  return length as unknown as number;
}

export function scaledByUser({ fontSize, lineHeight, ...style }: TextStyle): TextStyle {
  return {
    ...style,
    ...(fontSize !== undefined && { fontSize: scaled(fontSize) }),
    ...(lineHeight !== undefined && { lineHeight: scaled(lineHeight) }),
  };
}
