/*
 * Changes the host's identity and rotates its key, both through the `HostIdentity` state. They are
 * separate features, so a host can offer the first without the second.
 */
import {
  HOST_ADMIN_CAPABILITY,
  HOST_ADMIN_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-admin-v1';
import {
  HOST_KEY_ROTATION_CAPABILITY,
  HOST_KEY_ROTATION_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-key-rotation-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';
import { HostIdentity, type IdentityChange } from '../state/host-identity';

export const hostIdentity = feature({
  capabilities: [HOST_ADMIN_CAPABILITY],
  posts: {
    [HOST_ADMIN_ROUTES.identity]: ({ state, body }: Call<IdentityChange>) =>
      state.of(HostIdentity).change(body),
  },
});

export const hostKey = feature({
  isNew: true,
  capabilities: [HOST_KEY_ROTATION_CAPABILITY],
  posts: {
    [HOST_KEY_ROTATION_ROUTES.rotate]: ({ state, member }) => {
      // The check comes before the rotation, so a refused member leaves the key as it was. Admins
      // who are not the owner get 403 too.
      if (member.role !== 'owner') throw new Refusal(403, 'Only the owner may change the key.');
      return state.of(HostIdentity).rotateKey();
    },
  },
});
