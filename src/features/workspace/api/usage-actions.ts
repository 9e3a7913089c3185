/*
 * Loads a server's usage figures and its plan limits, each as one team request made for the server
 * id given. The figures also depend on which capabilities that server advertises.
 */
import type { AnalyticsRange } from '#/contracts/hosts/analytics-range';
import { readHostAnalytics } from '#/team-client/directory/host-analytics';
import { readPlanLimits } from '../model/plan-limits';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { advertisedCapabilities } from './capability-gates';

export function createUsageActions({ teamApi, capabilities }: HostRequestContext) {
  return {
    /** Null where the server does not keep count. */
    loadHostAnalytics: async (range: AnalyticsRange, serverId: string, signal?: AbortSignal) => {
      // Looked up at each call, so a server that has since advertised more is read accordingly.
      const advertised = advertisedCapabilities(capabilities, serverId);
      // The middle argument is for the progress of uploads, which a read has none of; `signal`
      // lets the caller abort.
      const request = teamApi(serverId, undefined, signal);
      return runTeamRequest(readHostAnalytics(request, advertised, range));
    },
    /** With accounts for whoever may manage them. */
    loadPlanLimits: async (serverId: string, withAccounts: boolean) =>
      runTeamRequest(readPlanLimits(teamApi(serverId), withAccounts)),
  };
}
