import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { AgentUpdate } from '#/features/workspace/model/agent-records';
import type { ListedAgent } from '#/features/workspace/model/workspace-types';
import { isSame } from '#/shared/lib/form-rules';
import type { PickedAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';
import { instructionsTooLong } from './instructions-length';

export type NewPhoto = Pick<PickedAvatarPhoto, 'uri' | 'name' | 'mimeType' | 'base64'>;

/** Who an agent is. */
export type AgentIdentity = {
  name: string;
  title: string;
  description: string;
  avatarSeed: string;
  /** Null: the colour follows from the seed. */
  avatarHue: AvatarHue | null;
  /** Where the server keeps it, or one from this phone; null for none. */
  photo: string | NewPhoto | null;
};

/** What is sent: what is absent stays, and a photo that is null goes. */
export type IdentityInput = {
  update: Omit<AgentUpdate, 'agentId'>;
  photo?: NewPhoto | null;
};

export const identityOf = (agent: ListedAgent): AgentIdentity => ({
  name: agent.name,
  title: agent.title,
  description: agent.description,
  avatarSeed: agent.avatarSeed,
  avatarHue: agent.avatarHue,
  photo: agent.avatarUrl ?? null,
});

/** Null where something is missing or too long. */
export function identityInput(draft: AgentIdentity, saved: AgentIdentity): IdentityInput | null {
  const { photo, ...fields } = draft;
  const isValid =
    draft.name.trim() !== '' &&
    draft.name.length <= INPUT_LIMITS.agentName &&
    draft.title.length <= INPUT_LIMITS.agentTitle &&
    !instructionsTooLong(draft.description);
  if (!isValid) return null;
  const changed = Object.entries(fields)
    .filter(([field, value]) => !isSame(value, saved[field as keyof AgentIdentity]))
    .map(([field, value]) => [field, typeof value === 'string' ? value.trim() : value]);
  const isNewPhoto = typeof photo !== 'string' && !isSame(photo, saved.photo);
  return { update: Object.fromEntries(changed), ...(isNewPhoto && { photo }) };
}
