/*
 * Builds the services around the app in the order in which they need each other, and returns their
 * origins, switches, link makers and one function that closes them. The signal listeners come
 * first, because the sample hosts carry the address of one; the account server follows, then the
 * hosts, and last the control server. Accounts, registry and sessions are shared objects, so a
 * change through a switch or a request is seen by the other parts. Some callbacks name constants
 * that are declared further down, and must not run before those are set.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { createMobileConnectUrl, remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { accountServer } from './account/account-server';
import type { AccountService, Mail } from './account/account-service';
import { Accounts } from './account/accounts';
import { firstOffer } from './account/app-offer';
import { HostedServers } from './account/hosted-servers';
import { join } from './account/invitations';
import { Invites } from './account/invites';
import { Logins } from './account/logins';
import { Mailboxes } from './account/mailboxes';
import { NextAnswer } from './account/next-answer';
import { PairingTickets } from './account/pairing-tickets';
import { accountSwitches } from './control/account-switches';
import { controlServer } from './control/control-server';
import { hostSwitches } from './control/host-switches';
import { marketplaceSwitches } from './control/marketplace-switches';
import { pushSwitches } from './control/push-switches';
import { signalSwitches } from './control/signal-switches';
import { speechSwitches } from './control/speech-switches';
import { startHosts } from './host/start-hosts';
import { HostRegistry, type RegisteredHost } from './host-registry';
import { listen } from './listen';
import { PushService } from './push-service';
import { RemoteSessions } from './remote-sessions';
import { MAIN_EMAIL } from './sample/accounts';
import { addInvitations, addSamples } from './sample/add-samples';
import { HOSTED_SERVERS } from './sample/hosted-servers';
import { HOSTS } from './sample/hosts';
import { MAILBOXES } from './sample/mailboxes';
import { SignalServer } from './signal/signal-server';
import { listenForSignals } from './signal/signal-socket';
import { speechRoutes } from './speech/speech-routes';
import { SpeechService } from './speech/speech-service';

/** How long a host is away while its machine starts anew. */
const AWAY_MS = 3000;

/** A port that is left out, or 0, is any free one. */
export type PlatformSettings = {
  accountPort?: number;
  signalPort?: number;
  /** Where hosts can move to. */
  secondSignalPort?: number;
  controlPort?: number;
  /** Receives the mails that the account service would send. */
  onMail?(mail: Mail): void;
};

export type DevelopmentPlatform = Awaited<ReturnType<typeof startPlatform>>;

