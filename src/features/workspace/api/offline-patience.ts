import { sourceText } from '#/source-texts/source-text';
import { ClockTimer } from '#/team-client/clock';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { TransportError } from '#/team-client/links/transport-error';

/** So long a change waits for a server that is offline: later, nobody would expect it to happen. */
const PATIENCE_MS = 15_000;

/**
 * Sends a change with a signal that withdraws it when the server stays offline. What has been sent
 * already is not touched by the signal.
 */
export async function withPatience<Value>(
  manager: ConnectionManager,
  serverId: string,
  signal: AbortSignal | undefined,
  send: (signal: AbortSignal) => Promise<Value>,
): Promise<Value> {
  const withdrawal = new AbortController();
  const patience = new ClockTimer();
  let isOver = false;
  const withdraw = () => withdrawal.abort();
  const follow = () => {
    if (manager.status(serverId).phase === 'online') patience.stop();
    else if (!patience.isRunning && !isOver) {
      patience.start(PATIENCE_MS, () => {
        isOver = true;
        withdraw();
      });
    }
  };

  if (signal?.aborted) withdraw();
  signal?.addEventListener('abort', withdraw);
  const unsubscribe = manager.subscribeStatus(serverId, follow);
  follow();
  try {
    return await send(withdrawal.signal);
  } catch (error) {
    const isWithdrawn = error instanceof TransportError && error.code === 'aborted';
    if (!isOver || !isWithdrawn) throw error;
    const message = sourceText('error.remote.selectedServerOffline');
    throw new TransportError('disconnected', message, { unsent: true });
  } finally {
    patience.stop();
    unsubscribe();
    signal?.removeEventListener('abort', withdraw);
  }
}
