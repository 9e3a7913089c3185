/*
 * Handles the steps of editing a queued message: begin, retain attachments, save and cancel.
 * Beginning puts a hold on the delivery under the edit's id, and the later steps work only while
 * that same edit holds it.
 */
import {
  type QueueEditRequest,
  TEAM_QUEUE_EDIT_CAPABILITY,
} from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { type Call, feature } from '../../feature';

/** A waiting message is held back while a person rewrites it. */
export const queueEdits = feature({
  capabilities: [TEAM_QUEUE_EDIT_CAPABILITY],
  routes: {
    'POST /v1/agents/:agentId/queue/edit': ({ state, ids, body }: Call<QueueEditRequest>) => {
      const chat = state.chat(ids.agentId);
      const { deliveryId, editId } = body;
      if (body.action === 'begin') chat.queue.hold(deliveryId, editId);
      else chat.queue.held(deliveryId, editId);

      if (body.action === 'retain-attachments') {
        // Called for its check alone: `file` throws if the file is gone.
        for (const id of body.attachmentDraftIds) state.attachments.file(id);
      }
      if (body.action === 'save') {
        const { text, keepAttachmentIds, attachmentDraftIds } = body;
        const fileIds = [...keepAttachmentIds, ...attachmentDraftIds];
        // Throws before the rewrite if a file is missing, so the old text and the hold both stay.
        const attachments = state.attachments.attach(fileIds);
        chat.queue.rewrite(deliveryId, { text, attachments });
      }
      if (body.action === 'save' || body.action === 'cancel') {
        // Must come before `takeNext`, since the queue offers no first message while the one at
        // its head is being edited.
        chat.queue.release(deliveryId);
        chat.takeNext();
      }
      // Only who begins has to see what there is to rewrite.
      return body.action === 'begin' ? chat.queue.snapshot : undefined;
    },
  },
});
