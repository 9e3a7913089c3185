import type { OutboxRowStatus } from './chat-types';
import type { AgentChat } from './use-agent-chat';

/** By row, what keeps each unsent message from its server. */
export function outboxStatuses(
  { outbox, withCopy, list }: Pick<AgentChat, 'outbox' | 'withCopy' | 'list'>,
  /** Absent where the user can't write. */
  edit: ((clientMessageId: string) => Promise<void>) | undefined,
): ReadonlyMap<string, OutboxRowStatus> {
  const { store, messages, rowOf } = outbox;
  const lastWaiting = messages.findLast(({ state }) => state === 'waiting');
  return new Map(
    messages.flatMap((message) => {
      const { clientMessageId: id, state } = message;
      // The next answer of the server will confirm it.
      const isConfirmedSoon = state === 'waiting' && withCopy.has(message);
      if ((state !== 'waiting' && state !== 'failed') || isConfirmedSoon) return [];
      const status: OutboxRowStatus = {
        message,
        online: list.online,
        showStatus: state === 'failed' || message === lastWaiting,
        retry: () => store.retry(id),
        edit: edit && (() => edit(id)),
        cancel: () => store.cancel(id),
      };
      return [[rowOf(message).id, status]];
    }),
  );
}
