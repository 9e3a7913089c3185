/*
 * Turns a request into a frame for the host and an effect that ends with its answer.
 * `requestEffect` checks that a peer is online and sets up whatever lasts as long as the request;
 * `call` waits for the protocol and the upload; `exchange` registers the request as pending and
 * starts `send` in the background. The outcome of the pending entry joins the two sides: an
 * answer, a timeout or a send error settles it. A compatibility read is special, because other
 * requests wait for it and its timeout ends the connection.
 */
import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import {
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  TEAM_PROTOCOL_V2_MAX_FILE_BYTES,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { utf8Size } from '#/contracts/values/json-size';
import { ClockTimer } from '../../clock';
import type { RemoteFileReceiver } from '../../files/file-receiver';
import type { RemoteFileSender } from '../../files/file-sender';
import { callInBackground } from '../background-call';
import { isPeerOnline } from '../peer-record';
import { attempt, peerFailure, toRemotePeerError } from '../remote-peer-error';
import type {
  PeerConnectionRecord,
  PeerServices,
  PeerTraffic,
  RemotePeerRequest,
} from '../remote-peer-types';
import { createTeamRequestId } from '../request-id';
import { startRemoteRequest } from '../sync-profile';
import { encodeHostRequest, isCompatibilityRead } from './host-codec';
import { measurePath, watchPath } from './path-watch';
import { remotePeerCapabilities } from './peer-capabilities';
import { isReadMethod, type PendingPeerRequest, type PendingRequests } from './pending-requests';
import { trackUploadDelivery, type UploadProgress } from './upload-progress';

/**
 * Ten and a half minutes, for requests that bring no limit of their own.
 */
const REQUEST_TIMEOUT_MS = 630_000;

type Needs = PeerServices &
  Pick<PeerTraffic, 'sendPayload'> & {
    pending: PendingRequests;
    sender: Pick<RemoteFileSender, 'upload'>;
    receiver: Pick<RemoteFileReceiver, 'allow'>;
  };

/** Sends requests to the host and waits for their answers. */
export function createPeerRequests(needs: Needs): Pick<PeerTraffic, 'requestEffect'> {
  const { pending } = needs;

  function encodeFrame(
    peer: PeerConnectionRecord,
    requestId: string,
    request: RemotePeerRequest,
    bodyTransferId: string | undefined,
  ): string {
    const { method, path, upload } = request;
    // A compatibility read is what finds out the version, so it is written as if none were known,
    // even when one is.
    const protocol = isCompatibilityRead(request) ? undefined : peer.hostProtocol;
    return encodeTeamProtocolV2Frame({
      version: TEAM_PROTOCOL_V2,
      type: 'request',
      requestId,
      operation: 'http.request',
      payload: {
        method,
        path,
        body: upload ? null : encodeHostRequest(request),
        ...(upload && { bodyTransferId, contentType: upload.mimeType }),
        capabilities: remotePeerCapabilities(protocol, needs.uiBlocksV2),
      },
    });
  }

  const send = (peer: PeerConnectionRecord, entry: PendingPeerRequest, frame: string) =>
    Effect.gen(function* () {
      const { request, timer } = entry;
      const { timeoutMs: limitMs = REQUEST_TIMEOUT_MS } = request;
      const isFirst = isCompatibilityRead(request);
      // Measured before the frame is sent, to give `watchPath` a starting point to compare with.
      const probe = isFirst ? yield* measurePath(peer, utf8Size(frame), limitMs) : null;
      const isPending = () => pending.isPending(entry);
      // The request may have ended during the measurement. Without this check its frame would
      // still be sent and a timer started for it.
      if (!isPending()) return;

      const expire = () => {
        const error = peerFailure('error.remote.desktopRequestTimeout');
        pending.reject(entry, error);
        // A host that does not even answer this is not there.
        if (isFirst) needs.failPeer(peer, error);
      };
      // The limit starts before sending, so a send that stalls is covered by it too.
      if (isFirst) watchPath(needs, { peer, probe, limitMs, timer, isPending, expire });
      else timer.start(limitMs, expire);
      yield* needs.sendPayload(peer, 'rpc', frame);
    });

  /** Sends the frame and waits for its answer. */
  const exchange = (
    peer: PeerConnectionRecord,
    id: string,
    request: RemotePeerRequest,
    frame: string,
  ) =>
    Effect.suspend(() => {
      // Created inside `suspend`, so each run has its own timer and outcome.
      const profile = startRemoteRequest(request.method, request.path, frame);
      const timer = new ClockTimer();
      const entry: PendingPeerRequest = {
        id,
        request,
        profile,
        timer,
        outcome: Deferred.makeUnsafe(),
      };
      // Has to come before sending: `send` gives up on an entry that is not pending, and an answer
      // finds its request only through this list.
      pending.add(entry);
      // In the background: whatever ends the request need not wait until it is sent.
      needs.runInBackground(
        Effect.tapError(send(peer, entry, frame), (error) =>
          Effect.sync(() => pending.reject(entry, error)),
        ),
      );
      // Runs on success, failure and interruption alike, so an abandoned request leaves no entry
      // behind. An answer with a file has already removed its entry, so `remove` has to accept one
      // that is gone.
      return Effect.onExit(Deferred.await(entry.outcome), (exit) =>
        Effect.sync(() => {
          pending.remove(entry);
          profile?.end(exit);
        }),
      );
    });

  const call = (
    peer: PeerConnectionRecord,
    request: RemotePeerRequest,
    progress: UploadProgress | null,
  ) =>
    Effect.gen(function* () {
      const { upload } = request;
      const isProtocolNeeded = peer.hostProtocol === undefined && !isCompatibilityRead(request);
      // Without a running read there is nothing to wait for, and the request is written with the
      // version unknown.
      if (isProtocolNeeded && peer.hostProtocolRead) yield* Deferred.await(peer.hostProtocolRead);
      const transferId = upload && (yield* needs.sender.upload(upload, progress?.queued));
      // Waiting and uploading take time, in which the peer may have been replaced or gone offline.
      // The frame must not go to a connection other than the one that got the file.
      if (!needs.isCurrent(peer) || !isPeerOnline(peer)) {
        return yield* peerFailure('error.remote.attachmentConnectionChanged');
      }
      const id = yield* attempt(() => createTeamRequestId(needs.platform.randomBytes));
      // Encoded only now, so that it uses the protocol learned during the wait.
      const frame = yield* attempt(() => encodeFrame(peer, id, request, transferId));
      return yield* exchange(peer, id, request, frame);
    }).pipe(Effect.mapError((error) => toRemotePeerError(error)));

  return {
    requestEffect: (request) =>
      Effect.suspend(() => {
        const peer = needs.currentPeer();
        if (peer === null || !isPeerOnline(peer)) {
          // A failed read can be made up for by a resync once the peer is back. A write cannot, so
          // it only fails.
          if (peer !== null && isReadMethod(request.method)) peer.needsResync = true;
          return Effect.fail(peerFailure('error.remote.selectedServerOffline'));
        }
        const { upload, onUploadProgress, largeDownload } = request;
        const report = (sent: number, total: number) =>
          callInBackground(() => onUploadProgress?.(sent, total));
        const progress = upload && onUploadProgress ? trackUploadDelivery(peer, report) : null;
        // In place before the request goes out, since the file may arrive ahead of the answer. A
        // `maxBytes` above the protocol's limit is cut down to it.
        const withdrawAllowance =
          largeDownload &&
          needs.receiver.allow(
            Math.min(largeDownload.maxBytes, TEAM_PROTOCOL_V2_MAX_FILE_BYTES),
            largeDownload.mimeType,
          );
        // Set before `call` starts, so requests made from now on wait. This request does not wait
        // for itself, because `call` exempts compatibility reads.
        const endProtocolRead = isCompatibilityRead(request) ? startProtocolRead(peer) : null;
        // Progress is completed only on success, while the cleanup runs on every exit. If the
        // protocol read were not ended after a failure, the requests waiting for it would hang.
        return call(peer, request, progress).pipe(
          Effect.tap(() => Effect.sync(() => progress?.complete())),
          Effect.ensuring(
            Effect.sync(() => {
              progress?.stop();
              withdrawAllowance?.();
              endProtocolRead?.();
            }),
          ),
        );
      }),
  };
}

/** Until it has ended, other requests wait: they are written in the protocol that the host speaks. */
function startProtocolRead(peer: PeerConnectionRecord): () => void {
  const read = Deferred.makeUnsafe<void>();
  peer.hostProtocolRead = read;
  return () => {
    // A later read may have taken the field over, and then it must stay. Those waiting for this
    // read are released either way, even if it failed; `call` then checks the connection again.
    if (peer.hostProtocolRead === read) peer.hostProtocolRead = null;
    Deferred.doneUnsafe(read, Effect.void);
  };
}
