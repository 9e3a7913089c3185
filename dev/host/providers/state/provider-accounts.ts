/*
 * Keeps the accounts that a host has with its providers, and which agent uses which account.
 * Connecting is done in two steps: mayConnect checks, and connect then changes the list once the
 * sign-in calls it. An agent without an entry uses the host's own account. Changes are announced
 * through the host, as changed usage, changed agents or both, depending on what they touch.
 */
import { randomBytes } from 'node:crypto';
import {
  DEFAULT_PROVIDER_ACCOUNT_ID,
  MAX_PROVIDER_ACCOUNTS,
  type ProviderAccountStatus,
} from '#/contracts/agents/agent-status';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import type {
  HostProviderAccounts,
  HostProviderAccountUsage,
  ProviderUsageReset,
} from '#/contracts/providers/provider-sign-in';
import { CLAUDE_API_KEY_ACCOUNT_ID } from '#/contracts/team-protocol/features/providers/claude-api-key-v1';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { ACCOUNTS } from '../../sample/providers';
import { usageNow } from '../../sample/usage';

/** The accounts that a host has with each provider, and which of them its agents use. */
export class ProviderAccounts {
  readonly #accounts = structuredClone(ACCOUNTS);

  constructor(private readonly host: HostState) {}

  get list(): HostProviderAccounts {
    // Entries of agents that the host no longer has are left out of the answer, but stay stored.
    const agents = this.#accounts.agents.filter(({ agentId }) =>
      this.host.agents.some(({ id }) => id === agentId),
    );
    return { ...this.#accounts, agents };
  }

  /** Only the host's own account has used much of its plan. */
  get usage(): HostProviderAccountUsage {
    const plans = usageNow().limits;
    return {
      limits: this.#accounts.providers.flatMap(({ provider, accounts }) => {
        // A provider without a plan adds no rows at all, because flatMap drops the empty array.
        const plan = plans.find(({ id }) => id === provider);
        if (!plan) return [];
        return accounts.map(({ id: accountId }) => {
          if (accountId === DEFAULT_PROVIDER_ACCOUNT_ID) return { ...plan, accountId };
          // Other accounts get the plan with 4 percent used and no secondary limit. A plan without
          // a primary limit stays without one.
          const primary = plan.primary && { ...plan.primary, usedPercent: 4 };
          return { ...plan, accountId, primary, secondary: null };
        });
      }),
    };
  }

  resets(provider: AgentProvider): ProviderUsageReset[] {
    // The first account in the list has two resets left, the others none: three accounts give 2, 0
    // and 0.
    return this.#of(provider).map(({ id: accountId }, index) => ({
      provider,
      accountId,
      available: index === 0 ? 2 : 0,
    }));
  }

  rename(provider: AgentProvider, accountId: string, label: string | null): void {
    // Spaces alone trim to nothing and become null, so a label is never blank.
    this.#find(provider, accountId).label = label?.trim() || null;
  }

  remove(provider: AgentProvider, accountId: string): void {
    const isApiKey = provider === 'claude' && accountId === CLAUDE_API_KEY_ACCOUNT_ID;
    if (accountId === DEFAULT_PROVIDER_ACCOUNT_ID || isApiKey) {
      throw new Refusal(409, 'The host needs this account.');
    }
    const accounts = this.#of(provider);
    // Works on the stored array itself, which #of returns for a known provider. For an unknown
    // account, #find throws before anything is removed.
    accounts.splice(accounts.indexOf(this.#find(provider, accountId)), 1);
    // Agents that used the account lose their entry and so fall back to the host's own.
    this.#accounts.agents = this.#accounts.agents.filter((one) => one.accountId !== accountId);
    this.#tellUsage();
    this.host.agentsChanged();
  }

  /** Null for the account that the host uses by itself. */
  setAgent(agentId: string, accountId: string | null): void {
    // The provider comes from the agent, so an agent cannot be given an account of another
    // provider.
    const { provider } = this.host.chat(agentId).agent;
    if (accountId) this.#find(provider, accountId);
    // The old entry goes first, which keeps it to one entry per agent.
    const others = this.#accounts.agents.filter((one) => one.agentId !== agentId);
    this.#accounts.agents = accountId ? [...others, { agentId, accountId }] : others;
    this.host.agentsChanged();
  }

  /** Null for a new account; else an account that has to sign in again. */
  mayConnect(provider: AgentProvider, accountId: string | null): void {
    // An account that is there already is not counted, so it can sign in again even when the
    // provider is full.
    if (accountId) this.#find(provider, accountId);
    else if (this.#of(provider).length >= MAX_PROVIDER_ACCOUNTS) {
      throw new Refusal(409, 'The host has too many accounts of this provider.');
    }
  }

  /**
   * Does not check the limit itself, so mayConnect has to be called first.
   */
  connect(provider: AgentProvider, accountId: string | null): void {
    if (accountId) {
      // The id stays the same, so agents that use the account keep it.
      Object.assign(this.#find(provider, accountId), { state: 'connected', message: null });
    } else {
      // The letter and 8 random bytes in hex give an id of 17 characters.
      const id = `a${randomBytes(8).toString('hex')}`;
      const email = 'new@example.com';
      const account = { id, label: null, email, state: 'connected', message: null };
      const known = this.#accounts.providers.find((one) => one.provider === provider);
      // A provider that had no accounts may have no entry yet, and then gets one with this account
      // in it.
      if (known) known.accounts.push(account);
      else this.#accounts.providers.push({ provider, accounts: [account] });
    }
    this.#tellUsage();
  }

  /**
   * For an unknown provider the array is a new one that belongs to nothing, so adding to it would
   * be lost; connect therefore looks up the provider's entry itself.
   */
  #of(provider: string): ProviderAccountStatus[] {
    return this.#accounts.providers.find((one) => one.provider === provider)?.accounts ?? [];
  }

  #find(provider: string, accountId: string): ProviderAccountStatus {
    const account = this.#of(provider).find(({ id }) => id === accountId);
    return existing(account, 'The account is no longer there.');
  }

  #tellUsage(): void {
    this.host.tell({ type: 'usage-changed', usage: usageNow() });
  }
}
