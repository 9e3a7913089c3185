/*
 * Keeps one connection to a host going and condenses its state into a single published status.
 * Reports from the peer, the connection attempts and the recovery change the shared #facts and
 * #ready; #updateStatus then derives the status, opens or closes the request scheduler and tells
 * the host about a change. The recovery is activated only while the link is started, in the
 * foreground, reachable and not given up. The maker constructs the link, publishes its first
 * status and calls start(). After dispose() the link logs nothing, publishes nothing and refuses
 * waiting requests.
 */
import { sourceText } from '#/source-texts/source-text';
import {
  type BrowserViewHandle,
  type BrowserViewHost,
  type BrowserViewListener,
  type BrowserViewOptions,
  createBrowserViewHost,
} from '../browser-view/browser-view-host';
import { type Clock, ClockTimer } from '../clock';
import { REMOTE_PEER_LOST_AFTER_MS } from '../peer/peer-activity';
import { RemotePeerError } from '../peer/remote-peer-error';
import type { PeerConnectionUpdate, RemoteTeamPeer } from '../peer/remote-peer-types';
import { type ConnectionAttempts, createConnectionAttempts } from './connection-attempt';
import {
  type ConnectionRecovery,
  createRemoteConnectionRecovery,
  type RecoveryStatus,
} from './connection-recovery';
import { shielded } from './host-subscribers';
import { createLinkRequests, type LinkRequests } from './link-requests';
import { type LinkFacts, nextLinkStatus } from './link-status';
import type { LinkedHost, LinkHost, LinkLogEntry, LinkPhase, LinkStatus } from './link-types';
import { createMembershipCheck, type MembershipCheck } from './membership-check';
import { createPeerCallbacks } from './peer-reports';
import { remoteConnectionFailureDetails } from './recovery-texts';
import { TransportError } from './transport-error';

/** After a return to a link that was online, it gets this long to prove that it still is. */
const RESUME_GRACE_MS = 5000;
/**
 * A browser view that asks with another method, such as HEAD, gets a rejected promise, and no
 * request is made.
 */
const BROWSER_VIEW_METHODS = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'];

/** The phone's connection to one host, kept up until it is disposed of. */
export class ServerLink {
  readonly hostId: string;
  readonly hostPublicKey: string;
  readonly request: LinkRequests['request'];
  readonly #host: LinkHost;
  readonly #clock: Clock;
  readonly #peer: RemoteTeamPeer;
  readonly #attempts: ConnectionAttempts;
  readonly #recovery: ConnectionRecovery;
  readonly #scheduler: LinkRequests['scheduler'];
  readonly #browser: BrowserViewHost;
  readonly #membership: MembershipCheck;
  /**
   * Changed in place and read by nextLinkStatus. A change shows to others only after
   * #updateStatus, so whoever writes here has to make sure that it follows.
   */
  readonly #facts: LinkFacts;
  #status: LinkStatus;

  /** The end of the host's previous link, which this one waits for. */
  readonly #after: Promise<unknown> | null;
  /**
   * Set by start(), while #started waits until the previous link has ended. Between the two,
   * changes of foreground and network are recorded but do not activate the recovery.
   */
  #startRequested = false;
  #started = false;
  /** Given up for good. */
  #terminal = false;
  #disposed = false;
  /** This link has reached the host. */
  #everAuthenticated = false;
  /** The host was accepted, and the connection has not been lost since. */
  #ready = false;
  /**
   * The last logged phase and attempt, such as "waiting:2".
   */
  #loggedStatus = '';

  #foreground: boolean;
  /**
   * Clock time at which the app left. It stays null for a link made in the background, whose first
   * change to the foreground therefore skips #resume.
   */
  #inactiveSince: number | null = null;
  /**
   * Whether the link was online, or still in its grace, when the app left.
   */
  #resumeOnReturn = false;
  readonly #resumeTimer: ClockTimer;

