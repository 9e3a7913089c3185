import { createContext, memo, type ReactNode, use } from 'react';
import { Platform, ScrollView, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { COLUMN } from '#/ui/tokens';
import { useMathDrawing } from '../model/math-drawings';

/** The letters of formulas are smaller than those of the text around them. */
const SIZE_BESIDE_TEXT = 1.1;

/** How wide lines are where they are narrower than those of a message. */
export const LineWidthContext = createContext(Number.POSITIVE_INFINITY);
/** The share of the screen that lines have in any message. */
const LINE_SHARE = 0.7;
/** A formula doesn't wrap: one that is too wide is drawn smaller, but not so small that nobody can read it. */
const SMALLEST_SHARE = 0.5;

/** About what a formula takes, so that little moves when it is there. */
const roughWidth = (tex: string) => 0.5 * tex.replace(/\\[a-z]+|[{}\s^_]/gi, '').length;

/** On phones a view within a line stands on it; in a browser it can also reach below. */
const sinkBy = (depth: number): ViewStyle =>
  Platform.OS === 'web'
    ? // The browser takes a length here; the type knows the phone's words only.
      ({ verticalAlign: -depth } as unknown as ViewStyle)
    : { transform: [{ translateY: depth }] };

export type ChatMathProps = {
  tex: string;
  /** The larger style, with limits above and below. */
  display: boolean;
  /** On lines of its own. */
  block?: boolean;
  /** In points. */
  textSize: number;
  color: string;
  /** Takes the place of a formula that can't be drawn. */
  fallback?: ReactNode;
};

export const ChatMath = memo(function ChatMath({
  tex,
  display,
  block = false,
  textSize,
  color,
  fallback,
}: ChatMathProps) {
  const drawing = useMathDrawing(tex, display);
  const { width: windowWidth } = useWindowDimensions();
  const lineWidth = LINE_SHARE * Math.min(windowWidth, COLUMN.maxWidth);
  const room = Math.min(lineWidth, use(LineWidthContext));
  const fullSize = textSize * SIZE_BESIDE_TEXT;
  const em = drawing && !block ? Math.min(fullSize, room / drawing.width) : fullSize;
  if (drawing === null || em < SMALLEST_SHARE * fullSize) return fallback;
  if (drawing === undefined) {
    const width = Math.min(room, em * roughWidth(tex));
    const size = { width, height: block ? 2 * em : em };
    return <View accessible accessibilityLabel={tex} style={[size, !block && sinkBy(0)]} />;
  }
  const size = { width: em * drawing.width, height: em * drawing.height };
  const formula = (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={tex}
      style={[size, !block && sinkBy(em * drawing.depth)]}
    >
      <SvgXml xml={drawing.svg} {...size} color={color} />
    </View>
  );
  if (!block) return formula;
  return (
    <ScrollView horizontal bounces={false} style={{ flexGrow: 0 }}>
      {formula}
    </ScrollView>
  );
});
