/*
 * Describes the canvas on which routines are linked from agent to agent, and checks unknown values
 * against that description. Small guards for ids, node keys, coordinates and instructions are
 * combined into guards for links, steps and routines, and those into the guard for the whole
 * canvas. The input guards reuse the same pieces, so a position or link instruction is held to one
 * rule whether it is read or sent. The guards look at shape alone: ids are not compared between
 * the parts of a canvas. They are constants built while the module loads, so each piece must stand
 * above the guard that uses it.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isFiniteNumber, isIdentifier, isString } from '../values/value-guards';
import { type EventRoutineTrigger, isEventRoutineTrigger } from './event-routines';
import {
  isRoutineRun,
  ROUTINE_POLICY_GUARDS,
  type RoutinePolicies,
  type RoutineRun,
} from './routines';

export const ROUTINE_FLOW_STEP_STATUSES = [
  'running',
  'succeeded',
  'failed',
  'skipped',
  'cancelled',
] as const;
/** How far from the origin a canvas node may sit. */
export const ROUTINE_FLOW_MAX_COORDINATE = 1_000_000;

/** Carries a routine's run on from one agent to another, with an instruction of its own. */
export type RoutineFlowLink = {
  id: string;
  routineId: string;
  fromAgentId: string;
  toAgentId: string;
  instruction: string;
  createdAt: string;
};

/** One agent's part in a run of a flow. */
export type RoutineFlowStep = {
  id: string;
  runId: string;
  agentId: string;
  deliveryId: string | null;
  input: string;
  output: string | null;
  status: (typeof ROUTINE_FLOW_STEP_STATUSES)[number];
  error: string | null;
  createdAt: string;
  updatedAt: string;
};

/**
 * The nodeKey has the form built by routineFlowAgentKey or routineFlowRoutineKey, so one list can
 * hold the positions of both kinds of node.
 */
export type RoutineFlowPosition = { nodeKey: string; x: number; y: number };

export type RoutineFlowRoutine = {
  routine: RoutinePolicies & {
    id: string;
    agentId: string;
    name: string;
    instruction: string;
    active: boolean;
    timezone: string;
    trigger: EventRoutineTrigger;
    createdAt: string;
    updatedAt: string;
  };
  recentRuns: RoutineRun[];
  /** The times of the coming runs. */
  upcomingRuns: string[];
  steps: RoutineFlowStep[];
};

export type RoutineFlowCanvas = {
  agentId: string;
  routines: RoutineFlowRoutine[];
  links: RoutineFlowLink[];
  positions: RoutineFlowPosition[];
  /**
   * Bare agent ids, not node keys: 'agent-2' here belongs to the position key 'agent:agent-2'.
   */
  placedAgentIds: string[];
};

export type SaveRoutineFlowPositionInput = RoutineFlowPosition & { agentId: string };
export type RemoveRoutineFlowPositionInput = { agentId: string; nodeKey: string };
export type ConnectRoutineFlowInput = {
  routineId: string;
  fromAgentId: string;
  toAgentId: string;
  /**
   * May be left out when connecting, although a finished RoutineFlowLink must have one.
   */
  instruction?: string;
};
export type DisconnectRoutineFlowInput = { linkId: string };
export type UpdateRoutineFlowLinkInput = { linkId: string; instruction: string };

/**
 * Does not check the id. An id with a colon in it would give a key that isRoutineFlowNodeKey
 * refuses.
 */
export function routineFlowAgentKey(agentId: string): string {
  return `agent:${agentId}`;
}

export function routineFlowRoutineKey(routineId: string): string {
  return `routine:${routineId}`;
}

export function isRoutineFlowNodeKey(value: unknown): value is string {
  if (!isString(value)) return false;
  // Three parts are enough to notice a surplus colon: 'agent:a:b' gives the kind 'agent', the id
  // 'a' and a rest of one, so it is refused. Without the rest, the key would pass as if it named
  // agent 'a'. A text with no colon, such as 'agent-1', leaves the id undefined.
  const [kind, id, ...rest] = value.split(':', 3);
  return (kind === 'agent' || kind === 'routine') && isIdentifier(id) && rest.length === 0;
}

