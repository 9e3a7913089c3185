/*
 * Lets a client announce an upload by its size, and later finalize or abort it. The three routes
 * hold no state and only pass the body on to the `OnlineUploads` that the host's state gives out.
 */
import {
  ONLINE_UPLOADS_CAPABILITY,
  ONLINE_UPLOADS_ROUTES,
} from '#/contracts/team-protocol/features/conversation/online-uploads-v1';
import { type Call, feature } from '../../feature';
import { type FinishedUpload, OnlineUploads } from '../state/online-uploads';

export const onlineUploads = feature({
  isNew: true,
  capabilities: [ONLINE_UPLOADS_CAPABILITY],
  posts: {
    [ONLINE_UPLOADS_ROUTES.begin]: ({ state, body }: Call<{ sizeBytes: number }>) =>
      state.of(OnlineUploads).begin(body.sizeBytes),
    [ONLINE_UPLOADS_ROUTES.finalize]: ({ state, body }: Call<FinishedUpload>) =>
      state.of(OnlineUploads).finalize(body),
    [ONLINE_UPLOADS_ROUTES.abort]: ({ state, body }: Call<{ fileId: string }>) =>
      state.of(OnlineUploads).abort(body.fileId),
  },
});
