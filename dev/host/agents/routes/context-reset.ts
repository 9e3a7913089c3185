/*
 * Marks a reset of an agent's context by adding an empty system message of a special item type to
 * its conversation and publishing it. The earlier messages are not touched here.
 */
import { CONTEXT_RESET_ITEM_TYPE } from '#/contracts/conversation/conversation-event-markers';
import {
  CONTEXT_RESET_CAPABILITY,
  CONTEXT_RESET_ROUTES,
} from '#/contracts/team-protocol/features/agents/context-reset-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';

export const contextReset = feature({
  capabilities: [CONTEXT_RESET_CAPABILITY],
  posts: {
    [CONTEXT_RESET_ROUTES.clear]: ({ state, body }: Call<{ agentId: string }>) => {
      const chat = state.chat(body.agentId);
      // Refused during a turn, so the marker cannot land in the middle of one.
      if (chat.turnMembers) throw new Refusal(409, 'The agent is busy.');
      chat.add({
        author: 'system',
        source: 'system',
        status: 'completed',
        itemType: CONTEXT_RESET_ITEM_TYPE,
        text: '',
      });
      chat.publish();
    },
  },
});
