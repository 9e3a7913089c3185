import { integerInRange, isFiniteNumber } from '../../../values/value-guards';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const SPEND_CAP_CAPABILITY = 'spend-cap-v1';

export const SPEND_CAP_ROUTES = {
  settings: '/v1/admin/host/spend-cap',
  update: '/v1/admin/host/spend-cap/update',
} as const;

/** One million US dollars a month. */
export const SPEND_CAP_MAX_CENTS = 100_000_000;

export type SpendCapSettings = {
  /** Per month, in US cents; null for no cap. */
  capCents: number | null;
  warnAtPercent: number;
  /** Whether reaching the cap stops spending; otherwise it only warns. */
  hardStop: boolean;
};

export type SpendCapSnapshot = SpendCapSettings & {
  spentCents: number;
  /** The counted month: year and month, joined by a hyphen, come first. */
  monthStart: string;
  /** "warning" and "reached" tell how near the cap is; anything else is normal. */
  state: string;
  agents: { agentId: string; name: string; spentCents: number }[];
  /** Titles of spending that the count leaves out. */
  notCounted: string[];
};

const amount = guarded(isFiniteNumber, 'amount');
const title = string(500);

const SETTINGS = { capCents: nullable(amount), warnAtPercent: amount, hardStop: boolean };

const snapshot = fields({
  ...SETTINGS,
  spentCents: amount,
  monthStart: string(64),
  state: string(64),
  agents: list(fields({ agentId: identifier, name: title, spentCents: amount }), 1000),
  notCounted: list(title, 1000),
} satisfies CodecsOf<SpendCapSnapshot>);

export const SPEND_CAP_CODECS: RouteCodecs = new Map([
  [SPEND_CAP_ROUTES.settings, adminRoute(empty, snapshot)],
  [SPEND_CAP_ROUTES.update, adminRoute(fields(SETTINGS), snapshot)],
]);

export function decodeSpendCapSnapshot(value: unknown): SpendCapSnapshot | null {
  try {
    return snapshot(value);
  } catch {
    // The callers have a text of their own for an unreadable answer.
    return null;
  }
}

export function validSpendCapSettings({ capCents, warnAtPercent }: SpendCapSettings): boolean {
  return (
    (capCents === null || integerInRange(capCents, 1, SPEND_CAP_MAX_CENTS)) &&
    integerInRange(warnAtPercent, 1, 100)
  );
}
