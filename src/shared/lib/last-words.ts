import { pause } from './pause';

/** What others still have to say before something ends. */
export type LastWords = {
  /** Gives the function that takes it back. */
  add(say: () => Promise<unknown>): () => void;
  /** Lets all of them speak at once. Ends when they have, or when the patience does. Never fails. */
  hear(): Promise<void>;
};

export function createLastWords(patienceMs: number): LastWords {
  const speakers = new Set<() => Promise<unknown>>();
  return {
    add(say) {
      const speaker = async () => say();
      speakers.add(speaker);
      return () => {
        speakers.delete(speaker);
      };
    },
    async hear() {
      const said = [...speakers].map((speaker) => speaker());
      await Promise.race([Promise.allSettled(said), pause(patienceMs)]);
    },
  };
}
