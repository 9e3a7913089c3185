/*
 * Builds the switches for the way between phones and hosts, which change the record of a host, the
 * signal server or its listeners. A switch that names a host looks it up first, and an unknown id
 * throws before anything has changed. Cutting, stalling and mending reach all listeners at once.
 */
import { createHostIdentity } from '../host-identity';
import { changeHostKey } from '../host-key-change';
import type { HostRegistry, RegisteredHost } from '../host-registry';
import type { SignalErrorCode } from '../signal/phone-connection';
import type { SignalServer } from '../signal/signal-server';
import type { SignalListener } from '../signal/signal-socket';

type OneHost = { hostId: string };

export function signalSwitches(
  registry: HostRegistry,
  signal: SignalServer,
  listeners: SignalListener[],
) {
  const known = (hostId: string): RegisteredHost => {
    const host = registry.get(hostId);
    if (!host) throw new Error(`There is no host "${hostId}".`);
    return host;
  };
  return {
    takeHostOffline({ hostId }: OneHost) {
      // Set before the connection ends, so that whoever looks at the record on the disconnect
      // already finds the host switched off.
      known(hostId).switchedOff = true;
      signal.disconnectHost(hostId);
    },
    bringHostBack({ hostId }: OneHost) {
      known(hostId).switchedOff = false;
    },

    /** To the next address that the signal server listens at. */
    moveHost({ hostId }: OneHost) {
      const host = known(hostId);
      const urls = listeners.map(({ url }) => url);
      // With two addresses, index 0 goes to 1, and 1 goes back to 0. An address that isn't in the
      // list has index -1 and so moves to the first. Without any listener the remainder is NaN,
      // and the host keeps its address.
      host.signalUrl = urls[(urls.indexOf(host.signalUrl) + 1) % urls.length] ?? host.signalUrl;
      signal.dropHost(hostId);
    },

    cutSignal() {
      for (const listener of listeners) listener.cut();
    },
    stallSignal() {
      for (const listener of listeners) listener.stall();
    },
    mendSignal() {
      for (const listener of listeners) listener.mend();
    },
    doubleReady({ on }: { on: boolean }) {
      signal.saysReadyTwice = on;
    },
    refuseNextHello: ({ code }: { code: SignalErrorCode }) => signal.refuseNextHello(code),

    showSecondFingerprint({ hostId, on }: OneHost & { on: boolean }) {
      known(hostId).showsSecondFingerprint = on;
    },
    /** The host proves itself with a key that the account service does not know. */
    showWrongKey({ hostId, on }: OneHost & { on: boolean }) {
      const host = known(hostId);
      host.shownIdentity = on ? createHostIdentity() : host.identity;
    },
    /** A new key that phones may trust, because the old one vouches for it. */
    changeHostKey({ hostId }: OneHost) {
      const host = known(hostId);
      changeHostKey(host);
      for (const { userId } of host.members) signal.notify(userId, 'account-servers-changed');
    },
  };
}
