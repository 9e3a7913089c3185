/*
 * Tells an app which protocol versions and capabilities the host has. If the state needs a newer
 * app, both bounds lie one above V9, so an app that ends at V9 finds no common version.
 */
import {
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
  TEAM_PROTOCOL_V9,
} from '#/contracts/team-protocol/adapters/v9';
import { feature } from '../../feature';
import { HostUpdates } from '../state/host-updates';

export const compatibility = feature({
  isCore: true,
  capabilities: [TEAM_LONG_CAPABILITY_LISTS_CAPABILITY],
  routes: {
    'GET /v1/compatibility': ({ state, capabilities }) => ({
      appVersion: state.of(HostUpdates).status.currentVersion,
      protocol: state.needsNewerApp
        ? { minimum: TEAM_PROTOCOL_V9 + 1, maximum: TEAM_PROTOCOL_V9 + 1 }
        : { minimum: 1, maximum: TEAM_PROTOCOL_V9 },
      capabilities,
    }),
  },
});
