/*
 * Builds the codecs for a canvas of routines, their recent runs and steps, the links between
 * agents and the positions of nodes. The routine and run records reuse member codecs from the
 * events and recovery features, and add the agent. The routes that change a link answer with the
 * link, while those for positions and disconnecting answer with nothing. A separate decoder
 * handles the event that names an agent whose flows changed.
 */
import {
  isRoutineFlowCoordinate,
  isRoutineFlowNodeKey,
  ROUTINE_FLOW_STEP_STATUSES,
  type RoutineFlowCanvas,
  type RoutineFlowLink,
  type RoutineFlowRoutine,
  type RoutineFlowStep,
} from '../../../automation/routine-flows';
import type { RoutinePolicies, RoutineRun } from '../../../automation/routines';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { isIdentifier } from '../../../values/value-guards';
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  type CodecsOf,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { LIMIT_POLICY, ROUTINE_FIELDS, routineMoment } from './events-v1';
import { routineRunFields } from './routine-recovery-v1';

export const ROUTINE_FLOWS_CAPABILITY = 'routine-flows-v1';

export const ROUTINE_FLOWS_ROUTES = {
  canvas: '/v1/routine-flows/canvas',
  savePosition: '/v1/routine-flows/positions/save',
  removePosition: '/v1/routine-flows/positions/remove',
  connect: '/v1/routine-flows/links/connect',
  disconnect: '/v1/routine-flows/links/disconnect',
  updateLink: '/v1/routine-flows/links/update',
} as const;

/**
 * The longest input, output or error of a step; a text of exactly 4000 characters still passes.
 */
export const ROUTINE_FLOW_STEP_TEXT_LIMIT = 4000;

const instruction = string(INPUT_LIMITS.routineInstruction);
const stepText = string(ROUTINE_FLOW_STEP_TEXT_LIMIT);
const nodeKey = guarded(isRoutineFlowNodeKey, 'routine flow node');
const coordinate = guarded(isRoutineFlowCoordinate, 'routine flow coordinate');
/**
 * Shared by the canvas and the save request, so a position that can be saved can also be read
 * back.
 */
const POSITION = { nodeKey, x: coordinate, y: coordinate };

/**
 * Of the policies only limitPolicy is known here, and it is optional. A missedPolicy in the answer
 * is dropped.
 */
const routine = fields(
  { id: identifier, agentId: identifier, ...ROUTINE_FIELDS } satisfies CodecsOf<
    RoutineFlowRoutine['routine'],
    keyof RoutinePolicies
  >,
  LIMIT_POLICY,
);

/**
 * The instruction limit is the one for saved routines, not the 200,000 characters of the recovery
 * feature. The satisfies clause exempts source and missed, which this codec leaves out, so they do
 * not reach the canvas.
 */
const run = fields({
  ...routineRunFields(INPUT_LIMITS.routineInstruction),
  agentId: identifier,
  deliveryId: nullable(identifier),
} satisfies CodecsOf<RoutineRun, 'source' | 'missed'>);

/**
 * Output, error and delivery may be null, but the member itself has to be there; input must be a
 * text.
 */
const step = fields({
  id: identifier,
  runId: identifier,
  agentId: identifier,
  deliveryId: nullable(identifier),
  input: stepText,
  output: nullable(stepText),
  status: oneOf(...ROUTINE_FLOW_STEP_STATUSES),
  error: nullable(stepText),
  createdAt: routineMoment,
  updatedAt: routineMoment,
} satisfies CodecsOf<RoutineFlowStep>);

/**
 * A link and the request that creates it name the same routine and the same two agents.
 */
const LINK_ENDS = { routineId: identifier, fromAgentId: identifier, toAgentId: identifier };
const link = fields({
  id: identifier,
  ...LINK_ENDS,
  instruction,
  createdAt: routineMoment,
} satisfies CodecsOf<RoutineFlowLink>);

/**
 * The inner limits count per routine: each may bring 50 runs, 400 upcoming moments and 1000 steps.
 * One list over its limit makes the whole canvas fail.
 */
const canvas = fields({
  agentId: identifier,
  routines: list(
    fields({
      routine,
      recentRuns: list(run, 50),
      upcomingRuns: list(routineMoment, 400),
      steps: list(step, 1000),
    }),
    1000,
  ),
  links: list(link, 10_000),
  positions: list(fields(POSITION), 10_000),
  placedAgentIds: list(identifier, 10_000),
} satisfies CodecsOf<RoutineFlowCanvas>);

/**
 * The instruction is optional when connecting but required when updating a link, where it is the
 * only thing to change.
 */
export const ROUTINE_FLOWS_CODECS: RouteCodecs = new Map([
  [ROUTINE_FLOWS_ROUTES.canvas, adminRoute(fields({ agentId: identifier }), canvas)],
  [
    ROUTINE_FLOWS_ROUTES.savePosition,
    adminRoute(fields({ agentId: identifier, ...POSITION }), empty),
  ],
  [
    ROUTINE_FLOWS_ROUTES.removePosition,
    adminRoute(fields({ agentId: identifier, nodeKey }), empty),
  ],
  [ROUTINE_FLOWS_ROUTES.connect, adminRoute(fields(LINK_ENDS, { instruction }), link)],
  [ROUTINE_FLOWS_ROUTES.disconnect, adminRoute(fields({ linkId: identifier }), empty)],
  [ROUTINE_FLOWS_ROUTES.updateLink, adminRoute(fields({ linkId: identifier, instruction }), link)],
]);

/**
 * The identifier has its own label here, so an empty agentId fails with 'Invalid routine flows
 * event.' and not with the general identifier message.
 */
export const routineFlowsEvent = eventDecoder(
  'routine-flows-changed',
  fields({ agentId: guarded(isIdentifier, 'routine flows event') }),
);
