import { useEffect } from 'react';
import {
  refreshMobileFeatures,
  useMobileFeature,
} from '#/features/app-update/model/mobile-features';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useHasNetwork } from '#/shared/lib/use-has-network';
import { hostedServerCalls } from '../api/hosted-server-calls';
import {
  refreshHostedServerAvailability,
  useHostedServerAvailability,
} from './hosted-server-availability';

export type HostedServerOffer = {
  /** The user can add servers that the account service runs. */
  isOffered: boolean;
  /** Those that they have; null until they have been read. */
  serverIds: ReadonlySet<string> | null;
};

/** What the account service offers the signed-in user. Asks it anew with each session, and when the network is back. */
export function useHostedServerOffer(): HostedServerOffer {
  const { session } = useMobileSession();
  const apiUrl = session?.apiUrl ?? '';
  const isOn = useMobileFeature(apiUrl, 'cloudServers');
  const { userId, available, serverIds } = useHostedServerAvailability();
  const withSession = useAccountCall();
  const list = useLatestCallback(() => withSession((current) => hostedServerCalls(current).list()));
  const hasNetwork = useHasNetwork();
  useEffect(() => {
    if (!session || !hasNetwork) return;
    void refreshHostedServerAvailability(session.user.id, { list });
    void refreshMobileFeatures(session.apiUrl);
  }, [session, hasNetwork]);
  // What is known may be about another account.
  if (!session || userId !== session.user.id) return { isOffered: false, serverIds: null };
  return { isOffered: isOn && available, serverIds };
}
