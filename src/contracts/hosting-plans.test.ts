/*
 * Pins down the price table, the plan limits and the parsers for data from outside: lookup keys,
 * page addresses, billing state and portal requests. The parser cases pair an accepted value with
 * near misses that break a single rule, so a loosened check shows up as one failing row.
 */
import { expect, test } from 'vitest';
import {
  BILLING_SUBSCRIPTION_STATUSES,
  billingListPrices,
  billingLookupKey,
  isOpenBillingStatus,
  isStripeCheckoutUrl,
  memberLimitForPlan,
  parseBillingLookupKey,
  parseBillingPortalRequest,
  parseBillingSessionUrl,
  parseBillingState,
  siteLimitForPlan,
} from './hosting-plans';

test('a year costs a fifth less than twelve months', () => {
  expect(billingListPrices('starter', 'month')).toEqual({ eur: 2000, usd: 2500, pln: 8000 });
  // The yearly figure is worked out from the monthly one: 10,000 * 12 * 4 / 5 = 96,000.
  expect(billingListPrices('pro', 'year')).toEqual({ eur: 96_000, usd: 115_200, pln: 384_000 });
});

// "constructor" stands for names that each plain object inherits: a lookup by property would find
// something there, a comparison of ids doesn't.
test('an unknown plan has the limits of a server without one', () => {
  expect(['pro', 'huge', 'constructor'].map(memberLimitForPlan)).toEqual([10, 5, 5]);
  expect(['pro', 'huge', 'constructor'].map(siteLimitForPlan)).toEqual([50, 1, 1]);
});

// A capital letter or a further part fails the pattern; "huge" fits the pattern and is refused by
// the list of plans.
test.each([
  [billingLookupKey('pro', 'year'), { plan: 'pro', interval: 'year' }],
  ['vosel-bot_Pro_year', null],
  ['vosel-bot_huge_year', null],
  ['vosel-bot_pro_year_2', null],
  [null, null],
])('the price %s is that of %j', (key, price) => {
  expect(parseBillingLookupKey(key)).toEqual(price);
});

test('a subscription stands until it is cancelled or was never paid', () => {
  expect(BILLING_SUBSCRIPTION_STATUSES.filter((status) => !isOpenBillingStatus(status))).toEqual([
    'canceled',
    'incomplete',
    'incomplete_expired',
  ]);
});

// Port 443 is the default of https, so the parsed address has no port left and passes, while 8443
// stays and is refused.
test.each([
  ['https://checkout.stripe.com/c/pay/1#x', true],
  ['https://checkout.stripe.com:443/c', true],
  ['https://checkout.stripe.com:8443/c', false],
  ['http://checkout.stripe.com/c', false],
  ['https://ada@checkout.stripe.com/c', false],
  ['https://evil-checkout.stripe.com/c', false],
  ['https://checkout.stripe.com.evil.example/c', false],
  ['https://billing.stripe.com/p', false],
  ['checkout.stripe.com', false],
  [null, false],
])('something may be paid for at %s: %s', (url, accepted) => {
  expect(isStripeCheckoutUrl(url)).toBe(accepted);
});

test('a subscription that breaks a rule is left out', () => {
  const subscription = {
    subscriptionId: 'sub_1',
    serverId: null,
    serverName: null,
    plan: 'pro',
    interval: 'month',
    currency: 'eur',
    amount: null,
    status: 'active',
    currentPeriodEnd: null,
    cancelAtPeriodEnd: false,
  };
  const state = { available: true, hasCustomer: false };
  // An undefined server is refused where null is accepted, an amount of 0 is valid, and the
  // unknown member is dropped rather than refusing its subscription.
  const servers = [
    subscription,
    { ...subscription, amount: -1 },
    { ...subscription, amount: 1.5 },
    { ...subscription, serverId: undefined },
    { ...subscription, amount: 0, extra: 1 },
  ];
  expect(parseBillingState({ ...state, servers })).toEqual({
    ...state,
    servers: [subscription, { ...subscription, amount: 0 }],
  });
  // Without a list there is no state at all, unlike a list with bad entries.
  expect(parseBillingState(state)).toBeNull();
});

// Managing needs no subscription, so the bad id is ignored and not passed on. The long id has 251
// characters after its prefix, one too many.
test.each([
  [{ flow: 'manage', subscriptionId: 7 }, { flow: 'manage' }],
  [
    { flow: 'cancel', subscriptionId: 'sub_1' },
    { flow: 'cancel', subscriptionId: 'sub_1' },
  ],
  [{ flow: 'update' }, null],
  [{ flow: 'update', subscriptionId: `sub_${'a'.repeat(251)}` }, null],
  [{ flow: 'other', subscriptionId: 'sub_1' }, null],
])('the portal opens for %j with %j', (value, request) => {
  expect(parseBillingPortalRequest(value)).toEqual(request);
});

test('only a page of the portal opens', () => {
  const url = 'https://billing.stripe.com/p/session/1';
  expect(parseBillingSessionUrl({ url })).toBe(url);
  expect(parseBillingSessionUrl({ url: 'https://billing.example' })).toBeNull();
});
