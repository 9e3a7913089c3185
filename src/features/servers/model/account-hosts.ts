import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { ed25519 } from '#/platform/ed25519';
import * as keychainStorage from '#/platform/keychain-storage';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { fetch } from '#/shared/lib/logged-fetch';
import { REMOTE_ACCOUNT_CHECK_INTERVAL_MS } from '#/team-client/directory/account-refresh';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { trustedHostKeys } from '#/team-client/directory/trusted-host-keys';
import {
  connectionManagerFor,
  disposeConnectionManager,
  setAccountListeners,
} from '#/team-client/links/app-connection-manager';
import type { ConnectionManager, LinkStatus } from '#/team-client/links/link-types';
import { verifyEd25519Base64Url } from '#/team-client/peer/ed25519';

const RETRY_MS = 60_000;

function accountDirectory({ apiUrl, sessionToken, user, host }: MobileSession) {
  return new RemoteTeamDirectoryClient({
    apiUrl,
    token: sessionToken,
    fetch,
    hostKeys: trustedHostKeys(apiUrl, user.id, keychainStorage, SCOPED_KEY_PREFIXES.hostKey),
    pairedHost: host,
    verifyHostKeySignature: (...signed) => verifyEd25519Base64Url(...signed, ed25519),
  });
}

function connectHosts(manager: ConnectionManager, hosts: readonly RemoteHost[] = []): void {
  for (const { hostId, devicePublicKey } of hosts) {
    // Only a new link tries again where the last one has given up.
    if (manager.status(hostId).phase === 'failed') manager.disconnect(hostId);
    manager.connect({ hostId, hostPublicKey: devicePublicKey });
  }
}

/** The hosts of one session, and the links to them for as long as the caller is shown. */
export function useAccountHosts(session: MobileSession) {
  const [directory] = useState(() => accountDirectory(session));
  const [manager] = useState(() => connectionManagerFor(directory));
  const { refreshProfile } = useMobileSession();
  const isForeground = useAppForeground();
  const hosts = useQuery({
    queryKey: ['account-hosts', ...useQueryScope()],
    queryFn: ({ signal }) => runTeamEffect(directory.listHosts(), signal),
    // Whoever waits learns at once what is wrong, and can try again.
    retry: false,
    // Whoever leaves it at that gets the list as soon as there is one.
    refetchInterval: ({ state }) =>
      state.status === 'error' ? RETRY_MS : REMOTE_ACCOUNT_CHECK_INTERVAL_MS,
    refetchOnReconnect: true,
  });
  const { data, refetch } = hosts;

  useEffect(() => manager.setForeground(isForeground), [manager, isForeground]);
  const linked = useRef<readonly RemoteHost[]>([]);
  useEffect(() => {
    if (!data) return;
    // The links to hosts that the account has left would go on trying.
    const isListed = new Set(data.map(({ hostId }) => hostId));
    for (const { hostId } of linked.current) if (!isListed.has(hostId)) manager.disconnect(hostId);
    connectHosts(manager, data);
    linked.current = data;
  }, [manager, data]);
  useEffect(() => {
    const membership = () => {
      refetch();
      // Hosts also turn away an account that was signed out from elsewhere.
      refreshProfile();
    };
    setAccountListeners({ membership });
    return () => setAccountListeners({});
  }, [refetch, refreshProfile]);
  useEffect(() => disposeConnectionManager, []);

  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    connectHosts(manager, data);
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };
  return { hosts, manager, refresh, isRefreshing };
}

export function useLinkStatus(manager: ConnectionManager, hostId: string): LinkStatus {
  return useSyncExternalStore(
    (changed) => manager.subscribeStatus(hostId, changed),
    () => manager.status(hostId),
  );
}
