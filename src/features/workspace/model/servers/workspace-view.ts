import { VOSEL_BRAND } from '#/contracts/values/brand';
import type { WorkspaceServer } from '../workspace-types';
import type { WorkspaceState } from '../workspace-value-types';
import type { HeldWorkspace } from './held-workspace';
import { serverAccent } from './server-records';

const UNAVAILABLE_ID = 'unavailable';

/** Stands for the active server while there is none. */
export const UNAVAILABLE_SERVER: WorkspaceServer = {
  id: UNAVAILABLE_ID,
  name: VOSEL_BRAND.name,
  logoKey: null,
  kind: 'local',
  state: 'connecting',
  initialConnectionPending: true,
  connectionMessage: null,
  accent: serverAccent(UNAVAILABLE_ID),
  publicKey: '',
  membershipId: '',
  role: 'member',
};

/** Always the same ones, so that what stays empty is not drawn again. */
const NOTHING: readonly string[] = [];
const NO_PINS: WorkspaceState['pinnedWorkflowIds'] = new Map();

/** The agents that the user, or the server itself, keeps out of sight. */
export function hiddenAgentIds(
  {
    preferencesByServer,
    hostHiddenByServer,
  }: Pick<HeldWorkspace, 'preferencesByServer' | 'hostHiddenByServer'>,
  serverId: string,
): ReadonlySet<string> {
  return new Set([
    ...(preferencesByServer.get(serverId)?.hidden ?? []),
    ...(hostHiddenByServer.get(serverId) ?? []),
  ]);
}

function pinnedWorkflows({
  preferencesByServer,
}: HeldWorkspace): WorkspaceState['pinnedWorkflowIds'] {
  const pins = [...preferencesByServer].flatMap(([serverId, { pinnedWorkflows: ids }]) =>
    ids?.length ? [[serverId, ids] as const] : [],
  );
  return pins.length > 0 ? new Map(pins) : NO_PINS;
}

function sameItems(one: readonly unknown[], other: readonly unknown[]): boolean {
  return one.length === other.length && one.every((item, index) => item === other[index]);
}

/**
 * Makes what screens see of the workspace. What has not changed since the last time is the same
 * object, however it was put together.
 */
export function createWorkspaceView() {
  let last: { held: HeldWorkspace; view: WorkspaceState } | null = null;

  function keep<List extends readonly unknown[]>(before: List | undefined, now: List): List {
    return before && sameItems(before, now) ? before : now;
  }

  /** Takes the servers in the user's order. */
  return (held: HeldWorkspace, servers: readonly WorkspaceServer[]): WorkspaceState => {
    const { activeServerId, agents, preferencesByServer, hostHiddenByServer, ...shown } = held;
    const activeServer = held.servers.find(({ id }) => id === activeServerId) ?? UNAVAILABLE_SERVER;
    const preferences = preferencesByServer.get(activeServer.id);
    const hidden = hiddenAgentIds(held, activeServer.id);
    const ownAgents = agents.filter(({ serverId }) => serverId === activeServer.id);
    // Before it is known which ones are hidden, none is shown.
    const activeAgents = preferences ? ownAgents.filter(({ id }) => !hidden.has(id)) : [];
    const view: WorkspaceState = {
      ...shown,
      servers,
      activeServer,
      agents,
      preferencesByServer,
      activeAgents: keep(last?.view.activeAgents, activeAgents),
      hiddenAgents: keep(
        last?.view.hiddenAgents,
        ownAgents.filter(({ id }) => hidden.has(id)),
      ),
      pinnedAgentIds: preferences?.pinned ?? NOTHING,
      pinnedChannelIds: preferences?.pinnedChannels ?? NOTHING,
      hiddenChannelIds: preferences?.hiddenChannels ?? NOTHING,
      pinnedWorkflowIds:
        last?.held.preferencesByServer === preferencesByServer
          ? last.view.pinnedWorkflowIds
          : pinnedWorkflows(held),
    };
    last = { held, view };
    return view;
  };
}
