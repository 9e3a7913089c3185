/*
 * Checks that hues map to distinct swatches and that batches of candidate seeds do not overlap.
 */
import { expect, test } from 'vitest';
import { isAvatarSeed } from '#/contracts/agents/avatar-values';
import {
  AVATAR_HUE_CHOICES,
  avatarCandidateSeeds,
  avatarHueSwatch,
  getQuobaAvatarColor,
} from './avatar-hues';

test('every choice has a swatch of its own, and other hues take the nearest', () => {
  const swatches = AVATAR_HUE_CHOICES.map(({ hue }) => avatarHueSwatch(hue));
  expect(new Set(swatches).size).toBe(swatches.length);
  // Distance wraps around the circle: 350 is 10 away from 0 but 30 from 320.
  expect(avatarHueSwatch(350)).toBe(avatarHueSwatch(0));
  expect(getQuobaAvatarColor('mira', 0), 'red is a choice, not the automatic colour').toBe(
    avatarHueSwatch(0),
  );
});

test('faces to choose from begin with the current one and are new in every batch', () => {
  // 120 characters long, yet the candidates stay valid seeds, since they carry only a short number
  // drawn from it.
  const namespace = 'agent:'.repeat(20);
  const first = avatarCandidateSeeds(namespace, 'mira', 0);
  const second = avatarCandidateSeeds(namespace, 'mira', 1);
  expect(first[0]).toBe('mira');
  expect(new Set([...first, ...second]).size).toBe(first.length + second.length);
  expect([...first, ...second].every(isAvatarSeed)).toBe(true);
});
