/*
 * Turns the address of an agent's photo into a data URL that can be shown without another request.
 * A saved photo is returned first; otherwise the file is fetched through a size-limited sink,
 * checked and then saved.
 */
import { isAvatarMimeType } from '#/contracts/agents/avatar-images';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { base64ToBytes } from '#/contracts/values/base64';
import { AVATAR_IMAGE_LIMITS } from '#/contracts/values/input-limits';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { isDrawableAvatar } from '#/shared/pictures/avatar-picture';
import { createMemoryFileSink } from '#/team-client/files/memory-file-sink';
import { saveAgentAvatar, savedAgentAvatar } from '../model/agent-avatar-cache';
import type { HostRequest } from '../model/workspace-types';

const INVALID = 'The host returned an invalid avatar.';

/** The address to show an agent's photo from. It is fetched once for each version. */
export async function requestAgentAvatar(
  request: HostRequest,
  agentId: string,
  avatarUrl: string,
  serverId: string,
): Promise<string> {
  const saved = savedAgentAvatar(serverId, agentId, avatarUrl);
  if (saved !== null) return saved;
  // A missing and an empty `v` are both refused, before anything is sent. Just the version is
  // taken from the address: the request itself goes by route and `serverId`.
  const version = new URL(avatarUrl).searchParams.get('v');
  if (!version) throw new Error('The agent avatar has no version.');

  const sink = createMemoryFileSink(AVATAR_IMAGE_LIMITS.storedBytes);
  const answer = await request(
    'GET',
    `${TEAM_API_ROUTES.agent.avatar(agentId)}?${new URLSearchParams({ v: version })}`,
    (body) => body,
    undefined,
    serverId,
    undefined,
    undefined,
    { download: sink },
  );
  // The photo may arrive as a file in the sink or as the body of the answer; both pass the same
  // checks.
  const photo = sink.result() ?? answer;
  if (!isDynamicRecord(photo) || !isAvatarMimeType(photo.mimeType) || !isString(photo.base64)) {
    throw new Error(INVALID);
  }
  // Must come before saving, or a bad picture would be served from the cache from then on.
  if (!isDrawableAvatar(base64ToBytes(photo.base64))) throw new Error(INVALID);
  const dataUrl = `data:${photo.mimeType};base64,${photo.base64}`;
  return saveAgentAvatar(serverId, agentId, avatarUrl, dataUrl);
}
