import { pause } from './pause';

/** Asynchronous work to finish before something ends, such as a session or the time in front. */
export type ShutdownHooks = {
  /** Gives the function that removes the hook. */
  add(hook: () => Promise<unknown>): () => void;
  /** Runs all hooks at once. Ends when they have, or after the timeout. Never fails. */
  run(): Promise<void>;
};

export function createShutdownHooks(timeoutMs: number): ShutdownHooks {
  const hooks = new Set<() => Promise<unknown>>();
  return {
    add(hook) {
      // The same function may be added twice.
      const own = async () => hook();
      hooks.add(own);
      return () => {
        hooks.delete(own);
      };
    },
    async run() {
      const running = [...hooks].map((hook) => hook());
      await Promise.race([Promise.allSettled(running), pause(timeoutMs)]);
    },
  };
}