  /** Whoever makes the link publishes its first status and starts it. */
  constructor(
    { hostId, hostPublicKey }: LinkedHost,
    host: LinkHost,
    foreground: boolean,
    reachable: boolean,
    after: Promise<unknown> | null = null,
  ) {
    const { dependencies, environment, hostProtocols } = host;
    const { clock, randomBytes, nextFrame } = environment;
    this.hostId = hostId;
    this.hostPublicKey = hostPublicKey;
    this.#host = host;
    this.#clock = clock;
    this.#foreground = foreground;
    this.#after = after;
    this.#resumeTimer = new ClockTimer(clock);
    this.#membership = createMembershipCheck(clock, () => dependencies.onMembershipChanged?.());
    const log = (text: string) => this.#log(text);

    // These closures look up #facts, #recovery, #scheduler and #browser when they are called. The
    // fields are assigned further down, so the peer must not report connection changes, events or
    // data from within createPeer.
    const callbacks = createPeerCallbacks({
      hostId,
      dependencies,
      isDisposed: () => this.#disposed,
      log,
      connectionUpdated: (update) => this.#connectionUpdated(update),
      routeChanged: (relayed) => this.#routeChanged(relayed),
      networkRestored: () => this.#recovery.networkRestored(),
      // Running requests are separated before the host hears of the event, in the same order as
      // before a resync in #authenticated.
      event: (event) => {
        this.#scheduler.separateRunning();
        host.event(hostId, event);
      },
      streamData: (data) => shielded(() => this.#browser.receive(data)),
    });
    this.#peer = environment.createPeer(callbacks, { hostProtocols });
    if (!foreground) this.#peer.setActive(false);

    this.#attempts = createConnectionAttempts({
      host: this,
      peer: this.#peer,
      clock,
      randomBytes,
      log,
      // A new attempt closes the scheduler again until the host has been accepted.
      started: () => {
        this.#ready = false;
        this.#updateStatus();
      },
      // This is the one place that sets #ready to true: a peer that is online is not enough. The
      // highest version of the host's range is kept, so a range of 1 to 9 is recorded as 9. The
      // facts are filled in before #updateStatus so that the status which opens the scheduler
      // already carries them.
      accepted: ({ protocol, capabilities }) => {
        this.#ready = true;
        this.#facts.protocolVersion = protocol.maximum;
        this.#facts.capabilities = capabilities;
        this.#updateStatus();
      },
      giveUp: (error) => this.#giveUp(error),
    });
    this.#recovery = createRemoteConnectionRecovery(
      this.#attempts.run,
      (error) => {
        // Stored together with the stage that the attempt had reached. It becomes visible with the
        // next #updateStatus.
        this.#facts.failure = remoteConnectionFailureDetails(this.#attempts.stage(), error);
      },
      (status) => this.#recoveryChanged(status),
      clock,
    );

    const requests = createLinkRequests({
      peer: this.#peer,
      clock,
      refusal: () => this.#refusal(),
      connectionLost: () => this.#connectionLost(),
      log: (entry) => host.log({ hostId, ...entry }),
    });
    this.request = requests.request;
    this.#scheduler = requests.scheduler;
    this.#browser = createBrowserViewHost({
      send: (data) => this.#peer.sendHostStreamData(data),
      request: (method, path, body) =>
        BROWSER_VIEW_METHODS.includes(method)
          ? this.request(method, path, (answer) => answer, { lane: 'interactive', body })
          : Promise.reject(new TransportError('http', `Unsupported method ${method}.`)),
      // Read on demand, because accepting a host replaces the array.
      capabilities: () => this.#facts.capabilities,
      randomBytes,
      nextFrame,
    });

    this.#facts = {
      recoveryStatus: null,
      reachable,
      resuming: false,
      hostWaiting: false,
      reachedBefore: false,
      failure: null,
      relayed: null,
      protocolVersion: null,
      capabilities: [],
    };
    // The first derivation needs a predecessor, so it gets a made-up "connecting" status. The
    // facts must be assigned before this. Nothing is published here.
    this.#status = this.#nextStatus({
      hostId,
      phase: 'connecting',
      message: null,
      reference: null,
      relayed: null,
      protocolVersion: null,
      capabilities: this.#facts.capabilities,
      since: clock.now(),
    });
  }

  get status(): LinkStatus {
    return this.#status;
  }

  /** Lets the link connect. Only the first call counts. */
  start(): void {
    if (this.#disposed || this.#startRequested) return;
    this.#startRequested = true;
    const begin = () => {
      // The wait for the previous link can outlast this one, so the check is repeated.
      if (this.#disposed) return;
      this.#started = true;
      this.#log('link started');
      this.#activateRecovery();
    };
    // Without a previous link this begins synchronously. Otherwise it begins however that link's
    // end turned out, since a failed goodbye must not block the new connection.
    if (this.#after === null) begin();
    else this.#after.then(begin, begin);
  }

  setForeground(foreground: boolean, agoMs = 0): void {
    // A repeated report of the same state is dropped, so one return is never resumed twice.
    if (this.#disposed || foreground === this.#foreground) return;
    this.#foreground = foreground;
    this.#peer.setActive(foreground, agoMs);
    // agoMs tells how long ago the app really left. With the clock at 10000 and agoMs 2000,
    // #inactiveSince becomes 8000; a return at 50000 then counts as 42000 ms away.
    if (!foreground) this.#leave(agoMs);
    else if (this.#inactiveSince !== null) this.#resume(this.#clock.now() - this.#inactiveSince);
    // First, so that the attempt which follows at once counts as the first of a new cycle.
    if (foreground && this.#isTrying()) this.#recovery.refresh();
    this.#activateRecovery();
    if (foreground) this.#membership.run();
    this.#updateStatus();
  }

  setReachable(reachable: boolean): void {
    // #ready is not touched here. If the connection is still accepted when the network returns,
    // #updateStatus can open the scheduler again at once.
    if (this.#disposed || reachable === this.#facts.reachable) return;
    this.#facts.reachable = reachable;
    this.#activateRecovery();
    this.#log(reachable ? 'network available' : 'network lost');
    this.#updateStatus();
  }

  /** The network is another one: the connection needs new paths. */
  networkRestored(): void {
    // Before the start there is nothing to move to new paths, and a link that has given up stays
    // that way.
    if (!this.#disposed && this.#started && !this.#terminal) this.#peer.networkRestored();
  }

  requestRuntimeSnapshot(): void {
    if (!this.#disposed) this.#peer.requestRuntimeSnapshot();
  }

  /** Null unless the link is online. */
  openBrowserView(
    options: BrowserViewOptions,
    listener: BrowserViewListener,
  ): BrowserViewHandle | null {
    if (this.#disposed || this.#status.phase !== 'online') return null;
    return this.#browser.open(options, listener);
  }

  /** Ends the link for good. Resolves when nothing of it is left. */
  async dispose(): Promise<void> {
    if (this.#disposed) return;
    // Logged first, because #log is silent once #disposed is set.
    this.#log('link ended');
    this.#disposed = true;
    this.#ready = false;
    this.#resumeTimer.stop();
    this.#attempts.overtake();
    this.#recovery.dispose();
    // Closed directly, since #updateStatus does nothing after disposal. #disposed is already set,
    // so #refusal returns an error for the waiting requests and not null.
    this.#scheduler.setOpen(false);
    this.#scheduler.rejectWaiting(this.#refusal());
    this.#scheduler.dispose();
    shielded(() => this.#browser.disconnect(null));
    // The link has ended, whether or not the peer could say goodbye.
    await this.#peer.dispose().catch(() => {});
  }

  // What the peer tells.

  #connectionUpdated(update: PeerConnectionUpdate): void {
    const { state, message, resync = false, hostOffline = false } = update;
    // Any other state clears this, as does a "connecting" that does not report the host offline.
    this.#facts.hostWaiting = state === 'connecting' && hostOffline;
    if (state === 'online') {
      this.#authenticated(resync);
    } else {
      // Requests have to wait for a newly accepted host, even if the peer is merely connecting
      // again.
      this.#ready = false;
      shielded(() => this.#browser.disconnect(message));
      if (state === 'offline') this.#wentOffline(update);
    }
    this.#updateStatus();
  }

  /**
   * The first session needs no resync, because nothing was read before it. Going online, offline
   * and online again gives one resync, "new session", at the second online. An event reset on a
   * running session asks for a resync too, but does not count as a session.
   */
  #authenticated(resync: boolean): void {
    const isNewSession = !resync && this.#everAuthenticated;
    if (!resync) this.#everAuthenticated = true;
    if (!resync && !isNewSession) return;
    this.#log(resync ? 'resync: event reset' : 'resync: new session', 'event');
    this.#scheduler.separateRunning();
    this.#host.resync(this.hostId);
  }

  #wentOffline(update: PeerConnectionUpdate): void {
    const { code, message, reference } = update;
    // Overtaken before the recovery hears of the loss, so that the attempt belonging to the old
    // connection is out of the way.
    this.#attempts.overtake();
    this.#membership.wentOffline(update);
    if (this.#foreground) this.#membership.run();
    const error = new RemotePeerError({
      message: message || sourceText('error.remote.desktopOffline'),
      reference,
    });
    // A code, whichever it is, ends the link's efforts for good; a loss without one is left to the
    // recovery.
    if (code !== undefined) this.#giveUp(error);
    // What has made the link give up says more than the connection that ends afterwards.
    else if (!this.#terminal) this.#recovery.offline(error);
  }

  #routeChanged(relayed: boolean): void {
    // The route is null until the first report, so that report always passes, whether relayed or
    // direct.
    if (relayed === this.#facts.relayed) return;
    this.#facts.relayed = relayed;
    this.#log(relayed ? 'path relayed through TURN' : 'path direct');
    this.#updateStatus();
  }

  // Getting and staying connected.

  #activateRecovery(): void {
    // Called after each change to one of these conditions except #terminal, where #giveUp suspends
    // the recovery itself.
    const isUsable = this.#foreground && this.#facts.reachable && !this.#terminal;
    this.#recovery.setActive(this.#started && isUsable);
  }

  /**
   * False when online, suspended or not yet reported on, so a return to a working link does not
   * refresh its recovery.
   */
  #isTrying(): boolean {
    const phase = this.#facts.recoveryStatus?.phase;
    return phase === 'connecting' || phase === 'waiting' || phase === 'cooldown';
  }

  #giveUp(error: Error): void {
    // Nothing sets this back. It comes before the suspension so that a later return or network
    // change cannot activate the recovery again.
    this.#terminal = true;
    this.#recovery.suspend(error);
  }

  #recoveryChanged(status: RecoveryStatus): void {
    const { phase, attempt, remainingSeconds } = status;
    // The remaining seconds are left out of the comparison: "waiting, attempt 2" counting down 5,
    // 4, 3 is logged once, with "retry in 5 s".
    const logged = `${phase}:${attempt}`;
    if (logged !== this.#loggedStatus) {
      this.#loggedStatus = logged;
      const isTimed = phase !== 'connecting' && remainingSeconds > 0;
      const retry = isTimed ? `, retry in ${remainingSeconds} s` : '';
      this.#log(`recovery ${phase}, attempt ${attempt}${retry}`);
    }
    if (phase === 'online') {
      this.#facts.failure = null;
      this.#facts.hostWaiting = false;
    }
    // Until an attempt has shown how things are, the grace after a return goes on.
    const isUndecided = phase === 'connecting' || (phase === 'waiting' && attempt === 0);
    // "waiting" with attempt 0 keeps the grace, "waiting" with attempt 1 ends it, and so do
    // "online" and "suspended".
    if (!isUndecided) this.#endGrace();
    this.#facts.recoveryStatus = status;
    // Not as soon as it is reached: a first connection that is almost there is no reconnection.
    this.#facts.reachedBefore = this.#everAuthenticated;
    if (phase === 'suspended') {
      this.#ready = false;
      // #refusal reads the phase from the facts, so the new recovery status must be stored before
      // this.
      this.#scheduler.rejectWaiting(this.#refusal());
    }
    this.#updateStatus();
  }

  /** Requests wait until a new attempt has shown that the connection works. */
  #connectionLost(): void {
    // Several requests may notice the same loss. The first clears #ready, and the rest stop here,
    // so the recovery is refreshed once.
    if (this.#disposed || !this.#ready) return;
    this.#ready = false;
    this.#updateStatus();
    this.#recovery.refresh();
  }

  // The app leaves and returns.

  #leave(agoMs: number): void {
    this.#attempts.overtake();
    this.#inactiveSince = this.#clock.now() - agoMs;
    // Read before #endGrace clears "resuming". An app that leaves again within the grace thus gets
    // a new one on its next return.
    this.#resumeOnReturn = this.#facts.resuming || this.#facts.recoveryStatus?.phase === 'online';
    this.#endGrace();
  }

  /**
   * The grace starts before the recovery hears of the loss, so the status derived meanwhile
   * already counts as resuming.
   */
  #resume(awayMs: number): void {
    this.#inactiveSince = null;
    if (this.#resumeOnReturn) this.#startGrace();
    if (awayMs >= REMOTE_PEER_LOST_AFTER_MS) {
      // The peer has closed its connection without a report.
      this.#ready = false;
      if (this.#started) this.#recovery.offline();
    }
    this.#scheduler.holdBackgroundUntilVisibleSettles();
  }

  /**
   * If no attempt has decided matters after 5000 ms, the expiry publishes the status without the
   * grace.
   */
  #startGrace(): void {
    this.#facts.resuming = true;
    this.#resumeTimer.start(RESUME_GRACE_MS, () => {
      this.#facts.resuming = false;
      this.#updateStatus();
    });
  }

  /**
   * Does not publish; both callers reach #updateStatus afterwards.
   */
  #endGrace(): void {
    this.#facts.resuming = false;
    this.#resumeTimer.stop();
  }

  // What others see.

  /** Why there will be no more requests. */
  #refusal(): TransportError | null {
    // Null means that requests may still wait for a connection. Disposal outranks a suspension,
    // and both errors are marked unsent because they go to requests that were never passed on.
    const { recoveryStatus, failure } = this.#facts;
    if (this.#disposed) {
      const message = sourceText('error.remote.serverDisconnected');
      return new TransportError('disconnected', message, { unsent: true });
    }
    if (recoveryStatus?.phase !== 'suspended') return null;
    const message = failure?.message ?? sourceText('error.remote.mobileUpdateRequired');
    const { reference } = failure ?? {};
    return new TransportError('disconnected', message, { reference, unsent: true });
  }

  #nextStatus(last: LinkStatus): LinkStatus {
    const { dependencies } = this.#host;
    const text = (phase: LinkPhase) => dependencies.text?.(phase) ?? null;
    return nextLinkStatus(last, this.#facts, text, this.#clock.now());
  }

  /**
   * The scheduler is set even when the status stays the same, because #ready can change without a
   * visible difference. The comparison is by identity: nextLinkStatus has to return the last
   * object itself for "no change". The new status is stored before anyone is told, so a listener
   * that reads it back gets the current one.
   */
  #updateStatus(): void {
    if (this.#disposed) return;
    const last = this.#status;
    const status = this.#nextStatus(last);
    this.#status = status;
    const isUsable = this.#foreground && this.#facts.reachable && status.phase !== 'failed';
    this.#scheduler.setOpen(this.#ready && isUsable);
    if (status === last) return;
    if (status.phase !== last.phase) this.#log(`status ${last.phase} -> ${status.phase}`);
    this.#host.status(status);
  }

  #log(text: string, kind: LinkLogEntry['kind'] = 'connection'): void {
    if (!this.#disposed) this.#host.log({ hostId: this.hostId, kind, text });
  }
}
