import * as Effect from 'effect/Effect';
import { teamProtocolV2AuthenticationTranscript } from '#/contracts/team-protocol/frames/authentication-statement';
import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2AuthFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { base64UrlToBytes, bytesToBase64Url } from '#/contracts/values/base64';
import { signEd25519, verifyEd25519Pem } from '../ed25519';
import { attempt, peerFailure, RemotePeerError, toRemotePeerError } from '../remote-peer-error';
import type {
  PeerChannelBinding,
  PeerConnectionRecord,
  PeerServices,
  PeerTraffic,
} from '../remote-peer-types';
import type { PeerEvents } from './peer-events';

export type ChannelAuthentication = {
  /** Once all channels are open: proves the phone's key to the host. */
  beginAuthentication(peer: PeerConnectionRecord): Effect.Effect<void, RemotePeerError>;
  /** Takes the host's proof, then its confirmation. A failure ends the connection. */
  handleAuthenticationFrameEffect(
    peer: PeerConnectionRecord,
    frame: TeamProtocolV2AuthFrame,
  ): Effect.Effect<void, RemotePeerError>;
};

type Needs = Pick<PeerServices, 'ed25519' | 'io' | 'diagnose' | 'isCurrent' | 'settleConnected'> &
  Pick<PeerTraffic, 'sendPayload'> &
  Pick<PeerEvents, 'sendEventAckEffect'>;

type ProofFrame = Extract<TeamProtocolV2AuthFrame, { type: 'auth-ready' }>;
type ConfirmationFrame = Extract<TeamProtocolV2AuthFrame, { type: 'auth-confirmed' }>;

const utf8 = new TextEncoder();

/**
 * The certificate that a session description names. DTLS trusts one of several lines, and not always
 * the first: unless all of them say the same, there is no telling whom the channel would trust. Some
 * stacks forgive spaces before the name, so every line that holds it counts.
 */
export function dtlsFingerprint(sdp = ''): string | null {
  const lines = sdp.match(/^.*fingerprint.*$/gim) ?? [];
  const values = lines.map((line) =>
    /^a=fingerprint:sha-256[ \t]+(.+)$/i.exec(line)?.[1]?.trim().toUpperCase(),
  );
  return new Set(values).size === 1 ? (values[0] ?? null) : null;
}

/** What is signed: it ties the keys to this very session, ticket and pair of certificates. */
function statementBytes(
  peer: PeerConnectionRecord,
  binding: PeerChannelBinding,
  hostNonce?: string,
): Uint8Array {
  const { hostId, sessionId, clientPublicKey, clientNonce } = peer;
  return utf8.encode(
    teamProtocolV2AuthenticationTranscript({
      hostId,
      sessionId,
      clientPublicKey,
      clientNonce,
      ...binding,
      ...(hostNonce !== undefined && { hostNonce }),
    }),
  );
}

export function createChannelAuthentication(needs: Needs): ChannelAuthentication {
  const send = (peer: PeerConnectionRecord, frame: TeamProtocolV2AuthFrame) =>
    Effect.flatMap(
      attempt(() => encodeTeamProtocolV2Frame(frame)),
      (text) => needs.sendPayload(peer, 'rpc', text),
    );

  const takeProof = (peer: PeerConnectionRecord, frame: ProofFrame) =>
    Effect.gen(function* () {
      const { binding, clientNonce } = peer;
      if (binding === null || frame.clientNonce !== clientNonce) {
        return yield* new RemotePeerError({ message: 'Host authentication did not match.' });
      }
      const signature = yield* attempt(() => base64UrlToBytes(frame.signature));
      const statement = statementBytes(peer, binding, frame.hostNonce);
      const isVerified = yield* verifyEd25519Pem(
        signature,
        statement,
        peer.hostPublicKey,
        needs.ed25519,
      );
      if (!needs.isCurrent(peer)) return;
      if (!isVerified) return yield* peerFailure('error.remote.desktopIdentityNotVerified');
      peer.hostNonce = frame.hostNonce;
      yield* send(peer, {
        version: TEAM_PROTOCOL_V2,
        type: 'auth-complete',
        clientNonce,
        hostNonce: frame.hostNonce,
      });
    });

  const takeConfirmation = (peer: PeerConnectionRecord, frame: ConfirmationFrame) =>
    Effect.gen(function* () {
      // Without a verified proof there is no host nonce that could match.
      if (frame.clientNonce !== peer.clientNonce || frame.hostNonce !== peer.hostNonce) {
        return yield* invalidConfirmation();
      }
      peer.authenticated = true;
      needs.diagnose(peer, 'authenticated');
      needs.settleConnected(peer);
      yield* needs.sendEventAckEffect(peer);
      yield* needs.io.connectionUpdate({ hostId: peer.hostId, state: 'online', message: null });
    });

  return {
    beginAuthentication: (peer) =>
      Effect.gen(function* () {
        needs.diagnose(peer, 'channels-open');
        const { hostFingerprint, ticket, clientPublicKey, clientNonce, identity } = peer;
        const clientFingerprint = dtlsFingerprint(peer.connection?.localDescription?.sdp);
        if (clientFingerprint === null || hostFingerprint === null) return yield* noBinding();
        const binding = { ticket, clientFingerprint, hostFingerprint };
        peer.binding = binding;
        const signature = yield* signEd25519(
          statementBytes(peer, binding),
          identity.secretKey,
          needs.ed25519,
        );
        yield* send(peer, {
          version: TEAM_PROTOCOL_V2,
          type: 'auth-init',
          ticket,
          clientPublicKey,
          clientNonce,
          signature: bytesToBase64Url(signature),
        });
      }).pipe(Effect.mapError((error) => toRemotePeerError(error))),

    handleAuthenticationFrameEffect: (peer, frame) => {
      if (frame.type === 'auth-ready') {
        return Effect.mapError(takeProof(peer, frame), (error) => toRemotePeerError(error));
      }
      return frame.type === 'auth-confirmed'
        ? takeConfirmation(peer, frame)
        : Effect.fail(invalidConfirmation());
    },
  };
}

/** Without one certificate for sure on either side, there is nothing that a key could vouch for. */
export function noBinding(): RemotePeerError {
  return new RemotePeerError({ message: 'The WebRTC channel binding is unavailable.' });
}

function invalidConfirmation(): RemotePeerError {
  return new RemotePeerError({
    message: 'The desktop returned an invalid authentication confirmation.',
  });
}
