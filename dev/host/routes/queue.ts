/*
 * Lets people see and change the messages that wait for an agent. Cancelling, reordering and
 * rewriting go to the chat's queue, while steering goes to the chat itself, because it also names
 * the turn that the caller expects.
 */
import type { Call, Feature } from '../router';

/**
 * Both lists hold attachment ids, and the update route joins them with the kept ones first:
 * keeping `a` and adding `b` asks for the summaries of `a, b`.
 */
type Rewrite = {
  deliveryId: string;
  text: string;
  keepAttachmentIds: string[];
  attachmentDraftIds: string[];
};

export const queue: Feature = {
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/queue': ({ host, ids }) => host.state.chat(ids.agentId).queue.snapshot,
    'POST /v1/agents/:agentId/queue/cancel': ({ host, ids, body }: Call<{ deliveryId: string }>) =>
      host.state.chat(ids.agentId).queue.cancel(body.deliveryId),
    'POST /v1/agents/:agentId/queue/steer': ({
      host,
      ids,
      body,
    }: Call<{ deliveryId: string; expectedTurnId: string }>) =>
      host.state.chat(ids.agentId).steer(body.deliveryId, body.expectedTurnId),
    'POST /v1/agents/:agentId/queue/reorder': ({
      host,
      ids,
      body,
    }: Call<{ deliveryIds: string[] }>) =>
      host.state.chat(ids.agentId).queue.reorder(body.deliveryIds),
    'POST /v1/agents/:agentId/queue/update': ({ host, ids, body }: Call<Rewrite>) =>
      host.state.chat(ids.agentId).queue.rewrite(body.deliveryId, {
        text: body.text,
        attachments: host.state.attachments.summaries([
          ...body.keepAttachmentIds,
          ...body.attachmentDraftIds,
        ]),
      }),
  },
};
