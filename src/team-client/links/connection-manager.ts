/*
 * Holds at most one link for each host and decides when it may start. `connect` ends a link with
 * another key, makes the new one and passes it to `wake`, which starts it now or sets a timer for
 * its turn. Statuses and events come back from the links through the shared `host` object, which
 * tells them to the subscribers of that host. Selection, foreground and network changes act on the
 * links in the map, and an ended link leaves a promise behind that its successor receives.
 */
import { ClockTimer } from '../clock';
import type { HostEvent } from '../peer/remote-peer-types';
import { createHostSubscribers, shielded } from './host-subscribers';
import type {
  ConnectionManager,
  LinkDependencies,
  LinkEnvironment,
  LinkHost,
  LinkStatus,
} from './link-types';
import { createNetworkMonitor } from './network-monitor';
import { ServerLink } from './server-link';
import { TransportError } from './transport-error';

/** Links go one after another, so that the host in view has the phone to itself first. */
const STAGGER_MS = 300;

/** Keeps a link to each host that the app wants to be connected to. */
export function createConnectionManagerWith(
  dependencies: LinkDependencies,
  environment: LinkEnvironment,
): ConnectionManager {
  const { clock, network } = environment;
  const links = new Map<string, ServerLink>();
  /** The links whose turn comes later. */
  const turns = new Map<string, ClockTimer>();
  /** The ends of links that are not quite gone. */
  const disposals = new Map<string, Promise<unknown>>();
  // Kept so that repeated questions about an idle host get the same object, with the `since` of
  // the first.
  const idleStatuses = new Map<string, LinkStatus>();
  const statusListeners = createHostSubscribers<(status: LinkStatus) => void>();
  const eventSubscribers = createHostSubscribers<{
    listener(event: HostEvent): void;
    onResync?(): void;
  }>();
  let selected: string | null = null;
  let foreground = true;

  const host: LinkHost = {
    dependencies: {
      ...dependencies,
      onMembershipChanged: () => shielded(() => dependencies.onMembershipChanged?.()),
      onProfileChanged: () => shielded(() => dependencies.onProfileChanged?.()),
    },
    environment,
    hostProtocols: new Map(),
    log: (entry) => shielded(() => dependencies.log?.(entry)),
    status: (status) => statusListeners.tell(status.hostId, (listener) => listener(status)),
    event: (hostId, event) => eventSubscribers.tell(hostId, ({ listener }) => listener(event)),
    resync: (hostId) => eventSubscribers.tell(hostId, ({ onResync }) => onResync?.()),
  };

  const logNetwork = (text: string) => host.log({ hostId: null, kind: 'connection', text });
  const monitor =
    network &&
    createNetworkMonitor(
      network,
      {
        onReachableChange(reachable) {
          logNetwork(reachable ? 'network available' : 'network lost');
          for (const link of links.values()) link.setReachable(reachable);
        },
        onRestored() {
          logNetwork('network changed; renewing paths');
          for (const link of links.values()) link.networkRestored();
        },
      },
      clock,
    );

  /** Tells the host's link where the app is and lets it connect, now or when its turn comes. */
  function wake(hostId: string, delayMs: number, agoMs = 0): void {
    // An earlier turn is replaced, not added to, so a link has one timer at most.
    dropTurn(hostId);
    const link = links.get(hostId);
    if (link === undefined) return;
    const go = () => {
      // `connect` counts the open turns to place a new link, so a turn that has come must not
      // count any more.
      turns.delete(hostId);
      // A link that waits for its turn still has the old foreground value; it has to learn the
      // present one before it starts.
      link.setForeground(foreground, agoMs);
      link.start();
    };
    if (delayMs === 0) {
      go();
      return;
    }
    const turn = new ClockTimer(clock);
    turns.set(hostId, turn);
    turn.start(delayMs, go);
  }

  function dropTurn(hostId: string): void {
    turns.get(hostId)?.stop();
    turns.delete(hostId);
  }

  function idleStatus(hostId: string): LinkStatus {
    let status = idleStatuses.get(hostId);
    if (status === undefined) {
      status = {
        hostId,
        phase: 'idle',
        message: null,
        reference: null,
        relayed: null,
        protocolVersion: null,
        capabilities: [],
        since: clock.now(),
      };
      idleStatuses.set(hostId, status);
    }
    return status;
  }

  function endLink(hostId: string): void {
    dropTurn(hostId);
    const link = links.get(hostId);
    if (link === undefined) return;
    // Removed before the status is told, so a listener that asks for the status then gets the idle
    // one.
    links.delete(hostId);
    // The link before this one may be ending still: the next one waits for both.
    const disposal = Promise.all([disposals.get(hostId), link.dispose()]).then(() => {
      // A later end of the same host may have put its own promise here, which has to stay until
      // that one is done.
      if (disposals.get(hostId) === disposal) disposals.delete(hostId);
    });
    disposals.set(hostId, disposal);
    host.status(idleStatus(hostId));
  }

  return {
    connect(target) {
      const { hostId, hostPublicKey } = target;
      const present = links.get(hostId);
      // The same key means the same link: it keeps its session, or the turn it waits for.
      if (present?.hostPublicKey === hostPublicKey) return;
      endLink(hostId);
      // `endLink` has just told an idle status, which puts it in the cache. It is dropped so that
      // the next idle time gets its own `since`.
      idleStatuses.delete(hostId);
      // Without a monitor the network is taken to be there.
      const reachable = monitor?.reachable() ?? true;
      const link = new ServerLink(target, host, foreground, reachable, disposals.get(hostId));
      links.set(hostId, link);
      host.status(link.status);
      // Read after the new link is in the map, so with nothing selected only a link that is alone
      // counts as first.
      const isFirst = selected === null ? links.size === 1 : selected === hostId;
      // Three hosts connected in a row, none selected, get 0, 300 and 600 ms: the second finds no
      // open turn, the third finds one.
      wake(hostId, isFirst ? 0 : (turns.size + 1) * STAGGER_MS);
    },
    disconnect: endLink,
    setSelected(hostId) {
      selected = hostId;
      // Ends the wait of a link whose turn is still to come. If the host has no link yet, only the
      // selection is kept, and `connect` uses it.
      if (hostId !== null) wake(hostId, 0);
    },
    setForeground(value, agoMs) {
      if (value === foreground) return;
      // Set before the loop, because `wake` passes this value on to the links.
      foreground = value;
      if (foreground) monitor?.refresh();
      const hostIds = [...links.keys()];
      // The selected host goes first; the others keep the order in which their links were made.
      const inOrder = [
        ...hostIds.filter((hostId) => hostId === selected),
        ...hostIds.filter((hostId) => hostId !== selected),
      ];
      for (const [place, hostId] of inOrder.entries()) {
        // Nothing is put off in the background, where the phone stops timers.
        wake(hostId, foreground ? place * STAGGER_MS : 0, agoMs);
      }
    },
    status: (hostId) => links.get(hostId)?.status ?? idleStatus(hostId),
    subscribeStatus: statusListeners.add,
    // Being async, it reports a missing link as a rejection, not as an exception at the call.
    async request(hostId, method, path, decode, options) {
      const link = links.get(hostId);
      if (link === undefined) {
        const message = 'The server is not connected on this phone.';
        throw new TransportError('disconnected', message, { unsent: true });
      }
      return link.request(method, path, decode, options);
    },
    subscribeEvents: (hostId, listener, onResync) =>
      eventSubscribers.add(hostId, { listener, onResync }),
    requestRuntimeSnapshot: (hostId) => links.get(hostId)?.requestRuntimeSnapshot(),
    openBrowserView: (hostId, options, listener) =>
      links.get(hostId)?.openBrowserView(options, listener) ?? null,
    disposeAll() {
      // Stopped first, so that the monitor does not call on links that are being ended.
      monitor?.stop();
      for (const hostId of [...links.keys()]) endLink(hostId);
      selected = null;
    },
  };
}
