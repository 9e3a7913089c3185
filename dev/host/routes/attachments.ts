import {
  TEAM_EML_ATTACHMENTS_CAPABILITY,
  TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
  TEAM_MP4_ATTACHMENTS_CAPABILITY,
  TEAM_ZIP_ATTACHMENTS_CAPABILITY,
} from '#/contracts/team-protocol/features/capabilities';
import { FileAnswer, feature } from '../feature';
import { Refusal } from '../refusal';

export const attachments = feature({
  isCore: true,
  capabilities: [
    TEAM_EML_ATTACHMENTS_CAPABILITY,
    TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
    TEAM_ZIP_ATTACHMENTS_CAPABILITY,
    TEAM_MP4_ATTACHMENTS_CAPABILITY,
  ],
  routes: {
    'POST /v1/attachments': ({ state, query, upload }) => {
      if (!upload) throw new Refusal(400, 'Choose a file.');
      const name = query.get('name') ?? upload.name;
      const mimeType = query.get('mime') ?? upload.mimeType;
      return state.attachments.add({ ...upload, name, mimeType });
    },
    'GET /v1/attachments/:id': ({ state, ids }) => new FileAnswer(state.attachments.file(ids.id)),
    'DELETE /v1/attachments/:id': ({ state, ids }) => state.attachments.discard(ids.id),
  },
});
