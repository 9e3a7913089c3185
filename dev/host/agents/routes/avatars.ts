/*
 * Reads, replaces and removes the photo that an agent's chat holds. Both changes announce the
 * agents as changed and answer with the agent's record.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { isValidAvatarImage } from '#/contracts/agents/avatar-images';
import { FileAnswer, feature } from '../../feature';
import { Refusal } from '../../refusal';

export const avatars = feature({
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/avatar': ({ state, ids }) => {
      const { photo } = state.chat(ids.agentId);
      if (!photo) throw new Refusal(404, 'The agent has no photo.');
      return new FileAnswer(photo);
    },

    'PUT /v1/agents/:agentId/avatar': ({ state, ids, upload }) => {
      // Judged before the chat is looked up, so a missing or unfit upload leaves the old photo in
      // place.
      if (!upload || !isValidAvatarImage(upload.mimeType, readFileSync(upload.path))) {
        throw new Refusal(400, 'Choose a PNG, JPEG or WebP picture of at most 512 KB.');
      }
      const chat = state.chat(ids.agentId);
      // Each upload gets a fresh id, even when the same picture is sent again.
      chat.setPhoto(upload, randomUUID());
      state.agentsChanged();
      return chat.agent;
    },

    'DELETE /v1/agents/:agentId/avatar': ({ state, ids }) => {
      const chat = state.chat(ids.agentId);
      chat.setPhoto(null);
      state.agentsChanged();
      return chat.agent;
    },
  },
});