export function isRoutineFlowCoordinate(value: unknown): value is number {
  // Fractions pass, and the limit itself still counts as inside on either side of the origin.
  return isFiniteNumber(value) && Math.abs(value) <= ROUTINE_FLOW_MAX_COORDINATE;
}

/**
 * Caps the instruction of a link only. The instruction of a routine on the canvas and the input of
 * a step are accepted as strings of whatever length.
 */
const isInstruction = textUpTo(INPUT_LIMITS.routineInstruction);

export const isRoutineFlowLink = recordGuard<RoutineFlowLink>({
  id: isIdentifier,
  routineId: isIdentifier,
  fromAgentId: isIdentifier,
  toAgentId: isIdentifier,
  instruction: isInstruction,
  createdAt: isString,
});

export const isRoutineFlowStep = recordGuard<RoutineFlowStep>({
  id: isIdentifier,
  runId: isIdentifier,
  agentId: isIdentifier,
  deliveryId: nullableOf(isIdentifier),
  input: isString,
  output: nullableOf(isString),
  status: anyOf(ROUTINE_FLOW_STEP_STATUSES),
  error: nullableOf(isString),
  createdAt: isString,
  updatedAt: isString,
});

/**
 * Kept as a plain object rather than a finished guard, so that it can be spread into the guard of
 * the save input as well as used for the canvas.
 */
const POSITION_GUARDS = {
  nodeKey: isRoutineFlowNodeKey,
  x: isRoutineFlowCoordinate,
  y: isRoutineFlowCoordinate,
};

/**
 * The policies go in as the second, optional set of members: a routine without them passes, one
 * with an unknown policy does not. Its trigger is checked as an event routine's trigger, which is
 * a different shape from the one in RoutineScheduleTrigger.
 */
const isRoutineFlowRoutine = recordGuard<RoutineFlowRoutine>({
  routine: recordGuard<RoutineFlowRoutine['routine']>(
    {
      id: isIdentifier,
      agentId: isIdentifier,
      name: isString,
      instruction: isString,
      active: isBoolean,
      timezone: isString,
      trigger: isEventRoutineTrigger,
      createdAt: isString,
      updatedAt: isString,
    },
    ROUTINE_POLICY_GUARDS,
  ),
  recentRuns: listOf(isRoutineRun),
  upcomingRuns: listOf(isString),
  steps: listOf(isRoutineFlowStep),
});

export const isRoutineFlowCanvas = recordGuard<RoutineFlowCanvas>({
  agentId: isIdentifier,
  routines: listOf(isRoutineFlowRoutine),
  links: listOf(isRoutineFlowLink),
  positions: listOf(recordGuard<RoutineFlowPosition>(POSITION_GUARDS)),
  placedAgentIds: listOf(isIdentifier),
});

export const isSaveRoutineFlowPositionInput = recordGuard<SaveRoutineFlowPositionInput>({
  agentId: isIdentifier,
  ...POSITION_GUARDS,
});

export const isRemoveRoutineFlowPositionInput = recordGuard<RemoveRoutineFlowPositionInput>({
  agentId: isIdentifier,
  nodeKey: isRoutineFlowNodeKey,
});

/**
 * The instruction sits in the optional set, so it may be absent, but once present it must meet the
 * same limit as that of a stored link.
 */
export const isConnectRoutineFlowInput = recordGuard<ConnectRoutineFlowInput>(
  { routineId: isIdentifier, fromAgentId: isIdentifier, toAgentId: isIdentifier },
  { instruction: isInstruction },
);

export const isDisconnectRoutineFlowInput = recordGuard<DisconnectRoutineFlowInput>({
  linkId: isIdentifier,
});

/**
 * Here the instruction is required, since it is the only thing the input can change.
 */
export const isUpdateRoutineFlowLinkInput = recordGuard<UpdateRoutineFlowLinkInput>({
  linkId: isIdentifier,
  instruction: isInstruction,
});
