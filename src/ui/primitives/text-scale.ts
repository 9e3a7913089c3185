import type { TextStyle } from 'react-native';

/** The phone scales text by itself. */
export function scaledByUser(style: TextStyle): TextStyle {
  return style;
}
