import { useState } from 'react';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { haptics } from '#/shared/lib/haptics';
import { lastError } from '#/shared/lib/last-error';
import { type ChangeOptions, useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import {
  type ServerProvidersOptions,
  useServerProviderAccounts,
  useServerProviders,
} from './provider-queries';

type Problem = { error: string | null; newsAt: number };

/** One AI provider of a server, what is changed there, and the last thing that has gone wrong. */
export function useProviderPage(
  serverId: string,
  provider: AgentProvider | null,
  options: ServerProvidersOptions,
) {
  const providers = useServerProviders(serverId, options);
  const { admin, refreshStatus } = providers;
  const accounts = useServerProviderAccounts(serverId, admin);
  const change = useChange();
  const { isBusy, run: once } = useOneAtATime();
  /** What is no failure of a change: told by the server, or on the phone. */
  const [problem, setProblem] = useState<Problem>({ error: null, newsAt: 0 });
  const showError = (error: string | null) => setProblem({ error, newsAt: Date.now() });

  return {
    providers,
    accounts,
    row: providers.rows.find(({ id }) => id === provider),
    refresh: () => Promise.all([refreshStatus(), accounts.refresh()]),
    isBusy,
    /** One thing at a time. */
    act: (
      about: string,
      step: (admin: ProviderAdmin) => Promise<unknown>,
      rules?: Partial<ChangeOptions>,
    ) =>
      once(async () => {
        if (!admin) return;
        await change.run(() => step(admin), {
          failed: 'mobile.server.providers.actionFailed',
          ...rules,
          about,
        });
      }),
    error: lastError(change, problem),
    fail(sentence: string): void {
      showError(sentence);
      haptics.notification('error');
    },
    forgetError: () => showError(null),
  };
}
