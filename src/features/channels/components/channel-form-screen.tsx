import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import type { Channel } from '#/contracts/channels/channels';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServerOnline } from '#/features/workspace/model/hosts/use-server';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { Header, Screen } from '#/ui';
import { ChannelForm } from './channel-form';
import { MissingChannel } from './missing-channel';

/** The page about a channel. With `create` there is none yet. */
export function ChannelFormScreen({ create = false }: { create?: boolean }) {
  const { t } = useText();
  const params = useLocalSearchParams<{ serverId?: string; channelId?: string }>();
  const activeServerId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // They stay while the screen does, whatever server is chosen meanwhile.
  const [{ serverId, channelId }] = useState(() => ({
    serverId: params.serverId ?? activeServerId,
    channelId: create ? `channel-${random.uuid()}` : (params.channelId ?? ''),
  }));
  const { channels, supported, store } = useChannels(serverId);
  const online = useServerOnline(serverId);
  const listed = channels.find(({ id }) => id === channelId);
  const [lastListed, setLastListed] = useState<Channel>();
  if (listed && listed !== lastListed) setLastListed(listed);
  const channel = listed ?? lastListed;
  const available = supported && online;

  const subject = { serverId, channelId, store };
  if (create) return <ChannelForm {...subject} channel={null} available={available} />;
  if (!channel) {
    return (
      <Screen header={<Header title={t('mobile.channel.route.info')} back />}>
        <MissingChannel serverId={serverId} channelId={channelId} />
      </Screen>
    );
  }
  return (
    <ChannelForm {...subject} channel={channel} available={available && listed !== undefined} />
  );
}
