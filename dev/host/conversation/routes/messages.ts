/*
 * Takes what a user does to an agent's chat: sending a message, interrupting a turn, acknowledging
 * a failure and reacting to a message. Sending and interrupting are left to the chat, while the
 * other two change its state right here.
 */
import { TEAM_MESSAGE_CLIENT_ID_CAPABILITY } from '#/contracts/team-protocol/features/conversation/message-client-id-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';

type NewMessage = {
  text: string;
  attachmentDraftIds?: string[];
  replyToMessageId?: string | null;
  clientMessageId?: string;
};

export const messages = feature({
  isCore: true,
  capabilities: [TEAM_MESSAGE_CLIENT_ID_CAPABILITY],
  routes: {
    'POST /v1/agents/:agentId/messages': ({ state, member, ids, body }: Call<NewMessage>) => {
      const { text, attachmentDraftIds = [], replyToMessageId = null, clientMessageId } = body;
      // Throws if one of the files is gone, before anything is sent; from here on the files count
      // as attached and can't be discarded.
      const attachments = state.attachments.attach(attachmentDraftIds);
      // Blank text is fine as long as there is a file.
      if (!text.trim() && attachments.length === 0) throw new Refusal(400, 'Write a message.');
      const senderMember = { id: member.membershipId, name: member.name };
      return state
        .chat(ids.agentId)
        .send({ text, attachments, replyToMessageId, clientMessageId, senderMember });
    },

    'POST /v1/agents/:agentId/interrupt': ({ state, ids, body }: Call<{ turnId: string }>) =>
      state.chat(ids.agentId).interrupt(body.turnId),

    'POST /v1/agents/:agentId/failures/acknowledge': ({
      state,
      ids,
      body,
    }: Call<{ turnId: string }>) => {
      const chat = state.chat(ids.agentId);
      // Only the failure that the person saw is cleared: a late call for an older turn leaves a
      // newer failure in place.
      if (chat.failedTurnId === body.turnId) chat.failedTurnId = null;
      return {};
    },

    'POST /v1/agents/:agentId/reactions': ({
      state,
      ids,
      body: { messageId, emoji },
    }: Call<{ messageId: string; emoji: string | null }>) => {
      const chat = state.chat(ids.agentId);
      const message = chat.conversation.find(messageId);
      if (!message) throw new Refusal(404, 'The message is no longer there.');
      const others = (message.reactions ?? []).filter(({ actor }) => actor.kind !== 'user');
      // The user has one reaction at most: a new emoji replaces the old one, and null just removes
      // it. Reactions of other actors stay.
      message.reactions = emoji ? [...others, { emoji, actor: { kind: 'user' } }] : others;
      chat.publish();
    },
  },
});
