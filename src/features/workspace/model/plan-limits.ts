import type { AccountUsage, AccountUsageLimit } from '#/contracts/agents/agent-status';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';

/** How much of their AI plans a host's accounts have used. */
export type PlanLimits = {
  usage: AccountUsage;
  /** Null for whoever may not see them. */
  accounts: HostProviderAccounts['providers'] | null;
};

/** Takes the account that the host is signed in with from the one, and all others from the other. */
export function withSignInUsage(
  accountUsage: AccountUsage | null | undefined,
  signInUsage: AccountUsage,
): AccountUsage {
  return {
    limits: [
      ...signInUsage.limits.filter(({ accountId }) => accountId === undefined),
      ...(accountUsage?.limits.filter(({ accountId }) => accountId !== undefined) ?? []),
    ],
  };
}

const limitKey = ({ id, accountId }: AccountUsageLimit) => JSON.stringify([id, accountId ?? null]);

/** What is known after a host has told of some accounts, or that its own has no limits. */
export function withUsageEvent(held: AccountUsage | undefined, event: AccountUsage): AccountUsage {
  if (event.limits.length === 0) return withSignInUsage(held, event);
  const limits = new Map(held?.limits.map((limit) => [limitKey(limit), limit]));
  for (const limit of event.limits) {
    const before = limits.get(limitKey(limit));
    const isWithoutWindows = limit.primary === null && limit.secondary === null;
    limits.set(
      limitKey(limit),
      before && isWithoutWindows
        ? { ...limit, primary: before.primary, secondary: before.secondary }
        : limit,
    );
  }
  return { limits: [...limits.values()] };
}
