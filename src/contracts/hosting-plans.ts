/*
 * Holds the plans on offer with their limits and prices, and turns untyped billing data into typed
 * values. The constant lists serve twice: the types are derived from them, and the guards check
 * incoming values against them at run time. Parsers answer null instead of throwing and build
 * results from the checked members alone. Addresses of payment pages pass one shared check that
 * differs only in the host it expects.
 */
import { DEFAULT_TEAM_MEMBER_LIMIT } from './values/input-limits';
import { anyOf, copyParser, integerFrom, nullableOf, recordGuard } from './values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isOneOf, isString } from './values/value-guards';
import { parseWebAddress } from './values/web-address';

/**
 * A new id needs a price and a legacy limit before the code compiles. It must consist of lowercase
 * letters, or parseBillingLookupKey won't read back the key that billingLookupKey makes from it.
 */
export const BILLING_PLAN_IDS = ['starter', 'standard', 'pro'] as const;
export type BillingPlanId = (typeof BILLING_PLAN_IDS)[number];

export const BILLING_INTERVALS = ['month', 'year'] as const;
export type BillingInterval = (typeof BILLING_INTERVALS)[number];

export const BILLING_CURRENCIES = ['eur', 'usd', 'pln'] as const;
export type BillingCurrency = (typeof BILLING_CURRENCIES)[number];

/** Those of the payment provider. */
export const BILLING_SUBSCRIPTION_STATUSES = [
  'active',
  'trialing',
  'past_due',
  'unpaid',
  'canceled',
  'incomplete',
  'incomplete_expired',
  'paused',
] as const;
export type BillingSubscriptionStatus = (typeof BILLING_SUBSCRIPTION_STATUSES)[number];

export type BillingPlan = {
  id: BillingPlanId;
  storageGb: number;
  memberLimit: number;
  siteLimit: number;
  /** The smallest plan has 1. */
  relativeSpeed: number;
};

/**
 * The compiler doesn't notice when an id has no entry here; the limit functions would then treat
 * that plan as unknown and use their fallbacks.
 */
export const BILLING_PLANS: readonly BillingPlan[] = [
  { id: 'starter', storageGb: 12, memberLimit: 1, siteLimit: 3, relativeSpeed: 1 },
  { id: 'standard', storageGb: 50, memberLimit: 5, siteLimit: 10, relativeSpeed: 2 },
  { id: 'pro', storageGb: 100, memberLimit: 10, siteLimit: 50, relativeSpeed: 4 },
];

/** What the plans allowed before. */
export const LEGACY_MEMBER_LIMITS: Readonly<Record<BillingPlanId, number>> = {
  starter: DEFAULT_TEAM_MEMBER_LIMIT,
  standard: 10,
  pro: 25,
};

/** The keys under which the payment provider keeps whose subscription it is. */
export const BILLING_METADATA = {
  userId: 'vosel-bot_user_id',
  serverId: 'vosel-bot_server_id',
} as const;

/** In hundredths of the currency, as all amounts. */
export type ListPrices = Readonly<Record<BillingCurrency, number>>;

/**
 * 2000 is 20.00 in its currency. Each price is set by itself, not converted from another currency.
 */
const MONTHLY_PRICES: Readonly<Record<BillingPlanId, ListPrices>> = {
  starter: { eur: 2000, usd: 2500, pln: 8000 },
  standard: { eur: 5000, usd: 6000, pln: 20_000 },
  pro: { eur: 10_000, usd: 12_000, pln: 40_000 },
};

/** Twelve months less one fifth. */
const yearly = (monthly: number): number => (monthly * 12 * 4) / 5;

/**
 * The monthly result is the shared table entry itself, the yearly one a new object.
 */
export function billingListPrices(plan: BillingPlanId, interval: BillingInterval): ListPrices {
  const prices = MONTHLY_PRICES[plan];
  if (interval === 'month') return prices;
  // The result stays a whole number only while the monthly price is divisible by 5: 2500 * 12 * 4
  // / 5 = 24,000.
  return { eur: yearly(prices.eur), usd: yearly(prices.usd), pln: yearly(prices.pln) };
}

const planOf = (id: string): BillingPlan | undefined =>
  BILLING_PLANS.find((plan) => plan.id === id);

/**
 * Takes any string, so an unknown id gets the default limit instead of an error.
 */
export const memberLimitForPlan = (id: string): number =>
  planOf(id)?.memberLimit ?? DEFAULT_TEAM_MEMBER_LIMIT;

export const siteLimitForPlan = (id: string): number => planOf(id)?.siteLimit ?? 1;

