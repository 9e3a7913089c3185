/*
 * Shows how much is left of each plan limit on a server, with one section for each row and one bar
 * for each time window in it. The data comes from usePlanLimits, and the texts and order come from
 * the plan limit helpers. Tones, row keys and the reset line are shared with the summary, so both
 * places show a limit alike.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, ProgressBar } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { PlanLimitWindow } from '../model/plan-limit-rows';
import {
  lowestPlanLimitsFirst,
  planLimitName,
  planLimitWindowKey,
  planLimitWindowLabel,
} from '../model/plan-limit-texts';
import { usePlanLimits } from '../model/use-plan-limits';
import {
  PLAN_LIMIT_BAR_TONE,
  PLAN_LIMIT_TEXT_TONE,
  PlanLimitReset,
  planLimitRowKey,
} from './plan-limits-summary';

/** What is left of a server's plans with AI providers. */
export function PlanLimitsScreen() {
  // Kept whole besides t, because the naming helpers take the entire text bundle.
  const text = useText();
  const { t } = text;
  const { serverId, server } = useSettingsServer();
  const { rows, accounts, loading, failed, refetch } = usePlanLimits(serverId);
  const reason = useObstacle(serverId, { data: failed ? 'failed' : 'ready' });
  // Loading has to win over the other reason. During a first load there are no rows and failed is
  // false, so the data would pass as ready; with no other obstacle, the page would claim that
  // there are no limits.
  const obstacle = loading ? 'loading' : reason;
  return (
    <SettingsPage
      title={t('mobile.server.planLimits.title')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.computerTools.offline',
        stale: 'mobile.computerTools.offlineCached',
      }}
      onRetry={refetch}
    >
      {rows.length === 0 && obstacle === null && (
        <EmptyState glyph={GLYPHS.gauge} title={t('mobile.server.planLimits.empty')} />
      )}
      {lowestPlanLimitsFirst(rows).map((row) => (
        <ToolsSection
          key={planLimitRowKey(row)}
          title={planLimitName(row, accounts, text)}
          brand="title"
        >
          {row.windows.map((window, index) => (
            <PlanLimitWindowRow key={planLimitWindowKey(window, index)} window={window} />
          ))}
        </ToolsSection>
      ))}
    </SettingsPage>
  );
}

/**
 * Screen readers get the row as one element, read as title and remaining share. The bar therefore
 * has no label of its own here, unlike in the summary. The percentage is divided by 100 for the
 * bar, so 40 left fills it to 0.4.
 */
function PlanLimitWindowRow({ window }: { window: PlanLimitWindow }) {
  const text = useText();
  const { t } = text;
  const { durationMins, remainingPercent, tone } = window;
  const title = planLimitWindowLabel(durationMins, text);
  const left = t('mobile.server.planLimits.left', { percent: remainingPercent });
  return (
    <Box accessible accessibilityLabel={`${title}, ${left}`} px="l" py="m" gap="xs">
      {/* Large text leaves the two no room side by side. */}
      <Box row wrap align="baseline" justify="space-between" gap="xs">
        <Text variant="rowTitle">{title}</Text>
        <Text variant="smallStrong" tone={PLAN_LIMIT_TEXT_TONE[tone]}>
          {left}
        </Text>
      </Box>
      <ProgressBar value={remainingPercent / 100} tone={PLAN_LIMIT_BAR_TONE[tone]} />
      <PlanLimitReset variant="caption" window={window} />
    </Box>
  );
}
