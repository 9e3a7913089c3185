/*
 * Fetches earlier messages of a channel on request and keeps one state for the request, from which
 * both flags are derived, so loading and error never show together.
 */
import { useState } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';

/** Reads a channel back to its beginning, a page at a time. */
export function useOlderMessages(serverId: string, channelId: string) {
  const { channelStore } = useMobileWorkspaceActions();
  const [state, setState] = useState<'idle' | 'loading' | 'failed'>('idle');
  const load = async () => {
    // Once a render has seen the load under way, further calls do nothing. From 'failed' a call
    // goes through, so asking again is the retry.
    if (state === 'loading') return;
    setState('loading');
    try {
      await channelStore.older(serverId, channelId);
      setState('idle');
    } catch {
      setState('failed');
    }
  };
  return { olderLoading: state === 'loading', olderError: state === 'failed', onLoadOlder: load };
}
