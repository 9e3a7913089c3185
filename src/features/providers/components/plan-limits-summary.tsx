/*
 * Shows the remaining plan limits of a server as a compact section for use inside another page,
 * and provides the tones, row key and reset line that the full screen uses too. PlanLimitsSummary
 * lists the rows, and Windows draws the bars of one row beneath its name.
 */
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ProgressBar } from '#/ui/blocks/states';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';
import type { PlanLimitRow, PlanLimitWindow, UsageTone } from '../model/plan-limit-rows';
import {
  lowestPlanLimitsFirst,
  PLAN_LIMIT_RESET_FORMAT,
  planLimitName,
  planLimitResetDate,
  planLimitWindowKey,
  planLimitWindowLabel,
} from '../model/plan-limit-texts';
import { usePlanLimits } from '../model/use-plan-limits';

/**
 * The satisfies clause makes the compiler demand an entry for each UsageTone, so a new tone can't
 * be left without a color.
 */
export const PLAN_LIMIT_BAR_TONE = {
  neutral: 'ok',
  warning: 'warn',
  critical: 'bad',
} as const satisfies Record<UsageTone, ColorToken>;

/**
 * Differs from the bars only for neutral: the bar is then 'ok', but the text stays in a muted
 * color.
 */
export const PLAN_LIMIT_TEXT_TONE = {
  neutral: 'text2',
  warning: 'warn',
  critical: 'bad',
} as const satisfies Record<UsageTone, ColorToken>;

/**
 * The account is part of the key because one provider can have several rows. An accountId of
 * 'work' under 'claude' gives 'claude-work', and none gives 'claude-'.
 */
export const planLimitRowKey = ({ provider, accountId }: PlanLimitRow): string =>
  `${provider}-${accountId ?? ''}`;

/** What is left of a server's plans with AI providers; nothing where it has none. */
export function PlanLimitsSummary({ serverId }: { serverId: string }) {
  const text = useText();
  const { t } = text;
  const { rows, accounts } = usePlanLimits(serverId);
  // Loading and failure are not told apart here: as long as there are no rows, the section stays
  // away. The return must stay below the hooks, which React needs to run in the same order on each
  // render.
  if (rows.length === 0) return null;
  return (
    <ToolsSection
      title={t('mobile.server.planLimits.title')}
      footer={t('mobile.server.usage.planLimitsNote')}
    >
      {lowestPlanLimitsFirst(rows).map((row) => (
        <Row
          key={planLimitRowKey(row)}
          title={planLimitName(row, accounts, text)}
          wrap
          subtitle={<Windows row={row} />}
        />
      ))}
    </ToolsSection>
  );
}

function Windows({ row }: { row: PlanLimitRow }) {
  const text = useText();
  const { t } = text;
  return (
    <Box gap="s" pt="xs">
      {row.windows.map((window, index) => {
        const { durationMins, remainingPercent, tone } = window;
        // Used twice, as the visible caption and as the label of the bar.
        const left = t('mobile.server.planLimits.windowLeft', {
          window: planLimitWindowLabel(durationMins, text),
          percent: remainingPercent,
        });
        return (
          <Box key={planLimitWindowKey(window, index)} gap="xs">
            <Box row wrap align="baseline" justify="space-between" gap="xs">
              <Text variant="caption" tone={PLAN_LIMIT_TEXT_TONE[tone]}>
                {left}
              </Text>
              <PlanLimitReset variant="meta" window={window} />
            </Box>
            <ProgressBar
              value={remainingPercent / 100}
              label={left}
              tone={PLAN_LIMIT_BAR_TONE[tone]}
            />
          </Box>
        );
      })}
    </Box>
  );
}

type PlanLimitResetProps = { variant: 'caption' | 'meta'; window: PlanLimitWindow };

/** When the plan gives anew, where the provider says so. */
export function PlanLimitReset({ variant, window }: PlanLimitResetProps) {
  const { t, format } = useText();
  // Without a date the whole line is dropped, so callers can render this for any window without
  // checking first.
  const date = planLimitResetDate(window);
  if (!date) return null;
  return (
    <Text variant={variant} tone="text3">
      {t('mobile.server.planLimits.resetsAt', {
        time: format.date(date, PLAN_LIMIT_RESET_FORMAT),
      })}
    </Text>
  );
}
