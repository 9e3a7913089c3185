import { WebSocket } from 'ws';
import type { RegisteredHost } from '../host-registry';
import type { HostToSignalMessage, SignalToHostMessage } from './host-messages';

const RETRY_MS = 200;

export type HostLink = {
  /** Dropped while the signal server is away, as a lost packet would be. */
  send(message: HostToSignalMessage): void;
  close(): void;
};

/**
 * A host's way to its signal server: it introduces the host, comes back after every cut, and follows
 * the host when it is moved to another server. Everything after the welcome goes to `onMessage`.
 */
export function linkHostToSignal(
  host: RegisteredHost,
  onMessage: (message: SignalToHostMessage) => void,
): HostLink {
  let socket: WebSocket;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let closed = false;

  const send = (message: HostToSignalMessage) => {
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(message));
  };
  const open = () => {
    socket = new WebSocket(new URL('/host', host.signalUrl));
    socket.on('message', (data) => {
      const message: SignalToHostMessage = JSON.parse(String(data));
      if (message.type === 'challenge') {
        const signature = host.identity.sign(message.nonce);
        send({ type: 'hello', version: 1, peer: 'host', hostId: host.hostId, signature });
      } else if (message.type !== 'welcome') {
        onMessage(message);
      }
    });
    // A failed socket also closes, and the close opens the next one.
    socket.on('error', () => {});
    socket.on('close', () => {
      if (!closed) retry = setTimeout(open, RETRY_MS);
    });
  };
  open();

  return {
    send,
    close() {
      closed = true;
      clearTimeout(retry);
      socket.terminate();
    },
  };
}
