import { Stack, useGlobalSearchParams } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';
import { useState } from 'react';
import { FolderServer } from '#/features/pages/model/folder-server';
import { AppStack } from './app-stack';

type Named = { serverId?: string };

/**
 * A folder of screens about one server. The first one also lies beneath each other that is opened directly, whose
 * address is then the only one to name the server.
 */
export function ServerFolderLayout() {
  // The address as a whole is that of the screen before, until this one has come in.
  const { params } = (useRoute().params ?? {}) as { params?: Named };
  const address = useGlobalSearchParams<Named>();
  const named = params?.serverId ?? address.serverId;
  const [serverId, setServerId] = useState(named);
  // When the app starts with such an address, the router may know it only after the first screen was made.
  if (!serverId && named) setServerId(named);
  return (
    <FolderServer value={serverId}>
      <AppStack nested>
        <Stack.Screen name="index" initialParams={{ serverId }} />
      </AppStack>
    </FolderServer>
  );
}
