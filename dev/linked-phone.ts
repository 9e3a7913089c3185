/*
 * Signs in to an account and builds a directory client and a connection manager on it, with Node's
 * peer platform in place of a device's. openConnections stops there; linkPhone goes on to look up
 * the account's hosts, connects to the chosen ones and gives the manager back once they are
 * online.
 */
import { systemClock } from '#/team-client/clock';
import { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { createConnectionManagerWith } from '#/team-client/links/connection-manager';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { verifyEd25519Base64Url } from '#/team-client/peer/ed25519';
import { createRemoteTeamPeer } from '#/team-client/peer/remote-team-peer';
import { createNodeDigest, nodePeerPlatform } from './node-peer-platform';
import { signIn } from './test-phone';

/** For tests and measurements: the app's own ways to an account and its hosts, nothing connected yet. */
export async function openConnections(
  accountOrigin: string,
): Promise<{ directory: RemoteTeamDirectoryClient; manager: ConnectionManager }> {
  const directory = new RemoteTeamDirectoryClient({
    apiUrl: accountOrigin,
    token: await signIn(accountOrigin, 'ada@example.com'),
    fetch,
    verifyHostKeySignature: verifyEd25519Base64Url,
  });
  const manager = createConnectionManagerWith(
    { directory },
    {
      createPeer: (callbacks, { hostProtocols }) =>
        createRemoteTeamPeer(
          { current: callbacks },
          {
            hostProtocols,
            platform: nodePeerPlatform,
            createDigest: createNodeDigest,
            uiBlocksV2: true,
          },
        ),
      randomBytes: nodePeerPlatform.randomBytes,
      clock: systemClock,
    },
  );
  return { directory, manager };
}

/** The same, online with these hosts. */
export async function linkPhone(
  accountOrigin: string,
  hostIds: readonly string[],
): Promise<ConnectionManager> {
  const { directory, manager } = await openConnections(accountOrigin);
  const hosts = await runTeamEffect(directory.listHosts());
  // Ids that the directory doesn't list are passed over, so with no match the manager comes back
  // without a link. Otherwise the first host to fail rejects the whole call, and the other links
  // aren't closed here.
  await Promise.all(
    hosts
      .filter(({ hostId }) => hostIds.includes(hostId))
      .map(({ hostId, devicePublicKey: hostPublicKey }) => {
        manager.connect({ hostId, hostPublicKey });
        return new Promise<void>((resolve, reject) => {
          // A promise settles once, so later phases change nothing; phases other than these two
          // keep the caller waiting, without a limit of time here.
          manager.subscribeStatus(hostId, ({ phase, message }) => {
            if (phase === 'online') resolve();
            if (phase === 'failed') reject(new Error(message ?? 'The link has failed.'));
          });
        });
      }),
  );
  return manager;
}
