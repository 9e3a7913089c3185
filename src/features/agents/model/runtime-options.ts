/*
 * Turns a server's list of models into picker rows for provider, model and effort, and turns a
 * picked row back into a RuntimeChoice. The row builders share `withChosen`, which puts a value
 * that is no longer offered in front under its own label. The choosing functions return only the
 * parts that change, in the shape that `chooseRuntime` takes. The order of the models matters: it
 * sets the order of the providers and decides which model a provider begins with.
 */
import type { AgentModelOption, ReasoningEffort } from '#/contracts/providers/agent-models';
import {
  type AgentProvider,
  type AgentProviderRef,
  agentProviderName,
  providerDisplayName,
} from '#/contracts/providers/agent-providers';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import type { PickerOption } from '#/ui/blocks/picker-row';

/** What runs an agent, as far as it is chosen. */
export type RuntimeChoice = {
  provider?: AgentProvider;
  model?: string;
  reasoningEffort?: ReasoningEffort;
};

export const EFFORT_LABEL_KEYS = {
  low: 'mobile.agent.runtime.effort.low',
  medium: 'mobile.agent.runtime.effort.medium',
  high: 'mobile.agent.runtime.effort.high',
  xhigh: 'mobile.agent.runtime.effort.xhigh',
  max: 'mobile.agent.runtime.effort.max',
} as const satisfies Record<ReasoningEffort, MobileKey>;

type Options = readonly PickerOption<string>[];
type Models = readonly AgentModelOption[];

/** What was chosen stays to be seen, also once the server no longer offers it. */
const withChosen = (options: Options, chosen: string, label: string): Options =>
  options.some(({ value }) => value === chosen) ? options : [{ value: chosen, label }, ...options];

/** The empty value stands for the server's default. */
export function providerOptions(
  models: Models,
  { provider }: RuntimeChoice,
  from: { hostDefault: boolean; foreignProvider?: AgentProviderRef },
  t: TextBundle['t'],
): Options {
  // This comes before all else: the models and the saved choice are left aside, and the one row
  // has the empty value.
  if (from.foreignProvider) {
    const name = providerDisplayName(from.foreignProvider);
    return [{ value: '', label: t('mobile.agent.runtime.updateToUse', { name }) }];
  }
  // A Set keeps the order of first appearance: claude, codex, claude gives claude, codex.
  const offered = [...new Set(models.map((model) => model.provider))].map((value) => ({
    value,
    label: agentProviderName(value),
  }));
  const shownName = provider ? agentProviderName(provider) : t('mobile.agent.runtime.unavailable');
  // Without a server default, a missing provider becomes the value '', which no model offers, so
  // "Unavailable" is put in front.
  if (!from.hostDefault) return withChosen(offered, provider ?? '', shownName);
  // The default row already has the empty value, so `withChosen` is asked only for a real
  // provider; otherwise two rows would share ''.
  return [
    { value: '', label: t('mobile.agent.runtime.hostDefault') },
    ...(provider ? withChosen(offered, provider, shownName) : offered),
  ];
}

export const modelOptions = (models: Models, { model = '' }: RuntimeChoice, t: TextBundle['t']) =>
  withChosen(
    models.map(({ id, name }) => ({ value: id, label: name })),
    model,
    model || t('mobile.agent.runtime.unavailable'),
  );

/**
 * An unknown model offers no efforts, which leaves one row: the chosen effort as its raw value, or
 * "Unavailable".
 */
export const effortOptions = (
  model: AgentModelOption | undefined,
  { reasoningEffort }: RuntimeChoice,
  t: TextBundle['t'],
) =>
  withChosen(
    (model?.supportedReasoningEfforts ?? []).map((value) => ({
      value,
      label: t(EFFORT_LABEL_KEYS[value]),
    })),
    reasoningEffort ?? '',
    reasoningEffort ?? t('mobile.agent.runtime.unavailable'),
  );

/** A provider comes with its first model; none when the server no longer has one. */
export function chooseProvider(models: Models, chosen: string): RuntimeChoice | null {
  // The keys are there although their values are undefined: `chooseRuntime` looks for `provider`
  // with `in`, and spreading them over a draft clears all three.
  if (chosen === '') return { provider: undefined, model: undefined, reasoningEffort: undefined };
  const first = models.find(({ provider }) => provider === chosen);
  return first
    ? {
        provider: first.provider,
        model: first.id,
        reasoningEffort: first.defaultReasoningEffort,
      }
    : null;
}

/** The effort stays where the model can do it. */
export const chooseModel = (
  { id, supportedReasoningEfforts, defaultReasoningEffort }: AgentModelOption,
  effort: ReasoningEffort | undefined,
): RuntimeChoice => ({
  model: id,
  reasoningEffort:
    effort && supportedReasoningEfforts.includes(effort) ? effort : defaultReasoningEffort,
});
