import type { Matrix } from './quoba-frame';
import type { Point } from './silhouettes';

export const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];

/** The matrix that applies `inner` first. */
export function multiply(outer: Matrix, inner: Matrix): Matrix {
  const [a, b, c, d, e, f] = outer;
  return [
    a * inner[0] + c * inner[1],
    b * inner[0] + d * inner[1],
    a * inner[2] + c * inner[3],
    b * inner[2] + d * inner[3],
    a * inner[4] + c * inner[5] + e,
    b * inner[4] + d * inner[5] + f,
  ];
}

export function applyMatrix([a, b, c, d, e, f]: Matrix, [x, y]: Point): Point {
  return [a * x + c * y + e, b * x + d * y + f];
}

const place = ([x, y]: Point) => `${Math.round(x * 10) / 10} ${Math.round(y * 10) / 10}`;
const between = ([x1, y1]: Point, [x2, y2]: Point): Point => [(x1 + x2) / 2, (y1 + y2) / 2];

/** A soft closed line that the points pull towards them. */
export function softPath(points: readonly Point[]): string {
  const last = points.at(-1);
  const [first] = points;
  if (!first || !last) return '';
  const curves = points.map(
    (point, index) => `Q${place(point)} ${place(between(point, points[index + 1] ?? first))}`,
  );
  return `M${place(between(last, first))}${curves.join('')}Z`;
}

/** An eye or a mouth: an oval that can be bent into an arc and cut flat from above. */
export type Feature = {
  readonly width: number;
  readonly height: number;
  /** How far the ends hang below the middle; a smile's are above it. */
  readonly bend: number;
  /** The share that is hidden from above. */
  readonly lid: number;
  /** In radians, clockwise. */
  readonly tilt: number;
};

const FEATURE_POINTS = 20;

export function featureOutline({ width, height, bend, lid, tilt }: Feature): Point[] {
  const turned: Matrix = [Math.cos(tilt), Math.sin(tilt), -Math.sin(tilt), Math.cos(tilt), 0, 0];
  return Array.from({ length: FEATURE_POINTS }, (_, index) => {
    const turn = (index / FEATURE_POINTS) * 2 * Math.PI;
    const across = Math.sin(turn);
    const down = Math.max(-Math.cos(turn), 2 * lid - 1);
    const y = (down * height) / 2 + bend * (across * across - 0.5);
    return applyMatrix(turned, [(across * width) / 2, y]);
  });
}
