/*
 * Serves an agent's conversation as a snapshot or page by page, and moves the mark up to which it
 * has been read. Reading goes straight to the conversation's `page`, which works out the slice,
 * its references and its cursor. The two routes that move the mark change the conversation first,
 * then tell the listeners, and answer with the resulting read state.
 */
import { CONVERSATION_SNAPSHOT_MESSAGE_LIMIT } from '#/contracts/conversation/conversation-messages';
import { TEAM_CONTEXT_USAGE_CAPABILITY } from '#/contracts/team-protocol/features/agents/context-usage-v1';
import { TEAM_SUBAGENTS_CAPABILITY } from '#/contracts/team-protocol/features/agents/subagents-v1';
import { TEAM_CONVERSATION_UNREAD_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { TEAM_HISTORY_EXTENT_CAPABILITY } from '#/contracts/team-protocol/features/conversation/history-extent-v1';
import { type Call, feature } from '../../feature';

/**
 * Also stands in for a limit of 0 or one that is no number, as `Number` gives 0 or NaN and both
 * fall through `||`.
 */
const DEFAULT_LIMIT = 50;

export const conversations = feature({
  isCore: true,
  capabilities: [
    'agent-runtime-snapshots',
    'conversation-pagination',
    'hosted-site-event-markers',
    'routine-event-markers',
    'routine-run-event-markers',
    TEAM_CONVERSATION_UNREAD_CAPABILITY,
    TEAM_HISTORY_EXTENT_CAPABILITY,
    TEAM_SUBAGENTS_CAPABILITY,
    TEAM_CONTEXT_USAGE_CAPABILITY,
  ],
  routes: {
    'GET /v1/agents/conversation-reads': ({ state }) =>
      Object.fromEntries(
        state.chats.map(({ agent, conversation }) => [agent.id, conversation.readState]),
      ),

    'GET /v1/agents/:agentId/conversation': ({ state, ids }) => {
      const { conversation } = state.chat(ids.agentId);
      // `references` and `pageInfo` are picked out only to leave them behind: the snapshot has no
      // paging.
      const { references, pageInfo, ...snapshot } = conversation.page({
        limit: CONVERSATION_SNAPSHOT_MESSAGE_LIMIT,
      });
      return snapshot;
    },

    'GET /v1/agents/:agentId/conversation-page': ({ state, ids, query }) =>
      state.chat(ids.agentId).conversation.page({
        limit: Math.min(
          Number(query.get('limit')) || DEFAULT_LIMIT,
          CONVERSATION_SNAPSHOT_MESSAGE_LIMIT,
        ),
        before: query.get('before'),
        around: query.get('around'),
      }),

    'POST /v1/agents/:agentId/conversation/read': ({
      state,
      ids,
      body,
    }: Call<{ throughMessageId: string | null }>) => {
      const chat = state.chat(ids.agentId);
      // The mark only moves forward, so the state returned may be further on than the message
      // asked for.
      chat.conversation.markRead(body.throughMessageId);
      // Not `publish`: that would raise the revision and announce a changed agent, though no
      // message has changed.
      chat.publishReadState();
      return chat.conversation.readState;
    },

    'POST /v1/agents/:agentId/conversation/unread': ({ state, ids }) => {
      const chat = state.chat(ids.agentId);
      // The mark goes to the message before the latest answer: with that answer at index 9, index
      // 8 is the last one read.
      chat.conversation.markUnread();
      chat.publishReadState();
      return chat.conversation.readState;
    },
  },
});
