/*
 * Declares the admin route that sends one webhook test, and the codec for its two bodies. The
 * request names an id and its owner; the outcome and the ignore reason come from the shared lists,
 * so a value added there passes here too.
 */
import { EVENT_IGNORE_REASONS, EVENT_OUTCOMES } from '../../../automation/event-routines';
import {
  adminRoute,
  fields,
  identifier,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { routineOwner } from './events-v1';

export const WEBHOOK_TESTS_CAPABILITY = 'webhook-tests-v1';

export const WEBHOOK_TESTS_ROUTES = { send: '/v1/admin/webhook-tests/send' } as const;

export const WEBHOOK_TESTS_CODECS: RouteCodecs = new Map([
  [
    WEBHOOK_TESTS_ROUTES.send,
    adminRoute(
      fields({ id: identifier, owner: routineOwner }),
      fields({
        eventType: string(256),
        status: oneOf(...EVENT_OUTCOMES),
        reason: nullable(oneOf(...EVENT_IGNORE_REASONS)),
        runId: nullable(identifier),
      }),
    ),
  ],
]);
