import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { getQuobaAvatarColor } from '#/ui/avatars/avatar-hues';

/** White text on a colour as light as this has a contrast of 4.5 to 1. */
const LIGHTEST = 1.05 / 4.5 - 0.05;
const GAMMA = 2.2;

/** The agent's colour, as dark as the white text on a bubble needs it: some agents are yellow. */
export function agentBubbleTint({
  avatarSeed,
  avatarHue,
}: Pick<WorkspaceAgent, 'avatarSeed' | 'avatarHue'>): string {
  const color = getQuobaAvatarColor(avatarSeed, avatarHue);
  const channels = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  const [red = 0, green = 0, blue = 0] = channels.map((channel) => (channel / 255) ** GAMMA);
  const lightness = 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  const scale = Math.min(1, (LIGHTEST / lightness) ** (1 / GAMMA));
  return `rgb(${channels.map((channel) => Math.floor(channel * scale)).join(', ')})`;
}
