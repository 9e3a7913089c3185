import { createListenerSet } from '#/base/listener-set';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import { afterArrival } from './outbox-messages';
import type { OutboxMessage, OutboxSnapshot, OutboxUpload } from './outbox-types';

const EMPTY: OutboxSnapshot = {
  messages: [],
  uploads: new Map(),
  storing: new Set(),
  online: new Set(),
  editing: new Set(),
  storageFailed: false,
};

/** Gives the set itself when it has none of the ids. */
function withoutIds(set: ReadonlySet<string>, ids: Iterable<string>): ReadonlySet<string> {
  const rest = new Set(set);
  for (const id of ids) rest.delete(id);
  return rest.size === set.size ? set : rest;
}

/** The outbox as screens see it. Whatever changes is replaced, never changed in place. */
export class OutboxState {
  /** What earlier runs of the app have left is here too. Before, nothing may be saved or sent. */
  isComplete = false;
  #snapshot = EMPTY;
  readonly #listeners = createListenerSet<void>();

  readonly subscribe = (listener: () => void): (() => void) => this.#listeners.add(listener);
  readonly snapshot = (): OutboxSnapshot => this.#snapshot;

  publish(changes: Partial<OutboxSnapshot>): void {
    this.#snapshot = { ...this.#snapshot, ...changes };
    this.#listeners.tell();
  }

  find(id: string): OutboxMessage | undefined {
    return this.#snapshot.messages.find(({ clientMessageId }) => clientMessageId === id);
  }

  /** Gives the message as it is now; nothing when it is gone. */
  update(id: string, changes: Partial<OutboxMessage>): OutboxMessage | undefined {
    const message = this.find(id);
    const next = message && { ...message, ...changes };
    this.publish({
      messages: this.#snapshot.messages.map((other) => (next && other === message ? next : other)),
    });
    return next;
  }

  /** The server has it. */
  noteArrival(id: string): void {
    const arrived = this.find(id);
    if (!arrived) return;
    const { messages } = this.#snapshot;
    this.publish({
      messages: messages.map((one) => (one === arrived ? one : afterArrival(one, arrived))),
    });
  }

  remove(ids: readonly string[]): void {
    const { messages, editing } = this.#snapshot;
    this.publish({
      messages: messages.filter(({ clientMessageId }) => !ids.includes(clientMessageId)),
      editing: withoutIds(editing, ids),
    });
  }

  startEditing(id: string): void {
    this.publish({ editing: new Set(this.#snapshot.editing).add(id) });
  }

  stopEditing(ids: Iterable<string>): void {
    const editing = withoutIds(this.#snapshot.editing, ids);
    if (editing !== this.#snapshot.editing) this.publish({ editing });
  }

  setUpload(id: string, upload: OutboxUpload): void {
    this.publish({ uploads: withEntry(this.#snapshot.uploads, id, upload) });
  }

  patchUpload(id: string, changes: Partial<OutboxUpload>): void {
    const upload = this.#snapshot.uploads.get(id);
    if (upload) this.setUpload(id, { ...upload, ...changes });
  }

  /** The request that makes the server store the message is leaving. */
  startStoring(id: string): void {
    this.publish({ storing: new Set(this.#snapshot.storing).add(id) });
  }

  finishUpload(id: string): void {
    const { uploads, storing } = this.#snapshot;
    if (!uploads.has(id) && !storing.has(id)) return;
    this.publish({ uploads: withoutEntries(uploads, [id]), storing: withoutIds(storing, [id]) });
  }
}
