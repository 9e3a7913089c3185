/*
 * Builds the WebRTC connection of a peer, offers it to the host and turns its events into
 * recovery, failure or an online report. Starting stores the connection in the peer record, binds
 * the channels and sends the offer; the host's answer and candidates are then applied to that
 * stored connection. State changes arm or stop the record's timers. Events of a connection that
 * the record no longer holds do not change its state.
 */
import * as Effect from 'effect/Effect';
import type { SignalServerMessage } from '#/contracts/signal-protocol/signal-messages';
import { TEAM_PROTOCOL_V2_CHANNELS } from '#/contracts/team-protocol/frames/protocol-frames';
import { callInBackground } from '../background-call';
import type { PeerConnection } from '../device/peer-platform';
import type { PeerLifecycle } from '../peer-lifecycle';
import { canRecoverPeer, isPeerOnline } from '../peer-record';
import { peerFailure, type RemotePeerError } from '../remote-peer-error';
import {
  PEER_CHANNEL_KINDS,
  type PeerChannelKind,
  type PeerConnectionRecord,
  type PeerServices,
  type PeerState,
  type PeerTraffic,
} from '../remote-peer-types';
import { dtlsFingerprint, noBinding } from '../traffic/channel-authentication';
import { connectionStep, restartIce, sendOffer } from './ice-offer';
import { ICE_RECOVERY_DELAY_MS, type IceRecovery, iceFailure } from './ice-recovery';
import { selectedRoute } from './path-diagnostics';
import { canSignal, sendSignal } from './signal-socket';
import type { TurnRefresh } from './turn-refresh';

/**
 * An incoming channel is recognised by its label alone, so host and phone need the very same
 * texts.
 */
const PEER_CHANNEL_LABELS: Readonly<Record<PeerChannelKind, string>> = {
  ...TEAM_PROTOCOL_V2_CHANNELS,
  desktop: 'vosel-bot.remote-desktop.signal.v1',
};

type RemoteCandidate = Extract<SignalServerMessage, { type: 'ice-candidate' }>;

export type PeerConnections = {
  /** Creates the WebRTC connection and its channels, and offers it to the host. */
  startConnection(peer: PeerConnectionRecord): Effect.Effect<void, RemotePeerError>;
  /**
   * Fails when the certificate fingerprint is missing or differs from that of an earlier answer.
   */
  takeAnswer(peer: PeerConnectionRecord, sdp: string): Effect.Effect<void, RemotePeerError>;
  addCandidate(
    peer: PeerConnectionRecord,
    candidate: RemoteCandidate,
  ): Effect.Effect<void, RemotePeerError>;
};

type Needs = Pick<
  PeerServices,
  'platform' | 'callbacks' | 'diagnose' | 'settleConnected' | 'runInBackground'
> &
  Pick<PeerLifecycle, 'isCurrent' | 'failPeer'> &
  Pick<IceRecovery, 'startIceRecovery' | 'armGraceTimer'> &
  Pick<TurnRefresh, 'resumeTurnRefresh'> &
  Pick<PeerTraffic, 'bindChannel'> & { state: Pick<PeerState, 'active'> };

