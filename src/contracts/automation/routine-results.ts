/*
 * Defines where a routine's replies are delivered and how each delivery went, with guards for the
 * stored shapes and for the inputs that change them. The guards share one rule for ids and one
 * length limit for names. Two decoders sit on top: they take an answer wrapped in a record, run
 * the matching guard on its inner member and return that member, or throw. Lists pass or fail as a
 * whole, so one bad entry refuses them all.
 */
import {
  MESSAGING_LIMITS,
  MESSAGING_PLATFORMS,
  type MessagingPlatform,
} from '../hosts/messaging-connectors';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import {
  isBoolean,
  isDynamicRecord,
  isIdentifier,
  isNumber,
  isString,
} from '../values/value-guards';

export const ROUTINE_RESULT_DELIVERY_STATUSES = [
  'pending',
  'sending',
  'sent',
  'failed',
  'uncertain',
] as const;
export const ROUTINE_RESULT_DELIVERY_REASONS = [
  'expired',
  'connection-gone',
  'refused',
  'send-failed',
  'restart',
  'stopped',
] as const;

/** The channel, group or chat of a messaging connection that receives a routine's replies. */
export type RoutineResultDestination = {
  connectionId: string;
  platform: MessagingPlatform;
  connectionName: string;
  placeId: string;
  placeName: string;
};

/**
 * The id and name correspond to placeId and placeName once the place is chosen as a destination.
 */
export type RoutineResultPlace = { id: string; name: string };

export type RoutineResultConnectionOption = {
  connectionId: string;
  platform: MessagingPlatform;
  connectionName: string;
  places: RoutineResultPlace[];
  /** The host could not read the places. */
  placesFailed: boolean;
};

export type RoutineResultDelivery = {
  runId: string;
  status: (typeof ROUTINE_RESULT_DELIVERY_STATUSES)[number];
  /**
   * Checked apart from the status: the guard does not demand a reason for 'failed', nor null for
   * 'sent'.
   */
  reason: (typeof ROUTINE_RESULT_DELIVERY_REASONS)[number] | null;
  attempts: number;
  destination: RoutineResultDestination;
  updatedAt: string;
  /**
   * Null while there is no time of sending, as in an 'uncertain' delivery. The member itself must
   * still be there.
   */
  sentAt: string | null;
};

export type RoutineResultRoutineInput = { agentId: string; routineId: string };

export type SetRoutineResultDestinationInput = RoutineResultRoutineInput & {
  /** Null keeps the replies in the routine's own chat. */
  destination: Pick<RoutineResultDestination, 'connectionId' | 'placeId' | 'placeName'> | null;
};

/**
 * Names the run, not the routine, because a delivery is identified by its runId.
 */
export type ResendRoutineResultInput = { agentId: string; runId: string };

/**
 * One limit for names of connections and places alike, so a place name that passes in an option
 * also fits into a destination.
 */
const isMessagingName = textUpTo(MESSAGING_LIMITS.name);

export const isRoutineResultDestination = recordGuard<RoutineResultDestination>({
  connectionId: isIdentifier,
  platform: anyOf(MESSAGING_PLATFORMS),
  connectionName: isMessagingName,
  placeId: isIdentifier,
  placeName: isMessagingName,
});

/**
 * Lets null through but not undefined, which is how the decoder below tells "no destination" from
 * a malformed answer.
 */
export const isNullableRoutineResultDestination = nullableOf(isRoutineResultDestination);

export const isRoutineResultConnectionOptions = listOf(
  recordGuard<RoutineResultConnectionOption>({
    connectionId: isIdentifier,
    platform: anyOf(MESSAGING_PLATFORMS),
    connectionName: isMessagingName,
    places: listOf(recordGuard<RoutineResultPlace>({ id: isIdentifier, name: isMessagingName })),
    placesFailed: isBoolean,
  }),
);

/**
 * The number of attempts only has to be a number, and the times only strings; neither is checked
 * for range or format.
 */
export const isRoutineResultDeliveries = listOf(
  recordGuard<RoutineResultDelivery>({
    runId: isIdentifier,
    status: anyOf(ROUTINE_RESULT_DELIVERY_STATUSES),
    reason: nullableOf(anyOf(ROUTINE_RESULT_DELIVERY_REASONS)),
    attempts: isNumber,
    destination: isRoutineResultDestination,
    updatedAt: isString,
    sentAt: nullableOf(isString),
  }),
);

export const isRoutineResultRoutineInput = recordGuard<RoutineResultRoutineInput>({
  agentId: isIdentifier,
  routineId: isIdentifier,
});

/**
 * Asks for the ids and the place name alone. The platform and connection name of a full
 * destination are not required, and a caller that sends them along is not refused. The destination
 * member must be present even when it is null, so leaving it out cannot be mistaken for clearing
 * it.
 */
export const isSetRoutineResultDestinationInput = recordGuard<SetRoutineResultDestinationInput>({
  agentId: isIdentifier,
  routineId: isIdentifier,
  destination: nullableOf(
    recordGuard<NonNullable<SetRoutineResultDestinationInput['destination']>>({
      connectionId: isIdentifier,
      placeId: isIdentifier,
      placeName: isMessagingName,
    }),
  ),
});

export const isResendRoutineResultInput = recordGuard<ResendRoutineResultInput>({
  agentId: isIdentifier,
  runId: isIdentifier,
});

export function decodeRoutineResultConnectionOptions(
  value: unknown,
): RoutineResultConnectionOption[] {
  // The value is unknown, so it has to be shown to be a record before its member can be read. A
  // bare array of options is refused as well, since the list is expected under connections.
  if (!isDynamicRecord(value) || !isRoutineResultConnectionOptions(value.connections)) {
    throw new Error('Invalid routine result connections.');
  }
  return value.connections;
}

/** Answers both the question for a routine's destination and its change. */
export function decodeRoutineResultDestinationAnswer(
  value: unknown,
): RoutineResultDestination | null {
  if (!isDynamicRecord(value) || !isNullableRoutineResultDestination(value.destination)) {
    throw new Error('Invalid routine result destination.');
  }
  // The checked object itself, not a copy, so changing it also changes the answer it came from.
  return value.destination;
}
