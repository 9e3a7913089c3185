/*
 * Lists the models that an agent can fall back on, and edits their order. A choice is a provider,
 * a model and possibly an account, and sameAgentModelChoice decides whether two are equal. Offered
 * models are paired with accounts, rid of those taken, then labelled and checked for readiness;
 * the search groups what is left. The functions that change an order return a new array and leave
 * the given one alone.
 */
import {
  DEFAULT_PROVIDER_ACCOUNT_ID,
  type ProviderAccountStatus,
} from '#/contracts/agents/agent-status';
import { type AgentModelChoice, sameAgentModelChoice } from '#/contracts/agents/agent-summary';
import type { AgentModelOption } from '#/contracts/providers/agent-models';
import { type AgentProvider, agentProviderName } from '#/contracts/providers/agent-providers';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { TextBundle } from '#/i18n/text-bundle';
import { agentAccountId } from './runtime-form';

export type BackupModelOption = {
  key: string;
  choice: AgentModelChoice;
  label: string;
  /** The server can run it now, as far as that is known. */
  ready: boolean;
};

export type OfferedModels = {
  /** Absent until they are known. */
  models: readonly AgentModelOption[] | undefined;
  /**
   * Null while unknown, which doesn't count against a choice.
   */
  accounts: HostProviderAccounts | null;
};

type Names = {
  t: TextBundle['t'];
  /**
   * The place is the account's index in its provider's list, from 0.
   */
  accountName(account: ProviderAccountStatus, at: number): string;
};

const accountsOf = ({ accounts }: OfferedModels, provider: AgentProvider) =>
  accounts?.providers.find((entry) => entry.provider === provider)?.accounts;

/**
 * The default account is left out of the choice instead of being written into it.
 */
const choiceOf = (provider: AgentProvider, model: string, accountId: string): AgentModelChoice => ({
  provider,
  model,
  ...(accountId !== DEFAULT_PROVIDER_ACCOUNT_ID && { providerAccountId: accountId }),
});

export function modelName(
  { provider, model }: Pick<AgentModelChoice, 'provider' | 'model'>,
  { models }: OfferedModels,
): string {
  // The id stands in for the name, so a model that is gone or not loaded yet still has a label.
  return models?.find((one) => one.provider === provider && one.id === model)?.name ?? model;
}

export function backupModelOption(
  choice: AgentModelChoice,
  offered: OfferedModels,
  { t, accountName }: Names,
): BackupModelOption {
  // A choice without an account means the default one, so both spellings get the same key.
  const { provider, model, providerAccountId = DEFAULT_PROVIDER_ACCOUNT_ID } = choice;
  const accounts = accountsOf(offered, provider);
  // Without a list or a match the place is -1, and reading that index gives undefined, so there is
  // no account in either case.
  const place = accounts?.findIndex(({ id }) => id === providerAccountId) ?? -1;
  const account = accounts?.[place];
  const name = modelName(choice, offered);
  const isOffered =
    !offered.models || offered.models.some((one) => one.provider === provider && one.id === model);
  // Where the provider's accounts are known, this very one must be connected. Where no accounts
  // are known at all, any id will do. Where they are known but the provider has no entry, only the
  // default account passes.
  const hasAccount = accounts
    ? account?.state === 'connected'
    : !offered.accounts || providerAccountId === DEFAULT_PROVIDER_ACCOUNT_ID;
  // The account is named only if it was found and the provider has more than one.
  return {
    key: [provider, providerAccountId, model].join('\0'),
    choice,
    label:
      accounts && accounts.length > 1 && account
        ? t('mobile.agent.backupModels.withAccount', {
            model: name,
            account: accountName(account, place),
          })
        : name,
    ready: isOffered && hasAccount,
  };
}

/** What the agent runs on by itself, and goes back to after a usage limit. */
export function ownModelOf(
  { id, provider, model }: Pick<WorkspaceAgent, 'id' | 'provider' | 'model'>,
  usageLimitReturn: AgentModelChoice | null,
  accounts: HostProviderAccounts | null,
): AgentModelChoice | null {
  if (usageLimitReturn) return usageLimitReturn;
  // Null as long as the agent lacks a provider or a model.
  return provider && model ? choiceOf(provider, model, agentAccountId(accounts, id)) : null;
}

/** What can be added to the order: each model with each account, but those that the agent has already. */
export function addableModels(
  taken: readonly AgentModelChoice[],
  offered: OfferedModels,
  names: Names,
): BackupModelOption[] {
  return (offered.models ?? [])
    .flatMap(({ provider, id }) => {
      // A provider without an entry is offered once, on the default account; one whose list is
      // empty isn't offered at all.
      const accounts = accountsOf(offered, provider) ?? [{ id: DEFAULT_PROVIDER_ACCOUNT_ID }];
      return accounts.map((account) => choiceOf(provider, id, account.id));
    })
    .filter((choice) => !taken.some((other) => sameAgentModelChoice(choice, other)))
    .map((choice) => backupModelOption(choice, offered, names))
    .filter(({ ready }) => ready);
}

export type ProviderModels = { provider: AgentProvider; options: BackupModelOption[] };

/** Those that have every word of the search, by provider. */
export function searchBackupModels(
  options: readonly BackupModelOption[],
  search: string,
): ProviderModels[] {
  // A blank search splits into one empty word, which every text includes, so nothing is filtered
  // out.
  const words = search.trim().toLocaleLowerCase().split(/\s+/);
  // Providers come out in the order of their first match.
  const groups = new Map<AgentProvider, BackupModelOption[]>();
  for (const option of options) {
    const { provider, model } = option.choice;
    const text = `${option.label} ${agentProviderName(provider)} ${model}`.toLocaleLowerCase();
    if (!words.every((word) => text.includes(word))) continue;
    const group = groups.get(provider);
    if (group) group.push(option);
    else groups.set(provider, [option]);
  }
  return Array.from(groups, ([provider, found]) => ({ provider, options: found }));
}

type Order = readonly AgentModelChoice[];

export const withoutChoice = (order: Order, choice: AgentModelChoice): AgentModelChoice[] =>
  order.filter((other) => !sameAgentModelChoice(other, choice));

/** At the end, unless it is there already. */
export const withChoice = (order: Order, choice: AgentModelChoice): AgentModelChoice[] =>
  order.some((other) => sameAgentModelChoice(other, choice)) ? [...order] : [...order, choice];

/** The order with one choice so many places further down; the same where there is no such place. */
export function moved(order: Order, choice: AgentModelChoice, by: number): AgentModelChoice[] {
  const from = order.findIndex((other) => sameAgentModelChoice(other, choice));
  const to = from + by;
  // Covers a choice that isn't in the order as well as a step past either end.
  if (from < 0 || to < 0 || to >= order.length) return [...order];
  // The target index applies to the list without the choice: moving a by 1 in a, b, c leaves b, c,
  // and inserting at 1 gives b, a, c.
  const others = withoutChoice(order, choice);
  return [...others.slice(0, to), choice, ...others.slice(to)];
}
