import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { createQueueEditStorage, queueEditKey } from '../model/queue-edit-storage';

type Workspace = Pick<WorkspaceValue, 'agents' | 'editQueue'>;

/**
 * Gives the agents the messages that this phone holds back. Signing out deletes all edits, and nobody else could
 * end them.
 */
export async function endQueueEdits({ agents, editQueue }: Workspace, userId: string) {
  const ends = agents.map(async ({ id, serverId }) => {
    const edit = createQueueEditStorage(queueEditKey(userId, serverId, id)).read();
    if (!edit) return;
    const { editId, delivery, pendingSave } = edit;
    const cancel = { action: 'cancel', deliveryId: delivery.id, editId } as const;
    await editQueue(id, serverId, pendingSave ?? cancel);
  });
  await Promise.allSettled(ends);
}
