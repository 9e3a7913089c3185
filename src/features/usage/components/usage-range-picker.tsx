import { useState } from 'react';
import { lastUsageDays } from '#/base/calendar-days';
import type { AnalyticsRange } from '#/contracts/hosts/analytics-range';
import { useToday } from '#/features/routines/model/use-today';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import type { SegmentedProps } from '#/ui/blocks/controls';
import { Segmented } from '#/ui/blocks/controls';
import { DateRow } from '#/ui/blocks/date-time-rows';
import { List } from '#/ui/blocks/list';
import {
  usageRangeItems,
  usageRangeOf,
  usageRangePreset,
  withFirstUsageDay,
  withLastUsageDay,
} from '../model/usage-range';

const CUSTOM = 'custom';

type UsageRangePickerProps = {
  range: AnalyticsRange;
  onChange: (range: AnalyticsRange) => void;
};

/** Chooses the days of an agent's report: one of the usual periods, or the user's own. */
export function UsageRangePicker({ range, onChange }: UsageRangePickerProps) {
  const text = useText();
  const { t } = text;
  // At midnight, the days that may be chosen go on with those of the presets.
  const today = lastUsageDays(1, useToday().start).endDate;
  // Days of one's own that happen to be the last seven stay one's own.
  const [chosen, setChosen] = useState(() => String(usageRangePreset(range) ?? CUSTOM));
  const choose = (key: string) => {
    setChosen(key);
    const preset = usageRangeOf(key);
    if (preset) onChange(preset);
  };
  return (
    <>
      <UsageSegments
        items={[...usageRangeItems(text), { key: CUSTOM, label: t('mobile.agent.usage.custom') }]}
        value={chosen}
        onChange={choose}
      />
      {chosen === CUSTOM && (
        <List grouped>
          <DateRow
            title={t('mobile.agent.usage.startDate')}
            value={range.startDate}
            max={today}
            onChange={(day) => onChange(withFirstUsageDay(range, day, today))}
          />
          <DateRow
            title={t('mobile.agent.usage.endDate')}
            value={range.endDate}
            max={today}
            onChange={(day) => onChange(withLastUsageDay(range, day))}
          />
        </List>
      )}
    </>
  );
}

/** Tells only of another choice, which the user feels. */
export function UsageSegments<Key extends string>({
  value,
  onChange,
  ...segments
}: SegmentedProps<Key>) {
  const choose = (key: Key) => {
    if (key === value) return;
    haptics.selection();
    onChange(key);
  };
  return <Segmented {...segments} value={value} onChange={choose} />;
}
