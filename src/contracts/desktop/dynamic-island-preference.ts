/*
 * Holds the settings of the dynamic island, with their defaults, limits and guards, and answers
 * two questions from them: whether a host appears, and how high the compact island is. Sizes are
 * percentages that must sit on a fixed grid, which the preference guard checks through one shared
 * function.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { mapOf, nonEmptyTextUpTo, recordGuard } from '../values/record-guard';
import { integerInRange, isBoolean, isFiniteNumber } from '../values/value-guards';

export const DYNAMIC_ISLAND_SERVER_CHOICES_LIMIT = 256;
export const DYNAMIC_ISLAND_SIZE_LIMITS = {
  widthPercent: { min: 20, max: 130, step: 5 },
  heightPercent: { min: 75, max: 125, step: 5 },
} as const;
/** In pixels, for a display whose notch is not known. */
export const DYNAMIC_ISLAND_DEFAULT_COMPACT_HEIGHT = 32;

/** By host: whether it may appear. */
export type DynamicIslandServerVisibility = Record<string, boolean>;

export type DynamicIslandPreference = {
  enabled: boolean;
  hapticsEnabled: boolean;
  idleVisible: boolean;
  additionalDisplaysEnabled: boolean;
  widthPercent: number;
  heightPercent: number;
  /**
   * Holds explicit choices only; a host that is missing here follows `newServersVisible`, which is
   * not the same as false.
   */
  serverVisibility: DynamicIslandServerVisibility;
  /** Whether hosts without a choice of their own appear. */
  newServersVisible: boolean;
};

export const DEFAULT_DYNAMIC_ISLAND_PREFERENCE: DynamicIslandPreference = {
  enabled: true,
  hapticsEnabled: true,
  idleVisible: true,
  additionalDisplaysEnabled: true,
  widthPercent: 100,
  heightPercent: 100,
  serverVisibility: {},
  newServersVisible: true,
};

export function isDynamicIslandSizePercent(
  value: unknown,
  { min, max, step }: { min: number; max: number; step: number },
): value is number {
  // Steps are counted from `min`, not from zero. For the width, 22 fails because 22 - 20 leaves 2
  // after division by 5, and 135 is on the grid but above 130.
  return integerInRange(value, min, max) && (value - min) % step === 0;
}

export const isDynamicIslandServerVisibility = mapOf(
  nonEmptyTextUpTo(INPUT_LIMITS.identifier),
  isBoolean,
  DYNAMIC_ISLAND_SERVER_CHOICES_LIMIT,
);

export const isDynamicIslandPreference = recordGuard<DynamicIslandPreference>({
  enabled: isBoolean,
  hapticsEnabled: isBoolean,
  idleVisible: isBoolean,
  additionalDisplaysEnabled: isBoolean,
  widthPercent: (value): value is number =>
    isDynamicIslandSizePercent(value, DYNAMIC_ISLAND_SIZE_LIMITS.widthPercent),
  heightPercent: (value): value is number =>
    isDynamicIslandSizePercent(value, DYNAMIC_ISLAND_SIZE_LIMITS.heightPercent),
  serverVisibility: isDynamicIslandServerVisibility,
  newServersVisible: isBoolean,
});

export function isDynamicIslandServerVisible(
  { serverVisibility, newServersVisible }: DynamicIslandPreference,
  serverId: string,
): boolean {
  // Looks at own keys only, so a host called `constructor` does not pick up the property that each
  // plain object inherits.
  return Object.hasOwn(serverVisibility, serverId)
    ? serverVisibility[serverId] === true
    : newServersVisible;
}

/** In pixels. */
export type DynamicIslandNotchSize = { width: number; height: number };

/**
 * Zero is refused as well: a notch without width or height is no notch.
 */
function isLength(value: unknown): value is number {
  return isFiniteNumber(value) && value > 0;
}

export const isDynamicIslandNotchSize = recordGuard<DynamicIslandNotchSize>({
  width: isLength,
  height: isLength,
});

/** Whether the island takes the pointer, and the keyboard. */
export type DynamicIslandInteractive = { interactive: boolean; keyboard?: boolean };

export const isDynamicIslandInteractive = recordGuard<DynamicIslandInteractive>(
  { interactive: isBoolean },
  { keyboard: isBoolean },
);

/** Never lower than the notch that it covers. */
export function dynamicIslandCompactHeight(notchHeight: number | undefined, percent: number) {
  const height = Math.round(
    ((notchHeight ?? DYNAMIC_ISLAND_DEFAULT_COMPACT_HEIGHT) * percent) / 100,
  );
  // A notch of 37 at 75 % gives 28, which is raised to 37; at 125 % it gives 46 and stays. Without
  // a known notch there is no lower bound, so 75 % of 32 gives 24.
  return Math.max(height, notchHeight ?? 0);
}
