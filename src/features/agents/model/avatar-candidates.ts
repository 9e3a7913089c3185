import { avatarCandidateSeeds } from '#/ui/avatars/avatar-hues';

/** Faces to choose from. */
export type AvatarCandidates = {
  /** The seed that they began with. */
  namespace: string;
  /** Counts how often the user has asked for others. */
  batch: number;
  seeds: readonly string[];
};

/** The first ones, or others than those before. */
export function createAvatarCandidates(seed: string, before?: AvatarCandidates): AvatarCandidates {
  const namespace = before?.namespace ?? seed;
  const batch = before ? before.batch + 1 : 0;
  return { namespace, batch, seeds: avatarCandidateSeeds(namespace, seed, batch) };
}
