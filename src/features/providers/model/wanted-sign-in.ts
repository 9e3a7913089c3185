import type { AgentProvider } from '#/contracts/providers/agent-providers';

type Account = { serverId: string; provider: AgentProvider; accountId: string };

/** Any other app can open the provider's page with an account in its address. Only the app itself notes one here. */
let wanted: string | null = null;

const keyOf = ({ serverId, provider, accountId }: Account) =>
  JSON.stringify([serverId, provider, accountId]);

export function wantSignIn(account: Account): void {
  wanted = keyOf(account);
}

/** Whether the user wants to sign this account in; true once for each time. */
export function takeWantedSignIn(account: Account): boolean {
  const isWanted = wanted === keyOf(account);
  if (isWanted) wanted = null;
  return isWanted;
}
