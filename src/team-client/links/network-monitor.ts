import { type Clock, ClockTimer } from '../clock';

/** What the phone can't tell is null. */
export type NetworkReading = {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  /** Such as "wifi" or "cellular". */
  type: string | null;
};

export type NetworkSource = {
  current(): Promise<NetworkReading>;
  /** Tells the reading after each change, and on phones once soon after subscribing. */
  subscribe(listener: (reading: NetworkReading) => void): () => void;
};

export type NetworkMonitor = {
  reachable(): boolean;
  /** Reads the network anew. */
  refresh(): void;
  stop(): void;
};

type NetworkListener = {
  onReachableChange(reachable: boolean): void;
  /** The network came back or is another one, and has settled. */
  onRestored(): void;
};

/** A network that has just appeared may go again, or have no addresses yet. */
const NETWORK_SETTLE_MS = 1000;

/** Tells whether the phone has a network, and when connections should look for new paths. */
export function createNetworkMonitor(
  source: NetworkSource,
  listener: NetworkListener,
  clock: Clock,
): NetworkMonitor {
  const settle = new ClockTimer(clock);
  let reachable = true;
  let wasRead = false;
  let type: string | null = null;
  let stopped = false;
  /** Counts readings and questions: an answer that something newer has overtaken is dropped. */
  let latest = 0;

  function apply(reading: NetworkReading): void {
    const wasReachable = reachable;
    const changed = type !== null && reading.type !== null && reading.type !== type;
    const isFirst = !wasRead;
    wasRead = true;
    type = reading.type ?? type;
    reachable = reading.isConnected !== false && reading.isInternetReachable !== false;

    if (!reachable) settle.stop();
    else if (!isFirst && (!wasReachable || changed)) {
      settle.start(NETWORK_SETTLE_MS, () => listener.onRestored());
    }
    if (reachable !== wasReachable) listener.onReachableChange(reachable);
  }

  function refresh(): void {
    if (stopped) return;
    latest += 1;
    const asked = latest;
    source.current().then(
      (reading) => {
        if (!stopped && asked === latest) apply(reading);
      },
      // The phone could not say: what is known stays.
      () => {},
    );
  }

  const unsubscribe = source.subscribe((reading) => {
    if (stopped) return;
    latest += 1;
    apply(reading);
  });
  refresh();

  return {
    reachable: () => reachable,
    refresh,
    stop() {
      stopped = true;
      unsubscribe();
      settle.stop();
    },
  };
}
