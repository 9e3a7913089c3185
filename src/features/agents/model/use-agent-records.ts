import { type RefetchOptions, type UseQueryResult, useQuery } from '@tanstack/react-query';
import type { EventRoutine, EventRoutineOwner } from '#/contracts/automation/event-routines';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { READ_ANEW } from '#/shared/lib/query-states';
import { agentSkillsQuery } from './agent-skills-query';
import { useManagesSkills } from './use-manages-skills';

// What hangs off one agent. The pages share these reads: each opens with what the server says now.

type Agent = Pick<WorkspaceAgent, 'id' | 'serverId'>;

/** Several reads that a page shows as one. */
function together<Data>(data: Data, reads: readonly UseQueryResult[]) {
  return {
    data,
    isPending: reads.some((read) => read.isPending),
    isError: reads.some((read) => read.isError),
    isFetching: reads.some((read) => read.isFetching),
    refetch: (options?: RefetchOptions) => Promise.all(reads.map((read) => read.refetch(options))),
  };
}

/** Those that others than a schedule can start; only who administers a server sees them. */
export function useEventRoutines(
  owner: EventRoutineOwner,
  serverId: string,
  enabled: boolean,
  queryKey: readonly unknown[],
) {
  const { listEventRoutines } = useMobileWorkspaceActions();
  const canManage = useMobileWorkspaceSelector((workspace) => workspace.canManageEvents(serverId));
  const eventsEnabled = enabled && canManage;
  const eventRoutines = useQuery({
    queryKey,
    queryFn: () => listEventRoutines(owner, serverId),
    enabled: eventsEnabled,
    ...READ_ANEW,
  });
  return { eventsEnabled, eventRoutines, webhookRoutines: webhooksOf(eventRoutines.data) };
}

const webhooksOf = (routines: readonly EventRoutine[] = []) =>
  routines.filter(({ trigger }) => trigger.kind === 'webhook');

type RoutineList<Item> = {
  owner: EventRoutineOwner;
  serverId: string;
  enabled: boolean;
  queryKey: readonly unknown[];
  load: () => Promise<Item[]>;
};

/** What an agent or a channel does on a schedule, and then what a webhook starts. */
export function useRoutineList<Item>({
  owner,
  serverId,
  enabled,
  queryKey,
  load,
}: RoutineList<Item>) {
  const routines = useQuery({ queryKey, queryFn: load, enabled, ...READ_ANEW });
  const { eventsEnabled, eventRoutines, webhookRoutines } = useEventRoutines(
    owner,
    serverId,
    enabled,
    [...queryKey, 'events'],
  );
  // Both at once: without the webhooks, a list may look empty for a moment.
  const isComplete = !eventsEnabled || !eventRoutines.isPending;
  return {
    ...together(
      isComplete ? routines.data && [...routines.data, ...webhookRoutines] : undefined,
      eventsEnabled ? [routines, eventRoutines] : [routines],
    ),
    // The reads themselves, for a form that looks what became of its record.
    routines,
    eventRoutines,
    eventsEnabled,
  };
}

export function useAgentRoutines({ id, serverId }: Agent, enabled: boolean) {
  const { loadAgentRoutines } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  return useRoutineList({
    owner: { kind: 'agent', id },
    serverId,
    enabled,
    queryKey: queryKeys.agentRecord(scope, serverId, id, 'routines'),
    load: () => loadAgentRoutines(id, serverId),
  });
}

/** The agent's memories, and how each takes part in what it has in mind. */
export function useAgentMemories({ id, serverId }: Agent, enabled: boolean) {
  const { loadAgentMemories, loadAgentMemorySelection } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const memories = useQuery({
    queryKey: queryKeys.agentRecord(scope, serverId, id, 'memories'),
    queryFn: () => loadAgentMemories(id, serverId),
    enabled,
    ...READ_ANEW,
  });
  const selection = useQuery({
    queryKey: queryKeys.agentRecord(scope, serverId, id, 'memory-selection'),
    queryFn: () => loadAgentMemorySelection(id, serverId),
    enabled,
    ...READ_ANEW,
  });
  return {
    ...together(memories.data, [memories, selection]),
    // The reads themselves, for a form that looks what became of its memory.
    memories,
    selectionRead: selection,
    /** Null where the server leaves the choice to the agent. */
    selection: selection.data,
    inclusionById: new Map(
      selection.data?.selections.map(({ memoryId, inclusion }) => [memoryId, inclusion]),
    ),
  };
}

/** The skills that people have given the agent; null where the server tells none. */
export function useAgentSkills({ id, serverId }: Agent, enabled: boolean) {
  const { loadAgentSkills } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const manage = useManagesSkills({ id, serverId });
  const query = agentSkillsQuery(scope, serverId, id, manage, loadAgentSkills);
  const skills = useQuery({ ...query, enabled, ...READ_ANEW });
  return { manage, queryKey: query.queryKey, skills };
}
