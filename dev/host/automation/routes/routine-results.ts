/*
 * Lets a caller see where routine results can go, and read or set the destination of one routine.
 */
import type {
  RoutineResultRoutineInput,
  SetRoutineResultDestinationInput,
} from '#/contracts/automation/routine-results';
import {
  ROUTINE_RESULTS_CAPABILITY,
  ROUTINE_RESULTS_ROUTES,
} from '#/contracts/team-protocol/features/automation/routine-results-v1';
import { type Call, feature } from '../../feature';
import { RoutineResults } from '../state/routine-results';

export const routineResults = feature({
  capabilities: [ROUTINE_RESULTS_CAPABILITY],
  posts: {
    // `connections` is read as a property and wrapped, so the answer is an object with a named
    // field.
    [ROUTINE_RESULTS_ROUTES.options]: ({ state }) => ({
      connections: state.of(RoutineResults).connections,
    }),
    [ROUTINE_RESULTS_ROUTES.destination]: ({ state, body }: Call<RoutineResultRoutineInput>) => ({
      destination: state.of(RoutineResults).destinationOf(body),
    }),
    // Answers with what the state returns, in the same form as reading the destination.
    [ROUTINE_RESULTS_ROUTES.setDestination]: ({
      state,
      body,
    }: Call<SetRoutineResultDestinationInput>) => ({
      destination: state.of(RoutineResults).setDestination(body),
    }),
  },
});
