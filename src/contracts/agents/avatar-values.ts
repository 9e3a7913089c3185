import { isOneOf, isString } from '../values/value-guards';

/** An agent's drawn avatar follows from its seed. */
export const AVATAR_SEED_PATTERN = /^[a-z0-9:-]{1,128}$/;

export const AVATAR_HUES = [0, 30, 55, 100, 150, 185, 215, 245, 280, 320] as const;

export type AvatarHue = (typeof AVATAR_HUES)[number];

export function isAvatarSeed(value: unknown): value is string {
  return isString(value) && AVATAR_SEED_PATTERN.test(value);
}

export function isAvatarHue(value: unknown): value is AvatarHue {
  return isOneOf(AVATAR_HUES, value);
}
