/*
 * Shows a server's plan limits and, below a picker, what its agents used in a preset period. The
 * range in state goes into the query key, the loader and the report, so a pick starts another read
 * and the links in the report carry the same period. The read is enabled only while there is no
 * obstacle, and the report is rendered under the same condition.
 */
import { useState } from 'react';
import { lastUsageDays } from '#/base/calendar-days';
import type { AnalyticsRange } from '#/contracts/hosts/analytics-range';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { ReadSection } from '#/features/pages/components/read-section';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { PlanLimitsSummary } from '#/features/providers/components/plan-limits-summary';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Segmented } from '#/ui/blocks/controls';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { usageRangeItems, usageRangeOf, usageRangePreset } from '../model/usage-range';
import { useUsageReport, useUsageViewed } from '../model/use-usage-report';
import { ServerUsageReport } from './server-usage-report';

/** What all agents of a server have used, and what is left of its plans. */
export function ServerUsageScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const obstacle = useObstacle(serverId);
  const { loadHostAnalytics } = useMobileWorkspaceActions();
  // Passed as a function, so the range is worked out once, on mount. Later renders keep the same
  // one, and with it the same query key, until the user picks another.
  const [range, setRange] = useState(() => lastUsageDays());
  const report = useUsageReport({
    queryKey: queryKeys.serverUsage(useQueryScope(), serverId, range),
    // There is no second loader here, unlike on the page of one agent: an empty result leads to
    // the text for servers that don't support this.
    queryFn: ({ signal }) => loadHostAnalytics(range, serverId, signal),
    enabled: obstacle === null,
  });
  useUsageViewed('server');
  return (
    <SettingsPage
      title={t('mobile.app.route.usage')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{ stale: 'mobile.agent.info.usage.reconnect' }}
      onRefresh={report.refetch}
    >
      <PlanLimitsSummary serverId={serverId} />
      <Box pt="l">
        <UsageRangePicker range={range} onChange={setRange} />
      </Box>
      {obstacle === 'loading' && <Skeleton rows={4} />}
      {obstacle === null && (
        <ReadSection read={report} available failed="mobile.agent.info.usage.failed" rows={4}>
          {(result) =>
            result ? (
              <ServerUsageReport serverId={serverId} result={result} range={range} />
            ) : (
              <EmptyState glyph={GLYPHS.chartBar} title={t('mobile.server.usage.unsupported')} />
            )
          }
        </ReadSection>
      )}
    </SettingsPage>
  );
}

type UsageRangePickerProps = {
  range: AnalyticsRange;
  onChange: (range: AnalyticsRange) => void;
};

/** Servers are looked at in the usual periods alone. */
function UsageRangePicker({ range, onChange }: UsageRangePickerProps) {
  // The control deals in string keys, so a range becomes its preset on the way in and a key
  // becomes a range on the way out. If a key gives no range, the current one is handed back and
  // nothing changes.
  const text = useText();
  return (
    <Segmented
      items={usageRangeItems(text)}
      value={String(usageRangePreset(range))}
      onChange={(key) => onChange(usageRangeOf(key) ?? range)}
    />
  );
}
