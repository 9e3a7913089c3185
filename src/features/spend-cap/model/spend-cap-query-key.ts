import type { QueryScope } from '#/features/auth/model/query-scope';

/** What a server's agents have spent, and may spend: for all who show it, and for who changes it. */
export const spendCapQueryKey = (scope: QueryScope, serverId: string) =>
  ['spend-cap', ...scope, serverId] as const;
