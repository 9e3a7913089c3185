import * as Effect from 'effect/Effect';
import { fetch } from '#/base/logged-fetch';
import { hostedServerPath } from '#/contracts/hosted-servers';
import { connectionManagerFor } from '#/features/auth/api/app-connection-manager';
import { bearer, callAccountService } from '#/features/auth/api/mobile-auth/account-call';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { ed25519 } from '#/platform/ed25519';
import * as keychainStorage from '#/platform/keychain-storage';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import { trustedHostKeys } from '#/team-client/directory/trusted-host-keys';
import { createHostedServerWake, type HostedServerWake } from '#/team-client/hosted-server-wake';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { verifyEd25519Base64Url } from '#/team-client/peer/ed25519';

/** The ways out of the phone: to the account service, and to the account's servers. */
export type AccountConnection = {
  teamDirectory: RemoteTeamDirectoryClient;
  manager: ConnectionManager;
  wakeHostedServer: HostedServerWake;
};

/**
 * Ends the connections of the session before. `onRefused` is called when the account service takes the session for
 * none of its own, as it does once another device has ended it.
 */
export function connectAccount(session: MobileSession, onRefused: () => void): AccountConnection {
  const { apiUrl, sessionToken, user, host } = session;
  const teamDirectory = new RemoteTeamDirectoryClient({
    apiUrl,
    token: sessionToken,
    async fetch(...request) {
      const answer = await fetch(...request);
      if (answer.status === 401) onRefused();
      return answer;
    },
    hostKeys: trustedHostKeys(apiUrl, user.id, keychainStorage, SCOPED_KEY_PREFIXES.hostKey),
    pairedHost: host,
    verifyHostKeySignature: (...signed) => verifyEd25519Base64Url(...signed, ed25519),
  });
  const wakeHostedServer = createHostedServerWake((serverId) =>
    Effect.tryPromise(async (signal) => {
      const path = hostedServerPath(serverId, 'wake');
      const request = { apiUrl, path, method: 'POST', headers: bearer(session), signal };
      const { response, body } = await callAccountService(request);
      // The body is here already: the time limit holds for the whole answer.
      return { ok: response.ok, status: response.status, json: async () => body };
    }),
  );
  return { teamDirectory, manager: connectionManagerFor(teamDirectory), wakeHostedServer };
}
