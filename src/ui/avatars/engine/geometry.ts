import { createRecentCache } from '#/shared/lib/recent-cache';
import { seededRandom } from '#/shared/lib/seeded-random';
import { type AvatarMood, avatarMoodPresentation } from '../mood-table';
import { blend } from './blend';
import type { Feature } from './paths';
import type { EngineState } from './poses';
import { growBody } from './silhouettes';

/** Where a face's parts sit and what they look like. Both eyes are alike, mirrored. */
export type QuobaExpression = {
  readonly eye: Feature & { readonly apart: number; readonly y: number };
  readonly mouth: Feature & { readonly x: number; readonly y: number };
};

/** One creature in one mood. Equal keys mean the same shape and the same expression. */
export type QuobaGeometry = {
  readonly key: string;
  readonly seed: string;
  readonly state: EngineState;
  readonly radii: readonly number[];
  readonly expression: QuobaExpression;
};

function faceOf(random: () => number, y: number, scale: number): QuobaExpression {
  const between = (low: number, high: number) => (low + (high - low) * random()) * scale;
  const width = between(25, 40);
  const eye = {
    width,
    height: width * (1.05 + 0.35 * random()),
    bend: 0,
    lid: 0,
    tilt: (random() - 0.35) * 0.4,
    apart: between(74, 98),
    y,
  };
  const grin = random() < 0.4;
  const smirk = random() < 0.3 ? between(-9, 9) : 0;
  const mouth = {
    width: between(26, 44),
    height: grin ? between(28, 38) : between(9, 11),
    bend: grin ? 0 : -between(8, 13),
    lid: grin ? 0.5 : 0,
    tilt: -smirk / 40,
    x: smirk,
    y: y + eye.height / 2 + between(9, 16),
  };
  return { eye, mouth };
}

const MOOD_FACES: Record<AvatarMood, (face: QuobaExpression) => QuobaExpression> = {
  idle: (face) => face,
  working: ({ eye, mouth }) => ({
    eye: { ...eye, width: eye.width * 0.95, height: eye.width * 1.05 },
    mouth: { ...mouth, width: 24, height: 9, bend: 0, lid: 0, tilt: -0.12, x: 6 },
  }),
  waiting: ({ eye, mouth }) => ({
    eye: { ...eye, width: eye.width * 1.2, height: eye.width * 1.4, tilt: 0 },
    mouth: { ...mouth, width: 20, height: 24, bend: 0, lid: 0, tilt: 0, x: 0, y: mouth.y + 10 },
  }),
  responded: ({ eye, mouth }) => ({
    eye: { ...eye, width: Math.max(eye.width * 1.2, 44), height: 17, bend: 24, tilt: 0 },
    mouth: { ...mouth, width: 52, height: 54, bend: 0, lid: 0.5, tilt: 0, x: 0 },
  }),
};

/** More than a list of agents shows. Each takes a phone several milliseconds to grow. */
const grown = createRecentCache<QuobaGeometry>(500);

export function quobaActivityGeometry(seed: string, mood: AvatarMood = 'idle'): QuobaGeometry {
  const known = grown.get(`${mood} ${seed}`);
  if (known) return known;
  const random = seededRandom(seed);
  const { radii, faceY, faceScale } = growBody(random);
  const face = faceOf(random, faceY, faceScale);
  const { state } = avatarMoodPresentation(mood);
  const expression = MOOD_FACES[mood](face);
  const geometry = { key: `${seed} ${state}`, seed, state, radii, expression };
  grown.set(`${mood} ${seed}`, geometry);
  return geometry;
}

export const MORPH_SECONDS = 0.45;

/** The share of a morph's way at a time: quick at first, a little too far, then back. */
export function morphShare(seconds: number): number {
  const left = 1 - Math.min(1, Math.max(0, seconds / MORPH_SECONDS));
  return 1 - left * left * (1.9 * left - 0.9);
}

/** The creature in the middle of turning from one into another. */
export function quobaMorphGeometry(
  from: QuobaGeometry,
  to: QuobaGeometry,
  seconds: number,
): QuobaGeometry {
  const share = morphShare(seconds);
  return {
    ...to,
    key: `${from.key} > ${to.key} ${share}`,
    radii: blend(from.radii, to.radii, share),
    expression: blend(from.expression, to.expression, share),
  };
}
