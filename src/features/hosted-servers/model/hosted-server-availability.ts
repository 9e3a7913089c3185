import { create } from 'zustand';
import type { HostedServerList } from '#/contracts/hosted-servers';
import { isFresh } from '#/shared/time/is-fresh';
import type { HostedServerCalls } from '../api/hosted-server-calls';

const FRESH_MS = 60_000;

export type HostedServerAvailability = {
  /** The rest is about this account. */
  userId: string | null;
  /** The account may have servers that the account service runs. */
  available: boolean;
  /** Null until they have been read. */
  serverIds: ReadonlySet<string> | null;
  /** 0 for never. */
  checkedAt: number;
};

const unknownTo = (userId: string | null): HostedServerAvailability => ({
  userId,
  available: false,
  serverIds: null,
  checkedAt: 0,
});

/** Lives as long as the app: after a sign-in, `userId` tells whose it is. */
export const useHostedServerAvailability = create<HostedServerAvailability>()(() =>
  unknownTo(null),
);

export const storeHostedServerAvailability = (
  userId: string,
  { available, servers }: HostedServerList,
): void =>
  useHostedServerAvailability.setState({
    userId,
    available,
    serverIds: new Set(servers.map(({ serverId }) => serverId)),
    checkedAt: Date.now(),
  });

/** Asks at most once a minute. What is known stays where it can't be asked. */
export async function refreshHostedServerAvailability(
  userId: string,
  { list }: Pick<HostedServerCalls, 'list'>,
): Promise<void> {
  const known = useHostedServerAvailability.getState();
  if (known.userId !== userId) useHostedServerAvailability.setState(unknownTo(userId));
  else if (isFresh(known.checkedAt, FRESH_MS)) return;

  const answer = await list().catch(() => null);
  if (!answer || useHostedServerAvailability.getState().userId !== userId) return;
  storeHostedServerAvailability(userId, answer);
}
