import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { drafts } from '#/features/workspace/model/caches/draft-cache';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useLatestCallback } from '#/platform/use-latest-callback';
import {
  releaseRequest,
  takeComposerFocus,
  takeComposerRequest,
  useComposerRequest,
} from './composer-request';
import type { ChatAttachments } from './composer-types';

/**
 * Takes what another screen has prepared for this chat, as soon as the chat is in front and the user can write
 * there. Gives a number that rises when that screen wants the keyboard up.
 */
export function useComposerHandoff(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  canWrite: boolean,
  attachments: ChatAttachments,
  insert: (text: string) => void,
): number {
  const isReady = useIsFocused() && canWrite;
  const { request, focus } = useComposerRequest();
  const [focusVersion, setFocusVersion] = useState(0);

  const takeRequest = useLatestCallback(async () => {
    const taken = takeComposerRequest(serverId, agentId);
    if (!taken) return;
    const { text, files = [] } = taken;
    try {
      await attachments.addShared(text, files, insert);
    } finally {
      // From here on, nobody else has the words.
      drafts.flush();
      releaseRequest(taken);
    }
  });
  useEffect(() => {
    if (isReady && request) void takeRequest();
  }, [isReady, request]);
  useEffect(() => {
    if (isReady && focus && takeComposerFocus(serverId, agentId)) {
      setFocusVersion((version) => version + 1);
    }
  }, [isReady, focus, serverId, agentId]);
  return focusVersion;
}
