/*
 * Answers requests about an agent's conversation: its snapshot, single pages of it, and how far it
 * has been read. Handlers look the chat up by the agent id from the path and let its conversation
 * do the work. The snapshot and the page routes share `page()`, so both are bound by the same
 * upper limit. The two POST routes change the read state, publish it, and answer with the state
 * after the change.
 */
import { CONVERSATION_SNAPSHOT_MESSAGE_LIMIT } from '#/contracts/conversation/conversation-messages';
import { TEAM_CONVERSATION_UNREAD_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { TEAM_CONTEXT_USAGE_CAPABILITY } from '#/contracts/team-protocol/features/context-usage-v1';
import { TEAM_HISTORY_EXTENT_CAPABILITY } from '#/contracts/team-protocol/features/history-extent-v1';
import { TEAM_SUBAGENTS_CAPABILITY } from '#/contracts/team-protocol/features/subagents-v1';
import type { Call, Feature } from '../router';

/**
 * Stands in when `limit` is missing, zero or not a number: `Number(null)` is 0 and `Number('abc')`
 * is NaN, and both fall through `||` to 50.
 */
const DEFAULT_LIMIT = 50;

export const conversations: Feature = {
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
    'GET /v1/agents/conversation-reads': ({ host }) =>
      Object.fromEntries(
        host.state.chats.map(({ agent, conversation }) => [agent.id, conversation.readState]),
      ),

    'GET /v1/agents/:agentId/conversation': ({ host, ids }) => {
      const { conversation } = host.state.chat(ids.agentId);
      // Taken out by name so that they stay out of the answer; the page route returns the same
      // result with both still in it.
      const { references, pageInfo, ...snapshot } = conversation.page({
        limit: CONVERSATION_SNAPSHOT_MESSAGE_LIMIT,
      });
      return snapshot;
    },

    'GET /v1/agents/:agentId/conversation-page': ({ host, ids, query }) =>
      host.state.chat(ids.agentId).conversation.page({
        limit: Math.min(
          Number(query.get('limit')) || DEFAULT_LIMIT,
          CONVERSATION_SNAPSHOT_MESSAGE_LIMIT,
        ),
        before: query.get('before'),
        around: query.get('around'),
      }),

    'POST /v1/agents/:agentId/conversation/read': ({
      host,
      ids,
      body,
    }: Call<{ throughMessageId: string | null }>) => {
      const chat = host.state.chat(ids.agentId);
      // Has to come before `publishReadState()`, which is given no state and so can't know of a
      // mark made after it.
      chat.conversation.markRead(body.throughMessageId);
      chat.publishReadState();
      return chat.conversation.readState;
    },

    'POST /v1/agents/:agentId/conversation/unread': ({ host, ids }) => {
      const chat = host.state.chat(ids.agentId);
      chat.conversation.markUnread();
      chat.publishReadState();
      return chat.conversation.readState;
    },
  },
};
