/*
 * Builds the codecs for routines that have a policy for missed runs, and for pages of their runs.
 * The list and save routes come from the events feature, called with one more policy. The common
 * run members are exported as a function, which the routine flows feature extends with its own.
 */
import {
  ROUTINE_MISSED_POLICIES,
  ROUTINE_RUN_SOURCES,
  ROUTINE_RUN_STATUSES,
  type RoutineRunFields,
} from '../../../automation/routines';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { integerFrom } from '../../../values/record-guard';
import {
  adminRoute,
  type CodecsOf,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { eventRoutineRoutes, LIMIT_POLICY, routineMoment, routineOwner } from './events-v1';

export const ROUTINE_RECOVERY_CAPABILITY = 'routine-recovery-v1';

export const ROUTINE_RECOVERY_ROUTES = {
  listRoutines: '/v1/admin/routine-recovery/routines/list',
  saveRoutine: '/v1/admin/routine-recovery/routines/save',
  listRuns: '/v1/admin/routine-recovery/runs',
} as const;

export const ROUTINE_RECOVERY_RUN_ERROR_LIMIT = 100_000;

/** What every run has. The longest instruction differs between the features. */
export function routineRunFields(instructionLength: number) {
  // The satisfies clause exempts source and missed, so a caller that knows them has to add them
  // itself.
  return {
    id: identifier,
    routineId: identifier,
    triggerId: nullable(identifier),
    kind: oneOf('scheduled', 'manual'),
    scheduledFor: routineMoment,
    routineName: string(INPUT_LIMITS.routineName),
    instruction: string(instructionLength),
    status: oneOf(...ROUTINE_RUN_STATUSES),
    error: nullable(string(ROUTINE_RECOVERY_RUN_ERROR_LIMIT)),
    createdAt: routineMoment,
    updatedAt: routineMoment,
  } satisfies CodecsOf<RoutineRunFields, 'source' | 'missed'>;
}

/**
 * The second group is optional, so a run without these members still decodes. If missed is there,
 * its count must be 1 or more, with no upper bound given, and until may be null.
 */
const run = fields(routineRunFields(200_000), {
  source: oneOf(...ROUTINE_RUN_SOURCES),
  missed: fields({
    count: guarded(integerFrom(1), 'missed run count'),
    until: nullable(routineMoment),
  }),
  deliveryId: nullable(identifier),
  requestMessageId: nullable(identifier),
});

/**
 * Both policies are optional on these routes, and here missedPolicy survives a save.
 */
const routines = eventRoutineRoutes({
  ...LIMIT_POLICY,
  missedPolicy: oneOf(...ROUTINE_MISSED_POLICIES),
});

/**
 * One constant bounds both sides: a request may ask for at most 100 runs, and a longer answer is
 * refused even if the request named no limit.
 */
export const ROUTINE_RECOVERY_CODECS: RouteCodecs = new Map([
  [ROUTINE_RECOVERY_ROUTES.listRoutines, routines.list],
  [ROUTINE_RECOVERY_ROUTES.saveRoutine, routines.save],
  [
    ROUTINE_RECOVERY_ROUTES.listRuns,
    adminRoute(
      fields(
        { owner: routineOwner, routineId: identifier },
        {
          limit: guarded(integerFrom(1, INPUT_LIMITS.routineRunsPage), 'routine run limit'),
        },
      ),
      list(run, INPUT_LIMITS.routineRunsPage),
    ),
  ],
]);
