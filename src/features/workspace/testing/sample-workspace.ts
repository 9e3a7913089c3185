import { QueryClient } from '@tanstack/react-query';
import * as Effect from 'effect/Effect';
import type { AccountConnection } from '../api/account-connection';
import { connectWorkspace } from '../api/connect-workspace';
import { createAccountWorkspace } from '../model/account-workspace';

const user = { id: 'ada', email: '', name: null, avatarUrl: null, analyticsEnabled: null };

/** As the phone's next start finds it. */
export const openAccount = (apiUrl: string) =>
  createAccountWorkspace({ apiUrl, sessionToken: '-', user, signIn: 'email' });

/** For tests and the fault runs: the workspace with its real parts, and no screens. */
export function connectBareWorkspace(
  apiUrl: string,
  connection: Omit<AccountConnection, 'wakeHostedServer'>,
  account = openAccount(apiUrl),
) {
  const queryClient = new QueryClient();
  const workspace = connectWorkspace(account, {
    ...connection,
    wakeHostedServer: () => Effect.succeed(false),
    userId: user.id,
    pairedHostId: undefined,
    queryClient,
    queryScope: [apiUrl, user.id, 1],
    sortByPreference: (servers) => servers,
    reorderServers: () => true,
    onServerLeft: () => {},
  });
  return { ...workspace, account, queryClient };
}
