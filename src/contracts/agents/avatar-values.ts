import { anyOf, textMatching } from '../values/record-guard';

/** An agent's drawn avatar follows from its seed. */
export const AVATAR_SEED_PATTERN = /^[a-z0-9:-]{1,128}$/;

export const AVATAR_HUES = [0, 30, 55, 100, 150, 185, 215, 245, 280, 320] as const;

export type AvatarHue = (typeof AVATAR_HUES)[number];

export const isAvatarSeed = textMatching(AVATAR_SEED_PATTERN);

export const isAvatarHue = anyOf(AVATAR_HUES);
