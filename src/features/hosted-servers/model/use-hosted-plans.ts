import type { HostedServerList, HostedServerOffer } from '#/contracts/hosted-servers';
import { refreshMobileFeatures } from '#/features/app-update/model/mobile-features';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useAccountRead } from '#/features/auth/model/use-account-read';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { hostedServerCalls } from '../api/hosted-server-calls';
import { storeHostedServerAvailability } from './hosted-server-availability';

/** Servers are added on a computer, with this page as the guide: what happens there has to show here. */
const EVERY_MS = 10_000;

/** Others read the plan of a server here, so it keeps its shape. */
export type HostedServerPlansData = { plans: HostedServerOffer[]; list: HostedServerList };

async function readPlans(session: MobileSession): Promise<HostedServerPlansData> {
  const calls = hostedServerCalls(session);
  const [{ plans }, list] = await Promise.all([
    calls.plans(),
    calls.list(),
    refreshMobileFeatures(session.apiUrl, true),
  ]);
  storeHostedServerAvailability(session.user.id, list);
  return { plans, list };
}

type Options = { enabled?: boolean; everyMs?: number | false };

/** The plans on offer and the user's own servers: kept for the session, and read anew each time they are looked at. */
export const useHostedPlans = ({ enabled = true, everyMs = EVERY_MS }: Options = {}) =>
  useAccountRead(queryKeys.hostedServerPlans(useQueryScope()), readPlans, {
    enabled,
    everyMs,
    retries: 0,
    gcTime: Number.POSITIVE_INFINITY,
  });

/** Why a server may never come back. Asked only with `isAway`, and answered only to its owner. */
export function useHasPlanEnded(server: WorkspaceServer, isAway: boolean): boolean {
  const enabled = isAway && server.hosted === true && server.role === 'owner' && !server.isStarting;
  const { data } = useHostedPlans({ enabled, everyMs: false });
  const summary = data?.list.servers.find(({ serverId }) => serverId === server.id);
  return enabled && summary?.error === 'plan_ended';
}
