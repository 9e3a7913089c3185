import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { UNAVAILABLE_SERVER } from '#/features/workspace/model/servers/workspace-view';
import { random } from '#/platform/random';
import { ChannelForm } from './channel-form';

/** The page about a channel. With `create` there is none yet. */
export function ChannelFormScreen({ create = false }: { create?: boolean }) {
  const { channelId = '' } = useLocalSearchParams<{ channelId?: string }>();
  const [newId] = useState(() => `channel-${random.uuid()}`);
  const { serverId: named } = useSettingsServer();
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // It stays while the screen does, whatever server is chosen meanwhile.
  const [firstActiveId, setFirstActiveId] = useState(activeId);
  // An address opened by itself may come before the first server.
  if (firstActiveId === UNAVAILABLE_SERVER.id && activeId !== firstActiveId) {
    setFirstActiveId(activeId);
  }
  const serverId = named || firstActiveId;
  return (
    <ChannelForm
      key={serverId}
      serverId={serverId}
      channelId={create ? newId : channelId}
      isNew={create}
    />
  );
}
