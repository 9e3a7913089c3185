/*
 * Lists a host's published sites and removes them, on copies made from the sample, so that a
 * removal leaves the sample as it was.
 */
import {
  HOSTED_SITE_LEGACY_DOMAIN,
  type HostedSiteList,
  type HostedSiteSummary,
} from '#/contracts/hosts/hosted-sites';
import type { HostState } from '../../host-state';
import { existing } from '../../refusal';
import { HOSTED_SITES, SITE_LIMIT } from '../../sample/hosted-sites';

/** The small web sites that agents have published. */
export class HostedSites {
  readonly #sites;

  constructor(host: HostState) {
    const { hostId: serverId } = host.registered;
    const sites = HOSTED_SITES[host.content.name] ?? [];
    // A site at the old domain belongs to no server.
    const isLinked = ({ hostname }: HostedSiteSummary) =>
      !hostname.endsWith(HOSTED_SITE_LEGACY_DOMAIN);
    this.#sites = sites.map((site) => ({ ...site, serverId: isLinked(site) ? serverId : null }));
  }

  get list(): HostedSiteList {
    // Only active sites count towards the limit, though the list names the others too.
    const used = this.#sites.filter(({ status }) => status === 'active').length;
    return { sites: this.#sites, limit: SITE_LIMIT, used };
  }

  remove(siteId: string): void {
    const site = this.#sites.find(({ id }) => id === siteId);
    // A missing site has to be ruled out before `indexOf`, which would give -1 and make `splice`
    // take away the last site.
    this.#sites.splice(this.#sites.indexOf(existing(site, 'The site is no longer there.')), 1);
  }
}
