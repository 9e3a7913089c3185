import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { random } from '#/platform/random';
import { ChannelForm } from './channel-form';

/** The page about a channel. With `create` there is none yet. */
export function ChannelFormScreen({ create = false }: { create?: boolean }) {
  const params = useLocalSearchParams<{ serverId?: string; channelId?: string }>();
  const activeServerId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // They stay while the screen does, whatever server is chosen meanwhile.
  const [subject] = useState(() => ({
    serverId: params.serverId ?? activeServerId,
    channelId: create ? `channel-${random.uuid()}` : (params.channelId ?? ''),
    isNew: create,
  }));
  return <ChannelForm {...subject} />;
}
