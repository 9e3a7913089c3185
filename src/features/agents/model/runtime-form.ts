import { DEFAULT_PROVIDER_ACCOUNT_ID } from '#/contracts/agents/agent-status';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import type { ListedAgent } from '#/features/workspace/model/workspace-types';
import type { RuntimeChoice } from './runtime-options';

/** What runs an agent, with the account that it uses there. */
export type AgentRuntime = RuntimeChoice & { accountId: string };

/** What is sent of it: what is absent stays. */
export type RuntimeInput = { runtime: RuntimeChoice | null; accountId?: string };

export const agentAccountId = (accounts: HostProviderAccounts | null, agentId: string): string =>
  accounts?.agents.find((agent) => agent.agentId === agentId)?.accountId ??
  DEFAULT_PROVIDER_ACCOUNT_ID;

export const runtimeOf = (
  { id, provider, model, reasoningEffort }: ListedAgent,
  accounts: HostProviderAccounts | null,
): AgentRuntime => ({ provider, model, reasoningEffort, accountId: agentAccountId(accounts, id) });

/** With another provider, an agent begins on the default account. */
const accountWith = (provider: RuntimeChoice['provider'], saved: AgentRuntime): string =>
  provider === saved.provider ? saved.accountId : DEFAULT_PROVIDER_ACCOUNT_ID;

/** What the choice changes; an account belongs to one provider. */
export const chooseRuntime = (change: RuntimeChoice, saved: AgentRuntime): Partial<AgentRuntime> =>
  'provider' in change ? { ...change, accountId: accountWith(change.provider, saved) } : change;

export function runtimeInput(draft: AgentRuntime, saved: AgentRuntime): RuntimeInput {
  const { provider, model, reasoningEffort, accountId } = draft;
  const isNewProvider = provider !== saved.provider;
  const isNewModel = isNewProvider || model !== saved.model;
  const runtime: RuntimeChoice = {
    ...(isNewProvider && { provider }),
    ...(isNewModel && { model }),
    // A server may start another model with that model's own effort.
    ...((isNewModel || reasoningEffort !== saved.reasoningEffort) && { reasoningEffort }),
  };
  return {
    runtime: Object.keys(runtime).length > 0 ? runtime : null,
    ...(accountId !== accountWith(provider, saved) && { accountId }),
  };
}

/** The accounts as they are once the agent uses this one. */
export function withAgentAccount(
  accounts: HostProviderAccounts,
  agentId: string,
  accountId: string,
): HostProviderAccounts {
  const others = accounts.agents.filter((agent) => agent.agentId !== agentId);
  const isDefault = accountId === DEFAULT_PROVIDER_ACCOUNT_ID;
  return { ...accounts, agents: isDefault ? others : [...others, { agentId, accountId }] };
}
