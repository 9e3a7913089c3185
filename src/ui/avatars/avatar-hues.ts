import { AVATAR_HUES } from '#/contracts/agents/avatar-values';
import { seededRandom } from '#/shared/lib/seeded-random';
import { kindOf } from './engine/silhouettes';

/** The hues that a picker offers, in their order. */
export const AVATAR_HUE_CHOICES = AVATAR_HUES.map((hue) => ({ hue }));

/** All of them are seen on light and dark grounds, and white eyes are seen on all of them. */
const SWATCHES = new Map<number, string>([
  [0, '#e5484d'],
  [30, '#e8772e'],
  [55, '#d69a00'],
  [100, '#7fa61e'],
  [150, '#2ba665'],
  [185, '#0fa3b1'],
  [215, '#2f7df6'],
  [245, '#5b5bd6'],
  [280, '#8e4ec6'],
  [320, '#d6409f'],
]);

function distance(one: number, other: number): number {
  const apart = Math.abs(one - other) % 360;
  return Math.min(apart, 360 - apart);
}

/** The colour of the choice that is nearest on the colour circle. */
export function avatarHueSwatch(hue: number): string {
  const [nearest] = [...SWATCHES].sort(
    ([one], [other]) => distance(one, hue) - distance(other, hue),
  );
  return nearest?.[1] ?? '';
}

/** The colour of a creature; without a hue of its own its seed picks one. */
export function getQuobaAvatarColor(seed: string, hue: number | null | undefined): string {
  if (hue != null) return avatarHueSwatch(hue);
  const place = Math.floor(seededRandom(`${seed} color`)() * AVATAR_HUES.length);
  return avatarHueSwatch(AVATAR_HUES[place] ?? AVATAR_HUES[0]);
}

const CANDIDATES = 10;

/**
 * The seeds among which someone picks a face, no two of one kind. The first batch begins with the
 * current one; every later batch is new.
 */
export function avatarCandidateSeeds(namespace: string, seed: string, batch: number): string[] {
  const name = Math.floor(seededRandom(namespace)() * 2 ** 32).toString(36);
  const seeds = new Map<number, string>();
  if (batch === 0) seeds.set(kindOf(seededRandom(seed)), seed);
  for (let place = 0; seeds.size < CANDIDATES; place += 1) {
    const candidate = `face-${name}-${batch}-${place}`;
    const kind = kindOf(seededRandom(candidate));
    if (!seeds.has(kind)) seeds.set(kind, candidate);
  }
  return [...seeds.values()];
}
