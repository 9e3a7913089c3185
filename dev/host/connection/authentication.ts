/*
 * Checks that a phone holds the private key its ticket belongs to, and proves the host's own key
 * in return. An auth-init frame is checked against ticket, session and signature and answered with
 * auth-ready; an auth-complete frame must then repeat both nonces to get auth-confirmed. The nonce
 * pair is the only state kept between the two steps. Each side signs a transcript built from both
 * certificate fingerprints, which ties the proof to one connection.
 */
import { createPublicKey, randomBytes, verify } from 'node:crypto';
import { teamProtocolV2AuthenticationTranscript } from '#/contracts/team-protocol/frames/authentication-statement';
import {
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2AuthFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import type { RegisteredHost } from '../../host-registry';
import type { RemoteSessions } from '../../remote-sessions';

export type ChannelBinding = { clientFingerprint: string; hostFingerprint: string };

type InitFrame = Extract<TeamProtocolV2AuthFrame, { type: 'auth-init' }>;

/** The SHA-256 fingerprint of the DTLS certificate, in upper case. */
export function fingerprintOf(description: { sdp: string } | null): string {
  // The first matching line of the SDP counts; `a=fingerprint:sha-256 ab:cd` gives `AB:CD`.
  const line = /^a=fingerprint:sha-256\s+(.+)$/im.exec(description?.sdp ?? '');
  if (!line?.[1]) throw new Error('The session description names no certificate.');
  return line[1].trim().toUpperCase();
}

/** The host's side of the handshake: each side proves its key for this very connection. */
export class Authentication {
  #nonces: { clientNonce: string; hostNonce: string } | null = null;

  constructor(
    private readonly host: RegisteredHost,
    private readonly sessions: RemoteSessions,
    /** The session that the signal server announced the phone with. */
    private readonly sessionId: string,
  ) {}

  /** The answer to a frame of the phone. Throws when the phone is not who it says. */
  async answer(
    frame: TeamProtocolV2AuthFrame,
    binding: ChannelBinding,
  ): Promise<TeamProtocolV2AuthFrame> {
    if (frame.type === 'auth-init') return this.#prove(frame, binding);
    // Before an accepted auth-init both are undefined, which no nonce in a frame equals, so a
    // completion that comes first is refused.
    const { clientNonce, hostNonce } = this.#nonces ?? {};
    if (
      frame.type !== 'auth-complete' ||
      frame.clientNonce !== clientNonce ||
      frame.hostNonce !== hostNonce
    ) {
      throw new Error('The phone did not complete the authentication.');
    }
    return { ...frame, type: 'auth-confirmed' };
  }

  async #prove(frame: InitFrame, binding: ChannelBinding): Promise<TeamProtocolV2AuthFrame> {
    const { ticket, clientPublicKey, clientNonce } = frame;
    const { hostId } = this.host;
    const { sessionId } = this;
    const known = await this.sessions.readTicket(ticket);
    // An unknown ticket already fails this first comparison, so the lines after it can read
    // `known` unguarded.
    if (
      known?.session.sessionId !== sessionId ||
      known.session.hostId !== hostId ||
      known.clientPublicKey !== clientPublicKey
    ) {
      throw new Error('The ticket is not for this connection.');
    }
    const parts = { hostId, sessionId, ticket, clientPublicKey, clientNonce, ...binding };
    const statement = Buffer.from(teamProtocolV2AuthenticationTranscript(parts));
    const signature = Buffer.from(frame.signature, 'base64url');
    // The algorithm is null because the key's own type decides it, as with Ed25519.
    if (!verify(null, statement, createPublicKey(clientPublicKey), signature)) {
      throw new Error('The phone did not prove its key.');
    }

    const hostNonce = randomBytes(32).toString('base64url');
    // Kept only once ticket and signature have passed. A second auth-init replaces the pair, and
    // the earlier auth-ready can then no longer be completed.
    this.#nonces = { clientNonce, hostNonce };
    return {
      version: TEAM_PROTOCOL_V2,
      type: 'auth-ready',
      clientNonce,
      hostNonce,
      signature: this.host.shownIdentity.sign(
        teamProtocolV2AuthenticationTranscript({ ...parts, hostNonce }),
      ),
    };
  }
}