/** Everything that the app needs around it, on loopback. Several may run in one process. */
export async function startPlatform(settings: PlatformSettings) {
  const registry = new HostRegistry();
  // `signal` is declared on the next line and needs `sessions` itself. The callback breaks the
  // circle, as it reads `signal` only when a session ends.
  const sessions = new RemoteSessions((session) => signal.endSession(session));
  const signal = new SignalServer(registry, sessions);
  // `Promise.all` keeps the order of the ports, so the first listener is that of `signalPort`,
  // whichever is ready first.
  const listeners = await Promise.all(
    [settings.signalPort, settings.secondSignalPort].map((port = 0) =>
      listenForSignals(port, signal),
    ),
  );

  const accounts = new Accounts();
  // The end of a sign-in ends the remote sessions made with it, and through the callback above the
  // signal server hears of each.
  const logins = new Logins(({ loginId }) =>
    sessions.endWhere((session) => session.loginId === loginId),
  );
  addSamples(accounts, logins, registry, listeners[0]?.url ?? '');
  const invites = new Invites();
  addInvitations(invites);
  const service: AccountService = {
    accounts,
    logins,
    pairingTickets: new PairingTickets(),
    invites,
    appOffer: firstOffer(),
    registry,
    hostedServers: new HostedServers(HOSTED_SERVERS, accounts.withEmail(MAIN_EMAIL).userId, {
      // Does nothing for a host that is not running. `hosts` is set further down, so this can't be
      // called during the set-up.
      restart: (hostId) => hosts.get(hostId)?.restart(AWAY_MS),
      start(hostId, ownerId) {
        const host = registry.get(hostId);
        if (!host) return;
        // The host is switched on at once, while its place in the owner's list comes only after
        // the wait. An owner who is already a member is not added again.
        host.switchedOff = false;
        if (!registry.membership(hostId, ownerId)) void addToList(host, ownerId);
      },
    }),
    mailboxes: new Mailboxes(MAILBOXES),
    sessions,
    notify: (userId, notice) => signal.notify(userId, notice),
    sendMail: (mail) => settings.onMail?.(mail),
    membersChanged: (hostId) => hosts.get(hostId)?.tellWhoIsHere(),
  };
  /** A new host needs a moment to sign in. */
  async function addToList(host: RegisteredHost, ownerId: string): Promise<void> {
    // With `ref: false`, a wait that is still pending doesn't keep the process alive.
    await wait(AWAY_MS, undefined, { ref: false });
    // Joining comes before the notice, so an app that loads its list on hearing it finds the host
    // there.
    join(host, ownerId, 'owner');
    service.notify(ownerId, 'account-servers-changed');
  }
  const nextAnswer = new NextAnswer();
  const speech = new SpeechService();
  // At the same origin, so that the app has to be told one only.
  const server = accountServer(service, nextAnswer).route('/', speechRoutes(speech));
  const account = await listen(server, settings.accountPort ?? 0);

  // A user id without an account gives an empty address and no name, instead of an error.
  const accountOf = (userId: string) => {
    const { email = '', name = null } = accounts.get(userId) ?? {};
    return { email, name };
  };
  const pushService = new PushService();
  const hosts = startHosts(registry, sessions, accountOf, service.notify, pushService);

  // Made apart from the others because the account switches need its `takeHostOffline`.
  const ofSignal = signalSwitches(registry, signal, listeners);
  const switches = {
    ...accountSwitches(service, nextAnswer, ofSignal.takeHostOffline),
    ...ofSignal,
    ...hostSwitches(hosts),
    ...pushSwitches(pushService),
    ...marketplaceSwitches(registry),
    ...speechSwitches(speech),
  };

  /** As the desktop host of the account would show it. */
  const pairingLink = (email: string = MAIN_EMAIL, hostId: string = HOSTS.studio.hostId) => {
    const { userId } = accounts.withEmail(email);
    const publicKey = registry.get(hostId)?.identity.publicKey ?? '';
    // Each call issues a ticket of its own, so two links for the same host don't share one.
    return createMobileConnectUrl({
      apiUrl: account.origin,
      ticket: service.pairingTickets.issue({ userId, hostId }),
      host: { hostId, fingerprint: remoteHostFingerprint(publicKey) },
    });
  };

  /**
   * As the owner of the host would pass it on; the main account has not joined this one. The app's own
   * function makes no link to an account service without TLS.
   */
  const invitationLink = (hostId: string = HOSTS.greenhouse.hostId) => {
    const { token } = service.invites.issue({ hostId, role: 'member' });
    const publicKey = registry.get(hostId)?.identity.publicKey ?? '';
    // The parameters are encoded here: the `://` within `api` becomes `%3A%2F%2F` and can't be
    // taken for a part of the link itself.
    const query = new URLSearchParams({
      api: `${account.origin}/`,
      server: hostId,
      fingerprint: remoteHostFingerprint(publicKey),
      invite: token,
    });
    return `vosel-bot://join?${query}`;
  };

  // A function rather than a value, so that fresh links can be made each time it is called.
  const links = () => ({ pairing: pairingLink(), invitation: invitationLink() });
  const control = await listen(controlServer(switches, links), settings.controlPort ?? 0);

  return {
    accountOrigin: account.origin,
    controlOrigin: control.origin,
    registry,
    sessions,
    pushService,
    /** Those that run, by their ids. */
    hosts,
    switches,
    pairingLink,
    invitationLink,
    async close(): Promise<void> {
      const parts = [...hosts.values(), ...listeners, account, control];
      // All parts are asked to close before the first is waited for. If one of them fails, the
      // promise rejects, though the others have been asked too.
      await Promise.all(parts.map((part) => part.close()));
    },
  };
}
