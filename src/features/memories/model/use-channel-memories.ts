import { useQuery } from '@tanstack/react-query';
import type { ChannelPage } from '#/features/channels/model/use-channel-page';
import { READ_ANEW } from '#/shared/lib/query-states';

/** What a channel remembers, as its server says now. */
export const useChannelMemories = ({ serverId, channelId, store, available, keyOf }: ChannelPage) =>
  useQuery({
    queryKey: keyOf('memories'),
    queryFn: () => store.memories(serverId, channelId),
    enabled: available,
    ...READ_ANEW,
  });
