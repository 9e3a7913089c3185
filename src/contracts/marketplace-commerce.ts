/*
 * Checks store data in both directions. Answers go through the decoders, which take a member out
 * of the body, test it with a guard and throw when it is invalid. Requests go through the parsers,
 * which build a new object from the members they know and give null instead of throwing. Products,
 * orders and owned products share their guards, so a rule changed in one reaches the decoders
 * built on it. The limits on what may be offered sit apart and apply only to a creator's input.
 */
import {
  anyOf,
  filledTextUpTo,
  integerFrom,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textMatching,
} from './values/record-guard';
import {
  type Guard,
  isBlank,
  isBoolean,
  isDynamicRecord,
  isOneOf,
  isString,
} from './values/value-guards';
import { parseWebAddress } from './values/web-address';

/** Where the payment provider takes the money: no order may lead to any other place. */
const CHECKOUT_HOST_NAME = 'checkout.paynow.example';

const PRODUCT_KINDS = ['agent', 'skill', 'bundle'] as const;
const ITEM_KINDS = ['agent', 'skill'] as const;
/**
 * The type of an order's status and the guard for it both come from this list. A status that is
 * missing here makes its order invalid, and with it the whole list of orders it came in.
 */
export const STORE_ORDER_STATUSES = [
  'created',
  'pending',
  'unknown',
  'paid',
  'cancelled',
  'refunded',
  'disputed',
] as const;

/**
 * Stands in for the id of a product that has none yet, so that the guard for whole products can
 * run. It has to pass isProductId as well.
 */
const NEW_PRODUCT_ID = 'new';
/**
 * Inclusive, in the smallest unit: 100,000,000 cents are 1,000,000 dollars.
 */
const HIGHEST_PRICE_MINOR = 100_000_000;
const HIGHEST_MAJOR_VERSION = 100_000;
const MOST_ITEMS = 100;
const LONGEST_TITLE = 160;
const LONGEST_DESCRIPTION = 10_000;

/** One version of a listing that a product includes. */
export type StoreIncludedItem = {
  kind: (typeof ITEM_KINDS)[number];
  listingId: string;
  versionId: string;
  name: string;
  slug?: string;
};

export type StorePurchaseTerms = { version: string; url: string; sha256: string };

/** What a creator sells. Prices are in the smallest unit of the currency. */
export type StoreProduct = {
  id: string;
  kind: (typeof PRODUCT_KINDS)[number];
  /** Null for a bundle. */
  listingId: string | null;
  title: string;
  description: string;
  majorVersion: number;
  priceMinor: number;
  currency: 'USD';
  published: boolean;
  /** The account has bought it. */
  owned: boolean;
  includedItems: StoreIncludedItem[];
  /**
   * A product may hold null here or leave it out; an order may only leave it out.
   */
  purchaseTerms?: StorePurchaseTerms | null;
  availableForPurchase?: boolean;
  supportedProviders?: string[];
  requiredConnectors?: string[];
  permissions?: string[];
};

export type StoreOrder = Pick<
  StoreProduct,
  'id' | 'title' | 'majorVersion' | 'priceMinor' | 'currency'
> & {
  productId: string;
  status: (typeof STORE_ORDER_STATUSES)[number];
  createdAt: number;
  updatedAt: number;
  checkoutUrl: string | null;
  purchaseTerms?: StorePurchaseTerms;
};

export type OwnedStoreProduct = { product: StoreProduct; purchasedAt: number; orderId: string };

export type StoreCheckoutRequest = {
  productId: string;
  /** The same for each try of one purchase, which is then paid once. */
  idempotencyKey: string;
};

/** What a creator sends to offer a product or to change it. */
export type StoreProductInput = Omit<
  StoreProduct,
  'id' | 'owned' | 'purchaseTerms' | 'availableForPurchase'
> &
  Required<Pick<StoreProduct, 'supportedProviders' | 'requiredConnectors' | 'permissions'>> & {
    id?: string;
  };

const isCount = integerFrom(1);
const isShortTextList = listOf(nonEmptyTextUpTo(160), 50);
const isProductId = textMatching(/^[\w-]{1,100}$/);
const isIdempotencyKey = textMatching(/^[\w-]{16,100}$/);

/** An address without a login in it, which could pass for another site. */
function secureAddress(text: unknown): URL | null {
  const url = isString(text) ? parseWebAddress(text) : null;
  return url?.protocol === 'https:' && !url.username && !url.password ? url : null;
}

/**
 * The host must match as a whole, so a longer name that merely starts with it fails. URL empties
 * the port when it is the default of the scheme: an address with :443 passes, one with :8443 does
 * not.
 */
export function isPaynowCheckoutUrl(value: unknown): value is string {
  const url = secureAddress(value);
  return url !== null && url.hostname === CHECKOUT_HOST_NAME && url.port === '';
}

export const isStorePurchaseTerms = recordGuard<StorePurchaseTerms>({
  version: filledTextUpTo(100),
  url: (value): value is string => secureAddress(value) !== null,
  sha256: textMatching(/^[0-9a-f]{64}$/),
});

const isIncludedItem = recordGuard<StoreIncludedItem>(
  {
    kind: anyOf(ITEM_KINDS),
    listingId: isString,
    versionId: isString,
    name: isString,
  },
  { slug: isString },
);

/**
 * Price and version have only a lower bound of 1, and a bundle with a listingId passes:
 * canBeOffered holds the stricter rules. The second group may be left out, but a member that is
 * given must be valid.
 */
