import type { OwnerAuthentication } from './owner-authentication';

/** A page can't ask for the owner of the machine. */
export const ownerAuthentication: OwnerAuthentication = {
  isEnrolled: async () => false,
  biometrics: async () => ({ face: false, finger: false }),
  ask: async () => 'unavailable',
};
