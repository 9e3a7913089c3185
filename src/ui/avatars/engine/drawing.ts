/*
 * Turns a face and a pose into paths and matrices. `drawFrame` takes paths made beforehand and
 * puts the pose into matrices alone, so one set of paths serves many poses. `drawStill` works the
 * pose into the body's path itself and leaves a matrix, as text, to the eyes only. In both, the
 * eyes go through the body's matrix, so they stretch and lean with it.
 */
import type { QuobaExpression } from './geometry';
import { applyMatrix, featureOutline, IDENTITY, multiply, softPath } from './paths';
import type { Pose } from './poses';
import type { Matrix, QuobaEngineFrame, QuobaFrame } from './quoba-frame';
import { FOOT, outlineOf } from './silhouettes';

/**
 * The last two entries hold the middle of the foot, (0, FOOT), at (x, y + FOOT) whatever the size,
 * stretch and lean. Width loses what height gains: size 0.8 with stretch 1.05 is 0.84 high and
 * 0.76 wide.
 */
function bodyMatrix({ x, y, size, stretch, lean }: Pose): Matrix {
  const height = size * stretch;
  const width = size * (2 - stretch);
  return [width, 0, -lean * height, height, x + lean * height * FOOT, y + FOOT - height * FOOT];
}

/** The outline with the mouth cut out of it. */
export function bodyPath(
  radii: readonly number[],
  { mouth }: QuobaExpression,
  matrix: Matrix = IDENTITY,
): string {
  const place = multiply(matrix, [1, 0, 0, 1, mouth.x, mouth.y]);
  const outline = outlineOf(radii).map((point) => applyMatrix(matrix, point));
  const hole = featureOutline(mouth).map((point) => applyMatrix(place, point));
  // Under the nonzero fill rule a hole has to run against the line around it, hence the reversed
  // points.
  return softPath(outline) + softPath(hole.reverse());
}

/**
 * Left comes first. Eye paths and eye matrices are both made in this order and paired by index.
 */
const SIDES = [-1, 1] as const;

export const eyePaths = ({ eye }: QuobaExpression): string[] =>
  SIDES.map((side) => softPath(featureOutline({ ...eye, tilt: side * eye.tilt })));

/** An eye that looks aside turns with the face: the one farther away gets narrower. */
function eyeMatrices({ eye }: QuobaExpression, pose: Pose): Matrix[] {
  const body = bodyMatrix(pose);
  return SIDES.map((side) => {
    // A look of 10 to the right narrows the right eye to 0.88 and leaves the left one at 1.
    const width = 1 - Math.max(0, side * pose.lookX) * 0.012;
    const x = (side * eye.apart) / 2 + pose.lookX;
    return multiply(body, [width, 0, 0, pose.open, x, eye.y + pose.lookY]);
  });
}

/** The paths of a face, which stay the same while it moves. */
export type QuobaPaths = { readonly body: string; readonly eyes: readonly string[] };

export function drawFrame(paths: QuobaPaths, expression: QuobaExpression, pose: Pose): QuobaFrame {
  const eyes = eyeMatrices(expression, pose);
  return {
    body: { d: paths.body, opacity: 1, matrix: bodyMatrix(pose) },
    eyes: eyes.map((matrix, place) => ({ d: paths.eyes[place] ?? '', opacity: 1, matrix })),
    dots: pose.dots,
  };
}

const round = (value: number) => Math.round(value * 1000) / 1000;

export function drawStill(
  radii: readonly number[],
  expression: QuobaExpression,
  pose: Pose,
): QuobaEngineFrame {
  const paths = eyePaths(expression);
  return {
    bodyPath: bodyPath(radii, expression, bodyMatrix(pose)),
    bodyAlpha: 1,
    eyes: eyeMatrices(expression, pose).map((matrix, place) => ({
      d: paths[place] ?? '',
      alpha: 1,
      matrix: `matrix(${matrix.map(round).join(',')})`,
    })),
    dots: pose.dots.map(({ cx, cy, r, opacity }) => ({ x: cx, y: cy, r, opacity })),
  };
}
