/** The subscribers of one facility. */
export type ListenerSet<Value> = {
  /** Gives the function that ends the subscription. */
  add(listener: (value: Value) => void): () => void;
  tell(value: Value): void;
};

export function createListenerSet<Value>(): ListenerSet<Value> {
  const entries = new Set<{ listener: (value: Value) => void }>();
  return {
    add(listener) {
      // An entry of its own, so that a function subscribed twice is also ended twice.
      const entry = { listener };
      entries.add(entry);
      return () => {
        entries.delete(entry);
      };
    },
    tell(value) {
      for (const { listener } of [...entries]) listener(value);
    },
  };
}
