/*
 * Describes messages on their way to an agent: each delivery with its sender, status and place,
 * the queue as a snapshot, and the receipt for a sent message. The types are paired with guards
 * that check unknown values, and the larger guards are put together from the smaller ones. A
 * snapshot checks whole deliveries, while a receipt checks just four of their fields. A final test
 * picks out agent replies from deliveries that are already typed.
 */
import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier } from '../values/value-guards';
import { type AttachmentSummary, isAttachmentSummary } from './attachments';

export const QUEUE_DELIVERY_STATUSES = [
  'queued',
  'starting',
  'running',
  'completed',
  'failed',
  'interrupted',
  'cancelled',
] as const;
export type QueueDeliveryStatus = (typeof QUEUE_DELIVERY_STATUSES)[number];

/** What an agent does with a message that arrives while it works: queue it, or steer the running turn. */
export const BUSY_MESSAGE_MODES = ['queue', 'steer'] as const;
export type BusyMessageMode = (typeof BUSY_MESSAGE_MODES)[number];
/**
 * Typed as a mode, so the default has to be one of the values listed above.
 */
export const DEFAULT_BUSY_MESSAGE_MODE: BusyMessageMode = 'queue';

/** Why a message meant to steer ended up in the queue. */
export const QUEUE_STEER_FALLBACKS = ['provider-unsupported', 'steer-failed'] as const;
export type QueueSteerFallback = (typeof QUEUE_STEER_FALLBACKS)[number];

export const QUEUE_HOLD_REASONS = ['channel-task'] as const;
export type QueueHoldReason = (typeof QUEUE_HOLD_REASONS)[number];

export type QueueSender =
  | { kind: 'user' }
  | { kind: 'agent'; agentId: string }
  | {
      kind: 'routine';
      routineId: string;
      runId: string;
      routineName: string;
      scheduledFor: string;
    };

export type QueueDelivery = {
  id: string;
  messageId: string;
  recipientAgentId: string;
  sender: QueueSender;
  text: string;
  attachments: AttachmentSummary[];
  replyToMessageId: string | null;
  status: QueueDeliveryStatus;
  /** Place in the queue, 1 first; null when the delivery has none. */
  position: number | null;
  turnId: string | null;
  error: string | null;
  createdAt: string;
  editing?: boolean;
  expectsReply?: boolean;
  /**
   * The three optional fields may be left out, but the guard does not take null for them.
   */
  steerFallback?: QueueSteerFallback;
};

/** Why a queue doesn't advance: it waits for a task of that channel. */
export type QueueHold = {
  reason: QueueHoldReason;
  channelId: string;
  channelName: string;
  agentId: string;
};

export type QueueSnapshot = {
  agentId: string;
  deliveries: QueueDelivery[];
  hold?: QueueHold | null;
};

/**
 * Picked from the full delivery, so a change to one of these fields reaches the receipt type as
 * well.
 */
type ReceiptDelivery = Pick<QueueDelivery, 'id' | 'recipientAgentId' | 'status' | 'position'>;

/** The host's answer to a sent message. */
export type QueuedMessageReceipt = { messageId: string; deliveries: ReceiptDelivery[] };

export const isBusyMessageMode = anyOf(BUSY_MESSAGE_MODES);
export const isQueueDeliveryStatus = anyOf(QUEUE_DELIVERY_STATUSES);
/**
 * Whole numbers from 1 with no upper bound, or null. Both 0 and 1.5 fail.
 */
export const isQueuePosition = nullableOf(integerFrom(1, Number.POSITIVE_INFINITY));

/**
 * A list with a single value pins the kind, so a record of another kind fails even if it has an
 * agent id.
 */
const isAgentSender = recordGuard<Extract<QueueSender, { kind: 'agent' }>>({
  kind: anyOf(['agent']),
  agentId: isIdentifier,
});

/**
 * The scheduled time is checked as time text, which limits its length: 160 characters pass and 161
 * do not.
 */
const isRoutineSender = recordGuard<Extract<QueueSender, { kind: 'routine' }>>({
  kind: anyOf(['routine']),
  routineId: isIdentifier,
  runId: isIdentifier,
  routineName: textUpTo(INPUT_LIMITS.routineName),
  scheduledFor: isTimeText,
});

/**
 * A user needs nothing but the kind, and further fields such as a name are ignored. The other two
 * kinds must have their own fields; a kind outside the three, such as system, matches none and
 * fails.
 */
function isQueueSender(value: unknown): value is QueueSender {
  return (
    (isDynamicRecord(value) && value.kind === 'user') ||
    isAgentSender(value) ||
    isRoutineSender(value)
  );
}

/**
 * The fields of the first record must be present, though reply id, position, turn id and error may
 * be null. Those of the second may be absent. The error may be as long as a message text.
 */
export const isQueueDelivery = recordGuard<QueueDelivery>(
  {
    id: isIdentifier,
    messageId: isIdentifier,
    recipientAgentId: isIdentifier,
    sender: isQueueSender,
    text: textUpTo(INPUT_LIMITS.messageText),
    attachments: listOf(isAttachmentSummary, INPUT_LIMITS.attachments),
    replyToMessageId: isNullableIdentifier,
    status: isQueueDeliveryStatus,
    position: isQueuePosition,
    turnId: isNullableIdentifier,
    error: nullableOf(textUpTo(INPUT_LIMITS.messageText)),
    createdAt: isTimeText,
  },
  { editing: isBoolean, expectsReply: isBoolean, steerFallback: anyOf(QUEUE_STEER_FALLBACKS) },
);

/**
 * The channel name shares the length limit of agent titles, so changing that limit affects holds
 * too.
 */
export const isQueueHold = recordGuard<QueueHold>({
  reason: anyOf(QUEUE_HOLD_REASONS),
  channelId: isIdentifier,
  channelName: textUpTo(INPUT_LIMITS.agentTitle),
  agentId: isIdentifier,
});

/**
 * An absent hold and a null one both pass, but a hold with an unknown reason makes the whole
 * snapshot fail.
 */
export const isQueueSnapshot = recordGuard<QueueSnapshot>(
  { agentId: isIdentifier, deliveries: listOf(isQueueDelivery) },
  { hold: nullableOf(isQueueHold) },
);

/**
 * Only these four fields are looked at, so a full delivery passes as well. The position must be
 * given, if only as null.
 */
export const isQueuedMessageReceipt = recordGuard<QueuedMessageReceipt>({
  messageId: isIdentifier,
  deliveries: listOf(
    recordGuard<ReceiptDelivery>({
      id: isIdentifier,
      recipientAgentId: isIdentifier,
      status: isQueueDeliveryStatus,
      position: isQueuePosition,
    }),
  ),
});

/** An agent's reply that waits in the queue; queue screens show these apart from the rest. */
export function isQueuedAgentReply(delivery: QueueDelivery): boolean {
  // The comparison with false is strict on purpose of the type: expectsReply may be absent, and a
  // delivery that does not say is not counted. Once the delivery leaves the queued status, it no
  // longer counts either.
  return (
    delivery.status === 'queued' &&
    delivery.sender.kind === 'agent' &&
    delivery.replyToMessageId !== null &&
    delivery.expectsReply === false
  );
}
