import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import {
  type AccountUsage,
  type AccountUsageLimit,
  isAccountUsage,
} from '#/contracts/agents/agent-status';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { requestOperations, type TeamApiFunction } from '#/team-client/requests/request-types';
import {
  listProviderAccounts,
  providerAccountUsage,
} from '#/team-client/team-admin/provider-requests';
import { hasLostConnection } from '../api/send-team-request';

// How much of their AI plans a server's accounts have used.

export type PlanLimits = {
  usage: AccountUsage;
  /** Null for whoever may not see them. */
  accounts: HostProviderAccounts['providers'] | null;
};

export class PlanLimitsRequestError extends Data.TaggedError('PlanLimitsRequestError')<{
  readonly cause: unknown;
}> {}

const planLimitsOperation = requestOperations(
  'PlanLimits',
  (cause) => new PlanLimitsRequestError({ cause }),
);

function decodeUsage(answer: unknown): AccountUsage {
  if (!isAccountUsage(answer)) throw new Error('The server returned invalid usage limits.');
  return answer;
}

/** Without accounts, or where the server does not tell them, only those of its own sign-ins. */
export function readPlanLimits(
  api: TeamApiFunction,
  withAccounts: boolean,
): Effect.Effect<PlanLimits, PlanLimitsRequestError> {
  const signIns = planLimitsOperation('readSignInUsage', () =>
    api('GET', TEAM_API_ROUTES.agents.usage, decodeUsage),
  );
  const none = Effect.succeed([null, null] as const);
  const accounts = Effect.all([providerAccountUsage(api), listProviderAccounts(api)], {
    concurrency: 'unbounded',
  }).pipe(
    Effect.catch(({ cause }) =>
      // The other half, which is asked for again by itself, would pass for the whole.
      hasLostConnection(cause) ? Effect.fail(new PlanLimitsRequestError({ cause })) : none,
    ),
  );
  return Effect.map(
    Effect.all([signIns, withAccounts ? accounts : none], { concurrency: 'unbounded' }),
    ([signInUsage, [accountUsage, listed]]) => ({
      usage: withSignInUsage(accountUsage, signInUsage),
      accounts: listed?.providers ?? null,
    }),
  );
}

/** Takes the account that the server is signed in with from the one, and all others from the other. */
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

/** What is known after a server has told of some accounts, or that its own has no limits. */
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
