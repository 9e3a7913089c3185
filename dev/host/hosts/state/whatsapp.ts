import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import { Messaging } from './messaging';

/** A person or a group that may write to the agents. */
export type Sender = { id: string; kind: string; name: string };

const NUMBER = '+49 40 555 0162';

/** The phone number under which agents can be reached. */
export class WhatsApp {
  ownNumber: unknown = null;
  #link = 'none';
  readonly #senders = new Map<string, Sender>();

  constructor(private readonly host: HostState) {}

  startLink(): { state: string } {
    this.#link = 'waiting';
    return { state: this.#link };
  }

  /** The code is shown once; by the next look somebody has scanned it. */
  readLink(): { state: string } {
    const state = this.#link;
    if (state === 'waiting') {
      this.#link = 'linked';
      const place = { workspaceId: NUMBER, workspaceName: NUMBER };
      this.host.of(Messaging).add({ platform: 'whatsapp', ...place });
    }
    return { state };
  }

  cancelLink(): void {
    this.#link = 'none';
  }

  addSender(sender: Sender | undefined): void {
    if (!sender?.id) throw new Refusal(400, 'Choose a person or a group.');
    this.#senders.set(sender.id, sender);
  }

  removeSender(senderId: string): void {
    if (!this.#senders.delete(senderId)) throw new Refusal(404, 'Nobody of this name may write.');
  }
}
