/*
 * Keeps the requests that await an answer in a map by id, and settles each through its Deferred.
 * An entry comes in with the timer its creator gave it, and leaves by being resolved, rejected or
 * removed. Removing alone settles nothing, so whoever does that must see to the outcome.
 */
import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import type { ClockTimer } from '../../clock';
import { type RemotePeerError, toRemotePeerError } from '../remote-peer-error';
import type { PeerTraffic, RemotePeerAnswer, RemotePeerRequest } from '../remote-peer-types';
import type { RemoteRequestMeter } from '../sync-profile';

/** A request that was sent and has no answer yet. */
export type PendingPeerRequest = {
  readonly id: string;
  readonly request: RemotePeerRequest;
  readonly profile: RemoteRequestMeter | null;
  readonly timer: ClockTimer;
  readonly outcome: Deferred.Deferred<RemotePeerAnswer, RemotePeerError>;
};

export type PendingRequests = Pick<PeerTraffic, 'hasPendingReads' | 'rejectRequests'> & {
  add(entry: PendingPeerRequest): void;
  find(id: string): PendingPeerRequest | undefined;
  isPending(entry: PendingPeerRequest): boolean;
  /** Nothing ends the request any more but its own outcome. */
  remove(entry: PendingPeerRequest): void;
  resolve(entry: PendingPeerRequest, answer: RemotePeerAnswer): void;
  /** Does nothing when the request is over already. */
  reject(entry: PendingPeerRequest, error: unknown): void;
};

export function isReadMethod(method: string): boolean {
  return method === 'GET' || method === 'HEAD';
}

export function createPendingRequests(): PendingRequests {
  const entries = new Map<string, PendingPeerRequest>();

  // Compares the entry itself, not just its id: if another entry was added under the same id
  // since, the old one counts as over and can't delete or reject the new one.
  const isPending = (entry: PendingPeerRequest) => entries.get(entry.id) === entry;

  function remove(entry: PendingPeerRequest): void {
    entry.timer.stop();
    if (isPending(entry)) entries.delete(entry.id);
  }

  function reject(entry: PendingPeerRequest, error: unknown): void {
    if (!isPending(entry)) return;
    remove(entry);
    Deferred.doneUnsafe(entry.outcome, Effect.fail(toRemotePeerError(error)));
  }

  return {
    add: (entry) => entries.set(entry.id, entry),
    find: (id) => entries.get(id),
    isPending,
    remove,
    // Unlike reject, this does not ask whether the entry is still pending, so it also settles one
    // that was removed before.
    resolve(entry, answer) {
      remove(entry);
      Deferred.doneUnsafe(entry.outcome, Effect.succeed(answer));
    },
    reject,
    hasPendingReads: () =>
      [...entries.values()].some(({ request }) => isReadMethod(request.method)),
    rejectRequests(error, readsOnly = false) {
      // Loops over a copy, because reject deletes from the map. With readsOnly, a pending POST
      // stays while GET and HEAD fail.
      for (const entry of [...entries.values()]) {
        if (!readsOnly || isReadMethod(entry.request.method)) reject(entry, error);
      }
    },
  };
}
