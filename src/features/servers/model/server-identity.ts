import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { isSame } from '#/shared/lib/form-rules';
import type { PickedAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';

export type NewLogo = Pick<PickedAvatarPhoto, 'uri' | 'mimeType' | 'base64'>;

export type ServerIdentity = {
  name: string;
  /** The key of the one that the server has, or one from this phone; null for none. */
  logo: string | NewLogo | null;
};

export const SERVER_NAME_LENGTH = { min: INPUT_LIMITS.serverNameMin, max: INPUT_LIMITS.serverName };

/** What is absent stays, and a logo that is null goes. */
export type IdentityChange = { name?: string; logo?: NewLogo | null };

/** Only what was changed. Null where the new name is too short or too long. */
export function identityChange(
  draft: ServerIdentity,
  saved: ServerIdentity,
): IdentityChange | null {
  const name = draft.name.trim();
  const isNewName = !isSame(name, saved.name);
  const { min, max } = SERVER_NAME_LENGTH;
  if (isNewName && (name.length < min || name.length > max)) return null;
  const { logo } = draft;
  const isNewLogo = typeof logo !== 'string' && !isSame(logo, saved.logo);
  return { ...(isNewName && { name }), ...(isNewLogo && { logo }) };
}
