import { router } from 'expo-router';
import { useEffect, useRef } from 'react';
import {
  type ComposerFocus,
  type ComposerRequest,
  requestComposerFocus,
  requestComposerText,
} from '#/features/composer/model/composer-request';

/** Leads from a page to an agent's chat, with something prepared in its composer. Nothing is sent. */
export function useChatHandover(): (request: ComposerRequest) => void {
  const handed = useRef<ComposerFocus | null>(null);
  // The keyboard comes up once the page has slid away.
  useEffect(
    () => () => {
      if (handed.current) requestComposerFocus(handed.current);
    },
    [],
  );
  return (request) => {
    const { agentId, serverId } = request;
    handed.current = { agentId, serverId };
    requestComposerText(request);
    router.dismissTo({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
  };
}
