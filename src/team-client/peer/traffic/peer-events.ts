/*
 * Takes the frames of the events channel and sends acknowledgements and controls back on it.
 * `peer.lastEventSequence` is the shared state: it holds the number of the last event accepted,
 * and events have to follow it without a gap. A frame is decoded, checked against that number,
 * handed to the owner through `io` and only then acknowledged. Frames of one peer must be handled
 * one at a time, because the number is read and changed across several steps.
 */
import * as Effect from 'effect/Effect';
import { toWireTeamProtocolV1ClientEvent } from '#/contracts/team-protocol/adapters/v1-current';
import {
  decodeTeamProtocolV2EventFrame,
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2EventControl,
  type TeamProtocolV2EventFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { isPeerOnline } from '../peer-record';
import { attempt, peerFailure, RemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord, PeerServices, PeerTraffic } from '../remote-peer-types';
import { decodeHostEvent } from './host-codec';

export type PeerEvents = Pick<PeerTraffic, 'setTyping' | 'requestRuntimeSnapshot'> & {
  /** Handles a frame of the events channel to its end; a failure ends the connection. */
  handleEventFrame(peer: PeerConnectionRecord, text: string): Effect.Effect<void, RemotePeerError>;
  /** Tells the host which events need not be sent again. */
  sendEventAckEffect(peer: PeerConnectionRecord): Effect.Effect<void, RemotePeerError>;
};

type Needs = Pick<PeerServices, 'io' | 'diagnose' | 'currentPeer' | 'runInBackground'> &
  Pick<PeerTraffic, 'sendPayload'>;

type EventFrame = Extract<TeamProtocolV2EventFrame, { type: 'event' }>;

export function createPeerEvents(needs: Needs): PeerEvents {
  const { io, diagnose } = needs;

  // Encoding happens inside `attempt`, so a frame that cannot be encoded becomes a failure of the
  // effect.
  const send = (peer: PeerConnectionRecord, frame: TeamProtocolV2EventFrame) =>
    Effect.flatMap(
      attempt(() => encodeTeamProtocolV2Frame(frame)),
      (text) => needs.sendPayload(peer, 'events', text),
    );

  // The number is read when this is called, not when the effect runs, so `lastEventSequence` has
  // to be up to date before the call.
  const sendEventAckEffect = (peer: PeerConnectionRecord) =>
    send(peer, {
      version: TEAM_PROTOCOL_V2,
      type: 'event-ack',
      throughSequence: peer.lastEventSequence,
    });

  // Without an online peer the control is dropped; it is not kept for later.
  function sendControl(control: TeamProtocolV2EventControl): void {
    const peer = needs.currentPeer();
    if (peer === null || !isPeerOnline(peer)) return;
    needs.runInBackground(
      send(peer, { version: TEAM_PROTOCOL_V2, type: 'event-control', control }),
    );
  }

  /** The host has forgotten what it sent before: the owner has to read everything again. */
  const reset = (peer: PeerConnectionRecord, nextSequence: number) =>
    Effect.gen(function* () {
      diagnose(peer, 'event-reset', `after ${peer.lastEventSequence}, next ${nextSequence}`);
      // One less than the next number, so that the next event passes the check in `takeEvent`: a
      // reset to 10 stores 9, and 10 is then expected. The diagnosis above needs the old value and
      // so comes first.
      peer.lastEventSequence = nextSequence - 1;
      const { hostId } = peer;
      yield* io.connectionUpdate({ hostId, state: 'online', message: null, resync: true });
      yield* sendEventAckEffect(peer);
    });

  const takeEvent = (peer: PeerConnectionRecord, frame: EventFrame) =>
    Effect.gen(function* () {
      const { sequence } = frame;
      // With 5 as the last number, 6 is taken, 7 is a gap that fails, and 5 or lower is a repeat.
      const expected = peer.lastEventSequence + 1;
      if (sequence > expected) {
        diagnose(peer, 'event-gap', `expected ${expected}, got ${sequence}`);
        return yield* peerFailure('error.remote.eventStreamGap');
      }
      // A repeat is only acknowledged again.
      if (sequence === expected) {
        const event = yield* attempt(() =>
          decodeHostEvent(frame, peer.hostProtocol, () =>
            peerFailure('error.remote.malformedEvent'),
          ),
        );
        // Comes after decoding, so a malformed event leaves the number as it was.
        peer.lastEventSequence = sequence;
        // A null event has nothing to hand up but is still acknowledged. If the owner fails, the
        // generator ends here and no acknowledgement is sent.
        if (event !== null) yield* io.teamEvent(peer.hostId, event);
      }
      yield* sendEventAckEffect(peer);
    });

  return {
    sendEventAckEffect,

    handleEventFrame: (peer, text) =>
      Effect.gen(function* () {
        // Acknowledgements and controls decode as well, but they are frames that the phone sends,
        // so the last line rejects them.
        const frame = yield* attempt(() => decodeTeamProtocolV2EventFrame(text));
        if (frame.type === 'event-reset') return yield* reset(peer, frame.nextSequence);
        if (frame.type === 'event') return yield* takeEvent(peer, frame);
        return yield* new RemotePeerError({ message: 'The host returned an invalid event frame.' });
      }),

    setTyping(agentId, typing) {
      // The conversion can return a control of another type, as for an id that is not valid;
      // nothing is sent then.
      const control = toWireTeamProtocolV1ClientEvent({ type: 'team-typing', agentId, typing });
      if (control.type === 'team-typing') sendControl(control);
    },
    requestRuntimeSnapshot: () => sendControl({ type: 'runtime-snapshot-request' }),
  };
}
