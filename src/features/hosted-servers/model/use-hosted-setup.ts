import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { HostedServerSummary } from '#/contracts/hosted-servers';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { hostedServerCalls } from '../api/hosted-server-calls';
import {
  type HostedSetupStatus,
  hostedSetupSettled,
  hostedSetupStatus,
  knownHostedServer,
  rememberHostedServer,
} from './hosted-setup-status';

const POLL_MS = 3000;

export const SETUP_STEPS = ['payment', 'creating', 'starting', 'connecting'] as const;

/** Follows a new server until it is among the user's, or has failed. */
export function useHostedSetup(serverId: string) {
  const [server, setServer] = useState(() => knownHostedServer(serverId));
  /** It was never paid for. */
  const [isExpired, setExpired] = useState(false);
  const isListed = useMobileWorkspaceSelector(({ servers }) =>
    servers.some(({ id }) => id === serverId),
  );
  const { reloadServerList } = useMobileWorkspaceActions();
  const withSession = useAccountCall();
  const { run, isBusy, error } = useChange();

  const current = server && hostedSetupStatus(server, isListed);
  const status = isExpired ? 'error' : current;
  const step = useReachedStep(status, server?.error === 'start_failed' ? 'starting' : 'creating');
  useFeltStatus(status);

  const show = (next: HostedServerSummary) => {
    rememberHostedServer(next);
    setServer(next);
  };
  const read = async () => {
    const { servers } = await withSession((session) => hostedServerCalls(session).list());
    return servers.find((each) => each.serverId === serverId);
  };

  usePolling(
    serverId !== '' && !(status && hostedSetupSettled(status)),
    async (isCurrent: () => boolean) => {
      const [answer] = await Promise.allSettled([
        read(),
        // The list alone: no other connection may begin anew.
        status === 'connecting' ? reloadServerList() : null,
      ]);
      // Without an answer, the next one tells.
      if (!isCurrent() || answer.status === 'rejected') return;
      if (answer.value) show(answer.value);
      else setExpired(true);
    },
  );

  const retry = () => {
    haptics.impact('medium');
    const wake = async () =>
      show(await withSession((session) => hostedServerCalls(session).wake(serverId)));
    void run(wake, {
      failed: 'mobile.server.hosted.wakeFailed',
      isFelt: (end) => end === 'error',
      async hasHappened() {
        const found = await read();
        if (!found || hostedSetupStatus(found, isListed) === 'error') return false;
        show(found);
        return true;
      },
    });
  };
  return { server, status, isExpired, step, retry, isRetrying: isBusy, error };
}

/**
 * The step that the setup is at; past the end for one that is ready. One that has failed stays at the last, but at
 * least at `failed`, where nobody saw it: people who read that their payment has failed would pay again.
 */
function useReachedStep(
  status: HostedSetupStatus | null,
  failed: (typeof SETUP_STEPS)[number],
): number {
  const [reached, setReached] = useState(0);
  if (status === null) return reached;
  if (status === 'error') return Math.max(reached, SETUP_STEPS.indexOf(failed));
  const last = SETUP_STEPS.length - 1;
  const index = status === 'ready' ? last : SETUP_STEPS.indexOf(status);
  if (index !== reached) setReached(index);
  return status === 'ready' ? SETUP_STEPS.length : index;
}

function useFeltStatus(status: HostedSetupStatus | null): void {
  const last = useRef(status);
  useEffect(() => {
    const before = last.current;
    last.current = status;
    if (before === null || before === status) return;
    if (status === 'error') haptics.notification('error');
    else if (status === 'ready' || before === 'payment') haptics.notification('success');
  }, [status]);
}

/** Calls `poll` every few seconds while the user looks at the screen. What it brings late no longer counts. */
function usePolling(enabled: boolean, poll: (isCurrent: () => boolean) => Promise<void>): void {
  const { session } = useMobileSession();
  const isSeen = [useIsFocused(), useAppForeground()].every(Boolean);
  const latest = useLatestCallback(poll);
  useEffect(() => {
    if (!enabled || !session || !isSeen) return;
    let isCurrent = true;
    let isRunning = false;
    const next = async () => {
      if (isRunning) return;
      isRunning = true;
      await latest(() => isCurrent);
      isRunning = false;
    };
    void next();
    const timer = setInterval(next, POLL_MS);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [enabled, session, isSeen]);
}
