/*
 * Takes in files that phones upload, hands them out by id and discards those no longer wanted. An
 * upload is checked by name against the capabilities of the call, and is then stored in the host's
 * shared attachment state, which messages and queue edits also draw on. The routes belong to the
 * core feature and serve the later kinds of files too.
 */
import {
  type AttachmentSupport,
  isSupportedAttachmentNameFor,
} from '#/contracts/conversation/attachment-file-types';
import {
  TEAM_EML_ATTACHMENTS_CAPABILITY,
  TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
  TEAM_MP4_ATTACHMENTS_CAPABILITY,
  TEAM_ZIP_ATTACHMENTS_CAPABILITY,
} from '#/contracts/team-protocol/features/capabilities';
import { FileAnswer, feature } from '../../feature';
import { Refusal } from '../../refusal';

const supportOf = (capabilities: readonly string[]): AttachmentSupport => ({
  eml: capabilities.includes(TEAM_EML_ATTACHMENTS_CAPABILITY),
  media: capabilities.includes(TEAM_MEDIA_ATTACHMENTS_CAPABILITY),
  zip: capabilities.includes(TEAM_ZIP_ATTACHMENTS_CAPABILITY),
  mp4: capabilities.includes(TEAM_MP4_ATTACHMENTS_CAPABILITY),
});

/** Kinds of files that hosts learnt to take later. */
export const newAttachments = feature({
  isNew: true,
  capabilities: [TEAM_ZIP_ATTACHMENTS_CAPABILITY, TEAM_MP4_ATTACHMENTS_CAPABILITY],
});

export const attachments = feature({
  isCore: true,
  capabilities: [TEAM_EML_ATTACHMENTS_CAPABILITY, TEAM_MEDIA_ATTACHMENTS_CAPABILITY],
  routes: {
    'POST /v1/attachments': ({ state, capabilities, query, upload }) => {
      // Checked first, since the name and type below fall back to the upload's own.
      if (!upload) throw new Refusal(400, 'Choose a file.');
      const name = query.get('name') ?? upload.name;
      // The name checked is the one stored: a `name` in the query wins over the upload's.
      if (!isSupportedAttachmentNameFor(name, supportOf(capabilities))) {
        throw new Refusal(415, 'This server does not take files of this kind.');
      }
      const mimeType = query.get('mime') ?? upload.mimeType;
      // The spread comes first, so that the chosen name and type replace those of the upload.
      return state.attachments.add({ ...upload, name, mimeType });
    },
    'GET /v1/attachments/:id': ({ state, ids }) => new FileAnswer(state.attachments.file(ids.id)),
    'DELETE /v1/attachments/:id': ({ state, ids }) => state.attachments.discard(ids.id),
  },
});
