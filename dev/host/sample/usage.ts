import type { AccountUsage, AccountUsageWindow } from '#/contracts/agents/agent-status';
import { WORKFLOWS_USAGE_ID } from '#/contracts/hosts/usage-analytics';

type Gaps = {
  /** Nobody knows what it costs. */
  isUnpriced?: true;
  /** Some of its records are incomplete, or never arrived. */
  losesRecords?: true;
  /** It does not say how much it reads from its cache. */
  hidesCacheReads?: true;
};

/** What the count of a host lacks, by provider. */
export const PROVIDER_GAPS: Readonly<Record<string, Gaps>> = {
  antigravity: { isUnpriced: true },
  codex: { losesRecords: true },
  nordlicht: { hidesCacheReads: true },
};

/** It was deleted. What it used still counts. */
export const FORMER_AGENT = {
  id: 'former-intern',
  provider: 'claude',
  model: 'claude-haiku-4-5',
} as const;

/** All workflows together. */
export const WORKFLOWS = {
  id: WORKFLOWS_USAGE_ID,
  provider: 'claude',
  model: 'claude-sonnet-4-5',
} as const;

export const BACKUP_MODEL = { provider: 'grok', model: 'grok-4' } as const;

const window = (
  usedPercent: number,
  windowHours: number,
  /** Null where the provider does not say. */
  resetsInHours: number | null,
): AccountUsageWindow => ({
  usedPercent,
  windowDurationMins: windowHours * 60,
  resetsAt: resetsInHours && Math.round(Date.now() / 1000) + resetsInHours * 3600,
});

const WEEK = 7 * 24;

/** How much of their plans the providers have given so far. */
export const usageNow = (): AccountUsage => ({
  limits: [
    { id: 'claude', primary: window(38, 5, 2), secondary: window(74, WEEK, 50) },
    { id: 'codex', primary: window(12.5, 5, 4), secondary: window(93, WEEK, 9) },
    { id: 'antigravity', primary: window(0, 24, 17), secondary: null },
    { id: 'cursor', primary: window(71, 5, 3), secondary: window(70, WEEK, 40) },
    { id: 'opencode', primary: window(92, 24, null), secondary: null },
  ],
});
