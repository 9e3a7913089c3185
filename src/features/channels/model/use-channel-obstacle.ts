import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServer, useServerLeft } from '#/features/workspace/model/hosts/use-server';
import type { MobileKey } from '#/i18n/mobile-translate';

/** Why a channel cannot be changed now, or made where none is named; null while nothing is known to be in the way. */
export function useChannelObstacle(serverId: string, channelId?: string): MobileKey | null {
  const { channels, listed, supported } = useChannels(serverId);
  const server = useServer(serverId);
  const hasLeft = useServerLeft(serverId);
  if (hasLeft) return 'mobile.server.unavailable';
  if (listed && !supported) return 'mobile.channel.unsupported';
  const channel = channels.find(({ id }) => id === channelId);
  if (channel?.archived) return 'mobile.channel.chat.deletedNotice';
  if (channelId !== undefined && listed && !channel) return 'mobile.channel.form.gone';
  // At the start, the server is about to come.
  if (!server || server.state === 'online' || server.initialConnectionPending) return null;
  return 'mobile.channel.form.unavailable';
}
