/*
 * Pins down how the hosted server parsers treat input that is wrong, absent or newer than the
 * code: which members fall back, which make the whole result null, and which list entries are
 * dropped alone. Many cases spread a valid record and change one member, so a failure points at
 * that member. Strict equality is used where a member must be absent and not just undefined.
 */
import { describe, expect, test } from 'vitest';
import {
  HOSTED_SERVER_CONTACT_URL,
  parseCreateHostedServerInput,
  parseDeleteHostedServerInput,
  parseHostedServerActivityReport,
  parseHostedServerCatalog,
  parseHostedServerCheckout,
  parseHostedServerClaim,
  parseHostedServerLifecycleInput,
  parseHostedServerList,
  parseHostedServerName,
  parseHostedServerStatus,
  parseHostedServerSummary,
} from './hosted-servers';

/**
 * Parses to itself. The two dates can be plain words because the parser asks only for strings
 * there.
 */
const server = {
  serverId: 's1',
  name: 'Home',
  size: 'small',
  plan: 'starter',
  interval: 'month',
  currency: 'eur',
  state: 'running',
  error: null,
  createdAt: 'once',
  updatedAt: 'later',
  deletionScheduledAt: 1_800_000_000_000,
};

describe('a hosted server', () => {
  test('comes back with its known members', () => {
    expect(parseHostedServerSummary({ ...server, extra: 1 })).toEqual(server);
  });

  // These changes are absorbed instead of failing the record. In the first row a known error is
  // replaced as well, because an unknown state overrides whatever error came with it.
  test.each([
    [
      'a state from later',
      { state: 'frozen', error: 'plan_ended' },
      { state: 'error', error: 'provider_error' },
    ],
    ['an error from later', { error: 'on_fire' }, { error: null }],
    ['an error that is known', { state: 'stopped', error: 'plan_ended' }, { error: 'plan_ended' }],
    ['no day of its end', { deletionScheduledAt: undefined }, { deletionScheduledAt: null }],
    ['an end that never was', { deletionScheduledAt: 0 }, { deletionScheduledAt: null }],
    ['an end as text', { deletionScheduledAt: '5' }, { deletionScheduledAt: null }],
    ['half a millisecond', { deletionScheduledAt: 1.5 }, { deletionScheduledAt: null }],
  ])('may have %s', (_, change, read) => {
    // Compares only the members that a row lists, so a row needs to name just what its change
    // affects.
    expect(parseHostedServerSummary({ ...server, ...change })).toMatchObject(read);
  });

  // Here the whole record is lost. An error must be present as null or text, so undefined fails
  // while an unknown text is only read as null. In the same way the state 7 fails, being no
  // string, while "frozen" becomes an error.
  test.each([
    { size: 'huge' },
    { error: undefined },
    { state: 7 },
    { plan: 'free' },
    { name: null },
  ])("can't be read with %j", (change) => {
    expect(parseHostedServerSummary({ ...server, ...change })).toBeNull();
  });
});

test('a status is read by the same rules', () => {
  // "napping" is text and so passes the guard, then turns into an error. The sleeping flag has no
  // such fallback.
  const status = { serverId: 's1', state: 'napping', error: null, sleeping: true };
  expect(parseHostedServerStatus(status)).toEqual({
    serverId: 's1',
    state: 'error',
    error: 'provider_error',
    sleeping: true,
  });
  expect(parseHostedServerStatus({ ...status, sleeping: undefined })).toBeNull();
});

test('a list keeps the servers that can be read', () => {
  // The second entry has an unknown size and the third is null, so two remain, the duplicate
  // included. The text 'true' isn't the boolean and 2.5 isn't whole, so these members become false
  // and null.
  const list = {
    available: true,
    lifecycleAvailable: 'true',
    servers: [server, { ...server, size: 'huge' }, null, server],
    maxServers: 2.5,
  };
  expect(parseHostedServerList(list)).toEqual({
    available: true,
    lifecycleAvailable: false,
    servers: [server, server],
    maxServers: null,
  });
  // A limit of 0 must survive and not be taken for a missing one.
  expect(parseHostedServerList({ ...list, maxServers: 0 })?.maxServers).toBe(0);
  expect(parseHostedServerList({ ...list, available: undefined })).toBeNull();
});

test('a catalog keeps the plans that have a price in each currency', () => {
  const price = { month: 2000, year: 19_200 };
  const prices = { eur: price, usd: price, pln: price };
  const plan = { id: 'pro', diskGb: 100, memberLimit: 10, relativeSpeed: 4, prices };
  // The second plan loses only its mark, since 'no' isn't true. The third lacks a currency and the
  // fourth has a negative amount, so both are dropped.
  const plans = [
    { ...plan, soldOut: true },
    { ...plan, soldOut: 'no' },
    { ...plan, prices: { eur: price, usd: price } },
    { ...plan, prices: { ...prices, pln: { month: -1, year: 0 } } },
  ];
  expect(parseHostedServerCatalog({ plans })).toStrictEqual({
    plans: [{ ...plan, soldOut: true }, plan],
  });
});

