import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';

const KINDS: Partial<Record<RoutineSchedule['kind'], MobileKey>> = {
  hourly: 'mobile.agent.record.schedule.hourly',
  daily: 'mobile.agent.record.schedule.daily',
  weekdays: 'mobile.agent.record.schedule.weekdays',
  weekly: 'mobile.agent.record.schedule.weekly',
  monthly: 'mobile.agent.record.schedule.monthly',
};

/** When a routine runs, in a few words, such as "Weekdays · 09:00". Without a schedule, a webhook starts it. */
export function scheduleSummary(t: TextBundle['t'], schedule: RoutineSchedule | null): string {
  if (!schedule) return t('mobile.agent.record.trigger.webhook');
  const kind = KINDS[schedule.kind];
  if (!kind) return t('mobile.agent.record.schedule.custom');
  return 'time' in schedule ? `${t(kind)} · ${schedule.time}` : t(kind);
}
