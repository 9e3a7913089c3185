/*
 * Draws the pickers for provider, account, model and reasoning effort, and keeps no draft of its
 * own. The choice comes in as props, and onChange gives back only the fields that change, so the
 * parent must merge them and pass the result down again. The models narrow step by step: all of
 * the server's, those of the chosen provider, then the chosen one, whose efforts fill the last
 * picker.
 */
import type { ProviderAccountStatus } from '#/contracts/agents/agent-status';
import type { AgentProviderRef } from '#/contracts/providers/agent-providers';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { Footnote, List, SectionLabel } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { Box } from '#/ui/primitives/box';
import {
  chooseModel,
  chooseProvider,
  effortOptions,
  modelOptions,
  providerOptions,
  type RuntimeChoice,
} from '../model/runtime-options';
import { type AgentModels, useAgentModels } from '../model/use-agent-models';
import { useProviderAccountName } from '../model/use-provider-accounts';

/**
 * RuntimeChoice adds the current provider, model and reasoning effort, which the component gathers
 * in `choice`.
 */
export type AgentRuntimeFieldsProps = RuntimeChoice & {
  serverId: string;
  /** The server can be asked now. */
  available: boolean;
  /**
   * Locks every picker while a change is being stored.
   */
  saving: boolean;
  /** The agent's provider where this app does not know it. */
  foreignProvider?: AgentProviderRef;
  /** The server's default can be chosen: no provider at all. */
  hostDefault?: boolean;
  title?: string;
  /** Of the chosen provider. */
  accounts?: readonly ProviderAccountStatus[];
  /**
   * An id that is not among `accounts` is allowed; AccountRow then shows it as unavailable.
   */
  accountId?: string;
  /** What the server offers, where the page reads it already. */
  models?: AgentModels;
  /** Gets the fields that change; an absent provider is one of them. */
  onChange: (change: RuntimeChoice) => void;
  /** Without it, no account can be chosen. */
  onAccountChange?: (accountId: string) => void;
};

/** What runs an agent: its provider, the account there, its model and how hard it thinks. */
export function AgentRuntimeFields({
  serverId,
  available,
  saving,
  foreignProvider,
  hostDefault = false,
  title,
  accounts = [],
  accountId = '',
  models: given,
  onChange,
  onAccountChange,
  ...choice
}: AgentRuntimeFieldsProps) {
  const { t } = useText();
  // The hook is always called, as React requires, but is told not to read when the parent has
  // given `models`. Its result is then ignored on the next line.
  const own = useAgentModels(serverId, available && !given);
  const { data, isError, refetch } = given ?? own;
  // Gives the filters below an array to work on. status() still looks at `data` itself, because an
  // empty list and a list not yet read need different texts.
  const models = data ?? [];
  const ofProvider = models.filter(({ provider }) => provider === choice.provider);
  // Undefined when the chosen model is no longer offered by the provider; the effort picker is
  // then disabled.
  const current = ofProvider.find(({ id }) => id === choice.model);
  const isOpen = available && !saving;
  // The model and effort rows need a provider that this app knows. With hostDefault and no
  // provider they are hidden, as the server decides; without hostDefault and no provider they are
  // shown, but disabled for want of models.
  const hasModelRows = !foreignProvider && (!hostDefault || choice.provider !== undefined);
  const canChooseModel = isOpen && ofProvider.length > 0;

  // The order matters. An error comes first, so that the retry button stays visible offline,
  // though disabled. Offline without an error says nothing, as a loading text would never end. The
  // note on missing models appears only where the model rows do.
  const status = () => {
    if (isError) {
      return (
        <Box px="gutter" pt="m" align="flex-start">
          <Button
            label={t('mobile.agent.runtime.retryModels')}
            disabled={!available}
            onPress={() => refetch()}
          />
        </Box>
      );
    }
    if (!available) return null;
    if (!data) return <Footnote>{t('mobile.agent.runtime.loadingModels')}</Footnote>;
    return hasModelRows && ofProvider.length === 0 ? (
      <Footnote>{t('mobile.agent.runtime.noModels')}</Footnote>
    ) : null;
  };

  // An absent choice becomes an empty string, since the pickers take strings. The account row
  // needs both a callback and at least two accounts: with one there is nothing to choose.
  return (
    <>
      {title ? <SectionLabel title={title} /> : null}
      <List>
        <PickerRow
          title={t('mobile.agent.runtime.provider')}
          value={choice.provider ?? ''}
          options={providerOptions(models, choice, { hostDefault, foreignProvider }, t)}
          disabled={!isOpen || foreignProvider !== undefined || models.length === 0}
          onChange={(provider) => {
            // chooseProvider can return nothing for a value, and then no change is reported.
            const change = chooseProvider(models, provider);
            if (change) onChange(change);
          }}
        />
        {onAccountChange && accounts.length > 1 && (
          <AccountRow
            accounts={accounts}
            accountId={accountId}
            disabled={!isOpen}
            onChange={onAccountChange}
          />
        )}
        {hasModelRows && (
          <PickerRow
            title={t('mobile.agent.runtime.model')}
            value={choice.model ?? ''}
            options={modelOptions(ofProvider, choice, t)}
            disabled={!canChooseModel}
            onChange={(id) => {
              // The id is looked up among the provider's models, so an option that stands for no
              // real model changes nothing. The present effort goes along to chooseModel, which
              // builds the change from both.
              const model = ofProvider.find((option) => option.id === id);
              if (model) onChange(chooseModel(model, choice.reasoningEffort));
            }}
          />
        )}
        {hasModelRows && (
          <PickerRow
            title={t('mobile.agent.runtime.reasoning')}
            value={choice.reasoningEffort ?? ''}
            options={effortOptions(current, choice, t)}
            disabled={!canChooseModel || !current?.supportedReasoningEfforts.length}
            onChange={(effort) => {
              // Finding the effort in the model's own list turns the picker's string back into the
              // typed value, and drops one that the model doesn't support.
              const reasoningEffort = current?.supportedReasoningEfforts.find((e) => e === effort);
              if (reasoningEffort) onChange({ reasoningEffort });
            }}
          />
        )}
      </List>
      {status()}
    </>
  );
}

type AccountRowProps = {
  accounts: readonly ProviderAccountStatus[];
  accountId: string;
  disabled: boolean;
  onChange: (accountId: string) => void;
};

function AccountRow({ accounts, accountId, disabled, onChange }: AccountRowProps) {
  const { t } = useText();
  const accountName = useProviderAccountName();
  // The position goes along with the account, as accountName uses both for the label.
  const options = accounts.map((account, position) => ({
    value: account.id,
    label: accountName(account, position),
  }));
  // The picker needs an option for its value even if that account is gone. With accounts a and c
  // and the chosen id b, the options are b (unavailable), a and c; nothing is switched silently.
  const isOffered = options.some(({ value }) => value === accountId);
  return (
    <PickerRow
      title={t('mobile.agent.runtime.account')}
      value={accountId}
      options={
        isOffered
          ? options
          : [{ value: accountId, label: t('mobile.agent.runtime.unavailable') }, ...options]
      }
      disabled={disabled}
      onChange={onChange}
    />
  );
}
