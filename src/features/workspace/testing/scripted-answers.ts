type Request = {
  answer: () => unknown;
  /** What the server has answered; null while it has not taken the request up. */
  answered: { value: unknown } | null;
  resolve(value: unknown): void;
  reject(error: Error): void;
};

/** For tests: requests to a server that take as long as the test wants. */
export class ScriptedAnswers {
  isOnline = true;
  #requests: Request[] = [];

  get isIdle(): boolean {
    return this.#requests.length === 0;
  }

  /** The function runs when the server takes the request up. */
  request<Value>(answer: () => Value): Promise<Value> {
    return new Promise((resolve, reject) => {
      if (!this.isOnline) reject(new Error('offline'));
      else {
        const settle = (value: unknown) => resolve(value as Value);
        this.#requests.push({ answer, answered: null, resolve: settle, reject });
      }
    });
  }

  /** The server takes up the request that has waited longest. */
  serve(): void {
    const request = this.#requests.find(({ answered }) => answered === null);
    if (request) request.answered = { value: structuredClone(request.answer()) };
  }

  /** An answer arrives: the last one may overtake the others. */
  receive(which: 'first' | 'last' = 'first'): void {
    const served = this.#requests.filter(({ answered }) => answered !== null);
    const request = served.at(which === 'first' ? 0 : -1);
    if (!request?.answered) return;
    this.#requests = this.#requests.filter((other) => other !== request);
    request.resolve(request.answered.value);
  }

  fail(): void {
    this.#requests.shift()?.reject(new Error('The host is busy.'));
  }

  disconnect(): void {
    this.isOnline = false;
    for (const { reject } of this.#requests.splice(0)) reject(new Error('disconnected'));
  }
}

/** Long enough for whatever follows at once from what has settled. */
export async function pause(): Promise<void> {
  for (let tick = 0; tick < 30; tick += 1) await null;
}
