import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import { referenceFrom } from '#/base/error-reference';
import { decodeTeamProtocolSupportV9 } from '#/contracts/team-protocol/adapters/v9';
import { decodeTeamProtocolV2RpcFrame } from '#/contracts/team-protocol/frames/protocol-frames';
import { isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';
import type { RemoteFileReceiver } from '../../files/file-receiver';
import { RemotePeerError, toRemotePeerError } from '../remote-peer-error';
import type { PeerConnectionRecord, PeerServices, RemotePeerAnswer } from '../remote-peer-types';
import { decodeHostAnswer, isCompatibilityRead } from './host-codec';
import type { PendingPeerRequest, PendingRequests } from './pending-requests';

type Needs = Pick<PeerServices, 'hostProtocols' | 'runInBackground'> & {
  pending: PendingRequests;
  receiver: Pick<RemoteFileReceiver, 'take'>;
};

export type PeerAnswers = {
  /** Takes a frame of the rpc channel. Throws for one that has to end the connection. */
  handleResponse(peer: PeerConnectionRecord, text: string): void;
};

/** Gives each answer of a host to the request that waits for it. */
export function createPeerAnswers({
  hostProtocols,
  runInBackground,
  pending,
  receiver,
}: Needs): PeerAnswers {
  /** The file follows on a channel of its own, with time limits of its own. */
  function receiveFile(entry: PendingPeerRequest, status: number, transferId: string): void {
    pending.remove(entry);
    const received = Effect.mapBoth(receiver.take(transferId, entry.request.download), {
      onSuccess: (body): RemotePeerAnswer => ({ status, body }),
      onFailure: (error) => toRemotePeerError(error),
    });
    runInBackground(Deferred.into(received, entry.outcome));
  }

  function learnProtocol(peer: PeerConnectionRecord, body: unknown): void {
    const { maximum } = decodeTeamProtocolSupportV9(body).protocol;
    peer.hostProtocol = maximum;
    hostProtocols.set(peer.hostId, maximum);
  }

  return {
    handleResponse(peer, text) {
      const frame = decodeTeamProtocolV2RpcFrame(text);
      if (frame.type !== 'response') throw new Error('The host returned an invalid RPC frame.');
      peer.answeredRequest = true;
      const entry = pending.find(frame.requestId);
      if (entry === undefined) return;
      entry.profile?.responded(text);
      if ('error' in frame) {
        const { message, status, code } = frame.error;
        // Not every code makes a reference, but each failure has to tell that it is the host's own.
        const reference =
          referenceFrom('host', status, code) ?? referenceFrom('host', status ?? 'error');
        return pending.reject(entry, new RemotePeerError({ message, reference }));
      }

      const { result } = frame;
      if (!isDynamicRecord(result) || !isNumber(result.status) || !('body' in result)) {
        return pending.reject(entry, new Error('The host returned an invalid response.'));
      }
      const { status, body, file } = result;
      if (isDynamicRecord(file) && isString(file.transferId)) {
        return receiveFile(entry, status, file.transferId);
      }
      if (isCompatibilityRead(entry.request) && status === 200) learnProtocol(peer, body);
      try {
        const answer = decodeHostAnswer(entry.request, { status, body }, peer.hostProtocol);
        pending.resolve(entry, answer);
      } catch (error) {
        // One answer that cannot be read says nothing about the others.
        pending.reject(entry, error);
      }
    },
  };
}
