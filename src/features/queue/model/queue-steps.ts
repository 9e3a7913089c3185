/*
 * Builds the actions for one agent's queue around a single lock: its store holds the state, and
 * the edit steps work on the same lock. Removing, steering and moving first each run inside the
 * lock's `run`, send one request and give the change runner a check against the queue as the
 * server then reports it. The first state comes from the edit kept in storage.
 */
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { currentText } from '#/i18n/text-bundle';
import { createChangeRunner } from '#/shared/lib/change-runner';
import { QueueEditDraftError } from './queue-edit-draft';
import { createQueueEditSteps } from './queue-edit-steps';
import { createQueueEditStorage, type QueueEditStorage } from './queue-edit-storage';
import { createQueueLock, type QueueState, type QueueSurroundings } from './queue-lock';
import { orderedQueue } from './queue-order';
import type { QueueServer } from './queue-types';

const READ_FAILURES = {
  edit: 'mobile.chat.queue.readEditFailed',
  attachments: 'mobile.chat.queue.readAttachmentsFailed',
  pendingSave: 'mobile.chat.queue.readPendingSaveFailed',
} as const;

/**
 * A failed read ends up as an error text in the state instead of a throw, so the steps can still
 * be created.
 */
function firstState(storage: QueueEditStorage): QueueState {
  try {
    const edit = storage.read() ?? undefined;
    // An edit stored with a `pendingSave` starts as confirmed; without one, or without an edit,
    // `confirmed` is false.
    return { edit, confirmed: edit?.pendingSave !== undefined, busy: false };
  } catch (error) {
    const part = error instanceof QueueEditDraftError ? error.part : 'edit';
    return { confirmed: false, busy: false, error: currentText().t(READ_FAILURES[part]) };
  }
}

export type QueueSteps = ReturnType<typeof createQueueSteps>;

/** All that the user can do with an agent's queue. */
export function createQueueSteps(
  storageKey: string,
  server: QueueServer,
  surroundings: QueueSurroundings,
) {
  const storage = createQueueEditStorage(storageKey);
  const lock = createQueueLock(firstState(storage), server, surroundings);
  const { store, run } = lock;
  const editing = createQueueEditSteps(storage, server, lock);
  const changes = createChangeRunner(() => {});

  /** What the queue shows in the end counts, also where the answer gets lost. */
  async function change(
    about: string,
    send: () => Promise<void>,
    isDone: (deliveries: readonly QueueDelivery[]) => boolean,
  ): Promise<void> {
    // Loads from the server, as the deliveries in `server.now()` may be older than the change.
    const hasHappened = async () => isDone((await server.load()).deliveries);
    const outcome = await changes.run(send, { about, hasHappened });
    // Throwing skips what follows in the caller: after a failed `remove`, the edit of that message
    // stays.
    if (typeof outcome === 'object') throw outcome.error;
  }

  return {
    ...editing,
    store,
    clearError: () => store.setState({ error: undefined }),
    /** For a chat that is left: the last letters may still wait for a pause. */
    flush(): void {
      try {
        storage.flush();
      } catch {
        // Nobody is there any more to whom it could be told; what was typed before is kept.
      }
    },

    remove: ({ id: deliveryId }: QueueDelivery) =>
      run(async () => {
        await change(
          `remove ${deliveryId}`,
          () => server.cancel({ deliveryId }),
          (deliveries) =>
            !deliveries.some(({ id, status }) => id === deliveryId && status !== 'cancelled'),
        );
        // Read after the wait, since the edit may have changed meanwhile. Only the edit of the
        // removed message ends.
        if (store.getState().edit?.delivery.id === deliveryId) editing.end();
      }),
    steer: ({ id: deliveryId }: QueueDelivery) =>
      run(async () => {
        // Without an active turn there is nothing to steer into, so no request is sent.
        const { activeTurnId: expectedTurnId } = server.now();
        if (!expectedTurnId) return;
        await change(
          `steer ${deliveryId}`,
          () => server.steer({ deliveryId, expectedTurnId }),
          (deliveries) => !orderedQueue(deliveries).some(({ id }) => id === deliveryId),
        );
      }),
    moveFirst: ({ id }: QueueDelivery) =>
      run(async () => {
        // Taking the message out first keeps its id from being sent twice: with a, b, c waiting,
        // moving c sends c, a, b.
        const others = orderedQueue(server.now().deliveries ?? []).filter(
          (other) => other.id !== id,
        );
        await change(
          `move ${id}`,
          () => server.reorder({ deliveryIds: [id, ...others.map((other) => other.id)] }),
          (deliveries) => orderedQueue(deliveries)[0]?.id === id,
        );
      }),
  };
}
