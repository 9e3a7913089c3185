/*
 * Binds each data channel of a peer to the code that handles what arrives on it. Raw data goes
 * through a decoder made for that one binding, and a completed message is routed by channel kind
 * and by whether the peer is authenticated. Every binding has a queue of its own, so the messages
 * of one channel keep their order while other channels go on. A handler that throws or whose step
 * fails ends the connection through `failPeer`. Callbacks first check that their channel is still
 * the bound one, because a replaced channel can go on firing.
 */
import * as Cause from 'effect/Cause';
import * as Effect from 'effect/Effect';
import { referenceFrom } from '#/base/error-reference';
import { TeamWebRtcPayloadDecoder } from '#/contracts/team-protocol/frames/fragments';
import {
  decodeTeamProtocolV2AuthFrame,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { isString } from '#/contracts/values/value-guards';
import { sourceText } from '#/source-texts/source-text';
import type { RemoteFileReceiver } from '../../files/file-receiver';
import type { RemoteFileSender } from '../../files/file-sender';
import { areChannelsOpen } from '../peer-record';
import { attempt, peerFailure, RemotePeerError } from '../remote-peer-error';
import type {
  PeerChannelKind,
  PeerConnectionRecord,
  PeerServices,
  PeerTraffic,
} from '../remote-peer-types';
import type { ChannelAuthentication } from './channel-authentication';
import type { PeerAnswers } from './peer-answers';
import type { PeerEvents } from './peer-events';

type Needs = Pick<PeerServices, 'callbacks' | 'isCurrent' | 'failPeer' | 'runInBackground'> &
  ChannelAuthentication &
  Pick<PeerEvents, 'handleEventFrame'> &
  PeerAnswers & {
    sender: Pick<RemoteFileSender, 'receive'>;
    receiver: Pick<RemoteFileReceiver, 'receive'>;
  };

/** What is left to wait for before the next message; null for nothing. */
type Step = Effect.Effect<void, Error> | null;

/** Gives every message that arrives to the part that handles it. */
export function createPeerChannels(needs: Needs): Pick<PeerTraffic, 'bindChannel'> {
  const { isCurrent, failPeer, runInBackground } = needs;

  // The receiver is asked first. Text that it does not take goes to the sender, and binary data
  // that it does not take is dropped without an error.
  const handleFileData = (data: string | ArrayBuffer) =>
    Effect.flatMap(needs.receiver.receive(data), (isTaken) =>
      isTaken || !isString(data) ? Effect.void : attempt(() => needs.sender.receive(data)),
    );

  // `peer.authenticated` is read when the message is handled, so an authentication step has to
  // finish before the next text is looked at. The queue in `inOrder` guarantees that.
  function handleRpcText(peer: PeerConnectionRecord, text: string): Step {
    if (!peer.authenticated) {
      return needs.handleAuthenticationFrameEffect(peer, decodeTeamProtocolV2AuthFrame(text));
    }
    needs.handleResponse(peer, text);
    return null;
  }

  /** Before the host has proved its identity, nothing but its proof is looked at. */
  function handleChannelData(
    peer: PeerConnectionRecord,
    kind: PeerChannelKind,
    data: string | ArrayBuffer,
  ): Step {
    // The rpc kind branches off before the authentication check because the proof itself arrives
    // here. Binary data on it is ignored.
    if (kind === 'rpc') return isString(data) ? handleRpcText(peer, data) : null;
    if (kind === 'events' && !isString(data)) return null;
    if (!peer.authenticated) return Effect.fail(tooEarly(kind));
    if (kind === 'desktop') {
      return attempt(() => needs.callbacks.current.onHostStreamData?.(data));
    }
    return kind === 'events' && isString(data)
      ? needs.handleEventFrame(peer, data)
      : handleFileData(data);
  }

  return {
    bindChannel(peer, kind, channel) {
      const decoder = new TeamWebRtcPayloadDecoder();
      channel.binaryType = 'arraybuffer';
      channel.bufferedAmountLowThreshold = TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER;
      // `isBound` compares with this entry. A fresh decoder keeps pieces from an earlier channel
      // from being joined to those of this one.
      peer.channels.set(kind, channel);
      peer.decoders.get(kind)?.reset();
      peer.decoders.set(kind, decoder);

      /** The host may have put another channel in its place. */
      const isBound = () => isCurrent(peer) && peer.channels.get(kind) === channel;

      // Catches defects as well as typed failures, so the step given to `inOrder` cannot fail. A
      // failure there would leave `isBusy` set and the queue stuck.
      const orFail = <Failure>(step: Effect.Effect<void, Failure>) =>
        Effect.catchCause(step, (cause) => Effect.sync(() => failPeer(peer, Cause.squash(cause))));

      const receive = inOrder(runInBackground, (data: unknown) => {
        // Checked when the message gets its turn, so messages still queued when the channel is
        // replaced are dropped.
        if (!isBound()) return null;
        try {
          if (!isString(data) && !(data instanceof ArrayBuffer)) {
            throw new Error('The host sent unsupported binary data.');
          }
          const message = decoder.push(data);
          const step = message === undefined ? null : handleChannelData(peer, kind, message);
          return step && orFail(step);
        } catch (error) {
          failPeer(peer, error);
          return null;
        }
      });

      channel.onopen = () => {
        // Runs for each channel that opens. Authentication can begin only once all of them are
        // open, which is normally at the last one.
        if (!isBound() || peer.binding !== null || !areChannelsOpen(peer)) return;
        runInBackground(orFail(needs.beginAuthentication(peer)));
      };
      channel.onmessage = ({ data }) => receive(data);
      channel.onerror = () => {
        if (!isBound()) return;
        const message = sourceText('error.remote.dataChannelFailed', { kind });
        const reference = referenceFrom('webrtc', 'channel', kind);
        failPeer(peer, new RemotePeerError({ message, reference }));
      };
      channel.onclose = () => {
        // Before authentication a close is ignored here.
        if (!isBound() || !peer.authenticated) return;
        failPeer(peer, peerFailure('error.remote.desktopOffline', 'webrtc/channel/closed'));
      };
    },
  };
}

function tooEarly(kind: PeerChannelKind): RemotePeerError {
  return kind === 'desktop'
    ? new RemotePeerError({ message: 'The host sent stream data before authentication.' })
    : peerFailure('error.remote.dataBeforeAuth');
}

/** Handles one message to its end before the next, in the order in which they came. */
function inOrder<Message>(
  runInBackground: PeerServices['runInBackground'],
  handle: (message: Message) => Effect.Effect<void> | null,
): (message: Message) => void {
  // Messages that arrive while another is being handled. `splice(0)` empties the list for one
  // batch, and the outer loop picks up what was added during it.
  const waiting: Message[] = [];
  let isBusy = false;

  const handleWaiting = Effect.gen(function* () {
    while (waiting.length > 0) {
      for (const message of waiting.splice(0)) yield* handle(message) ?? Effect.void;
    }
    // Nothing is yielded between the last length check and this line, so no message can be queued
    // and then forgotten.
    isBusy = false;
  });

  return (message) => {
    if (isBusy) {
      waiting.push(message);
      return;
    }
    // Set before `handle` runs, so that a message arriving from inside it is queued and does not
    // overtake it.
    isBusy = true;
    const step = handle(message);
    // An answer has been handled by now: it needs no fiber.
    if (step === null && waiting.length === 0) isBusy = false;
    else runInBackground(Effect.andThen(step ?? Effect.void, handleWaiting));
  };
}
