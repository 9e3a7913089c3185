/*
 * Builds the parts that send and receive over a connection's channels and joins them into one
 * object. The order of construction follows what each part needs: the payload writer first, then
 * the file sender and receiver that write through it, and last the parts that take all of these
 * together. They share one set of pending requests, one sender and one receiver, so they work on
 * the same state.
 */
import * as Effect from 'effect/Effect';
import { createRemoteFileReceiver } from '../../files/file-receiver';
import { createRemoteFileSender } from '../../files/file-sender';
import { isPeerOnline } from '../peer-record';
import { peerFailure } from '../remote-peer-error';
import type { PeerServices, PeerTraffic } from '../remote-peer-types';
import { createTeamRequestId } from '../request-id';
import { createChannelAuthentication } from './channel-authentication';
import { createPeerAnswers } from './peer-answers';
import { createPeerChannels } from './peer-channels';
import { createPeerEvents } from './peer-events';
import { createPeerRequests } from './peer-requests';
import { createPendingRequests } from './pending-requests';
import { createSendPayload } from './send-payload';

/** Everything that goes over the open data channels of a connection. */
export function createPeerTraffic(services: PeerServices): PeerTraffic {
  const { platform, createDigest, currentPeer } = services;
  const sendPayload = createSendPayload(platform);

  const sender = createRemoteFileSender(
    (data) =>
      Effect.suspend(() => {
        // The peer is looked up when the effect runs, not when the sender is built, so data goes
        // to whichever connection is current then.
        const peer = currentPeer();
        return peer !== null && isPeerOnline(peer)
          ? sendPayload(peer, 'files', data)
          : Effect.fail(peerFailure('error.remote.selectedServerOffline'));
      }),
    () => createTeamRequestId(platform.randomBytes),
    createDigest,
  );
  // What answers a host may wait in the channel until a lost path is back.
  const receiver = createRemoteFileReceiver(
    (data) =>
      Effect.suspend(() => {
        const peer = currentPeer();
        return peer === null
          ? Effect.fail(peerFailure('error.remote.selectedServerOffline'))
          : sendPayload(peer, 'files', data);
      }),
    createDigest,
  );

  const pending = createPendingRequests();
  const shared = { ...services, sendPayload, pending, sender, receiver };
  const events = createPeerEvents(shared);
  // Authentication takes what the events part returned, and the channels below take both, so this
  // order can't be turned round.
  const authentication = createChannelAuthentication({ ...shared, ...events });
  const answers = createPeerAnswers(shared);

  return {
    ...createPeerChannels({ ...shared, ...events, ...authentication, ...answers }),
    ...createPeerRequests(shared),
    sendPayload,
    setTyping: events.setTyping,
    requestRuntimeSnapshot: events.requestRuntimeSnapshot,
    hasPendingReads: pending.hasPendingReads,
    rejectRequests: pending.rejectRequests,
    cancelUpload: sender.cancelUpload,
    // Ends transfers in both directions. It does not reject open requests itself; that is what
    // rejectRequests is for.
    dropTransfers() {
      sender.cancel();
      receiver.clear();
    },
  };
}
