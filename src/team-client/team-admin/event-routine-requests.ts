/*
 * Sends the requests that manage event routines: listing, saving, deleting and testing them,
 * reading their runs and activity, rotating a webhook secret, and choosing where routine results
 * go. Each request names an operation and ties a route to the decoder for its answer. Input from
 * the caller passes through eventBody, which copies it and throws on anything that is not plain
 * JSON data. Listing and saving pick their route table on each call through the recovery flag,
 * while the other requests are bound to one route.
 */
import {
  decodeEventActivity,
  decodeEventRoutineRuns,
  decodeEventRoutines,
  decodeSaveEventRoutineResult,
  decodeWebhookSecret,
  decodeWebhookTestResult,
  type EventRoutineOwner,
  type EventRoutineTriggerInput,
} from '#/contracts/automation/event-routines';
import {
  decodeRoutineResultConnectionOptions,
  decodeRoutineResultDestinationAnswer,
  type RoutineResultRoutineInput,
  type SetRoutineResultDestinationInput,
} from '#/contracts/automation/routine-results';
import type { RoutinePolicies } from '#/contracts/automation/routines';
import { EVENTS_ROUTES } from '#/contracts/team-protocol/features/automation/events-v1';
import { ROUTINE_RECOVERY_ROUTES } from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import { ROUTINE_RESULTS_ROUTES } from '#/contracts/team-protocol/features/automation/routine-results-v1';
import { WEBHOOK_TESTS_ROUTES } from '#/contracts/team-protocol/features/automation/webhook-tests-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { isBoolean, isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';
import type { TeamApiFunction } from '../requests/request-types';
import { adminOperation, adminRequest } from './admin-request';

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (!isDynamicRecord(value)) return false;
  // Object literals and objects without a prototype pass. A Date, a Map or a class instance has
  // another prototype and is turned down, because JSON would change or empty it.
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/** A copy of the value, which has to be JSON through and through: nothing is lost on the way. */
function eventBody<Value>(value: Value): Value;
function eventBody(value: unknown): unknown {
  // Primitives need no copy. Undefined is not among them, so it falls through to the throw below.
  if (value === null || isString(value) || isBoolean(value) || isNumber(value)) return value;
  // Not by `map`, which passes over the holes of a list.
  if (Array.isArray(value)) return Array.from(value, (item) => eventBody(item));
  // An optional field that is present but undefined ends here too: { id: undefined } throws, while
  // {} passes. JSON would have dropped such a field silently.
  if (!isPlainRecord(value)) throw new Error('Invalid event request.');
  // Members are copied recursively, so { owner, trigger: { a: [1] } } gets a new outer object, a
  // new trigger and a new list. Later changes by the caller do not reach the body.
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, eventBody(member)]));
}

type OwnedRoutine = { id: string; owner: EventRoutineOwner };
type RoutineHistory = { owner: EventRoutineOwner; routineId: string; limit?: number };

/**
 * Leave id out for a new routine instead of setting it to undefined, since eventBody rejects
 * undefined members.
 */
export type SaveEventRoutineInput = RoutinePolicies & {
  /** Absent for a new routine. */
  id?: string;
  owner: EventRoutineOwner;
  name: string;
  instruction: string;
  active: boolean;
  timezone: string;
  trigger: EventRoutineTriggerInput;
};

/** Hosts that run missed routines later have routes of their own for it. */
const routinesOf = (recovery: boolean) => (recovery ? ROUTINE_RECOVERY_ROUTES : EVENTS_ROUTES);

export const listEventRoutines = (
  api: TeamApiFunction,
  input: { owner: EventRoutineOwner },
  recovery = false,
) =>
  adminOperation('listEventRoutines', () =>
    api('POST', routinesOf(recovery).listRoutines, decodeEventRoutines, eventBody(input)),
  );
/**
 * The body is built inside the operation, so an input that eventBody rejects fails there and no
 * request is sent.
 */
export const saveEventRoutine = (
  api: TeamApiFunction,
  input: SaveEventRoutineInput,
  recovery = false,
) =>
  adminOperation('saveEventRoutine', () =>
    api('POST', routinesOf(recovery).saveRoutine, decodeSaveEventRoutineResult, eventBody(input)),
  );

/**
 * Bound to the recovery routes without a flag, unlike listing and saving, so call it for hosts
 * that have those routes.
 */
export const listEventRoutineRuns = adminRequest(
  'listEventRoutineRuns',
  ROUTINE_RECOVERY_ROUTES.listRuns,
  decodeEventRoutineRuns,
  eventBody<RoutineHistory>,
);
export const deleteEventRoutine = adminRequest(
  'deleteEventRoutine',
  EVENTS_ROUTES.deleteRoutine,
  ignoreResponse,
  eventBody<OwnedRoutine>,
);
export const testEventRoutine = adminRequest(
  'testEventRoutine',
  EVENTS_ROUTES.testRoutine,
  ignoreResponse,
  eventBody<OwnedRoutine>,
);
export const rotateEventRoutineSecret = adminRequest(
  'rotateEventRoutineSecret',
  EVENTS_ROUTES.rotateSecret,
  decodeWebhookSecret,
  eventBody<OwnedRoutine>,
);
export const listEventActivity = adminRequest(
  'listEventActivity',
  EVENTS_ROUTES.listActivity,
  decodeEventActivity,
  eventBody<RoutineHistory>,
);
export const sendEventRoutineTestEvent = adminRequest(
  'sendEventRoutineTestEvent',
  WEBHOOK_TESTS_ROUTES.send,
  decodeWebhookTestResult,
  eventBody<OwnedRoutine>,
);

export const listRoutineResultOptions = adminRequest(
  'listRoutineResultOptions',
  ROUTINE_RESULTS_ROUTES.options,
  decodeRoutineResultConnectionOptions,
);
export const getRoutineResultDestination = adminRequest(
  'getRoutineResultDestination',
  ROUTINE_RESULTS_ROUTES.destination,
  decodeRoutineResultDestinationAnswer,
  eventBody<RoutineResultRoutineInput>,
);
/**
 * Shares its decoder with getRoutineResultDestination, so a caller can put this answer in place of
 * the one it read before.
 */
export const setRoutineResultDestination = adminRequest(
  'setRoutineResultDestination',
  ROUTINE_RESULTS_ROUTES.setDestination,
  decodeRoutineResultDestinationAnswer,
  eventBody<SetRoutineResultDestinationInput>,
);
