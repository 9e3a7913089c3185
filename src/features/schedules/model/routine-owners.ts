import type { RoutineCalendarOwner } from '#/contracts/automation/routines';

type ListedChannel = { id: string; archived: boolean };

/** Agents first, then the channels in use, each in their order. */
export function ownersAmong(
  agents: readonly { id: string }[],
  channels: readonly ListedChannel[],
): RoutineCalendarOwner[] {
  return [
    ...agents.map(({ id }) => ({ kind: 'agent' as const, agentId: id })),
    ...channels
      .filter(({ archived }) => !archived)
      .map(({ id }) => ({ kind: 'channel' as const, channelId: id })),
  ];
}

export type RoutineOwnersInput = {
  serverId: string;
  agentsLoaded: boolean;
  /** Those of all servers. */
  agents: readonly { id: string; serverId: string }[];
  channels: {
    supported: boolean;
    listed: boolean;
    channels: readonly ListedChannel[];
  };
};

/** Whose routines a server's calendar covers; null until its agents and channels are known. */
export function routineOwners({
  serverId,
  agentsLoaded,
  agents,
  channels: { supported, listed, channels },
}: RoutineOwnersInput): RoutineCalendarOwner[] | null {
  if (!agentsLoaded || (supported && !listed)) return null;
  return ownersAmong(
    agents.filter((agent) => agent.serverId === serverId),
    supported ? channels : [],
  );
}
