import { base64ToBytes } from '#/contracts/values/base64';
import { savedAgentAvatar } from '#/features/workspace/model/agent-avatar-cache';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { renderQuobaAvatar } from '#/ui/avatars/render-quoba-avatar';

/** In pixels. */
const SIZE = 108;

type AvatarSource = {
  /** Another one for each look of the agent. */
  name: string;
  write(file: string): void;
};

/** FNV-1a of the text's code units. */
function hash(text: string): string {
  let value = 0x811c9dc5;
  for (let place = 0; place < text.length; place += 1) {
    value = Math.imul(value ^ text.charCodeAt(place), 0x01000193);
  }
  return (value >>> 0).toString(16).padStart(8, '0');
}

/** The agent's photo where the phone has it, or else a drawing of its avatar. */
export function avatarSource({
  id,
  serverId,
  avatarUrl,
  avatarSeed: seed,
  avatarHue: hue,
}: WorkspaceAgent): AvatarSource {
  const photo = avatarUrl && savedAgentAvatar(serverId, id, avatarUrl);
  if (photo) {
    const [extension = ''] = /\.[^./]+$/.exec(photo) ?? [];
    return { name: `${hash(photo)}${extension}`, write: (file) => files.copy(photo, file) };
  }
  return {
    name: `${hash(`${seed}|${hue}`)}.png`,
    write(file) {
      const [, base64 = ''] = renderQuobaAvatar(seed, hue, 'idle', SIZE).split(',');
      files.writeBytes(file, base64ToBytes(base64));
    },
  };
}

export const shareAvatarName = (agent: WorkspaceAgent): string => avatarSource(agent).name;

/** Gives the address of the agent's picture in the folder, where it is made once. */
export function savePicture(folder: string, { name, write }: AvatarSource): string {
  const file = fileAddress(folder, name);
  if (files.exists(file)) return file;
  files.createFolder(folder);
  // Whoever reads the folder meanwhile finds whole pictures only.
  const unfinished = fileAddress(folder, `${name}.part`);
  write(unfinished);
  files.move(unfinished, file);
  return file;
}
