import * as Effect from 'effect/Effect';
import * as Exit from 'effect/Exit';
import * as Fiber from 'effect/Fiber';
import * as Scope from 'effect/Scope';

export type PeerTasks = {
  /** Runs at once, up to its first wait, and to its end: disposal waits for it. */
  run<Value, Failure>(task: Effect.Effect<Value, Failure>): Promise<Value>;
  /** Runs at once, up to its first wait; stopped on disposal, its failure ignored. */
  runInBackground(task: Effect.Effect<unknown, unknown>): void;
  dispose(): Promise<void>;
};

export function createPeerTasks(): PeerTasks {
  const running = new Set<Promise<unknown>>();
  const background = Scope.makeUnsafe();

  return {
    run(task) {
      const outcome = Effect.runPromise(task);
      const forget = () => running.delete(settled);
      const settled: Promise<unknown> = outcome.then(forget, forget);
      running.add(settled);
      return outcome;
    },
    runInBackground(task) {
      Fiber.runIn(Effect.runFork(task), background);
    },
    async dispose() {
      // A task may start another one while it ends.
      while (running.size > 0) await Promise.all(running);
      await Effect.runPromise(Scope.close(background, Exit.void));
    },
  };
}
