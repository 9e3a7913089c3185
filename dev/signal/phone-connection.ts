import { randomBytes } from 'node:crypto';
import {
  type SignalServerMessage,
  SIGNAL_PROTOCOL_VERSION as version,
} from '#/contracts/signal-protocol/signal-messages';
import { sourceText } from '#/source-texts/source-text';
import type { RemoteTicket } from '../remote-sessions';
import { issueIceServers } from './ice-servers';
import type { SignalSocket } from './signal-socket';

/** WebSocket close codes. Phones read the second as a rate limit. */
const NORMAL = 1000;
const POLICY_VIOLATION = 1008;

const ERROR_TEXTS = {
  authentication_required: 'The ticket is invalid or has expired.',
  invalid_message: 'The message is not part of the protocol.',
  host_unavailable: 'The host is offline.',
  host_busy: 'The host has no room for another connection.',
  permission_denied: 'The connection belongs to someone else.',
  rate_limited: 'Too many messages.',
  /** The only one that phones show, and only if they know the text. */
  session_revoked: sourceText('error.remote.sessionEnded'),
  protocol_error: 'The connection can’t go on.',
};
export type SignalErrorCode = keyof typeof ERROR_TEXTS;

export const randomToken = () => randomBytes(24).toString('base64url');

export function refuse(socket: SignalSocket, code: SignalErrorCode): void {
  socket.send({ type: 'error', version, code, message: ERROR_TEXTS[code] });
  socket.close(code === 'rate_limited' ? POLICY_VIOLATION : NORMAL);
}

/** A phone's connection to a host. It outlives its sockets. */
export class PhoneConnection {
  readonly connectionId = randomToken();
  readonly resumeToken = randomToken();
  socket: SignalSocket | null = null;
  /** Address of the signal server that the socket came to. */
  url = '';
  /** Whether the host has been told of it. */
  announced = false;

  constructor(readonly ticket: RemoteTicket) {}

  send(message: SignalServerMessage): void {
    this.socket?.send(message);
  }

  sendReady(): void {
    this.#sendIceServers(this.connectionId);
  }

  renewIceServers(): void {
    this.#sendIceServers(null);
  }

  sendHostWaiting(): void {
    this.send({ type: 'host-waiting', version, resumeToken: this.resumeToken });
  }

  #sendIceServers(connectionId: string | null): void {
    const iceServers = issueIceServers(this.ticket.session.userId);
    this.send({ type: 'ready', version, connectionId, resumeToken: this.resumeToken, iceServers });
  }
}
