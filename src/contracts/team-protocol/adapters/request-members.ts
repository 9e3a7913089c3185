/*
 * Picks optional members out of raw bodies: the model for a new agent, the time zone of a message
 * and the marks on queued deliveries. An undefined member is skipped, and one of the wrong kind
 * throws a message of its own. The first two readers return just what they found, while
 * `withQueueMarks` merges its marks into a queue by id.
 */
import { isTimeZone } from '../../hosts/analytics-range';
import { isReasoningEffort } from '../../providers/agent-models';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isBoundedString } from '../../values/value-guards';
import type { Check } from '../v1/record-shapes';

// Members that newer versions put beside the ones that their check knows.

/** Which models a version lets a new agent begin with. */
export type AgentModelRules = { isProvider: Check; isModel: Check };

/**
 * The order counts: a body with several bad members reports the first of them.
 */
const MODEL_MEMBERS = [
  ['provider', 'Invalid agent provider.'],
  ['model', 'Invalid agent model.'],
  ['reasoningEffort', 'Invalid reasoning effort.'],
] as const;

export function decodeAgentCreateModel(
  body: unknown,
  { isProvider, isModel }: AgentModelRules,
): DynamicRecord {
  if (!isDynamicRecord(body)) throw new Error('Invalid agent creation request.');
  const accepts = { provider: isProvider, model: isModel, reasoningEffort: isReasoningEffort };
  const model: DynamicRecord = {};
  for (const [name, failure] of MODEL_MEMBERS) {
    const member = body[name];
    // Only undefined is skipped; null goes on to the check like any other value.
    if (member === undefined) continue;
    if (!accepts[name](member)) throw new Error(failure);
    model[name] = member;
  }
  return model;
}

/** A zone that this platform doesn't know is left out: the message matters more. */
export function messageTimezone(body: unknown): { timezone?: string } {
  if (!isDynamicRecord(body) || body.timezone === undefined) return {};
  const { timezone } = body;
  // A text of 129 characters throws, but `Mars/Olympus` is short enough and merely yields an empty
  // result.
  if (!isBoundedString(timezone, 128)) throw new Error('Invalid message timezone.');
  return isTimeZone(timezone) ? { timezone } : {};
}

const QUEUE_MARKS = [
  ['editing', 'Invalid queue edit mark.'],
  ['expectsReply', 'Invalid queue reply mark.'],
] as const;

function readQueueMarks(delivery: DynamicRecord): Record<string, boolean> | undefined {
  // Stays undefined until a mark is found, so no marks can be told from marks that are false.
  let marks: Record<string, boolean> | undefined;
  for (const [name, failure] of QUEUE_MARKS) {
    const mark = delivery[name];
    if (mark === undefined) continue;
    if (typeof mark !== 'boolean') throw new Error(failure);
    marks = { ...marks, [name]: mark };
  }
  return marks;
}

/** Copies whether a delivery is being edited, and whether it expects a reply, by the delivery's id. */
export function withQueueMarks(queue: unknown, raw: unknown): unknown {
  if (!isDynamicRecord(queue) || !Array.isArray(queue.deliveries)) return queue;
  if (!isDynamicRecord(raw) || !Array.isArray(raw.deliveries)) return queue;
  const marksById = new Map<unknown, Record<string, boolean>>();
  for (const delivery of raw.deliveries) {
    const marks = isDynamicRecord(delivery) ? readQueueMarks(delivery) : undefined;
    // If an id occurs twice, the later delivery with marks wins.
    if (marks !== undefined && typeof delivery.id === 'string') marksById.set(delivery.id, marks);
  }
  if (marksById.size === 0) return queue;
  // Spreading undefined adds nothing, so a delivery without marks keeps its members. Which
  // deliveries there are, and their order, come from `queue` alone; marks for an id that it lacks
  // are ignored.
  const deliveries = queue.deliveries.map((delivery: unknown) =>
    isDynamicRecord(delivery) ? { ...delivery, ...marksById.get(delivery.id) } : delivery,
  );
  return { ...queue, deliveries };
}
