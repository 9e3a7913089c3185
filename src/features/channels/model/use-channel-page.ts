import { type Href, useLocalSearchParams } from 'expo-router';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { firstOf } from '#/shared/lib/route-parameter';
import { useChannelObstacle } from './use-channel-obstacle';

type Address = { serverId: string; channelId: string };

/** Where a page of the channel is. */
export const channelPageHref = (
  { serverId, channelId }: Address,
  page: 'memories' | 'memory' | 'routines' | 'routine',
  recordId?: string,
): Href => ({
  pathname: `/channel-info/[channelId]/${page}`,
  params: { channelId, serverId, ...(recordId !== undefined && { recordId }) },
});

/** The channel that the page's address names, and which of its memories or routines. */
export function useChannelPage() {
  const params = useLocalSearchParams<{ channelId?: string; recordId?: string }>();
  const { serverId } = useSettingsServer();
  const channelId = firstOf(params.channelId) ?? '';
  const { store } = useChannels(serverId);
  const { obstacle, texts } = useChannelObstacle(serverId, channelId);
  const scope = useQueryScope();
  return {
    serverId,
    channelId,
    /** Null for a new one. */
    recordId: firstOf(params.recordId) || null,
    store,
    /** Why the channel can't be changed now; null when it can. */
    obstacle,
    texts,
    available: obstacle === null,
    keyOf: (part: 'memories' | 'routines') =>
      queryKeys.channelInfo(scope, serverId, channelId, part),
  };
}

export type ChannelPage = ReturnType<typeof useChannelPage>;
