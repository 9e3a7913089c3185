/** The subscribers of each host. They may come before the host has a link, and outlast it. */
export type HostSubscribers<Subscriber> = {
  /** Gives the function that ends the subscription. */
  add(hostId: string, subscriber: Subscriber): () => void;
  /** Calls the subscribers of the moment; one that throws does not keep the next from being called. */
  tell(hostId: string, call: (subscriber: Subscriber) => void): void;
};

export function createHostSubscribers<Subscriber>(): HostSubscribers<Subscriber> {
  const hosts = new Map<string, Set<{ subscriber: Subscriber }>>();
  return {
    add(hostId, subscriber) {
      const entries = hosts.get(hostId) ?? new Set();
      hosts.set(hostId, entries);
      // An entry of its own, so that a function subscribed twice is also ended twice.
      const entry = { subscriber };
      entries.add(entry);
      return () => {
        entries.delete(entry);
        if (entries.size === 0 && hosts.get(hostId) === entries) hosts.delete(hostId);
      };
    },
    tell(hostId, call) {
      for (const { subscriber } of [...(hosts.get(hostId) ?? [])]) shielded(() => call(subscriber));
    },
  };
}

/** Calls someone whose failure is no concern of the connection. */
export function shielded(call: () => void): void {
  try {
    call();
  } catch {
    // On purpose: a listener that fails harms neither the link nor the other listeners.
  }
}
