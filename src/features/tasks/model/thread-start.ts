import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';

type NewThread = { agentId: string; text: string };

/**
 * Begins a thread from a form. It is idempotent: a retry is the same message to the server, as long as the user changes
 * neither the text nor the agent.
 */
export function createThreadStart(outbox: OutboxStore, serverId: string) {
  let unsent: (NewThread & { message: OutboxMessage }) | null = null;

  function send({ agentId, text }: NewThread): string {
    const earlierId = unsent?.message.clientMessageId;
    const isSame = unsent?.agentId === agentId && unsent.text === text;
    if (earlierId && isSame && outbox.retry(earlierId)) return earlierId;
    const target = { kind: 'thread', serverId, agentId, taskId: null, timesSaid: 0 } as const;
    const draft = { text, replyToMessageId: null, files: [] };
    return outbox.add(target, draft, earlierId ? [earlierId] : []).clientMessageId;
  }

  return {
    /** Settles once the server has the thread. Fails with a sentence for the user. */
    async start(thread: NewThread): Promise<void> {
      const id = send(thread);
      const message = await outbox.whenDone(id);
      if (message?.state === 'failed') {
        // It stands in the form: the agent's composer would take it, too.
        outbox.takeUp(message);
        unsent = { ...thread, message };
        throw new Error(message.error ?? '');
      }
      unsent = null;
      outbox.settle([id]);
    },
    /** The user has given it up. */
    drop(): void {
      if (unsent) void outbox.cancel(unsent.message.clientMessageId);
    },
  };
}