test('a server is paid for on the page of the payment provider alone', () => {
  const checkoutUrl = 'https://checkout.stripe.com/c/1';
  expect(parseHostedServerCheckout({ server, checkoutUrl })).toEqual({ server, checkoutUrl });
  // Null is a valid answer, but a checkout without the member is refused below.
  expect(parseHostedServerCheckout({ server, checkoutUrl: null })?.checkoutUrl).toBeNull();
  expect(parseHostedServerCheckout({ server, checkoutUrl: 'https://pay.example' })).toBeNull();
  expect(parseHostedServerCheckout({ server })).toBeNull();
});

test('a claim names a user', () => {
  const user = { id: 'u1', email: 'ada@team.example', name: null, avatarUrl: null };
  const claim = { hostId: 'h1', name: 'Home', sessionToken: 't', user };
  expect(parseHostedServerClaim(claim)).toEqual(claim);
  expect(parseHostedServerClaim({ ...claim, user: { id: 'u1' } })).toBeNull();
});

// Null as the input means that the server is in use, while null as the result means that the
// report can't be read.
test.each([
  [null, { inUse: true }],
  [{ inUse: false }, { inUse: false }],
  [
    { inUse: false, nextRunAt: null },
    { inUse: false, nextRunAt: null },
  ],
  [{ inUse: false, nextRunAt: 1.5 }, null],
  [{}, null],
  [undefined, null],
])('the activity %j reads as %j', (value, report) => {
  expect(parseHostedServerActivityReport(value)).toStrictEqual(report);
});

// Blanks at the ends, line breaks included, are trimmed before the search for control characters,
// so only the tab inside a name is refused.
test.each([
  ['\n Home server\t', 'Home server'],
  ['ガレージ', 'ガレージ'],
  ['A', null],
  ['A!', null],
  ['Home\tserver', null],
  ['n'.repeat(121), null],
])('a server can be called %j: %j', (typed, name) => {
  expect(parseHostedServerName(typed)).toBe(name);
});

// The last column holds what differs from the input below: an empty object expects that input
// unchanged, null expects a refusal. The input's request id has 16 characters, the fewest allowed.
test.each([
  ['a known entry point', { entryPoint: 'drawer' }, { entryPoint: 'drawer' }],
  ['another entry point', { entryPoint: 'door' }, {}],
  ['blanks around the name', { name: ' Home ' }, {}],
  ['a short request id', { requestId: 'a'.repeat(15) }, null],
  ['a request id that starts with a hyphen', { requestId: `-${'a'.repeat(20)}` }, null],
  ['no name', { name: ' ' }, null],
])('a new server with %s', (_, change, read) => {
  const input = {
    name: 'Home',
    plan: 'pro',
    interval: 'year',
    currency: 'pln',
    requestId: 'a'.repeat(16),
  };
  expect(parseCreateHostedServerInput({ ...input, ...change })).toStrictEqual(
    read && { ...input, ...read },
  );
});

// "keep" checks expectedPeriodEnd and then drops it: 5 vanishes from the result, 0 makes it null.
// The fourth row is refused because a deletion also needs its timing.
test.each([
  [{ action: 'keep', expectedPeriodEnd: 5 }, { action: 'keep' }],
  [{ action: 'keep', expectedPeriodEnd: 0 }, null],
  [{ action: 'sell' }, null],
  [{ action: 'delete', confirmName: 'Home' }, null],
  [
    { action: 'delete', timing: 'now', confirmName: 'Home', expectedPeriodEnd: 5 },
    { action: 'delete', timing: 'now', confirmName: 'Home', expectedPeriodEnd: 5 },
  ],
])('the change %j is read as %j', (value, read) => {
  expect(parseHostedServerLifecycleInput({ serverId: 's1', ...value })).toStrictEqual(
    read && { serverId: 's1', ...read },
  );
});

test('who deletes a server names it', () => {
  expect(parseDeleteHostedServerInput({ serverId: '', confirmName: 'Home' })).toBeNull();
  expect(parseDeleteHostedServerInput({ serverId: 's1' })).toBeNull();
});

test('a mail to the maker is begun for the user', () => {
  const { protocol, searchParams } = new URL(HOSTED_SERVER_CONTACT_URL);
  expect([protocol, searchParams.get('subject')]).toEqual(['mailto:', 'Custom Dovik setup']);
  // The line breaks must survive the encoding: three lines of text and the two empty ones between
  // them.
  expect(searchParams.get('body')?.split('\r\n')).toHaveLength(5);
});
