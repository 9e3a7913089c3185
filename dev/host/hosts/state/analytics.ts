import { addCalendarDays, type CalendarDay, calendarDayDate } from '#/base/calendar-days';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import { type AnalyticsRange, analyticsDate } from '#/contracts/hosts/analytics-range';
import {
  type AgentAnalytics,
  type AnalyticsReport,
  type AnalyticsTotals,
  emptyAnalyticsTotals,
  type HostAnalytics,
} from '#/contracts/hosts/usage-analytics';
import { seededRandom } from '#/shared/lib/seeded-random';
import { now } from '../../now';
import { BACKUP_MODEL, FORMER_AGENT, PROVIDER_GAPS, WORKFLOWS } from '../../sample/usage';

const DAY_MS = 24 * 60 * 60 * 1000;
const COLLECTED_DAYS = 75;
const USD_PER_TOKEN = 4e-6;
/** Before that, the host did not note which model was used. */
const MODEL_DAYS = 20;

type UsingAgent = Pick<AgentSummary, 'id' | 'provider' | 'model'> & { hiddenAt?: unknown };

/** What one agent used on one day. */
type Usage = AnalyticsTotals &
  Pick<AgentSummary, 'provider' | 'model'> & { agentId: string; date: string };

export function agentAnalytics(agent: AgentSummary, range: AnalyticsRange): AgentAnalytics {
  return { ...reportOf(usageOf(agent, range), range), agentId: agent.id };
}

export function hostAnalytics(
  agents: readonly AgentSummary[],
  range: AnalyticsRange,
): HostAnalytics {
  // A new host has never had any.
  const users: UsingAgent[] = agents.length > 0 ? [...agents, FORMER_AGENT, WORKFLOWS] : [];
  const asked = users.filter(({ id }) => id === (range.agentId ?? id));
  const usages = asked.flatMap((agent) => usageOf(agent, range));
  const total = sum(usages).processedTokens;
  return {
    ...reportOf(usages, range),
    ...(range.agentId && { agentId: range.agentId }),
    agents: grouped(usages, ({ agentId }) => agentId).map(([agentId, own]) => {
      const totals = sum(own);
      return { ...totals, agentId, share: shareOf(totals, total) };
    }),
    providerDaily: grouped(usages, ({ date, provider }) => `${date} ${provider}`).map(
      ([key, own]) => {
        const [date = '', provider = ''] = key.split(' ');
        const { processedTokens, cachedInput, estimatedCostUsd } = sum(own);
        const cached = !PROVIDER_GAPS[provider]?.hidesCacheReads && { cachedInput };
        return { date, provider, processedTokens, ...cached, estimatedCostUsd };
      },
    ),
  };
}

function reportOf(usages: readonly Usage[], range: AnalyticsRange): AnalyticsReport {
  const totals = sum(usages);
  const byDate = new Map(grouped(usages, ({ date }) => date));
  return {
    startDate: range.startDate,
    endDate: range.endDate,
    timeZone: range.timeZone,
    collectionStartedAt: new Date(Date.now() - COLLECTED_DAYS * DAY_MS).toISOString(),
    updatedAt: now(),
    totals,
    daily: daysOf(range).map((date) => ({ ...sum(byDate.get(date) ?? []), date })),
    models: grouped(usages, ({ provider, model }) => `${provider} ${model}`).map(([key, own]) => {
      const [provider = '', model = ''] = key.split(' ');
      const used = sum(own);
      return { ...used, provider, model, share: shareOf(used, totals.processedTokens) };
    }),
  };
}

function daysOf({ startDate, endDate }: AnalyticsRange): CalendarDay[] {
  const days: CalendarDay[] = [];
  for (let day = startDate; day <= endDate; day = addCalendarDays(day, 1)) days.push(day);
  return days;
}

function usageOf(agent: UsingAgent, range: AnalyticsRange): Usage[] {
  const usages: Usage[] = [];
  if (agent.hiddenAt) return usages;
  for (let daysAgo = COLLECTED_DAYS; daysAgo >= 0; daysAgo--) {
    const date = analyticsDate(Date.now() - daysAgo * DAY_MS, range.timeZone);
    if (date < range.startDate || date > range.endDate) continue;
    const weekday = new Date(calendarDayDate(date)).getUTCDay();
    // Weekends are quiet. Its provider fails on Wednesdays, and another one helps out.
    const most = weekday % 6 === 0 ? 3 : 24;
    const using = weekday === 3 ? [agent, { ...agent, ...BACKUP_MODEL }] : [agent];
    for (const { id, provider, model } of using) {
      const noted = daysAgo > MODEL_DAYS ? '' : model;
      usages.push(...usageOn(date, { id, provider, model: noted }, most));
    }
  }
  return usages;
}

/** The same day always had the same usage. */
function usageOn(
  date: CalendarDay,
  { id: agentId, provider, model }: UsingAgent,
  most: number,
): Usage[] {
  const { isUnpriced, losesRecords } = PROVIDER_GAPS[provider] ?? {};
  const random = seededRandom(`${agentId} ${provider} ${date}`);
  const turns = Math.floor(random() * most);
  if (turns === 0) return [];
  const tokens = (average: number) => Math.round(turns * average * (0.5 + random()));
  const used = {
    uncachedInput: tokens(1800),
    cachedInput: tokens(21_000),
    cacheCreation: tokens(2400),
    output: tokens(900),
  };
  const paid = used.uncachedInput + used.cacheCreation + used.output;
  return [
    {
      agentId,
      date,
      provider,
      model,
      ...used,
      processedTokens: paid + used.cachedInput,
      estimatedCostUsd: isUnpriced ? null : Number((paid * USD_PER_TOKEN).toFixed(4)),
      sessions: 1 + Math.floor(turns / 8),
      userMessages: turns,
      assistantMessages: Math.round(turns * 1.4),
      turns,
      missingUsageTurns: losesRecords && turns > 20 ? 1 : 0,
      unpricedRecords: isUnpriced ? turns : 0,
      incompleteRecords: losesRecords && turns > 15 ? 2 : 0,
    },
  ];
}

/** Nothing used is zero; what no record tells is null. */
function sum(usages: readonly AnalyticsTotals[]): AnalyticsTotals {
  const totals = emptyAnalyticsTotals();
  for (const name of Object.keys(totals) as (keyof AnalyticsTotals)[]) {
    const known = usages.map((usage) => usage[name]).filter((value) => value !== null);
    if (known.length === 0 && usages.length > 0) continue;
    totals[name] = known.reduce((total, value) => total + value, 0);
  }
  return totals;
}

const shareOf = ({ processedTokens }: AnalyticsTotals, all: number) =>
  all === 0 ? 0 : processedTokens / all;

function grouped(usages: readonly Usage[], keyOf: (usage: Usage) => string): [string, Usage[]][] {
  const groups = new Map<string, Usage[]>();
  for (const usage of usages) {
    const key = keyOf(usage);
    groups.set(key, [...(groups.get(key) ?? []), usage]);
  }
  return [...groups];
}