/** What the payment provider calls the price. */
export const billingLookupKey = (plan: BillingPlanId, interval: BillingInterval): string =>
  `vosel-bot_${plan}_${interval}`;

export function parseBillingLookupKey(
  value: unknown,
): { plan: BillingPlanId; interval: BillingInterval } | null {
  // The first element, the whole match, is skipped. A value that isn't text or doesn't match
  // leaves an empty list, so both names are undefined and fail the checks below.
  const [, plan, interval] = (isString(value) && /^vosel-bot_([a-z]+)_([a-z]+)$/.exec(value)) || [];
  // The pattern accepts any lowercase words; these lists decide, and they also narrow the types of
  // both parts.
  return isOneOf(BILLING_PLAN_IDS, plan) && isOneOf(BILLING_INTERVALS, interval)
    ? { plan, interval }
    : null;
}

/** Whether the subscription still stands, paid or not. */
export const isOpenBillingStatus = (status: BillingSubscriptionStatus): boolean =>
  isOneOf(['active', 'trialing', 'past_due', 'unpaid', 'paused'], status);

export const isBillingAmount = integerFrom(0);

export type BillingServerPlan = {
  subscriptionId: string;
  serverId: string | null;
  serverName: string | null;
  plan: BillingPlanId;
  interval: BillingInterval;
  currency: BillingCurrency;
  /**
   * In hundredths, whole and not negative; 0 is an amount, null means that none is given.
   */
  amount: number | null;
  status: BillingSubscriptionStatus;
  currentPeriodEnd: number | null;
  cancelAtPeriodEnd: boolean;
};

export type BillingState = {
  available: boolean;
  /** The payment provider knows the account. */
  hasCustomer: boolean;
  servers: BillingServerPlan[];
};

/**
 * Members outside the guard are not copied, and null is returned when one member fails. A nullable
 * member must still be present: undefined doesn't count as null.
 */
const parseServerPlan = copyParser(
  recordGuard<BillingServerPlan>({
    subscriptionId: isString,
    serverId: nullableOf(isString),
    serverName: nullableOf(isString),
    plan: anyOf(BILLING_PLAN_IDS),
    interval: anyOf(BILLING_INTERVALS),
    currency: anyOf(BILLING_CURRENCIES),
    amount: nullableOf(isBillingAmount),
    status: anyOf(BILLING_SUBSCRIPTION_STATUSES),
    currentPeriodEnd: nullableOf(isNumber),
    cancelAtPeriodEnd: isBoolean,
  }),
);

/** A subscription that can't be read is left out. */
export function parseBillingState(value: unknown): BillingState | null {
  if (!isDynamicRecord(value)) return null;
  const { available, hasCustomer, servers } = value;
  // A wrong flag or a missing list refuses the whole state; only single entries of the list may
  // fail without that.
  if (!isBoolean(available) || !isBoolean(hasCustomer) || !Array.isArray(servers)) return null;
  return {
    available,
    hasCustomer,
    servers: servers.flatMap((each) => parseServerPlan(each) ?? []),
  };
}

/** What the payment provider's portal opens with. */
export type BillingPortalRequest =
  { flow: 'manage' } | { flow: 'update' | 'cancel'; subscriptionId: string };

export function parseBillingPortalRequest(value: unknown): BillingPortalRequest | null {
  if (!isDynamicRecord(value)) return null;
  const { flow, subscriptionId } = value;
  // Answered before the id is looked at, so whatever id came along is left out of the result.
  if (flow === 'manage') return { flow };
  // The pattern is anchored at both ends, so the id holds nothing but the prefix and 1 to 250
  // letters or digits.
  return isOneOf(['update', 'cancel'], flow) &&
    isString(subscriptionId) &&
    /^sub_[A-Za-z0-9]{1,250}$/.test(subscriptionId)
    ? { flow, subscriptionId }
    : null;
}

function isPageOf(host: string, value: unknown): value is string {
  const url = isString(value) ? parseWebAddress(value) : null;
  return (
    url?.protocol === 'https:' &&
    url.hostname === host &&
    url.username === '' &&
    url.password === '' &&
    url.port === ''
  );
}

/** A page on which something is paid for. */
export const isStripeCheckoutUrl = (value: unknown): value is string =>
  isPageOf('checkout.stripe.com', value);

/** A page on which the user looks after what is paid for. */
export const isStripeHostedUrl = (value: unknown): value is string =>
  isPageOf('billing.stripe.com', value);

/**
 * Expects a record with the address in its url member and returns that text unchanged.
 */
export const parseBillingSessionUrl = (value: unknown): string | null =>
  isDynamicRecord(value) && isStripeHostedUrl(value.url) ? value.url : null;
