import { useQuery } from '@tanstack/react-query';
import { READ_ANEW } from '#/features/agents/model/use-agent-records';
import type { ChannelPage } from '#/features/channels/model/use-channel-page';

/** What a channel remembers, as its server says now. */
export const useChannelMemories = ({ serverId, channelId, store, available, keyOf }: ChannelPage) =>
  useQuery({
    queryKey: keyOf('memories'),
    queryFn: () => store.memories(serverId, channelId),
    enabled: available,
    ...READ_ANEW,
  });