export function createPeerConnections(needs: Needs): PeerConnections {
  const { state, platform, callbacks, diagnose, isCurrent, failPeer, runInBackground } = needs;

  function listen(peer: PeerConnectionRecord, connection: PeerConnection): void {
    connection.onicecandidate = ({ candidate }) => {
      // A candidate without a signal is dropped: the next restart gathers anew.
      if (!candidate?.candidate || peer.connectionId === null || !canSignal(peer)) return;
      sendSignal(peer, {
        type: 'ice-candidate',
        version: 1,
        connectionId: peer.connectionId,
        channel: 'team',
        candidate: candidate.candidate,
        sdpMid: candidate.sdpMid,
        sdpMLineIndex: candidate.sdpMLineIndex,
      });
    };
    connection.ondatachannel = ({ channel }) => {
      const kind = PEER_CHANNEL_KINDS.find((name) => PEER_CHANNEL_LABELS[name] === channel.label);
      // A channel with an unknown label is left unbound, as is one that arrives for a peer that is
      // no longer current.
      if (kind !== undefined && isCurrent(peer)) needs.bindChannel(peer, kind, channel);
    };
    connection.onconnectionstatechange = () => {
      // A connection that was replaced may still report its end; without the second check, that
      // would fail the new one.
      if (isCurrent(peer) && peer.connection === connection) stateChanged(peer, connection);
    };
  }

  const reportRoute = (peer: PeerConnectionRecord, connection: PeerConnection) =>
    Effect.map(selectedRoute(connection), (route) => {
      // Reading the statistics takes up to 5 seconds, in which the peer may have been replaced.
      if (route !== null && isCurrent(peer)) diagnose(peer, 'route', route);
    });

  function stateChanged(peer: PeerConnectionRecord, connection: PeerConnection): void {
    const { connectionState } = connection;
    diagnose(peer, 'peer-state', connectionState);
    if (connectionState === 'connected') runInBackground(reportRoute(peer, connection));

    // This has to come first: for a peer that can recover, "failed" must start a restart and not
    // reach the branch that ends the peer. A failed path is restarted after 0 ms, others get 2000
    // ms to come back by themselves.
    if (canRecoverPeer(peer)) {
      needs.startIceRecovery(peer, connectionState === 'failed' ? 0 : ICE_RECOVERY_DELAY_MS);
    } else if (connectionState === 'disconnected') {
      // No restart here, only the limit: the peer fails unless it is online again within 15
      // seconds.
      needs.armGraceTimer(peer);
    } else if (connectionState === 'connected') {
      // Both timers belong to the lost path. Left running, they would restart or renew something
      // for a path that is whole.
      peer.disconnectedTimer.stop();
      peer.iceRecoveryTimer.stop();
      if (isPeerOnline(peer)) backOnline(peer);
    } else if (connectionState === 'failed' || connectionState === 'closed') {
      failPeer(peer, iceFailure(connectionState));
    }
  }

  function backOnline(peer: PeerConnectionRecord): void {
    if (state.active && !peer.turnRefreshTimer.isRunning) needs.resumeTurnRefresh(peer);
    needs.settleConnected(peer);
    // In the background the mark stays set, so the resync is not lost but reported by a later
    // return to online.
    if (!state.active || !peer.needsResync) return;
    // Cleared before the report goes out, so one interruption asks for one resync.
    peer.needsResync = false;
    const { hostId } = peer;
    callInBackground(() =>
      callbacks.current.onConnectionUpdate({
        hostId,
        state: 'online',
        message: null,
        resync: true,
      }),
    );
  }

  return {
    startConnection: (peer) =>
      Effect.suspend(() => {
        const connection = platform.createConnection({
          iceServers: peer.iceServers,
          bundlePolicy: 'max-bundle',
        });
        // Stored before the listeners are set, since they compare against the record and would
        // ignore events of a connection it does not hold.
        peer.connection = connection;
        listen(peer, connection);
        // The channels have to exist before the offer is created: without one, the session
        // description has no data section and no channel could open.
        for (const kind of PEER_CHANNEL_KINDS) {
          const label = PEER_CHANNEL_LABELS[kind];
          needs.bindChannel(peer, kind, connection.createDataChannel(label, { ordered: true }));
        }
        return sendOffer(peer, connection);
      }),

    takeAnswer: (peer, sdp) =>
      Effect.suspend(() => {
        const { connection, hostFingerprint } = peer;
        // An answer that arrives after the connection is gone is ignored, not an error.
        if (connection === null) return Effect.void;
        // The answer's own text: what the stack shows of it later may lack a line.
        const fingerprint = dtlsFingerprint(sdp);
        // Also before the authentication: the channels may be open to the first certificate already.
        if (hostFingerprint !== null && fingerprint !== hostFingerprint) {
          // Once a fingerprint is known, an answer without any also ends up here; the check below
          // is for the first answer.
          return Effect.fail(peerFailure('error.remote.connectionDropped'));
        }
        if (fingerprint === null) return Effect.fail(noBinding());
        // The first answer fixes the host's certificate for this record, and answers after an ICE
        // restart have to show the same one.
        peer.hostFingerprint = fingerprint;
        // The answer before it belonged to an older offer: only a new one brings both ends together.
        if (!peer.awaitsAnswer) return isPeerOnline(peer) ? Effect.void : restartIce(peer);
        // One offer takes one answer. The flag is cleared before the stack is called, and the next
        // offer sets it again.
        peer.awaitsAnswer = false;
        return connectionStep(() => connection.setRemoteDescription({ type: 'answer', sdp }));
      }),

    addCandidate: (peer, { candidate, sdpMid, sdpMLineIndex }) =>
      Effect.suspend(() => {
        const { connection } = peer;
        if (connection === null) return Effect.void;
        // A candidate that the stack rejects fails this effect as a peer error; what follows from
        // that is up to the caller.
        return connectionStep(() =>
          connection.addIceCandidate({ candidate, sdpMid, sdpMLineIndex }),
        );
      }),
  };
}
