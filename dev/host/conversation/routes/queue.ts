/*
 * Shows an agent's queue and lets people cancel, steer, reorder or rewrite what waits in it.
 * Steering goes to the chat, as it also names the turn expected to be running; the rest goes to
 * the queue itself.
 */
import { type Call, feature } from '../../feature';

/**
 * The two lists of files are joined, kept ones first, and replace the attachments as a whole:
 * keeping `a` and adding `b` gives `a`, `b`, and a file in neither list drops out.
 */
type Rewrite = {
  deliveryId: string;
  text: string;
  keepAttachmentIds: string[];
  attachmentDraftIds: string[];
};

export const queue = feature({
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/queue': ({ state, ids }) => state.chat(ids.agentId).queue.snapshot,
    'POST /v1/agents/:agentId/queue/cancel': ({ state, ids, body }: Call<{ deliveryId: string }>) =>
      state.chat(ids.agentId).queue.cancel(body.deliveryId),
    'POST /v1/agents/:agentId/queue/steer': ({
      state,
      ids,
      body,
    }: Call<{ deliveryId: string; expectedTurnId: string }>) =>
      state.chat(ids.agentId).steer(body.deliveryId, body.expectedTurnId),
    'POST /v1/agents/:agentId/queue/reorder': ({
      state,
      ids,
      body,
    }: Call<{ deliveryIds: string[] }>) => state.chat(ids.agentId).queue.reorder(body.deliveryIds),
    'POST /v1/agents/:agentId/queue/update': ({ state, ids, body }: Call<Rewrite>) =>
      state.chat(ids.agentId).queue.rewrite(body.deliveryId, {
        text: body.text,
        attachments: state.attachments.attach([
          ...body.keepAttachmentIds,
          ...body.attachmentDraftIds,
        ]),
      }),
  },
});
