/*
 * Carries out Expo's `fetch` over the phone's network. `NativeRequest.start` sends the request and
 * hands the answer to its `NativeResponse`, which keeps the body's pieces until they are taken, or
 * emits them as events while streaming. The response's state decides which of the two happens, and
 * `until` lets other methods wait for a state.
 */
import type { PlayModule } from '../native-side';

type State = 'started' | 'received' | 'streaming' | 'canceled' | 'completed' | 'failed';
type RequestInit = {
  method: string;
  headers: [string, string][];
  credentials: string;
  redirect: RequestRedirect;
};

/** The request and response through which Expo's `fetch` reaches the net. */
export const expoFetch: PlayModule = ({ system, network, emit }) => {
  class NativeResponse {
    _rawHeaders: [string, string][] = [];
    status = -1;
    statusText = '';
    url = '';
    redirected = false;
    bodyUsed = false;
    error: Error | null = null;
    #state: State = 'started';
    #received: Uint8Array[] = [];
    readonly #waiting = new Set<() => void>();

    get state(): State {
      return this.#state;
    }

    set state(state: State) {
      this.#state = state;
      // Goes over a copy, since a `look` that finds its state removes itself from the set.
      for (const look of [...this.#waiting]) look();
    }

    until(...states: State[]): Promise<State> {
      return new Promise((resolve) => {
        const look = () => {
          if (!states.includes(this.#state)) return;
          this.#waiting.delete(look);
          resolve(this.#state);
        };
        this.#waiting.add(look);
        // Looks once right away, as the state may have been reached before anyone waited.
        look();
      });
    }

    #take(): Uint8Array {
      const bytes = Buffer.concat(this.#received);
      this.#received = [];
      this.bodyUsed = true;
      // The copy has a buffer of its own. A Node `Buffer` can be a slice of a larger shared one,
      // and `arrayBuffer` hands out the whole `buffer`.
      return new Uint8Array(bytes);
    }

    /**
     * A body that is already complete is returned whole, without events. One still under way first
     * emits what has gathered, and `receive` emits the rest piece by piece.
     */
    startStreaming(): Uint8Array | null {
      if (this.#state === 'completed') return this.#take();
      if (this.#state !== 'received') return null;
      this.#state = 'streaming';
      emit(this, 'didReceiveResponseData', this.#take());
      return null;
    }

    cancelStreaming(): void {
      if (this.#state === 'streaming') this.state = 'canceled';
    }

    async arrayBuffer(): Promise<ArrayBuffer> {
      await this.until('completed');
      return this.#take().buffer as ArrayBuffer;
    }

    async text(): Promise<string> {
      await this.until('completed');
      return new TextDecoder().decode(this.#take());
    }

    fail(error: Error): void {
      this.error = error;
      // Has to come before the state changes, because only a body that is being streamed reports
      // its failure by event.
      if (this.#state === 'streaming') emit(this, 'didFailWithError', error.message);
      this.state = 'failed';
    }

    /**
     * Sets status, headers and address before the state: `start` resolves on `received`, and the
     * app may read them from then on.
     */
    async receive(response: Response): Promise<void> {
      this._rawHeaders = [...response.headers];
      this.status = response.status;
      this.statusText = response.statusText;
      this.url = response.url;
      this.redirected = response.redirected;
      this.state = 'received';
      try {
        for await (const bytes of response.body ?? []) {
          // Pieces are kept until streaming starts and emitted afterwards. Any other state, such
          // as `canceled`, ends the reading.
          if (this.#state === 'received') this.#received.push(bytes);
          else if (this.#state === 'streaming') emit(this, 'didReceiveResponseData', bytes);
          else break;
        }
      } catch (error) {
        this.fail(error as Error);
        // Android then ends the body as if it were whole.
        if (system === 'ios') return;
      }
      if (this.#state === 'streaming') emit(this, 'didComplete');
      this.state = 'completed';
      emit(this, 'readyForJSFinalization');
    }
  }

  class NativeRequest {
    readonly #response: NativeResponse;
    readonly #abort = new AbortController();

    constructor(response: NativeResponse) {
      this.#response = response;
    }

    async start(url: string, init: RequestInit, body: Uint8Array | null): Promise<void> {
      const goOffline = () => {
        if (!network.isConnected) this.#abort.abort(new Error('The connection was lost.'));
      };
      const stopListening = network.onChange(goOffline);
      // Checks at once too, so a request that starts without a connection is aborted as well.
      goOffline();
      const { method, redirect, headers } = init;
      const response = this.#response;
      network
        .fetch(url, {
          method,
          redirect,
          headers: headers.map(([name, value]) => [name, value] as [string, string]),
          body: body && Uint8Array.from(body),
          signal: this.#abort.signal,
        })
        .then((answer) => response.receive(answer))
        .catch((error) => {
          response.fail(new Error(`The request failed: ${error.message}`));
          emit(response, 'readyForJSFinalization');
        })
        .finally(stopListening);
      // Waits for the head of the answer only; the body may still be arriving when this resolves.
      if ((await response.until('received', 'failed')) === 'failed') throw response.error;
    }

    cancel(): void {
      // Failing first takes the response out of `streaming`, so the error that the abort causes in
      // `receive` emits no second `didFailWithError`.
      this.#response.fail(new Error('The request was canceled'));
      this.#abort.abort();
    }
  }

  return { NativeResponse, NativeRequest };
};
