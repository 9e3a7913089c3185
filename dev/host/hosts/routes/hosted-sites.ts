/*
 * Lists the sites that the host serves and removes one by its id. Both routes work on the
 * `HostedSites` state, which decides what happens with an unknown id.
 */
import {
  HOSTED_SITES_CAPABILITY,
  HOSTED_SITES_ROUTES,
} from '#/contracts/team-protocol/features/hosts/hosted-sites-v1';
import { type Call, feature } from '../../feature';
import { HostedSites } from '../state/hosted-sites';

export const hostedSites = feature({
  capabilities: [HOSTED_SITES_CAPABILITY],
  posts: {
    [HOSTED_SITES_ROUTES.list]: ({ state }) => state.of(HostedSites).list,
    [HOSTED_SITES_ROUTES.remove]: ({ state, body }: Call<{ siteId: string }>) =>
      state.of(HostedSites).remove(body.siteId),
  },
});
