import { randomUUID } from 'node:crypto';
import type {
  EventActivity,
  EventFilter,
  EventRoutineOwner,
  WebhookTestResult,
} from '#/contracts/automation/event-routines';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { Refusal } from '../../refusal';
import { newSecret, Routines } from './routines';

/** What a test event says. */
const TEST_BODY = { status: 'failed', branch: 'main', test: true };

/** The events that routines with a webhook have received. */
export class Webhooks {
  /** The latest first, by the routine. */
  readonly #activity = new Map<string, EventActivity[]>();

  constructor(private readonly host: HostState) {}

  activity(owner: EventRoutineOwner, routineId: string, limit?: number): EventActivity[] {
    this.host.of(Routines).find(owner, routineId);
    return (this.#activity.get(routineId) ?? []).slice(0, limit);
  }

  rotateSecret(owner: EventRoutineOwner, routineId: string): string {
    this.#triggerOf(owner, routineId);
    return newSecret();
  }

  sendTestEvent(owner: EventRoutineOwner, routineId: string): WebhookTestResult {
    const { eventType } = this.#triggerOf(owner, routineId);
    return this.receive(owner, routineId, eventType ?? 'test', TEST_BODY);
  }

  receive(
    owner: EventRoutineOwner,
    routineId: string,
    eventType: string,
    body: unknown,
  ): WebhookTestResult {
    const wanted = this.#triggerOf(owner, routineId);
    const { active } = this.host.of(Routines).find(owner, routineId);
    const reason = reasonToIgnore(wanted, active, eventType, body);
    const run =
      reason === null ? this.host.of(Routines).run(owner, routineId, { source: 'webhook' }) : null;
    const result: WebhookTestResult = {
      eventType,
      status: run ? 'started' : 'ignored',
      reason,
      runId: run?.id ?? null,
    };
    const received: EventActivity = {
      id: randomUUID(),
      kind: 'received',
      deliveryId: randomUUID(),
      occurredAt: now(),
      ...result,
    };
    this.#activity.set(routineId, [received, ...(this.#activity.get(routineId) ?? [])]);
    return result;
  }

  #triggerOf(owner: EventRoutineOwner, routineId: string) {
    const { trigger } = this.host.of(Routines).find(owner, routineId);
    if (trigger.kind === 'webhook') return trigger;
    throw new Refusal(400, 'The routine has no webhook.');
  }
}

function reasonToIgnore(
  wanted: { eventType: string | null; filters: readonly EventFilter[] },
  isActive: boolean,
  eventType: string,
  body: unknown,
): EventActivity['reason'] {
  if (!isActive) return 'inactive';
  if (wanted.eventType !== null && wanted.eventType !== eventType) return 'event-type';
  return wanted.filters.every((filter) => matches(filter, body)) ? null : 'filter';
}

/** Whether the event has the value at the place that the JSON Pointer names. */
function matches({ pointer, value }: EventFilter, body: unknown): boolean {
  const keys = pointer.split('/').slice(1);
  const found = keys
    .map((key) => key.replaceAll('~1', '/').replaceAll('~0', '~'))
    .reduce<unknown>(
      (place, key) =>
        isDynamicRecord(place) && Object.hasOwn(place, key) ? place[key] : undefined,
      body,
    );
  return found === value;
}
