import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { SIGNAL_MESSAGE_BYTES_LIMIT } from '#/contracts/signal-protocol/signal-messages';

/** One socket of the signal server, to a phone or to a host. */
export type SignalSocket = {
  send(message: object): void;
  close(code?: number): void;
};

export type SocketHandlers = { message(text: string): void; closed(): void };

export type SignalListener = {
  url: string;
  /** Drops every socket and takes no new one until it is mended. */
  cut(): void;
  /** Keeps the sockets open, but lets nothing through until it is mended. */
  stall(): void;
  mend(): void;
  close(): Promise<void>;
};

export type SignalParty = {
  /** Told the path that the socket asked for, and the address where it came in. */
  accept(socket: SignalSocket, path: string, url: string): SocketHandlers;
};

/** On loopback only; port 0 takes a free one. */
export async function listenForSignals(port: number, party: SignalParty): Promise<SignalListener> {
  let state: 'open' | 'cut' | 'stalled' = 'open';
  let held: (() => void)[] = [];
  const server = new WebSocketServer({
    port,
    host: '127.0.0.1',
    maxPayload: SIGNAL_MESSAGE_BYTES_LIMIT,
    verifyClient: () => state !== 'cut',
  });
  await new Promise<void>((resolve, reject) => {
    server.once('listening', resolve);
    server.once('error', reject);
  });
  const url = `ws://127.0.0.1:${(server.address() as AddressInfo).port}/`;

  const letThrough = (step: () => void) => {
    if (state === 'stalled') held.push(step);
    else step();
  };
  server.on('connection', (socket: WebSocket, request) => {
    const handlers = party.accept(
      {
        send: (message) => letThrough(() => socket.send(JSON.stringify(message))),
        close: (code) => letThrough(() => socket.close(code)),
      },
      request.url ?? '/',
      url,
    );
    socket.on('message', (data, isBinary) => {
      if (!isBinary) letThrough(() => handlers.message(String(data)));
    });
    // The close that follows a failure is what counts.
    socket.on('error', () => {});
    socket.on('close', () => handlers.closed());
  });

  const dropAll = () => {
    for (const socket of server.clients) socket.terminate();
  };
  return {
    url,
    cut() {
      state = 'cut';
      held = [];
      dropAll();
    },
    stall() {
      state = 'stalled';
    },
    mend() {
      state = 'open';
      for (const step of held.splice(0)) step();
    },
    close() {
      dropAll();
      return new Promise((resolve) => server.close(() => resolve()));
    },
  };
}
