/*
 * Copies an agent through `duplicateOf` and answers with the copy and the layout, which is read
 * after the copying.
 */
import { type Call, Created, feature } from '../../feature';
import { duplicateOf } from '../state/duplicate-agent';

export const duplicates = feature({
  isCore: true,
  routes: {
    'POST /v1/agents/:agentId/duplicate': ({ state, ids, body }: Call<{ operationId: string }>) =>
      new Created({
        agent: duplicateOf(state, ids.agentId, body.operationId),
        layout: state.layout.snapshot,
      }),
  },
});
