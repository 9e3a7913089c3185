/*
 * Draws the spending figures of a snapshot: the month's total, a note when the cap is near or
 * reached, and a bar per agent. All parts are given the same snapshot and keep no state. Amounts
 * arrive in cents and are divided by 100 just before they are formatted. A cap of null or zero
 * counts as no cap, which also keeps the divisions by it sound.
 */
import type { ReactNode } from 'react';
import type { SpendCapSnapshot } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { BarFigure } from '#/ui/blocks/bar-figure';
import { BigStat, Note } from '#/ui/blocks/cards';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ProgressBar } from '#/ui/blocks/states';
import { spendResetDate } from '../model/spend-reset-date';

type SummaryProps = { snapshot: SpendCapSnapshot };

/**
 * States that are not listed here fall back to the accent tone.
 */
const TONES = new Map([
  ['reached', 'bad'],
  ['warning', 'warn'],
] as const);

/** What the agents of a server have spent this month, and of how much. */
export function SpendSummary({ snapshot }: SummaryProps) {
  const { t, format } = useText();
  const { capCents, spentCents, state, hardStop, monthStart } = snapshot;
  // The reset date is midnight in UTC, so it must be formatted in UTC too. In a zone west of it, 1
  // July would otherwise show as 30 June.
  const date = format.date(spendResetDate(monthStart), {
    day: 'numeric',
    month: 'long',
    timeZone: 'UTC',
  });
  // Settles the suffix, the bar and the footer together: without a cap there is no progress, and
  // the footer names just the reset date.
  const hasCap = capCents !== null && capCents > 0;
  const atCap = hardStop ? 'resetsHardStop' : 'resetsWarnOnly';
  return (
    <BigStat
      label={t('mobile.appPage.spendCap.thisMonth')}
      value={format.currencyUsd(spentCents / 100)}
      suffix={
        hasCap
          ? t('mobile.appPage.spendCap.ofCap', { cap: format.currencyUsd(capCents / 100) })
          : t('mobile.appPage.spendCap.noCap')
      }
      progress={hasCap ? spentCents / capCents : undefined}
      progressTone={TONES.get(state as 'reached' | 'warning') ?? 'accent'}
      footer={t(`mobile.appPage.spendCap.${hasCap ? atCap : 'resets'}`, { date })}
    />
  );
}

/** Says that the cap is near or reached. */
export function SpendNotes({ snapshot }: SummaryProps) {
  const { t } = useText();
  const { state, hardStop } = snapshot;
  if (state === 'reached') {
    const key = hardStop ? 'reached' : 'reachedWarnOnly';
    return <Note tone="bad">{t(`mobile.appPage.spendCap.${key}`)}</Note>;
  }
  // Any state other than these two has no note.
  if (state !== 'warning') return null;
  return <CapUseNote snapshot={snapshot} text="mobile.appPage.spendCap.warning" />;
}

/** How much of the cap is used, and when the server warns; nothing without a cap. */
export function CapUseNote({ snapshot, text }: SummaryProps & { text: MobileKey }) {
  const { t, format } = useText();
  const { capCents, spentCents, warnAtPercent } = snapshot;
  // Covers null and zero alike. Past this line, 1000 cents spent of a cap of 1250 give a share of
  // 0.8, shown as 80 percent.
  if (!capCents) return null;
  const percent = (share: number) => format.percent(share, { maximumFractionDigits: 0 });
  return (
    <Note tone="warn">
      {t(text, {
        percent: percent(spentCents / capCents),
        warn: percent(warnAtPercent / 100),
      })}
    </Note>
  );
}

export function AgentSpend({ snapshot: { agents } }: SummaryProps) {
  const { t } = useText();
  // Bars are measured against the agent who spent the most, not against the cap: 300 and 1200
  // cents give 0.25 and 1. The floor of 1 keeps the divisor above zero when nobody has spent
  // anything, and replaces the minus infinity that Math.max gives for an empty list.
  const most = Math.max(1, ...agents.map(({ spentCents }) => spentCents));
  return (
    <ToolsSection title={t('mobile.appPage.spendCap.byAgent')}>
      {agents.length === 0 && <Row title={t('mobile.appPage.spendCap.noSpend')} />}
      {agents.map(({ agentId, name, spentCents }) => (
        <SpendRow
          key={agentId}
          leading={<Avatar id={agentId} label={name} size={32} />}
          name={name}
          spentCents={spentCents}
          share={spentCents / most}
        />
      ))}
    </ToolsSection>
  );
}

type SpendRowProps = {
  leading: ReactNode;
  name: string;
  spentCents: number;
  /** The part of the longest bar, from 0 to 1. */
  share: number;
};

/**
 * The label joins name and amount, so that a screen reader announces both together.
 */
export function SpendRow({ leading, name, spentCents, share }: SpendRowProps) {
  const { format } = useText();
  const amount = format.currencyUsd(spentCents / 100);
  return (
    <Row
      title={name}
      leading={leading}
      accessibilityLabel={`${name}, ${amount}`}
      subtitle={<ProgressBar value={share} />}
      trailing={<BarFigure minWidth={64}>{amount}</BarFigure>}
      stacks="early"
    />
  );
}
