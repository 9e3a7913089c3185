/*
 * Shows what takes up storage on the host and clears it, by single file or by category.
 */
import {
  type ClearStorageInput,
  type DeleteStoredFileInput,
  type GetStorageUsageInput,
  STORAGE_CAPABILITY,
} from '#/contracts/hosts/storage-usage';
import { STORAGE_ROUTES } from '#/contracts/team-protocol/features/hosts/storage-routes';
import { AccessLevels } from '../../agents/state/access-levels';
import { type Call, feature } from '../../feature';
import { Storage } from '../state/storage';

export const storage = feature({
  capabilities: [STORAGE_CAPABILITY],
  posts: {
    // The usage is worked out for the member who asks: `seenBy` takes the member and the app's
    // capabilities, and its result tells `Storage` what this member may see.
    [STORAGE_ROUTES.usage]: ({ state, member, capabilities, body }: Call<GetStorageUsageInput>) =>
      state.of(Storage).usage(body, state.of(AccessLevels).seenBy(member, capabilities)),
    [STORAGE_ROUTES.deleteFile]: ({ state, body }: Call<DeleteStoredFileInput>) =>
      state.of(Storage).delete(body.fileId),
    [STORAGE_ROUTES.clear]: ({ state, body }: Call<ClearStorageInput>) =>
      state.of(Storage).clear(body.category),
  },
});
