import {
  TEAM_EML_ATTACHMENTS_CAPABILITY,
  TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
  TEAM_MP4_ATTACHMENTS_CAPABILITY,
  TEAM_ZIP_ATTACHMENTS_CAPABILITY,
} from '#/contracts/team-protocol/features/capabilities';
import { type Feature, FileAnswer, Refusal } from '../router';

export const attachments: Feature = {
  isCore: true,
  capabilities: [
    TEAM_EML_ATTACHMENTS_CAPABILITY,
    TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
    TEAM_ZIP_ATTACHMENTS_CAPABILITY,
    TEAM_MP4_ATTACHMENTS_CAPABILITY,
  ],
  routes: {
    'POST /v1/attachments': ({ host, query, upload }) => {
      if (!upload) throw new Refusal(400, 'Choose a file.');
      const name = query.get('name') ?? upload.name;
      const mimeType = query.get('mime') ?? upload.mimeType;
      return host.state.attachments.add({ ...upload, name, mimeType });
    },
    'GET /v1/attachments/:id': ({ host, ids }) =>
      new FileAnswer(host.state.attachments.file(ids.id)),
    'DELETE /v1/attachments/:id': ({ host, ids }) => host.state.attachments.discard(ids.id),
  },
};
