/*
 * Polls the account's server list for one server and turns what it finds into a status, a reached
 * step and a retry. The query cache holds the summary, or null for a server that is gone, and the
 * status is worked out anew from it and the workspace list at each render. Polling runs while the
 * page is seen and the setup is not settled. Two small hooks follow the status: one remembers the
 * step for the case of a failure, the other gives haptic feedback.
 */
import { useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { HostedServerSummary } from '#/contracts/hosted-servers';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { haptics } from '#/shared/lib/haptics';
import { freshAnswer, putAnswer, queryClient } from '#/shared/lib/query-client';
import { READ_ANEW } from '#/shared/lib/query-states';
import { useChange } from '#/shared/lib/use-change';
import { hostedServerCalls } from '../api/hosted-server-calls';
import {
  type HostedSetupStatus,
  hostedSetupSettled,
  hostedSetupStatus,
} from './hosted-setup-status';

const POLL_MS = 3000;

/**
 * The order counts: places in this array are compared as progress, and `SetupSteps` draws it from
 * first to last.
 */
export const SETUP_STEPS = ['payment', 'creating', 'starting', 'connecting'] as const;

/** Null once the account no longer has the server: it was never paid for. */
type Setup = HostedServerSummary | null;

/** Follows a new server until it is among the user's, or has failed. */
export function useHostedSetup(serverId: string) {
  const { session } = useMobileSession();
  const withSession = useAccountCall();
  // Both hooks sit in an array so that both run at each render; joined with `&&`, the second would
  // be skipped when the first is false.
  const isSeen = [useIsFocused(), useAppForeground()].every(Boolean);
  const isListed = useMobileWorkspaceSelector(({ servers }) =>
    servers.some(({ id }) => id === serverId),
  );
  const { reloadServerList } = useMobileWorkspaceActions();
  const { run, isBusy, error } = useChange();

  const statusOf = (setup: Setup) => (setup ? hostedSetupStatus(setup, isListed) : 'error');
  // Undefined means not read yet and counts as under way, or the first read would never start.
  const isUnderWay = (setup: Setup | undefined) =>
    setup === undefined || !hostedSetupSettled(statusOf(setup));

  const queryKey = queryKeys.hostedSetup(useQueryScope(), serverId);
  const { data, refetch } = useQuery<Setup>({
    ...READ_ANEW,
    queryKey,
    // Judged from the cached data, so polling ends by itself at `ready` or `error`. A running
    // server that isn't listed is `connecting` and keeps it going.
    enabled: ({ state }) => isSeen && session !== null && serverId !== '' && isUnderWay(state.data),
    refetchInterval: POLL_MS,
    async queryFn() {
      const held = queryClient.getQueryData<Setup>(queryKey);
      // Once the server runs, just the workspace list is behind, so it is reloaded along with the
      // poll. A failed reload is swallowed and tried again at the next poll; a failed `list` fails
      // the query.
      const [{ servers }] = await Promise.all([
        withSession((current) => hostedServerCalls(current).list()),
        // The list alone: no other connection may begin anew.
        held && statusOf(held) === 'connecting' && reloadServerList().catch(() => {}),
      ]);
      // Null, not undefined, which React Query doesn't accept as data. It later reads as expired.
      return servers.find((each) => each.serverId === serverId) ?? null;
    },
  });

  const retry = () => {
    haptics.impact('medium');
    const wake = async () =>
      putAnswer<Setup>(
        queryKey,
        await withSession((current) => hostedServerCalls(current).wake(serverId)),
      );
    void run(wake, {
      failed: 'mobile.server.hosted.wakeFailed',
      isFelt: (end) => end === 'error',
      // Reads the server anew and counts any status but `error` as done. `refetch` works although
      // the query is disabled after a failure.
      hasHappened: async () => statusOf(await freshAnswer(refetch)) !== 'error',
    });
  };

  const status = data === undefined ? null : statusOf(data);
  // The least step for a failure: `start_failed` gives `starting`, at place 2, and anything else
  // `creating`, at place 1. Payment therefore shows as done.
  const step = useReachedStep(status, data?.error === 'start_failed' ? 'starting' : 'creating');
  useFeltStatus(status);
  return { server: data, status, isExpired: data === null, step, retry, isRetrying: isBusy, error };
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
  // Set during the render, which React allows for a component's own state; the comparison keeps it
  // from looping. A ready server stores 3 but returns 4, so a later failure marks the last step
  // and not a place past the end.
  if (index !== reached) setReached(index);
  return status === 'ready' ? SETUP_STEPS.length : index;
}

function useFeltStatus(status: HostedSetupStatus | null): void {
  const last = useRef(status);
  useEffect(() => {
    const before = last.current;
    last.current = status;
    // No feedback for the status that the page opens with: a server that is already ready stays
    // silent.
    if (before === null || before === status) return;
    if (status === 'error') haptics.notification('error');
    else if (status === 'ready' || before === 'payment') haptics.notification('success');
  }, [status]);
}
