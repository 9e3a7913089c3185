/*
 * Gives the browser the shared `scriptEd25519` as its curve.
 */
import { scriptEd25519 } from '#/team-client/peer/device/ed25519-curve';

export const ed25519 = scriptEd25519;
