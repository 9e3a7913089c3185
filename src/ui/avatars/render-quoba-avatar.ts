/*
 * Renders a still avatar to PNG bytes without a browser or a native view. The engine is sampled
 * once at time 0; its path strings are parsed into polygons, moved from creature coordinates to
 * pixels, and filled into a raster picture. Body, eyes and dots are filled in that order.
 */
import { type PicturePoint, RasterPicture } from '#/shared/pictures/raster-picture';
import { getQuobaAvatarColor } from './avatar-hues';
import { BotEngine } from './engine/bot-engine';
import { quobaActivityGeometry } from './engine/geometry';
import { applyMatrix, IDENTITY } from './engine/paths';
import { EYE_COLOR, type Matrix } from './engine/quoba-frame';
import { type AvatarMood, avatarMoodPresentation } from './mood-table';

/** The creature stands in a square of this width around the origin. */
const WIDTH = 316;
/**
 * Curves and circles become straight pieces; more steps look smoother and cost more points.
 */
const STEPS_PER_CURVE = 4;
const STEPS_PER_DOT = 24;

/**
 * Expects six hex digits after a #: #ff8000 gives 255, 128 and 0.
 */
const channelsOf = (color: string) =>
  [1, 3, 5].map((place) => Number.parseInt(color.slice(place, place + 2), 16)) as [
    number,
    number,
    number,
  ];

/** The closed lines of a path as the engine draws it: a start, then curves with one control point each. */
function outlinesOf(path: string): PicturePoint[][] {
  return path
    .split('M')
    .slice(1)
    .map((line) => {
      const [start = [], ...curves] = line.replace('Z', '').split('Q').map(numbersOf);
      let [x = 0, y = 0] = start;
      return curves.flatMap(([cx = 0, cy = 0, endX = 0, endY = 0]) => {
        // The start is kept before x and y move on to the end, because the points below still need
        // it.
        const [fromX, fromY] = [x, y];
        [x, y] = [endX, endY];
        return Array.from({ length: STEPS_PER_CURVE }, (_, step): PicturePoint => {
          // Runs 0.25, 0.5, 0.75, 1. The start is left out, as the curve before has already given
          // that point.
          const done = (step + 1) / STEPS_PER_CURVE;
          const along = (from: number, control: number, to: number) =>
            (1 - done) ** 2 * from + 2 * done * (1 - done) * control + done ** 2 * to;
          return [along(fromX, cx, endX), along(fromY, cy, endY)];
        });
      });
    });
}

/**
 * Reads exponents as part of the number, so 1.5e-7 is not split in two; text without numbers gives
 * an empty list.
 */
const numbersOf = (text: string) => (text.match(/-?[\d.]+(?:e-?\d+)?/g) ?? []).map(Number);

function matrixOf(text: string): Matrix {
  const numbers = numbersOf(text.replace('matrix', ''));
  // Places the text does not fill keep their identity value, so an empty transform changes
  // nothing.
  return IDENTITY.map((usual, place) => numbers[place] ?? usual) as unknown as Matrix;
}

const circle = (x: number, y: number, radius: number): PicturePoint[] =>
  Array.from({ length: STEPS_PER_DOT }, (_, step) => {
    // Steps are 15 degrees apart and stop before the full turn, so the first point is not
    // repeated.
    const turn = (step / STEPS_PER_DOT) * 2 * Math.PI;
    return [x + radius * Math.cos(turn), y + radius * Math.sin(turn)];
  });

/** The still avatar as a PNG, for places outside the app. The size is in pixels. */
export function renderQuobaAvatar(
  seed: string,
  hue: number | null,
  mood: AvatarMood,
  size: number,
): Uint8Array<ArrayBuffer> {
  const { radii, expression } = quobaActivityGeometry(seed, mood);
  const engine = new BotEngine(100, avatarMoodPresentation(mood).state, radii, expression);
  const { bodyPath, bodyAlpha, eyes, dots } = engine.sample(0);
  const picture = new RasterPicture(size);
  // At 108 pixels the scale is about 0.34; the origin lands on 54 and the edge at 158 on 108.
  const scale = size / WIDTH;
  const fill = (outlines: PicturePoint[][], color: string, opacity: number) =>
    picture.fill(
      outlines.map((outline) =>
        outline.map((point) => applyMatrix([scale, 0, 0, scale, size / 2, size / 2], point)),
      ),
      channelsOf(color),
      opacity,
    );

  const color = getQuobaAvatarColor(seed, hue);
  fill(outlinesOf(bodyPath), color, bodyAlpha);
  for (const { d, alpha, matrix } of eyes) {
    const place = matrixOf(matrix);
    // The eye's own matrix works in creature coordinates, so it is applied before the scaling in
    // fill.
    const outlines = outlinesOf(d).map((line) => line.map((point) => applyMatrix(place, point)));
    fill(outlines, EYE_COLOR, alpha);
  }
  for (const { x, y, r, opacity } of dots) fill([circle(x, y, r)], color, opacity);
  return picture.toPng();
}
