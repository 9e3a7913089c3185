/*
 * Builds the app's real connection manager on top of a network that the faults can disturb. It
 * signs in, creates the manager with peers that use this network, asks the directory for the hosts
 * and starts connecting to those wanted. The caller gets all the parts back, since faults act on
 * the network and the manager while the sender needs the directory and hosts too.
 */
import { systemClock } from '#/team-client/clock';
import { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { createConnectionManagerWith } from '#/team-client/links/connection-manager';
import type { ConnectionManager, LinkedHost } from '#/team-client/links/link-types';
import { verifyEd25519Base64Url } from '#/team-client/peer/ed25519';
import { createRemoteTeamPeer } from '#/team-client/peer/remote-team-peer';
import { createNodeDigest } from '../node-peer-platform';
import { signIn } from '../test-phone';
import { PhoneNetwork } from './phone-network';

/** Takes the place of all longer limits: an answer that was lost is missed soon. */
const REQUEST_LIMIT_MS = 30_000;

export type Phone = {
  accountOrigin: string;
  directory: RemoteTeamDirectoryClient;
  manager: ConnectionManager;
  network: PhoneNetwork;
  hosts: LinkedHost[];
};

/** The app's own connections, signed in and on the way to the hosts. */
export async function startPhone(
  accountOrigin: string,
  hostIds: readonly string[],
  log: (text: string) => void,
): Promise<Phone> {
  // The same object carries the peers' traffic and reports the state of the network to the
  // manager, so a fault in it can reach both.
  const network = new PhoneNetwork();
  const directory = new RemoteTeamDirectoryClient({
    apiUrl: accountOrigin,
    token: await signIn(accountOrigin, 'ada@example.com'),
    fetch,
    verifyHostKeySignature: verifyEd25519Base64Url,
  });
  const manager = createConnectionManagerWith(
    { directory, log: ({ hostId, text }) => log(`${hostId?.slice(-2) ?? '--'} ${text}`) },
    {
      createPeer(callbacks, { hostProtocols }) {
        const options = {
          hostProtocols,
          platform: network.platform,
          createDigest: createNodeDigest,
          uiBlocksV2: true,
        };
        const peer = createRemoteTeamPeer({ current: callbacks }, options);
        // Kept before the method is replaced, or the replacement would call itself.
        const { request } = peer;
        // A request without a limit gets 30 seconds, one with 120 seconds is cut to 30, and one
        // with 5 seconds keeps its 5.
        peer.request = ({ timeoutMs = REQUEST_LIMIT_MS, ...rest }) =>
          request({ ...rest, timeoutMs: Math.min(timeoutMs, REQUEST_LIMIT_MS) });
        return peer;
      },
      randomBytes: network.platform.randomBytes,
      clock: systemClock,
      network: network.source,
    },
  );
  const listed = await runTeamEffect(directory.listHosts());
  // Hosts come in the order of the directory, and an id that it does not list is left out without
  // an error.
  const hosts = listed
    .filter(({ hostId }) => hostIds.includes(hostId))
    .map(({ hostId, devicePublicKey }) => ({ hostId, hostPublicKey: devicePublicKey }));
  // The links are only set going here; whoever needs them online has to wait for their status.
  for (const host of hosts) manager.connect(host);
  return { accountOrigin, directory, manager, network, hosts };
}
