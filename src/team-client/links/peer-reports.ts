/*
 * Builds the callbacks through which a peer reaches its link. Questions about sessions go to the
 * account's directory, run as promises. Reports on the connection, route and events pass to the
 * link once it is clear that they concern it, and changes at the account go to the optional
 * listeners among the dependencies.
 */
import { runTeamEffect } from '../directory/run-team-effect';
import type {
  HostEvent,
  PeerConnectionUpdate,
  RemotePeerCallbacks,
} from '../peer/remote-peer-types';
import type { LinkDependencies } from './link-types';

type Link = {
  hostId: string;
  dependencies: LinkDependencies;
  /** Late reports to a link that has ended do nothing. */
  isDisposed(): boolean;
  log(text: string): void;
  connectionUpdated(update: PeerConnectionUpdate): void;
  routeChanged(relayed: boolean): void;
  networkRestored(): void;
  event(event: HostEvent): void;
  streamData(data: string | ArrayBuffer): void;
};

/** What a link's peer asks and tells, logged and handed to the link. */
export function createPeerCallbacks(link: Link): RemotePeerCallbacks {
  const { dependencies } = link;
  const { directory } = dependencies;
  // A report that names a host counts only while the link lives and only for that very host.
  const isForLink = (hostId: string) => !link.isDisposed() && hostId === link.hostId;

  return {
    getBootstrap: (hostId, clientPublicKey, sessionId) =>
      runTeamEffect(directory.createBootstrap(hostId, clientPublicKey, sessionId)),
    // Not tied to the life of the link, so a session can still be ended after the link itself has
    // been.
    endSession: (sessionId) => runTeamEffect(directory.endSession(sessionId)),
    onConnectionUpdate(update) {
      if (!isForLink(update.hostId)) return;
      const { state, code, message, resync } = update;
      // Absent parts drop out: a code "session_revoked" without message or resync adds just "
      // (session_revoked)" to the state.
      const words = [code && ` (${code})`, message && `: ${message}`, resync && ', resync'];
      link.log(`${state}${words.filter(Boolean).join('')}`);
      link.connectionUpdated(update);
    },
    onDiagnostic({ hostId, step, detail }) {
      if (!isForLink(hostId)) return;
      link.log(`peer ${step}${detail ? `: ${detail}` : ''}`);
      // Such as "host/udp -> relay/udp".
      if (step === 'route' && detail) {
        // A relay at either end makes the whole route relayed: the example splits into "host/udp"
        // and "relay/udp", and the second gives true.
        link.routeChanged(detail.split(' -> ').some((end) => end.startsWith('relay/')));
      }
    },
    onTeamEvent(hostId, event) {
      if (isForLink(hostId)) link.event(event);
    },
    onHostStreamData: link.streamData,
    // This report names no host, so only the end of the link can rule it out.
    onNetworkRestored() {
      if (link.isDisposed()) return;
      link.log('network restored');
      link.networkRestored();
    },
    onAccountServersChanged() {
      if (!link.isDisposed()) dependencies.onMembershipChanged?.();
    },
    onAccountProfileChanged() {
      if (!link.isDisposed()) dependencies.onProfileChanged?.();
    },
  };
}
