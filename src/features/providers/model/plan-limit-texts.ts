import { agentProviderName } from '#/contracts/providers/agent-providers';
import { providerAccountName } from '#/features/agents/model/use-provider-accounts';
import type { PlanLimits } from '#/features/workspace/model/plan-limits';
import type { TextBundle } from '#/i18n/text-bundle';
import { type PlanLimitRow, type PlanLimitWindow, planLimitWindowKind } from './plan-limit-rows';

export const PLAN_LIMIT_RESET_FORMAT = {
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
} as const satisfies Intl.DateTimeFormatOptions;

/** The provider, with the account where it has several. */
export function planLimitName(
  { provider, accountId }: PlanLimitRow,
  accounts: PlanLimits['accounts'],
  text: Pick<TextBundle, 't'>,
): string {
  const name = agentProviderName(provider);
  const all = accounts?.find((entry) => entry.provider === provider)?.accounts ?? [];
  // The server's own sign-in comes first, and its limits name no account.
  const position = Math.max(
    0,
    all.findIndex(({ id }) => id === accountId),
  );
  const account = all[position];
  if (!account || all.length < 2) return name;
  return `${name} · ${providerAccountName(account, position, text)}`;
}

export function planLimitWindowLabel(
  durationMins: number | null,
  { t }: Pick<TextBundle, 't'>,
): string {
  const window = planLimitWindowKind(durationMins);
  switch (window.kind) {
    case 'hours':
      return t('mobile.server.planLimits.window.hours', { count: window.hours });
    case 'minutes':
      return t('mobile.server.planLimits.window.minutes', { minutes: window.minutes });
    default:
      return t(`mobile.server.planLimits.window.${window.kind}`);
  }
}

/** When the plan gives anew; null where the provider does not say. */
export function planLimitResetDate({ resetsAt }: PlanLimitWindow): Date | null {
  if (resetsAt === null) return null;
  const date = new Date(resetsAt * 1000);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** A provider may have two windows of one length. */
export const planLimitWindowKey = ({ durationMins }: PlanLimitWindow, index: number): string =>
  `${index}-${durationMins ?? 'limit'}`;

/** What is nearest to its end comes first. */
export const lowestPlanLimitsFirst = (rows: readonly PlanLimitRow[]): PlanLimitRow[] =>
  [...rows].sort((a, b) => a.remainingPercent - b.remainingPercent);
