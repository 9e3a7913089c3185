import { browserPeerPlatform } from '#/team-client/peer/device/peer-platform';

/** A browser has all that a remote peer needs. */
export const nativePeerPlatform = browserPeerPlatform;
