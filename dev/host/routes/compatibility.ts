import {
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
  TEAM_PROTOCOL_V9,
} from '#/contracts/team-protocol/adapters/v9';
import type { Feature } from '../router';

export const compatibility: Feature = {
  isCore: true,
  capabilities: [TEAM_LONG_CAPABILITY_LISTS_CAPABILITY],
  routes: {
    'GET /v1/compatibility': ({ host }) => ({
      appVersion: '1.0.0',
      protocol: { minimum: 1, maximum: TEAM_PROTOCOL_V9 },
      capabilities: host.capabilities,
    }),
  },
};
