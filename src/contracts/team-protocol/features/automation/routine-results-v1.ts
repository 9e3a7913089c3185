import {
  decodeRoutineResultConnectionOptions,
  decodeRoutineResultDestinationAnswer,
  isRoutineResultRoutineInput,
  isSetRoutineResultDestinationInput,
} from '../../../automation/routine-results';
import { copyDecoder } from '../../../values/decoder-helpers';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

/** Such a host also sends what a routine replies to a place of a messaging connection. */
export const ROUTINE_RESULTS_CAPABILITY = 'routine-results-v1';

export const ROUTINE_RESULTS_ROUTES = {
  options: '/v1/admin/routine-results/options',
  destination: '/v1/admin/routine-results/destination',
  setDestination: '/v1/admin/routine-results/set-destination',
} as const;

const INVALID_REQUEST = 'Invalid routine result request.';

// The decoders give the member alone, which the answer on the wire wraps.
const options = (value: unknown) => ({
  connections: decodeRoutineResultConnectionOptions(value),
});
const destination = (value: unknown) => ({
  destination: decodeRoutineResultDestinationAnswer(value),
});

export const ROUTINE_RESULTS_CODECS: RouteCodecs = new Map([
  [ROUTINE_RESULTS_ROUTES.options, adminRoute(empty, options)],
  [
    ROUTINE_RESULTS_ROUTES.destination,
    adminRoute(copyDecoder(isRoutineResultRoutineInput, INVALID_REQUEST), destination),
  ],
  [
    ROUTINE_RESULTS_ROUTES.setDestination,
    adminRoute(copyDecoder(isSetRoutineResultDestinationInput, INVALID_REQUEST), destination),
  ],
]);
