/*
 * Turns unknown values about hosted servers into typed results. Copy parsers built on record
 * guards settle the strict members; the parse functions then read the lenient ones from the raw
 * value and decide whether a fault costs a fallback, one list entry or the whole result. The state
 * and error of a server pass through conditionOf for both summaries and statuses, and the summary
 * parser also serves the list and the checkout. Guards are constants that later constants use, so
 * their order matters.
 */
import {
  BILLING_CURRENCIES,
  BILLING_INTERVALS,
  BILLING_PLAN_IDS,
  type BillingCurrency,
  type BillingInterval,
  type BillingPlanId,
  isBillingAmount,
  isStripeCheckoutUrl,
} from './hosting-plans';
import { slugifyTeamServerName } from './values/account-text-rules';
import { INPUT_LIMITS } from './values/input-limits';
import {
  anyOf,
  copyParser,
  integerFrom,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from './values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isOneOf, isString } from './values/value-guards';

// The servers that the account service runs for its users. Each parser gives a clean copy, or null.

export const HOSTED_SERVER_SIZE_NAMES = ['small', 'default', 'large'] as const;
export type HostedServerSize = (typeof HOSTED_SERVER_SIZE_NAMES)[number];
export const isHostedServerSize = anyOf(HOSTED_SERVER_SIZE_NAMES);

/** In the order of a server's life. */
export const HOSTED_SERVER_STATES = [
  'awaiting_payment',
  'creating',
  'starting',
  'running',
  'stopping',
  'stopped',
  'waking',
  'error',
  'deleted',
] as const;
export type HostedServerState = (typeof HOSTED_SERVER_STATES)[number];
export const isHostedServerState = anyOf(HOSTED_SERVER_STATES);

/**
 * An error that isn't listed here is read as null, so a server in the state "error" may carry no
 * error at all.
 */
export const HOSTED_SERVER_ERRORS = [
  'provider_error',
  'provider_billing',
  'provider_limit',
  'start_failed',
  'plan_ended',
] as const;
export type HostedServerError = (typeof HOSTED_SERVER_ERRORS)[number];

/** Where the user began to create a server. */
export const HOSTED_SERVER_ENTRY_POINTS = [
  'server_rail',
  'settings_billing',
  'upsell',
  'empty_state',
  'checkout_resume',
  'drawer',
  'onboarding',
  'pricing_page',
] as const;
export type HostedServerEntryPoint = (typeof HOSTED_SERVER_ENTRY_POINTS)[number];

export const HOSTED_SERVER_SIZES: Readonly<
  Record<HostedServerSize, { vcpu: number; memoryGb: number; diskGb: number }>
> = {
  small: { vcpu: 2, memoryGb: 4, diskGb: 12 },
  default: { vcpu: 4, memoryGb: 8, diskGb: 50 },
  large: { vcpu: 8, memoryGb: 16, diskGb: 125 },
};

/**
 * A plan leads to its machine in two steps: "pro" gives "large", and HOSTED_SERVER_SIZES.large
 * gives 8 vcpu, 16 GB of memory and 125 GB of disk. A plan without a size is a type error.
 */
export const HOSTED_PLAN_SIZE: Readonly<Record<BillingPlanId, HostedServerSize>> = {
  starter: 'small',
  standard: 'default',
  pro: 'large',
};

/** Where the account service takes what is to be done with a server. */
export const hostedServerPath = (serverId: string, action: 'wake' | 'restart'): string =>
  `/v2/hosting/servers/${encodeURIComponent(serverId)}/${action}`;

/** The header that carries a developer's key of the hosting service. */
export const HOSTING_DEVELOPER_KEY_HEADER = 'Tandrel-Hosting-Developer-Key';

const CONTACT_ADDRESS = 'hello@vosel-bot.example';

/**
 * A mailto body takes CRLF as its line break. The text is joined first and encoded as a whole
 * afterwards, so that breaks, blanks and signs reach the mail program intact.
 */
const CONTACT_BODY = [
  'I’d like to discuss a custom Dovik setup for my needs. Please get in touch so we can explore the available options.',
  '',
  'Here’s some additional context:',
  '',
  '[Tell us what you need]',
].join('\r\n');

/** Opens a mail to the maker, for whom no plan fits. */
export const HOSTED_SERVER_CONTACT_URL = `mailto:${CONTACT_ADDRESS}?subject=${encodeURIComponent('Custom Dovik setup')}&body=${encodeURIComponent(CONTACT_BODY)}`;

/**
 * The two members are decided together, because an unknown state replaces the error as well.
 */
type Condition = { state: HostedServerState; error: HostedServerError | null };

/** A state from later counts as an error of the provider. */
function conditionOf({ state, error }: { state: string; error: string | null }): Condition {
  // The error that was sent is ignored on this path: "frozen" with "plan_ended" becomes "error"
  // with "provider_error".
  if (!isHostedServerState(state)) return { state: 'error', error: 'provider_error' };
  // An unknown error alone becomes null and leaves the state as it was sent.
  return { state, error: isOneOf(HOSTED_SERVER_ERRORS, error) ? error : null };
}

type Subscription = {
  plan: BillingPlanId;
  interval: BillingInterval;
  currency: BillingCurrency;
};

/**
 * There is no fallback for these three: an unknown plan, interval or currency makes the whole
 * record unreadable.
 */
const SUBSCRIPTION_GUARDS = {
  plan: anyOf(BILLING_PLAN_IDS),
  interval: anyOf(BILLING_INTERVALS),
  currency: anyOf(BILLING_CURRENCIES),
};

export type HostedServerSummary = Subscription &
  Condition & {
    serverId: string;
    name: string;
    size: HostedServerSize;
    createdAt: string;
    updatedAt: string;
    /** When the server will be deleted, in milliseconds since the epoch. */
    deletionScheduledAt: number | null;
  };

/** As sent: what is wrong with these members does not make the record unreadable. */
type Sent<Item extends Condition> = Omit<Item, 'state' | 'error' | 'deletionScheduledAt'> & {
  state: string;
  error: string | null;
};

/**
 * Checks only that these are texts. If the known values were asked for here, a new state would
 * cost the whole record before conditionOf could translate it.
 */
const CONDITION_GUARDS = { state: isString, error: nullableOf(isString) };

/**
 * deletionScheduledAt is kept out of this guard, so that a bad value can't fail the record. The
 * copy therefore lacks it, and parseHostedServerSummary takes it from the raw value.
 */
const copySummary = copyParser(
  recordGuard<Sent<HostedServerSummary>>({
    serverId: isString,
    name: isString,
    size: isHostedServerSize,
    ...SUBSCRIPTION_GUARDS,
    ...CONDITION_GUARDS,
    createdAt: isString,
    updatedAt: isString,
  }),
);

/**
 * Zero fails, so a deletion time of 0 reads as none, while an expectedPeriodEnd of 0 makes its
 * input invalid.
 */
const isPositive = integerFrom(1);

export function parseHostedServerSummary(value: unknown): HostedServerSummary | null {
  const summary = copySummary(value);
  if (!summary || !isDynamicRecord(value)) return null;
  const { deletionScheduledAt } = value;
  // conditionOf has to come after the summary, so that its state and error replace those that were
  // sent.
  return {
    ...summary,
    ...conditionOf(summary),
    deletionScheduledAt: isPositive(deletionScheduledAt) ? deletionScheduledAt : null,
  };
}

export type HostedServerStatus = Condition & { serverId: string; sleeping: boolean };

const copyStatus = copyParser(
  recordGuard<Sent<HostedServerStatus>>({
    serverId: isString,
    ...CONDITION_GUARDS,
    sleeping: isBoolean,
  }),
);

export function parseHostedServerStatus(value: unknown): HostedServerStatus | null {
  const status = copyStatus(value);
  // Null from the copy passes straight through. Otherwise the translated condition overwrites the
  // sent one, and sleeping stays as it came.
  return status && { ...status, ...conditionOf(status) };
}

export type HostedServerList = {
  /** The account may have hosted servers. */
  available: boolean;
  /**
   * True only when it was sent as the boolean true; anything else, or nothing, reads as false.
   */
  lifecycleAvailable: boolean;
  servers: HostedServerSummary[];
  /**
   * Null says that no usable limit was sent, which is not the same as a limit of 0.
   */
  maxServers: number | null;
};

const isCount = integerFrom(0);

/** A server that can't be read is left out. */
export function parseHostedServerList(value: unknown): HostedServerList | null {
  if (!isDynamicRecord(value)) return null;
  const { available, lifecycleAvailable, servers, maxServers } = value;
  // These two members have no fallback: without them there is no list. The others are replaced by
  // false or null.
  if (!isBoolean(available) || !Array.isArray(servers)) return null;
  // An unreadable server yields an empty list in flatMap and so disappears, while the rest keep
  // their order. Duplicates aren't removed.
  return {
    available,
    lifecycleAvailable: lifecycleAvailable === true,
    servers: servers.flatMap((server) => parseHostedServerSummary(server) ?? []),
    maxServers: isCount(maxServers) ? maxServers : null,
  };
}

/** In hundredths of each currency. */
export type PlanPrices = Record<BillingCurrency, Record<BillingInterval, number>>;

const parsePrice = copyParser(
  recordGuard<Record<BillingInterval, number>>({ month: isBillingAmount, year: isBillingAmount }),
);

export function parsePlanPrices(value: unknown): PlanPrices | null {
  if (!isDynamicRecord(value)) return null;
  // The currencies are read by name, so others in the value are ignored. A missing one is
  // undefined, which parsePrice refuses, and then the result is null. The test below is on whole
  // price records, so an amount of 0 would not count as missing.
  const [eur, usd, pln] = [value.eur, value.usd, value.pln].map(parsePrice);
  return eur && usd && pln ? { eur, usd, pln } : null;
}

export type HostedServerOffer = {
  id: BillingPlanId;
  diskGb: number;
  memberLimit: number;
  relativeSpeed: number;
  prices: PlanPrices;
  soldOut?: true;
};

export type HostedServerCatalog = { plans: HostedServerOffer[] };

const copyOffer = copyParser(
  recordGuard<Omit<HostedServerOffer, 'prices' | 'soldOut'>>({
    id: anyOf(BILLING_PLAN_IDS),
    diskGb: isNumber,
    memberLimit: isNumber,
    relativeSpeed: isNumber,
  }),
);

/**
 * Prices that can't be read make the whole offer null, and the catalog then leaves the plan out
 * instead of listing it without a price.
 */
function parseOffer(value: unknown): HostedServerOffer | null {
  const offer = copyOffer(value);
  if (!offer || !isDynamicRecord(value)) return null;
  const prices = parsePlanPrices(value.prices);
  // Spreading false adds nothing, so an offer that isn't sold out has no soldOut member at all,
  // not one that is false.
  return prices && { ...offer, prices, ...(value.soldOut === true && { soldOut: true }) };
}

/** A plan that can't be read is left out. */
export function parseHostedServerCatalog(value: unknown): HostedServerCatalog | null {
  return isDynamicRecord(value) && Array.isArray(value.plans)
    ? { plans: value.plans.flatMap((plan) => parseOffer(plan) ?? []) }
    : null;
}

/** A server with the page on which it is paid for. */
export type HostedServerCheckout = { server: HostedServerSummary; checkoutUrl: string | null };

export function parseHostedServerCheckout(value: unknown): HostedServerCheckout | null {
  if (!isDynamicRecord(value)) return null;
  const { checkoutUrl } = value;
  const server = parseHostedServerSummary(value.server);
  // Null is let through by itself; a missing checkoutUrl is undefined and goes to the URL check,
  // which refuses it. A page that is refused costs the server too.
  return server && (checkoutUrl === null || isStripeCheckoutUrl(checkoutUrl))
    ? { server, checkoutUrl }
    : null;
}

type ClaimUser = { id: string; email: string; name: string | null; avatarUrl: string | null };

/** Who a hosted server is, and whose. */
export type HostedServerClaim = {
  hostId: string;
  name: string;
  sessionToken: string;
  user: ClaimUser;
};

const copyClaim = copyParser(
  recordGuard<Omit<HostedServerClaim, 'user'>>({
    hostId: isString,
    name: isString,
    sessionToken: isString,
  }),
);

const copyClaimUser = copyParser(
  recordGuard<ClaimUser>({
    id: isString,
    email: isString,
    name: nullableOf(isString),
    avatarUrl: nullableOf(isString),
  }),
);

export function parseHostedServerClaim(value: unknown): HostedServerClaim | null {
  const claim = copyClaim(value);
  // The user is copied by a parser of its own, so that unknown members inside it are dropped as
  // well. If either copy fails, the claim is null.
  const user = isDynamicRecord(value) ? copyClaimUser(value.user) : null;
  return claim && user && { ...claim, user };
}

export type HostedServerActivityReport = { inUse: boolean; nextRunAt?: number | null };

/**
 * nextRunAt may be absent, null or a whole number; the very low bound lets negative ones through
 * too. A fraction such as 1.5 fails the whole report and doesn't fall back to null.
 */
const copyActivityReport = copyParser(
  recordGuard<HostedServerActivityReport>(
    { inUse: isBoolean },
    { nextRunAt: nullableOf(integerFrom(Number.MIN_SAFE_INTEGER)) },
  ),
);

/** Null as a whole says that the server is in use. */
export const parseHostedServerActivityReport = (
  value: unknown,
): HostedServerActivityReport | null =>
  value === null ? { inUse: true } : copyActivityReport(value);

/** The trimmed name, where the server can have it; its address is made of the name's letters. */
export function parseHostedServerName(value: string): string | null {
  const name = value.trim();
  // Used twice, since a name can be long enough as typed and still leave too little once it is
  // made into an address.
  const isLongEnough = (text: string) => text.length >= INPUT_LIMITS.serverNameMin;
  return isLongEnough(name) &&
    name.length <= INPUT_LIMITS.serverName &&
    !/\p{Cc}/u.test(name) &&
    isLongEnough(slugifyTeamServerName(name))
    ? name
    : null;
}

export type CreateHostedServerInput = Subscription & {
  name: string;
  requestId: string;
  entryPoint?: HostedServerEntryPoint;
};

/**
 * The request id is a letter or digit and 15 to 127 further characters, so 16 to 128 in all.
 * entryPoint is missing from the guard because an unknown one is dropped and doesn't fail the
 * input.
 */
const copyCreateInput = copyParser(
  recordGuard<Omit<CreateHostedServerInput, 'entryPoint'>>({
    name: isString,
    ...SUBSCRIPTION_GUARDS,
    requestId: textMatching(/^[A-Za-z0-9][A-Za-z0-9._:-]{15,127}$/),
  }),
);

export function parseCreateHostedServerInput(value: unknown): CreateHostedServerInput | null {
  const input = copyCreateInput(value);
  const name = input && parseHostedServerName(input.name);
  // One test covers both failures: an unreadable input and a name that the server can't have each
  // leave the name null.
  if (!name || !isDynamicRecord(value)) return null;
  const { entryPoint } = value;
  // The name follows the spread so that the trimmed one wins: " Home " is returned as "Home".
  return {
    ...input,
    name,
    ...(isOneOf(HOSTED_SERVER_ENTRY_POINTS, entryPoint) && { entryPoint }),
  };
}

/** The user types the name to confirm. */
export type DeleteHostedServerInput = { serverId: string; confirmName: string };

const isServerId = nonEmptyTextUpTo(INPUT_LIMITS.identifier);
/**
 * Limits only the length of what was typed. The server's real name isn't known here, so comparing
 * the two is left to whoever carries out the deletion.
 */
const isConfirmName = textUpTo(INPUT_LIMITS.serverName);

export const parseDeleteHostedServerInput = copyParser(
  recordGuard<DeleteHostedServerInput>({ serverId: isServerId, confirmName: isConfirmName }),
);

type EndOfServer = DeleteHostedServerInput & {
  action: 'delete';
  timing: 'period-end' | 'now';
  expectedPeriodEnd?: number;
};

/** Ends a server's plan, keeps it after all, or deletes the server. */
export type HostedServerLifecycleInput =
  { serverId: string; action: 'cancel' | 'keep' } | EndOfServer;

/**
 * First of two stages: finds the action and checks what the three have in common.
 * expectedPeriodEnd must fit for "cancel" and "keep" as well, though their result doesn't carry
 * it.
 */
const copyLifecycleInput = copyParser(
  recordGuard<{
    serverId: string;
    action: 'cancel' | 'keep' | 'delete';
    expectedPeriodEnd?: number;
  }>(
    { serverId: isServerId, action: anyOf(['cancel', 'keep', 'delete']) },
    { expectedPeriodEnd: isPositive },
  ),
);

/**
 * Second stage, for a deletion alone, which also needs its timing and the typed name.
 */
const copyEndOfServer = copyParser(
  recordGuard<EndOfServer>(
    {
      serverId: isServerId,
      action: anyOf(['delete']),
      timing: anyOf(['period-end', 'now']),
      confirmName: isConfirmName,
    },
    { expectedPeriodEnd: isPositive },
  ),
);

export function parseHostedServerLifecycleInput(value: unknown): HostedServerLifecycleInput | null {
  const input = copyLifecycleInput(value);
  if (!input) return null;
  const { serverId, action } = input;
  // A deletion is read again from the raw value, because the first copy holds neither timing nor
  // confirmName; if one of them is wrong, the result is null. For the other actions only these two
  // members are returned.
  return action === 'delete' ? copyEndOfServer(value) : { serverId, action };
}
