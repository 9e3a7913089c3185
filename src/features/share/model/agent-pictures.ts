/*
 * Gives an agent's picture as a file name and a function that writes the file when asked. The name
 * is a hash of the photo's path, or of the avatar's seed and hue, so a change in these leads to a
 * new name unless two hashes collide.
 */
import { savedAgentAvatar } from '#/features/workspace/model/agent-avatar-cache';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { files } from '#/platform/files';
import type { PictureSource } from '#/shared/pictures/save-picture';
import { renderQuobaAvatar } from '#/ui/avatars/render-quoba-avatar';

/** In pixels. */
const SIZE = 108;

/** FNV-1a of the text's code units. */
function hash(text: string): string {
  let value = 0x811c9dc5;
  for (let place = 0; place < text.length; place += 1) {
    value = Math.imul(value ^ text.charCodeAt(place), 0x01000193);
  }
  // `Math.imul` gives signed numbers. The shift makes them unsigned, so -1 becomes ffffffff, and
  // padding turns ff into 000000ff.
  return (value >>> 0).toString(16).padStart(8, '0');
}

/** The agent's photo where the phone has it, or else a drawing of its avatar. */
export function avatarSource({
  id,
  serverId,
  avatarUrl,
  avatarSeed: seed,
  avatarHue: hue,
}: WorkspaceAgent): PictureSource {
  const photo = avatarUrl && savedAgentAvatar(serverId, id, avatarUrl);
  if (photo) {
    // Only a dot after the last slash counts: a/b.c/photo has no extension, a/photo.jpg has .jpg.
    const [extension = ''] = /\.[^./]+$/.exec(photo) ?? [];
    return { name: `${hash(photo)}${extension}`, write: (file) => files.copy(photo, file) };
  }
  return {
    name: `${hash(`${seed}|${hue}`)}.png`,
    write: (file) => files.writeBytes(file, renderQuobaAvatar(seed, hue, 'idle', SIZE)),
  };
}

/**
 * Gets the name without writing anything.
 */
export const shareAvatarName = (agent: WorkspaceAgent): string => avatarSource(agent).name;
