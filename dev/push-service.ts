/** What a host hands over for one phone. The service can't read it. */
export type PushMessage = {
  /** By this the phone finds the key that opens the rest. */
  tag: string;
  sealed: string;
};

/** Takes messages from hosts to phones, also to those whose app has ended: that of both phone systems. */
export class PushService {
  /** Each message arrives twice, as it may after an acknowledgement that got lost. */
  doublesMessages = false;
  #isDown = false;
  readonly #phones = new Map<string, (message: PushMessage) => void>();
  readonly #held: (() => void)[] = [];

  /** While the service is down, messages wait for it. */
  set isDown(isDown: boolean) {
    this.#isDown = isDown;
    if (!isDown) for (const deliver of this.#held.splice(0)) deliver();
  }

  /** The phone has this token from now on, until it calls the function that it gets. */
  connect(token: string, receive: (message: PushMessage) => void): () => void {
    this.#phones.set(token, receive);
    return () => this.#phones.delete(token);
  }

  /** A token that no phone has any more leads nowhere. */
  send(token: string, message: PushMessage): void {
    const deliver = () => this.#phones.get(token)?.(message);
    for (let times = this.doublesMessages ? 2 : 1; times > 0; times -= 1) {
      if (this.#isDown) this.#held.push(deliver);
      else deliver();
    }
  }
}
