import type {
  AccountUsage,
  AccountUsageLimit,
  AccountUsageWindow,
} from '#/contracts/agents/agent-status';
import {
  type AgentProvider,
  agentProviderDescriptor,
  isAgentProvider,
} from '#/contracts/providers/agent-providers';

// What is left of the plans with AI providers, as screens show it.

export type UsageTone = 'neutral' | 'warning' | 'critical';

export type PlanLimitWindow = {
  durationMins: number | null;
  remainingPercent: number;
  tone: UsageTone;
  /** In seconds since 1970. */
  resetsAt: number | null;
};

export type PlanLimitRow = {
  provider: AgentProvider;
  /** Null for the account that the server is signed in with. */
  accountId: string | null;
  /** The shortest first. */
  windows: PlanLimitWindow[];
  /** Those of the window that is nearest to its end. */
  remainingPercent: number;
  tone: UsageTone;
};

export type PlanLimitWindowKind =
  | { kind: 'limit' | 'weekly' | 'monthly' | 'daily' | 'fiveHour' }
  | { kind: 'hours'; hours: number }
  | { kind: 'minutes'; minutes: number };

const HOUR = 60;
const DAY = 24 * HOUR;

/** Providers give these lengths with up to 5 % more or less. */
const NAMED_WINDOWS = [
  ['weekly', 7 * DAY],
  ['monthly', 30 * DAY],
  ['monthly', 28 * DAY],
  ['daily', DAY],
  ['fiveHour', 5 * HOUR],
] as const;

export function planLimitWindowKind(durationMins: number | null): PlanLimitWindowKind {
  if (durationMins === null) return { kind: 'limit' };
  const named = NAMED_WINDOWS.find(([, length]) => Math.abs(durationMins - length) <= length / 20);
  if (named) return { kind: named[0] };
  return durationMins >= HOUR && durationMins % HOUR === 0
    ? { kind: 'hours', hours: durationMins / HOUR }
    : { kind: 'minutes', minutes: Math.round(durationMins) };
}

export function usageRemainingPercent(usedPercent: number): number {
  return Math.max(0, Math.round(100 - usedPercent));
}

export function usageTone(remainingPercent: number | null): UsageTone {
  if (remainingPercent === null || remainingPercent >= 30) return 'neutral';
  return remainingPercent < 10 ? 'critical' : 'warning';
}

const lengthOf = ({ windowDurationMins }: AccountUsageWindow) =>
  windowDurationMins ?? Number.MAX_VALUE;

/** The shortest first. */
export function reportedUsageWindows({
  primary,
  secondary,
  tertiary,
}: AccountUsageLimit): AccountUsageWindow[] {
  return [primary, secondary, tertiary]
    .filter((window) => window != null)
    .sort((a, b) => lengthOf(a) - lengthOf(b));
}

function planLimitRow(limit: AccountUsageLimit): PlanLimitRow | null {
  const windows = reportedUsageWindows(limit).map(
    ({ usedPercent, windowDurationMins: durationMins, resetsAt }) => {
      const remainingPercent = usageRemainingPercent(usedPercent);
      return { durationMins, remainingPercent, tone: usageTone(remainingPercent), resetsAt };
    },
  );
  if (!isAgentProvider(limit.id) || windows.length === 0) return null;
  const remainingPercent = Math.min(...windows.map((window) => window.remainingPercent));
  return {
    provider: limit.id,
    accountId: limit.accountId ?? null,
    windows,
    remainingPercent,
    tone: usageTone(remainingPercent),
  };
}

/** In the order in which providers are offered, the server's own sign-in before other accounts. */
export function planLimitRows(usage: AccountUsage | null | undefined): PlanLimitRow[] {
  const order = ({ provider }: PlanLimitRow) => agentProviderDescriptor(provider).pickerOrder;
  const isAccount = ({ accountId }: PlanLimitRow) => Number(accountId !== null);
  return (usage?.limits ?? [])
    .map(planLimitRow)
    .filter((row) => row !== null)
    .sort((a, b) => order(a) - order(b) || isAccount(a) - isAccount(b));
}
