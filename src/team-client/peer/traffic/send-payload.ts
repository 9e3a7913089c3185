import * as Effect from 'effect/Effect';
import { encodeTeamWebRtcPayload } from '#/contracts/team-protocol/frames/fragments';
import { TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER } from '#/contracts/team-protocol/frames/protocol-frames';
import { ClockTimer } from '../../clock';
import { type PeerDataChannel, type PeerPlatform, randomMessageId } from '../device/peer-platform';
import {
  attempt,
  peerFailure,
  type RemotePeerError,
  toRemotePeerError,
} from '../remote-peer-error';
import type { PeerConnectionRecord, PeerTraffic } from '../remote-peer-types';

const WRITABLE_TIMEOUT_MS = 60_000;

/**
 * Of a file, as much waits in the channel as leaves it in this time. What waits there can't be taken back any
 * more when the user stops the upload, and holds up the next file.
 */
const FILE_WAIT_MS = 1000;
/** Enough to keep the slowest line busy. */
const LEAST_FILE_BYTES = 128 * 1024;

/** Sends a text or bytes on one of the channels, in fragments where it is too long for one message. */
export function createSendPayload(
  platform: Pick<PeerPlatform, 'randomBytes'>,
): PeerTraffic['sendPayload'] {
  const waitForFileRoom = createFileRoom();
  return (peer, kind, data) =>
    Effect.gen(function* () {
      const channel = peer.channels.get(kind);
      if (channel?.readyState !== 'open') return yield* notOpen();
      const maxMessageSize = peer.connection?.sctp?.maxMessageSize;
      const messages = yield* attempt(() =>
        encodeTeamWebRtcPayload(data, maxMessageSize, () => randomMessageId(platform)),
      );
      for (const message of messages) {
        yield* kind === 'files' ? waitForFileRoom(peer, channel) : waitForWritable(peer, channel);
        // Not every stack refuses what can no longer be sent.
        if (channel.readyState !== 'open') return yield* notOpen();
        yield* Effect.try({ try: () => channel.send(message), catch: notSent });
      }
    });
}

const notOpen = () => peerFailure('error.remote.channelNotOpen');

/** A channel may close before it tells so. */
function notSent(error: unknown): RemotePeerError {
  if (error instanceof Error && error.name === 'InvalidStateError') return notOpen();
  return error instanceof Error && error.message !== ''
    ? toRemotePeerError(error)
    : peerFailure('error.remote.requestNotSent');
}

/** Holds a writer back while too much waits in the channel's buffer. */
export const waitForWritable = (
  peer: Pick<PeerConnectionRecord, 'closed' | 'abort'>,
  channel: PeerDataChannel,
  highWater = TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
): Effect.Effect<void, RemotePeerError> =>
  Effect.suspend(() => {
    if (peer.closed) return Effect.fail(peerFailure('error.remote.serverDisconnected'));
    return channel.bufferedAmount <= highWater
      ? Effect.void
      : bufferRoom(peer.abort.signal, channel);
  });

/** The same for files, with a mark that follows the speed of the line. */
function createFileRoom(): typeof waitForWritable {
  let highWater = 2 * LEAST_FILE_BYTES;
  return (peer, channel) =>
    Effect.suspend(() => {
      const before = channel.bufferedAmount;
      if (before <= highWater) return waitForWritable(peer, channel);
      const heldAt = Date.now();
      channel.bufferedAmountLowThreshold = highWater / 4;
      return Effect.map(waitForWritable(peer, channel, highWater), () => {
        const bytesPerMs = (before - channel.bufferedAmount) / Math.max(1, Date.now() - heldAt);
        highWater = Math.min(
          Math.max(LEAST_FILE_BYTES, bytesPerMs * FILE_WAIT_MS),
          TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
        );
      });
    });
}

const bufferRoom = (closing: AbortSignal, channel: PeerDataChannel) =>
  Effect.callback<void, RemotePeerError>((resume) => {
    const timer = new ClockTimer();
    const stop = () => {
      timer.stop();
      channel.removeEventListener('bufferedamountlow', goOn);
      closing.removeEventListener('abort', giveUp);
    };
    const finish = (outcome: Effect.Effect<void, RemotePeerError>) => {
      stop();
      resume(outcome);
    };
    const goOn = () => finish(Effect.void);
    const giveUp = () => finish(Effect.fail(peerFailure('error.remote.serverDisconnected')));

    channel.addEventListener('bufferedamountlow', goOn);
    closing.addEventListener('abort', giveUp);
    timer.start(WRITABLE_TIMEOUT_MS, () =>
      finish(Effect.fail(peerFailure('error.remote.channelBackpressure'))),
    );
    // It may have drained before anyone listened.
    if (channel.bufferedAmount <= channel.bufferedAmountLowThreshold) goOn();
    return Effect.sync(stop);
  });
