/*
 * Keeps an agent's deliveries from being queued to running, and on to being removed or kept as
 * failed. Changes are made to the deliveries in place; after most of them `publish` numbers the
 * waiting ones anew and calls `onChange`. A separate map records which edit holds a delivery,
 * while the delivery's own `editing` flag shows it to clients and stops the queue at that point.
 */
import { randomUUID } from 'node:crypto';
import type { QueueDelivery, QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import type { TurnEnd } from './turn';

type NewDelivery = Pick<QueueDelivery, 'text'> &
  Partial<Pick<QueueDelivery, 'attachments' | 'replyToMessageId' | 'sender'>>;

/** An edit that no phone here has begun. */
export const ELSEWHERE = 'elsewhere';

/** What waits for an agent, what it works on, and what could not be delivered. */
export class MessageQueue {
  readonly #deliveries: QueueDelivery[];
  /** The edit that holds a delivery back, by the delivery's id. */
  readonly #edits = new Map<string, string>();

  constructor(
    private readonly agentId: string,
    deliveries: readonly QueueDelivery[],
    private readonly onChange: () => void,
  ) {
    // A deep copy, since deliveries are changed in place and the list passed in must not change
    // with them.
    this.#deliveries = structuredClone([...deliveries]);
    // The sample says only that a message is being edited, not by which edit, so a placeholder
    // holds it against the phones.
    for (const { id, editing } of deliveries) if (editing) this.#edits.set(id, ELSEWHERE);
    this.#count();
  }

  get snapshot(): QueueSnapshot {
    // Copies each delivery, so that a later change of status or position doesn't reach a snapshot
    // already given out.
    return { agentId: this.agentId, deliveries: this.#deliveries.map((one) => ({ ...one })) };
  }

  /** A delivery that is being edited holds back those behind it. */
  get first(): QueueDelivery | undefined {
    const [first] = this.#waiting();
    return first?.editing ? undefined : first;
  }

  /** Tells nothing yet: an idle agent takes the message up at once. */
  add(message: NewDelivery): QueueDelivery {
    // The order matters: the message may replace the defaults above it, but not the status,
    // position, turn, error or time below it.
    const delivery: QueueDelivery = {
      id: randomUUID(),
      messageId: randomUUID(),
      recipientAgentId: this.agentId,
      sender: { kind: 'user' },
      attachments: [],
      replyToMessageId: null,
      ...message,
      status: 'queued',
      position: null,
      turnId: null,
      error: null,
      createdAt: now(),
    };
    this.#deliveries.push(delivery);
    // Counts without calling `onChange`, so the position is right even before something is
    // published.
    this.#count();
    return delivery;
  }

  start(deliveryId: string, turnId: string): QueueDelivery {
    // Finds only what is still queued, so a delivery can't be started twice.
    const delivery = this.#find(deliveryId);
    Object.assign(delivery, { status: 'running', turnId });
    this.publish();
    return delivery;
  }

  /** Only what failed stays, with the reason. */
  finish(turnId: string, status: TurnEnd, error: string | null): void {
    // `filter` makes a new array, so taking deliveries out of the real one doesn't upset the loop.
    for (const delivery of this.#deliveries.filter((one) => one.turnId === turnId)) {
      Object.assign(delivery, { status, error });
      if (status !== 'failed') this.#deliveries.splice(this.#deliveries.indexOf(delivery), 1);
    }
    this.publish();
  }

  fail(deliveryId: string, error: string): QueueDelivery {
    // For a delivery that never started: it has to be queued still, and it keeps its null
    // `turnId`.
    const delivery = this.#find(deliveryId);
    Object.assign(delivery, { status: 'failed', error });
    this.publish();
    return delivery;
  }

  cancel(deliveryId: string): void {
    // A running or failed delivery isn't found here, so cancelling it is refused with 409.
    const delivery = this.#find(deliveryId);
    this.#deliveries.splice(this.#deliveries.indexOf(delivery), 1);
    this.publish();
  }

  clear(): void {
    // Empties the array in place and calls no `onChange`.
    this.#deliveries.length = 0;
  }

  reorder(deliveryIds: readonly string[]): void {
    const places = new Map(deliveryIds.map((id, place) => [id, place]));
    // What isn't listed shares the last place, and the sort keeps equal ones in order: `a`, `b`,
    // `c`, `d` with the ids `c`, `a` becomes `c`, `a`, `b`, `d`.
    const placeOf = ({ id }: QueueDelivery) => places.get(id) ?? places.size;
    this.#deliveries.sort((one, other) => placeOf(one) - placeOf(other));
    this.publish();
  }

  rewrite(deliveryId: string, changes: Pick<QueueDelivery, 'text' | 'attachments'>): void {
    // Only the given fields change: id, position and any hold stay as they are.
    Object.assign(this.#find(deliveryId), changes);
    this.publish();
  }

  /** The message that has waited longest. */
  get oldest(): QueueDelivery {
    // Unlike `first`, this also gives a message that is being edited, and throws if none waits.
    return existing(this.#waiting()[0], 'No message waits for the agent.');
  }

  hold(deliveryId: string, editId: string): void {
    const delivery = this.#find(deliveryId);
    // With no hold yet the id is compared with itself and passes. The same edit may begin again;
    // another one is refused.
    if ((this.#edits.get(deliveryId) ?? editId) !== editId) throw notEditable();
    this.#edits.set(deliveryId, editId);
    delivery.editing = true;
    this.publish();
  }

  /** Throws unless this very edit holds the delivery. */
  held(deliveryId: string, editId: string): QueueDelivery {
    if (this.#edits.get(deliveryId) !== editId) throw notEditable();
    // The hold alone isn't enough: this throws if the delivery is no longer queued.
    return this.#find(deliveryId);
  }

  release(deliveryId: string): void {
    this.#edits.delete(deliveryId);
    // The flag is deleted rather than set to false, so the delivery looks as it did before the
    // edit.
    delete this.#find(deliveryId).editing;
    this.publish();
  }

  #waiting(): QueueDelivery[] {
    // Keeps the order of the list, which is the order in which messages are taken up.
    return this.#deliveries.filter(({ status }) => status === 'queued');
  }

  #find(deliveryId: string): QueueDelivery {
    const delivery = this.#waiting().find(({ id }) => id === deliveryId);
    if (!delivery) throw notEditable();
    return delivery;
  }

  #count(): void {
    // Cleared for all first, so that a delivery that has started or failed loses its old number.
    // Then a running one followed by two queued ones gives null, 1, 2.
    for (const delivery of this.#deliveries) delivery.position = null;
    for (const [index, delivery] of this.#waiting().entries()) delivery.position = index + 1;
  }

  publish(): void {
    // Before `onChange`, so that whoever takes a snapshot there sees the new positions.
    this.#count();
    this.onChange();
  }
}

/**
 * One answer for both cases: the delivery isn't queued any more, or another edit holds it.
 */
function notEditable(): Refusal {
  return new Refusal(409, 'The message is no longer waiting.');
}
