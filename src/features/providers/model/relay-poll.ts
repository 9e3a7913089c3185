import { useEffect } from 'react';
import type { SignInRelayStatus } from '#/contracts/providers/sign-in-relay';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceReader } from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { appForeground } from '#/shared/lib/app-foreground';
import { requestFate } from '#/shared/lib/request-fate';

const POLL_MS = 1000;
/** An answer that takes longer may never come. */
const LONGEST_LOOK_MS = 20_000;

export type RelayPoll = {
  look(): Promise<SignInRelayStatus>;
  /** Whether the server can be asked now, by somebody who would see what it answers. */
  canLook(): boolean;
  onStatus(status: SignInRelayStatus): void;
  /** The server no longer knows of the sign-in. */
  onRefused(error: unknown): void;
};

/**
 * Follows a sign-in that a server runs while the user is in the browser. The connection often breaks meanwhile,
 * and the sign-in goes on: only a refusal ends it. Gives the function that ends the looking.
 */
export function followRelay({ look, canLook, onStatus, onRefused }: RelayPoll): () => void {
  let isOver = false;
  /** When the look began whose answer is still to come. */
  let lookingSince: number | null = null;

  async function lookNow(): Promise<void> {
    const since = Date.now();
    lookingSince = since;
    const isLate = () => isOver || lookingSince !== since;
    try {
      const status = await look();
      if (!isLate()) onStatus(status);
    } catch (error) {
      if (!isLate() && requestFate(error) === 'refused') onRefused(error);
    }
    if (lookingSince === since) lookingSince = null;
  }
  const timer = setInterval(() => {
    const isLooking = lookingSince !== null && Date.now() - lookingSince < LONGEST_LOOK_MS;
    if (!isLooking && canLook()) void lookNow();
  }, POLL_MS);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
}

/** Follows a sign-in from its start until its id is null, or the caller goes. */
export function useRelayPoll(
  serverId: string,
  flowId: string | null,
  {
    look,
    onStatus,
    onRefused,
  }: Omit<RelayPoll, 'look' | 'canLook'> & {
    look: (flowId: string) => Promise<SignInRelayStatus>;
  },
): void {
  const workspace = useMobileWorkspaceReader();
  const poll = useLatestCallback((id: string) => look(id));
  const tell = useLatestCallback(onStatus);
  const refuse = useLatestCallback(onRefused);
  useEffect(() => {
    if (flowId === null) return undefined;
    const isOnline = () => showsOnline(workspace().servers.find(({ id }) => id === serverId));
    return followRelay({
      look: () => poll(flowId),
      canLook: () => appForeground.current() && isOnline(),
      onStatus: tell,
      onRefused: refuse,
    });
  }, [serverId, flowId, workspace]);
}