export const isStoreProduct = recordGuard<StoreProduct>(
  {
    id: isString,
    kind: anyOf(PRODUCT_KINDS),
    listingId: nullableOf(isString),
    title: isString,
    description: isString,
    majorVersion: isCount,
    priceMinor: isCount,
    currency: anyOf(['USD']),
    published: isBoolean,
    owned: isBoolean,
    includedItems: listOf(isIncludedItem),
  },
  {
    purchaseTerms: nullableOf(isStorePurchaseTerms),
    availableForPurchase: isBoolean,
    supportedProviders: isShortTextList,
    requiredConnectors: isShortTextList,
    permissions: isShortTextList,
  },
);

/**
 * A checkoutUrl to any other place makes the whole order invalid rather than being dropped.
 */
export const isStoreOrder = recordGuard<StoreOrder>(
  {
    id: isString,
    productId: isString,
    title: isString,
    majorVersion: isCount,
    priceMinor: isCount,
    currency: anyOf(['USD']),
    status: anyOf(STORE_ORDER_STATUSES),
    createdAt: isCount,
    updatedAt: isCount,
    checkoutUrl: nullableOf(isPaynowCheckoutUrl),
  },
  { purchaseTerms: isStorePurchaseTerms },
);

const isOwnedProduct = recordGuard<OwnedStoreProduct>({
  product: isStoreProduct,
  purchasedAt: isCount,
  orderId: isString,
});

/** Reads one member of an answer, and gives it as it came. */
const memberDecoder =
  <Value>(key: string, guard: Guard<Value>, failure: string) =>
  (body: unknown): Value => {
    // A body that is no record gives undefined, which the guard refuses, so both faults end in the
    // same error.
    const value = isDynamicRecord(body) ? body[key] : undefined;
    if (!guard(value)) throw new Error(failure);
    return value;
  };

const PRODUCT_FAILURE = 'Invalid store product response.';

export const decodeStoreProduct = memberDecoder('product', isStoreProduct, PRODUCT_FAILURE);
export const decodeStoreProducts = memberDecoder(
  'products',
  listOf(isStoreProduct),
  PRODUCT_FAILURE,
);
export const decodeStoreOrder = memberDecoder(
  'order',
  isStoreOrder,
  'Invalid store order response.',
);
export const decodeStoreOrders = memberDecoder(
  'orders',
  listOf(isStoreOrder),
  'Invalid store order list.',
);

export function decodeOwnedProducts(body: unknown): OwnedStoreProduct[] {
  if (!isDynamicRecord(body) || !Array.isArray(body.owned)) {
    throw new Error('Invalid owned product response.');
  }
  // One bad entry fails the whole answer. The copy keeps three members and drops the rest, while
  // product itself is passed on as it came.
  return body.owned.map((entry: unknown) => {
    if (!isOwnedProduct(entry)) throw new Error('Invalid owned product.');
    const { product, purchasedAt, orderId } = entry;
    return { product, purchasedAt, orderId };
  });
}

const CHECKOUT_KEYS: readonly string[] = ['productId', 'idempotencyKey'];

/** Null for anything else, also for a request that holds more. */
export function parseStoreCheckoutRequest(input: unknown): StoreCheckoutRequest | null {
  // This finds only surplus keys: an empty object passes, and the guards below then refuse the
  // undefined members.
  if (!isDynamicRecord(input) || !Object.keys(input).every((key) => isOneOf(CHECKOUT_KEYS, key))) {
    return null;
  }
  const { productId, idempotencyKey } = input;
  if (!isProductId(productId) || !isIdempotencyKey(idempotencyKey)) return null;
  return { productId, idempotencyKey };
}

export function parseStoreProductInput(input: unknown): StoreProductInput | null {
  if (!isDynamicRecord(input)) return null;
  // Both members come after the spread, so owned is false whatever the sender claims. They are
  // filled in because isStoreProduct requires them.
  const product: unknown = { ...input, id: input.id ?? NEW_PRODUCT_ID, owned: false };
  // isStoreProduct must come first, as canBeOffered reads members that it takes for granted.
  // Lengths count before the trim below: a title of 160 letters and one space is refused.
  if (!isStoreProduct(product) || !canBeOffered(product)) return null;
  // Built member by member, so purchaseTerms and availableForPurchase, which the guard lets
  // through, are left behind. Lists that were not given become empty, as the input type requires
  // them.
  return {
    ...(input.id !== undefined && { id: product.id }),
    kind: product.kind,
    listingId: product.listingId,
    title: product.title.trim(),
    description: product.description.trim(),
    majorVersion: product.majorVersion,
    priceMinor: product.priceMinor,
    currency: product.currency,
    published: product.published,
    includedItems: product.includedItems,
    supportedProviders: product.supportedProviders ?? [],
    requiredConnectors: product.requiredConnectors ?? [],
    permissions: product.permissions ?? [],
  };
}

/** Stricter than what is read: products from before a limit stay readable. */
const canBeOffered = (product: StoreProduct): boolean =>
  product.priceMinor <= HIGHEST_PRICE_MINOR &&
  product.majorVersion <= HIGHEST_MAJOR_VERSION &&
  product.includedItems.length <= MOST_ITEMS &&
  !isBlank(product.title) &&
  product.title.length <= LONGEST_TITLE &&
  product.description.length <= LONGEST_DESCRIPTION &&
  isProductId(product.id) &&
  (product.kind === 'bundle') === (product.listingId === null);
