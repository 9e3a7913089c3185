import type { Obstacle, PageTexts } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useChannels } from '#/features/workspace/model/channels/use-channels';

/** Why a channel can't be changed now, or made where none is named, with the words that the page has for it. */
export function useChannelObstacle(
  serverId: string,
  channelId?: string,
): { obstacle: Obstacle | null; texts: PageTexts } {
  const { channels, listed, supported, error } = useChannels(serverId);
  const channel = channels.find(({ id }) => id === channelId);
  const data = () => {
    if (channel) return channel.archived ? 'gone' : 'ready';
    if (supported && channelId === undefined) return 'ready';
    if (listed) return 'gone';
    return error ? 'failed' : 'loading';
  };
  return {
    obstacle: useObstacle(serverId, { allowed: supported || !listed, data: data() }),
    texts: {
      refused: 'mobile.channel.unsupported',
      away: 'mobile.channel.form.unavailable',
      failed: 'mobile.channel.loadFailed',
      gone: channel ? 'mobile.channel.chat.deletedNotice' : 'mobile.channel.form.gone',
    },
  };
}
