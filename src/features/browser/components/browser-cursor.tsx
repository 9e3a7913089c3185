/*
 * Draws the mouse pointer of a remote browser page over its live picture. A cursor name is looked
 * up in a table of shapes built once at load, and the shape supplies both the drawing and the hot
 * spot. Position comes from three shared values (the pointer as a fraction of the frame, the
 * fitted rectangle and the zoom), read inside an animated style, so that a moving pointer needs no
 * new React render. The drawing itself changes only with the cursor name.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import type { BrowserViewCursor } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Icon } from '#/ui/primitives/icon';
import { SIZES } from '#/ui/tokens';
import {
  type FrameFraction,
  fromFraction,
  type LiveViewZoom,
  type Point,
  type Rect,
} from '../model/live-view-geometry';

/** The hot spot is the point that stands at the pointer's place, in a drawing box of 24 × 24. */
export type BrowserCursorShape = { hotspot: Point } & (
  | { kind: 'arrow' }
  | { kind: 'paths'; paths: readonly string[] }
  | { kind: 'glyph'; glyph: IconGlyph }
);

const CENTER: Point = { x: 12, y: 12 };
const glyph = (icon: IconGlyph): BrowserCursorShape => ({
  kind: 'glyph',
  hotspot: CENTER,
  glyph: icon,
});
const lines = (hotspot: Point, ...paths: string[]): BrowserCursorShape => ({
  kind: 'paths',
  hotspot,
  paths,
});

export const ARROW: BrowserCursorShape = { kind: 'arrow', hotspot: { x: 5, y: 3 } };
/**
 * Starts at 5, 3, which is also the hot spot of ARROW: the tip of the arrow is what points. Move
 * one and the other has to follow.
 */
const ARROW_OUTLINE = 'M5 3V19.5L9 15.8L11.6 21.6L14.3 20.4L11.8 14.8L18 14.5Z';

/**
 * The hot spot is the top of the first finger: its arc spans x 6.5 to 9.5 at y 3.5 with a radius
 * of 1.5, so it peaks at 8, 2.
 */
const HAND = lines(
  { x: 8, y: 2 },
  'M6.5 14V3.5a1.5 1.5 0 0 1 3 0V11',
  'M9.5 9.5a2 2 0 0 1 4 0V11.5',
  'M13.5 10.3a2 2 0 0 1 4 0V12.3',
  'M17.5 11.5a2 2 0 0 1 4 0V15.5c0 4-2.8 6.5-7 6.5s-6-1.6-8-4.6L2.6 14.2a1.7 1.7 0 0 1 2.6-2.2L6.5 13.6',
);
const BEAM = lines(
  CENTER,
  'M12 2V22',
  'M7 2Q12 2 12 5.5Q12 2 17 2',
  'M7 22Q12 22 12 18.5Q12 22 17 22',
);

/** Every other cursor is drawn as an arrow. */
export const BROWSER_CURSOR_SHAPES: Partial<Record<BrowserViewCursor, BrowserCursorShape>> = {
  pointer: HAND,
  text: BEAM,
  'vertical-text': BEAM,
  crosshair: lines(CENTER, 'M12 3V21', 'M3 12H21'),
  cell: glyph(GLYPHS.plus),
  wait: glyph(GLYPHS.hourglass),
  help: glyph(GLYPHS.questionMarkCircle),
  move: glyph(GLYPHS.arrowsFourWay),
  'nesw-resize': glyph(GLYPHS.arrowsFourWay),
  'nwse-resize': glyph(GLYPHS.arrowsFourWay),
  grab: glyph(GLYPHS.hand),
  grabbing: glyph(GLYPHS.hand),
  'not-allowed': glyph(GLYPHS.noEntry),
  'zoom-in': glyph(GLYPHS.zoomIn),
  'zoom-out': glyph(GLYPHS.zoomOut),
  'ew-resize': glyph(GLYPHS.arrowsHorizontal),
  'col-resize': glyph(GLYPHS.arrowsHorizontal),
  'ns-resize': glyph(GLYPHS.arrowsVertical),
  'row-resize': glyph(GLYPHS.arrowsVertical),
};

const SIZE = 26;
/**
 * Hot spots are in units of the drawing box, the layout in points. The arrow's 5, 3 becomes about
 * 5.42, 3.25 points.
 */
const POINTS_PER_UNIT = SIZE / 24;
// The page beneath has colours of its own, whatever the theme.
const INK = '#000000';
const EDGE = '#ffffff';
const ROUND = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export type BrowserCursorProps = {
  cursor: BrowserViewCursor;
  pointer: SharedValue<FrameFraction>;
  /** Where the picture lies on its stage before it is zoomed. */
  fitted: SharedValue<Rect>;
  zoom: SharedValue<LiveViewZoom>;
};

/** The mouse of the agent's browser. It keeps its size, however near the picture is. */
export function BrowserCursor({ cursor, pointer, fitted, zoom }: BrowserCursorProps) {
  const shape = BROWSER_CURSOR_SHAPES[cursor] ?? ARROW;
  const { x: hotX, y: hotY } = shape.hotspot;
  // The zoom is applied to the place but not to the drawing. With a place of 200, 250, a scale of
  // 2 and a shift of -100, -150, the arrow's box goes to about 294.6, 346.75, which puts its tip
  // at 300, 350. While the fitted rectangle has no width there is no place to point at, so the
  // cursor is transparent.
  const placed = useAnimatedStyle(() => {
    const rect = fitted.get();
    const place = fromFraction(pointer.get(), rect);
    const { scale, x, y } = zoom.get();
    return {
      opacity: rect.width > 0 ? 1 : 0,
      transform: [
        { translateX: place.x * scale + x - hotX * POINTS_PER_UNIT },
        { translateY: place.y * scale + y - hotY * POINTS_PER_UNIT },
      ],
    };
  });
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.box, placed]}>
      <CursorDrawing shape={shape} />
    </Animated.View>
  );
}

/**
 * A glyph is dark on a light disc, whose middle is 13 points in, just where the central hot spot
 * of 12 units falls. Paths are stroked twice, first wide and light, then narrow and dark: widths
 * of 5 and 2 leave a light rim of 1.5 units on both sides. SVG paints in order, so swapping the
 * two would hide the dark line.
 */
function CursorDrawing({ shape }: { shape: BrowserCursorShape }) {
  if (shape.kind === 'glyph') {
    return (
      <View style={styles.disc}>
        <Icon glyph={shape.glyph} size={SIZES.iconSmall} color={INK} />
      </View>
    );
  }
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 24 24">
      {shape.kind === 'arrow' ? (
        <Path d={ARROW_OUTLINE} fill={INK} stroke={EDGE} strokeWidth={1.6} strokeLinejoin="round" />
      ) : (
        [
          { color: EDGE, width: 5 },
          { color: INK, width: 2 },
        ].map(({ color, width }) =>
          shape.paths.map((d) => (
            <Path key={color + d} d={d} fill="none" stroke={color} strokeWidth={width} {...ROUND} />
          )),
        )
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1.5,
    borderColor: INK,
    backgroundColor: EDGE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
