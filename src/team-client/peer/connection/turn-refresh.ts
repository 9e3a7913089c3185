import { SIGNAL_TURN_REFRESH_INTERVAL_MS } from '#/contracts/signal-protocol/signal-messages';
import { systemClock } from '../../clock';
import type { PeerConnectionRecord } from '../remote-peer-types';
import { canSignal, sendSignal } from './signal-socket';

export type TurnRefresh = {
  /** The credentials are new: asks for the next ones a whole period from now. */
  scheduleTurnRefresh(peer: PeerConnectionRecord): void;
  /** Asks when the credentials are due, which may be now. */
  resumeTurnRefresh(peer: PeerConnectionRecord): void;
};

/** Keeps the credentials of the relay servers fresh, for the day that a path needs them. */
export function createTurnRefresh(mayRun: (peer: PeerConnectionRecord) => boolean): TurnRefresh {
  function armTurnRefresh(peer: PeerConnectionRecord, delayMs: number): void {
    if (!mayRun(peer)) return;
    peer.turnRefreshTimer.start(delayMs, () => {
      // Without a signal the next resume asks at once: the due time stays behind.
      if (canSignal(peer)) {
        sendSignal(peer, { type: 'turn-refresh', version: 1, connectionId: null });
      }
      armTurnRefresh(peer, SIGNAL_TURN_REFRESH_INTERVAL_MS);
    });
  }

  function refreshIn(peer: PeerConnectionRecord, delayMs: number): void {
    if (!mayRun(peer)) return;
    peer.turnRefreshDueAt = systemClock.now() + delayMs;
    armTurnRefresh(peer, delayMs);
  }

  return {
    scheduleTurnRefresh: (peer) => refreshIn(peer, SIGNAL_TURN_REFRESH_INTERVAL_MS),
    resumeTurnRefresh: (peer) =>
      refreshIn(peer, Math.max(0, peer.turnRefreshDueAt - systemClock.now())),
  };
}
