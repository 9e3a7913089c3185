/*
 * Keeps the deliveries of one agent in order. A message enters through `add`, is offered by
 * `first`, gets its turn in `start` and leaves with that turn in `finish`. While it is queued it
 * can also be cancelled, rewritten, moved or held by an edit. These changes end in `publish`,
 * which renumbers the queue and sends a full snapshot, whereas `add` and `clear` tell nothing.
 */
import { randomUUID } from 'node:crypto';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { QueueDelivery, QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import { Refusal } from '../refusal';

export type NewDelivery = Pick<QueueDelivery, 'id' | 'text' | 'attachments' | 'replyToMessageId'>;

/** What waits for an agent, what it works on, and what could not be delivered. */
export class MessageQueue {
  readonly #deliveries: QueueDelivery[];
  /** The edit that holds a delivery back, by the delivery's id. */
  readonly #edits = new Map<string, string>();

  constructor(
    private readonly agentId: string,
    deliveries: readonly QueueDelivery[],
    private readonly tell: (event: AgentEvent) => void,
  ) {
    this.#deliveries = [...deliveries];
  }

  get snapshot(): QueueSnapshot {
    // Each delivery is copied, so a later change of status or position does not alter a snapshot
    // already sent.
    return { agentId: this.agentId, deliveries: this.#deliveries.map((one) => ({ ...one })) };
  }

  /** A delivery that is being edited holds back those behind it. */
  get first(): QueueDelivery | undefined {
    // With A being edited and B behind it, the answer is undefined and not B, which keeps the
    // order.
    const [first] = this.#waiting();
    return first?.editing ? undefined : first;
  }

  /** Tells nothing yet: an idle agent takes the message up at once. */
  add(message: Omit<NewDelivery, 'id'>): QueueDelivery {
    const delivery: QueueDelivery = {
      id: randomUUID(),
      messageId: randomUUID(),
      recipientAgentId: this.agentId,
      sender: { kind: 'user' },
      ...message,
      status: 'queued',
      position: null,
      turnId: null,
      error: null,
      createdAt: new Date().toISOString(),
    };
    this.#deliveries.push(delivery);
    this.#count();
    return delivery;
  }

  start(deliveryId: string, turnId: string): QueueDelivery {
    const delivery = this.#find(deliveryId);
    Object.assign(delivery, { status: 'running', turnId });
    this.publish();
    return delivery;
  }

  finish(turnId: string, status: 'completed' | 'interrupted'): void {
    // `filter` builds a list of its own, so removing from `#deliveries` inside the loop skips
    // nothing. The status is set for whoever still holds the object that `start` returned.
    for (const delivery of this.#deliveries.filter((one) => one.turnId === turnId)) {
      delivery.status = status;
      this.#deliveries.splice(this.#deliveries.indexOf(delivery), 1);
    }
    this.publish();
  }

  cancel(deliveryId: string): void {
    const delivery = this.#find(deliveryId);
    this.#deliveries.splice(this.#deliveries.indexOf(delivery), 1);
    this.publish();
  }

  clear(): void {
    this.#deliveries.length = 0;
  }

  reorder(deliveryIds: readonly string[]): void {
    const places = new Map(deliveryIds.map((id, place) => [id, place]));
    // Ids that are not named share the place after the last one, and the stable sort keeps their
    // order. For a, b, c and the ids [c, a], the places are c 0, a 1, b 2, which gives c, a, b.
    const placeOf = ({ id }: QueueDelivery) => places.get(id) ?? places.size;
    this.#deliveries.sort((one, other) => placeOf(one) - placeOf(other));
    this.publish();
  }

  rewrite(deliveryId: string, changes: Pick<QueueDelivery, 'text' | 'attachments'>): void {
    Object.assign(this.#find(deliveryId), changes);
    this.publish();
  }

  hold(deliveryId: string, editId: string): void {
    const delivery = this.#find(deliveryId);
    // The same edit may hold a delivery again; a second edit is refused until the first releases
    // it.
    if ((this.#edits.get(deliveryId) ?? editId) !== editId) throw notEditable();
    this.#edits.set(deliveryId, editId);
    delivery.editing = true;
    this.publish();
  }

  /** Throws unless this very edit holds the delivery. */
  held(deliveryId: string, editId: string): QueueDelivery {
    if (this.#edits.get(deliveryId) !== editId) throw notEditable();
    return this.#find(deliveryId);
  }

  release(deliveryId: string): void {
    this.#edits.delete(deliveryId);
    delete this.#find(deliveryId).editing;
    this.publish();
  }

  #waiting(): QueueDelivery[] {
    return this.#deliveries.filter(({ status }) => status === 'queued');
  }

  #find(deliveryId: string): QueueDelivery {
    // Searches queued deliveries only, so one that already runs can be neither started again,
    // cancelled nor rewritten.
    const delivery = this.#waiting().find(({ id }) => id === deliveryId);
    if (!delivery) throw notEditable();
    return delivery;
  }

  #count(): void {
    for (const delivery of this.#deliveries) delivery.position = null;
    // Counts from 1 and skips whatever is not queued: one running and two queued deliveries get
    // null, 1 and 2.
    for (const [index, delivery] of this.#waiting().entries()) delivery.position = index + 1;
  }

  publish(): void {
    this.#count();
    this.tell({ type: 'queue-changed', snapshot: this.snapshot });
  }
}

function notEditable(): Refusal {
  return new Refusal(409, 'The message is no longer waiting.');
}
