/*
 * Works out which server and channel the form is about, and gives a new channel its id before it
 * is saved.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useFirstActiveServer } from '#/features/workspace/model/servers/use-first-active-server';
import { random } from '#/platform/random';
import { ChannelForm } from './channel-form';

/** The page about a channel. With `create` there is none yet. */
export function ChannelFormScreen({ create = false }: { create?: boolean }) {
  const { channelId = '' } = useLocalSearchParams<{ channelId?: string }>();
  // The initializer runs once per mount, so later renders keep the same id. A fresh one at each
  // render would change the form's subject while it is being filled in.
  const [newId] = useState(() => `channel-${random.uuid()}`);
  const { serverId: named } = useSettingsServer();
  const firstActiveId = useFirstActiveServer();
  // An empty id from the settings falls back too. Another server remounts the form through its
  // key, but newId stays.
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
