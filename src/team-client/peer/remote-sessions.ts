import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import type { PeerConnectionRecord, RemotePeerCallbackHolder } from './remote-peer-types';

type HostSession = Pick<PeerConnectionRecord, 'hostId' | 'sessionId'>;

export type RemoteSessions = {
  /** Ends a session that nothing was built on. One that cannot be ended runs out by itself. */
  endSession(sessionId: string): Effect.Effect<void>;
  /** Ends the session of a connection, after those of its host that are ending already. */
  endHostSession(session: HostSession): Effect.Effect<void>;
  /** A host takes no new session while an old one is ending. */
  waitForEndings(hostId: string): Effect.Effect<void>;
  /** Keeps the session open for the next connect to its host. */
  retain(session: HostSession): void;
  retainedFor(hostId: string): string | null;
  isRetained(sessionId: string): boolean;
  /** The next connection has taken the session over. */
  forgetRetained(): void;
  /** Ends the retained session, unless it belongs to the excepted host. */
  releaseRetainedSession(exceptHostId?: string): Effect.Effect<void>;
};

export function createRemoteSessions(callbacks: RemotePeerCallbackHolder): RemoteSessions {
  const endings = new Map<string, Deferred.Deferred<void>>();
  let retained: HostSession | null = null;

  const endSession = (sessionId: string) =>
    Effect.ignore(Effect.tryPromise(async () => callbacks.current.endSession(sessionId)));

  return {
    endSession,
    endHostSession: ({ hostId, sessionId }) =>
      Effect.gen(function* () {
        const earlier = endings.get(hostId);
        const ending = Deferred.makeUnsafe<void>();
        endings.set(hostId, ending);
        if (earlier !== undefined) yield* Deferred.await(earlier);
        yield* endSession(sessionId);
        if (endings.get(hostId) === ending) endings.delete(hostId);
        yield* Deferred.succeed(ending, undefined);
      }),
    waitForEndings: (hostId) =>
      Effect.gen(function* () {
        let ending = endings.get(hostId);
        while (ending !== undefined) {
          yield* Deferred.await(ending);
          ending = endings.get(hostId);
        }
      }),
    retain({ hostId, sessionId }) {
      retained = { hostId, sessionId };
    },
    retainedFor: (hostId) => (retained?.hostId === hostId ? retained.sessionId : null),
    isRetained: (sessionId) => retained?.sessionId === sessionId,
    forgetRetained() {
      retained = null;
    },
    releaseRetainedSession: (exceptHostId) =>
      Effect.suspend(() => {
        if (retained === null || retained.hostId === exceptHostId) return Effect.void;
        const { sessionId } = retained;
        retained = null;
        return endSession(sessionId);
      }),
  };
}
