import { createPublicKey, randomBytes, verify } from 'node:crypto';
import { SIGNAL_PROTOCOL_VERSION as version } from '#/contracts/signal-protocol/signal-messages';
import type { RegisteredHost } from '../host-registry';
import type { HostToSignalMessage, SignalToHostMessage } from './host-messages';
import type { PhoneConnection } from './phone-connection';
import type { SignalSocket } from './signal-socket';

/** A host that is connected to the signal server at `url`. */
export class HostSeat {
  constructor(
    readonly host: RegisteredHost,
    readonly socket: SignalSocket,
    readonly url: string,
  ) {}

  send(message: SignalToHostMessage): void {
    this.socket.send(message);
  }

  /** The host first, so that it knows the phone when the phone's offer comes. */
  introduce(phone: PhoneConnection): void {
    const { sessionId, userId, membershipId, expiresAt } = phone.ticket.session;
    const member = this.host.members.find((one) => one.membershipId === membershipId);
    this.send({
      type: 'peer-ready',
      version,
      connectionId: phone.connectionId,
      sessionId,
      userId,
      membershipId,
      role: member?.role ?? 'member',
      sessionExpiresAt: expiresAt,
      resumed: phone.announced,
    });
    phone.announced = true;
    phone.sendReady();
  }

  relay(phone: PhoneConnection, message: Exclude<HostToSignalMessage, { type: 'hello' }>): void {
    phone.send(
      message.type === 'answer' && this.host.showsSecondFingerprint
        ? { ...message, sdp: withSecondFingerprint(message.sdp) }
        : message,
    );
  }
}

export function isSignedBy(host: RegisteredHost, nonce: string, signature: string): boolean {
  const key = createPublicKey(host.identity.publicKey);
  return verify(null, Buffer.from(nonce), key, Buffer.from(signature, 'base64url'));
}

/**
 * As a signal server would that tries to put itself between phone and host. The encryption trusts the
 * last line, which is genuine: only a phone that compares them all notices.
 */
function withSecondFingerprint(sdp: string): string {
  const other = Array.from(randomBytes(32), (byte) => byte.toString(16).padStart(2, '0'));
  const foreign = `a=fingerprint:sha-256 ${other.join(':').toUpperCase()}`;
  return sdp.replace(/^a=fingerprint:.*$/m, (line) => [line, foreign, line].join('\r\n'));
}
