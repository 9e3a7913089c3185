import { useQuery } from '@tanstack/react-query';
import { useEffect, useState, useSyncExternalStore } from 'react';
import * as keychainStorage from '../../../platform/keychain-storage';
import { SCOPED_KEY_PREFIXES } from '../../../platform/storage-keys';
import { useAppForeground } from '../../../shared/lib/app-foreground';
import { fetch } from '../../../shared/lib/logged-fetch';
import { RemoteTeamDirectoryClient } from '../../../team-client/directory/remote-team-directory';
import { runTeamEffect } from '../../../team-client/directory/run-team-effect';
import { trustedHostKeys } from '../../../team-client/directory/trusted-host-keys';
import {
  connectionManagerFor,
  disposeConnectionManager,
} from '../../../team-client/links/app-connection-manager';
import type { ConnectionManager, LinkStatus } from '../../../team-client/links/link-types';
import { verifyEd25519Base64Url } from '../../../team-client/peer/ed25519';
import type { MobileSession } from '../../auth/api/mobile-auth/session-records';
import { useQueryScope } from '../../auth/model/mobile-session';

function accountDirectory({ apiUrl, sessionToken, user, host }: MobileSession) {
  return new RemoteTeamDirectoryClient({
    apiUrl,
    token: sessionToken,
    fetch,
    hostKeys: trustedHostKeys(apiUrl, user.id, keychainStorage, SCOPED_KEY_PREFIXES.hostKey),
    pairedHost: host,
    verifyHostKeySignature: verifyEd25519Base64Url,
  });
}

/** The hosts of one session, and the links to them for as long as the caller is shown. */
export function useAccountHosts(session: MobileSession) {
  const [directory] = useState(() => accountDirectory(session));
  const [manager] = useState(() => connectionManagerFor(directory));
  const isForeground = useAppForeground();
  const hosts = useQuery({
    queryKey: ['account-hosts', ...useQueryScope()],
    queryFn: ({ signal }) => runTeamEffect(directory.listHosts(), signal),
  });

  useEffect(() => manager.setForeground(isForeground), [manager, isForeground]);
  useEffect(() => {
    for (const { hostId, devicePublicKey } of hosts.data ?? []) {
      manager.connect({ hostId, hostPublicKey: devicePublicKey });
    }
  }, [manager, hosts.data]);
  useEffect(() => disposeConnectionManager, []);
  return { hosts, manager };
}

export function useLinkStatus(manager: ConnectionManager, hostId: string): LinkStatus {
  return useSyncExternalStore(
    (changed) => manager.subscribeStatus(hostId, changed),
    () => manager.status(hostId),
  );
}
