import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { isValidAvatarImage } from '#/contracts/agents/avatar-images';
import { type Feature, FileAnswer, Refusal } from '../router';

export const avatars: Feature = {
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/avatar': ({ host, ids }) => {
      const { photo } = host.state.chat(ids.agentId);
      if (!photo) throw new Refusal(404, 'The agent has no photo.');
      return new FileAnswer(photo);
    },

    'PUT /v1/agents/:agentId/avatar': ({ host, ids, upload }) => {
      if (!upload || !isValidAvatarImage(upload.mimeType, readFileSync(upload.path))) {
        throw new Refusal(400, 'Choose a PNG, JPEG or WebP picture of at most 512 KB.');
      }
      const chat = host.state.chat(ids.agentId);
      chat.setPhoto(upload, randomUUID());
      host.state.agentsChanged();
      return chat.agent;
    },

    'DELETE /v1/agents/:agentId/avatar': ({ host, ids }) => {
      const chat = host.state.chat(ids.agentId);
      chat.setPhoto(null);
      host.state.agentsChanged();
      return chat.agent;
    },
  },
};
