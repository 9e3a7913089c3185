import { useCallback } from 'react';
import { currentOpenChat, noteChatOpened, setOpenChat } from '#/features/workspace/model/open-chat';
import { useServerInView } from '#/features/workspace/model/servers/use-server-in-view';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useFocusEffect } from '#/shared/lib/use-focus-effect';

/** Lets the app know which chat is in front of the user. */
export function useOpenChat({ id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>) {
  useServerInView(serverId);
  useFocusEffect(
    useCallback(() => {
      const chat = { serverId, agentId };
      setOpenChat(chat);
      noteChatOpened(chat);
      return () => {
        // Another chat may have opened over this one already.
        if (currentOpenChat() === chat) setOpenChat(null);
      };
    }, [serverId, agentId]),
  );
}
