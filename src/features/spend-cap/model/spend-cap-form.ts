import {
  SPEND_CAP_MAX_CENTS,
  type SpendCapSettings,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import type { Format } from '#/i18n/formats';

export const DEFAULT_WARN_PERCENT = 80;
const AMOUNT = { minimumFractionDigits: 2, maximumFractionDigits: 2, useGrouping: false } as const;

export type SpendCapDraft = {
  /** The amount is in dollars, as typed. */
  cap: { isOn: boolean; amount: string };
  /** In percent of the cap, as typed. */
  warn: string;
  hardStop: boolean;
};

export function spendCapDraft(
  settings: SpendCapSettings | null,
  format: Pick<Format, 'number'>,
): SpendCapDraft {
  const {
    capCents = null,
    warnAtPercent = DEFAULT_WARN_PERCENT,
    hardStop = false,
  } = settings ?? {};
  return {
    cap: {
      isOn: capCents !== null,
      amount: capCents === null ? '' : format.number(capCents / 100, AMOUNT),
    },
    warn: String(warnAtPercent),
    hardStop,
  };
}

/** The cents of an amount in dollars, such as "12.5" or "12,50"; null for what is no possible cap. */
export function centsOf(amount: string): number | null {
  const text = amount.trim();
  if (!/^\d{1,7}(?:[.,]\d{1,2})?$/.test(text)) return null;
  const cents = Math.round(Number(text.replace(',', '.')) * 100);
  return cents > 0 && cents <= SPEND_CAP_MAX_CENTS ? cents : null;
}

export function percentOf(warn: string): number | null {
  const text = warn.trim();
  return /^\d{1,2}$/.test(text) && Number(text) > 0 ? Number(text) : null;
}

/** What is sent; null while something is missing or wrong. */
export function spendCapSettings(
  { cap, warn, hardStop }: SpendCapDraft,
  held: SpendCapSettings | null = null,
): SpendCapSettings | null {
  const capCents = cap.isOn ? centsOf(cap.amount) : null;
  // Other apps may also warn at 100 percent: that stays until the user types another number.
  const warnAtPercent = warn === String(held?.warnAtPercent) ? Number(warn) : percentOf(warn);
  if (warnAtPercent === null || (cap.isOn && capCents === null)) return null;
  return { capCents, warnAtPercent, hardStop };
}
