/*
 * Shows the counts of a usage report in titled sections, and below them the notes on how far its
 * figures can be relied on. The sections come from a fixed table that is walked in order, and each
 * number is written by the `figures` handed in, so an unknown count reads as unavailable and not
 * as zero. The notes take the whole report: a line on partial data only where there is some, then
 * the standing notes and the times of collection. Neither part keeps state.
 */
import type { AnalyticsReport, AnalyticsTotals } from '#/contracts/hosts/usage-analytics';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import type { UsageFigures } from '../model/usage-figures';

type Counts = { title: MobileKey; names: readonly CountName[] };
/**
 * Each name is used twice, as a field of the totals and as the end of a `mobile.agent.usage.` text
 * key, so a new one needs both.
 */
type CountName =
  | 'sessions'
  | 'userMessages'
  | 'assistantMessages'
  | 'uncachedInput'
  | 'cachedInput'
  | 'cacheCreation'
  | 'output';

const SECTIONS: readonly Counts[] = [
  {
    title: 'mobile.agent.usage.activity',
    names: ['sessions', 'userMessages', 'assistantMessages'],
  },
  {
    title: 'mobile.agent.usage.tokenBreakdown',
    names: ['uncachedInput', 'cachedInput', 'cacheCreation', 'output'],
  },
];

type UsageCountsProps = { totals: AnalyticsTotals; figures: UsageFigures };

/** How much was done in a period, and with which kinds of tokens. */
export function UsageCounts({ totals, figures }: UsageCountsProps) {
  const { t } = useText();
  return SECTIONS.map(({ title, names }) => (
    <ToolsSection key={title} title={t(title)}>
      {names.map((name) => (
        <Row
          key={name}
          title={t(`mobile.agent.usage.${name}`)}
          wrap
          meta={figures.count(totals[name])}
        />
      ))}
    </ToolsSection>
  ));
}

const MINUTE = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
} as const satisfies Intl.DateTimeFormatOptions;

type UsageNotesProps = {
  report: AnalyticsReport;
  /** The last update is told to the second. */
  toSecond?: boolean;
};

/** How complete and how new the figures of a report are. */
export function UsageNotes({ report, toSecond }: UsageNotesProps) {
  const { t, format } = useText();
  const { totals, collectionStartedAt, updatedAt } = report;
  // One of the three above zero is enough for the partial note, which is then given all of them,
  // zeros included.
  const { missingUsageTurns, incompleteRecords, unpricedRecords } = totals;
  // `Intl` takes an undefined option for an absent one, so without `toSecond` the time ends at the
  // minute.
  const second = toSecond ? 'numeric' : undefined;
  return (
    <>
      {missingUsageTurns + incompleteRecords + unpricedRecords > 0 && (
        <Footnote>
          {t('mobile.agent.usage.partial', {
            missingUsage: missingUsageTurns,
            incomplete: incompleteRecords,
            unpriced: unpricedRecords,
          })}
        </Footnote>
      )}
      <Footnote>{t('mobile.agent.usage.costNote')}</Footnote>
      <Footnote>{t('mobile.agent.usage.tokensNote')}</Footnote>
      <Footnote>
        {t('mobile.agent.usage.collection', {
          started: format.date(Date.parse(collectionStartedAt)),
          updated:
            updatedAt === null
              ? t('mobile.agent.usage.never')
              : format.date(Date.parse(updatedAt), { ...MINUTE, second }),
        })}
      </Footnote>
    </>
  );
}
