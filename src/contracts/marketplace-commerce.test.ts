/*
 * Checks the guards and parsers of the shop: products, purchase terms, orders, owned products,
 * checkout requests and creators' offers. Guards answer true or false, the two parsers give null
 * for bad input, and the decoder of owned products throws. The constants are accepted as they
 * stand, so each refusal comes from the change laid over them.
 */
import { describe, expect, test } from 'vitest';
import {
  decodeOwnedProducts,
  isPaynowCheckoutUrl,
  isStoreOrder,
  isStoreProduct,
  isStorePurchaseTerms,
  parseStoreCheckoutRequest,
  parseStoreProductInput,
} from './marketplace-commerce';

/**
 * The spaces around the title are deliberate: the guard accepts them, and the parser of offers has
 * to trim them.
 */
const PRODUCT = {
  id: 'harbour-pack',
  kind: 'agent',
  listingId: 'harbour-master',
  title: ' Harbour master ',
  description: 'Knows each pier.',
  majorVersion: 1,
  priceMinor: 900,
  currency: 'USD',
  published: true,
  owned: true,
  includedItems: [{ kind: 'agent', listingId: 'harbour-master', versionId: 'v3', name: 'Master' }],
};
const TERMS = { version: '2', url: 'https://shop.example/terms', sha256: 'a1'.repeat(32) };
const CHECKOUT = 'https://checkout.paynow.example/pay/1';
const ORDER = {
  id: 'order-1',
  productId: 'harbour-pack',
  title: 'Harbour master',
  majorVersion: 1,
  priceMinor: 900,
  currency: 'USD',
  status: 'pending',
  createdAt: 1,
  updatedAt: 1,
  checkoutUrl: CHECKOUT,
};

test.each([
  ['a product as it is sold', {}, true],
  ['another currency', { currency: 'EUR' }, false],
  ['nothing to pay', { priceMinor: 0 }, false],
  ['half a version', { majorVersion: 1.5 }, false],
  ['51 providers', { supportedProviders: Array(51).fill('a') }, false],
  ['a provider of 161 characters', { supportedProviders: ['a'.repeat(161)] }, false],
  ['no terms yet', { purchaseTerms: null }, true],
  ['a bundle within a bundle', { includedItems: [{ ...PRODUCT, kind: 'bundle' }] }, false],
])('products: %s', (_, change, accepted) => {
  expect(isStoreProduct({ ...PRODUCT, ...change })).toBe(accepted);
});

// In the address with a login, `shop.example` is merely the user name; the host is what follows
// the "@".
test.each([
  ['as they are', {}, true],
  ['a digest in capitals', { sha256: 'A1'.repeat(32) }, false],
  ['an open connection', { url: 'http://shop.example/terms' }, false],
  ['a login in the address', { url: 'https://shop.example@evil.example/' }, false],
  ['a blank version', { version: ' ' }, false],
])('terms: %s', (_, change, accepted) => {
  expect(isStorePurchaseTerms({ ...TERMS, ...change })).toBe(accepted);
});

// The host must match as a whole, with no port or login. Looking for the provider's name at the
// start or anywhere in the text would let several of these addresses through.
test.each([
  [CHECKOUT, true],
  ['https://checkout.paynow.example.evil.example/pay', false],
  ['https://evil.example/checkout.paynow.example', false],
  ['https://checkout.paynow.example:8443/pay', false],
  ['https://checkout.paynow.example@evil.example/pay', false],
  ['http://checkout.paynow.example/pay', false],
  ['pay', false],
])('only the payment provider takes money: %s', (address, accepted) => {
  expect(isPaynowCheckoutUrl(address)).toBe(accepted);
  // An order must judge its address just as the separate check does, so both run on each row.
  expect(isStoreOrder({ ...ORDER, checkoutUrl: address })).toBe(accepted);
});

// A missing `checkoutUrl` is written as null, but missing terms must be left out. Products differ
// here: they accept null terms.
test('an order has terms or none, but never null', () => {
  expect(isStoreOrder({ ...ORDER, checkoutUrl: null, purchaseTerms: TERMS })).toBe(true);
  expect(isStoreOrder({ ...ORDER, purchaseTerms: null })).toBe(false);
});

// A bad entry isn't skipped: `purchasedAt` of 0 in the second purchase throws away the valid first
// one too. An unknown member such as `more` is harmless and is dropped.
test('one broken purchase makes the whole answer useless', () => {
  const bought = { product: PRODUCT, purchasedAt: 5, orderId: 'order-1' };
  expect(decodeOwnedProducts({ owned: [{ ...bought, more: 1 }] })).toEqual([bought]);
  expect(() => decodeOwnedProducts({ owned: [bought, { ...bought, purchasedAt: 0 }] })).toThrow(
    'Invalid owned product.',
  );
  expect(() => decodeOwnedProducts({})).toThrow('Invalid owned product response.');
});

// Unlike an owned product, a checkout request with an unknown member is refused, not trimmed down.
// The key passes with 16 characters and fails with 15.
test.each([
  ['a purchase', { productId: 'a', idempotencyKey: 'k'.repeat(16) }, true],
  ['a key that is too short', { productId: 'a', idempotencyKey: 'k'.repeat(15) }, false],
  ['more than was asked', { productId: 'a', idempotencyKey: 'k'.repeat(16), price: 1 }, false],
])('checkout: %s', (_, request, accepted) => {
  expect(parseStoreCheckoutRequest(request)).toEqual(accepted ? request : null);
});

describe('what a creator offers', () => {
  // An offer is the product without `id` and `owned`; the tests below add an id where they need
  // one.
  const { id: _, owned: __, ...offer } = PRODUCT;

  // `includedItems` holds a single entry, so changing the kind alone makes a bundle of one
  // listing.
  test.each([
    ['a bundle of one listing', { kind: 'bundle' }],
    ['an agent without its listing', { listingId: null }],
    ['a blank title', { title: '  ' }],
    ['an id that would be a path', { id: '../orders' }],
    ['a price beyond all reason', { priceMinor: 100_000_001 }],
  ])('%s is refused', (_case, change) => {
    expect(parseStoreProductInput({ ...offer, ...change })).toBeNull();
  });

  test('is tidied, and has an id only where one was sent', () => {
    // `owned` and `purchaseTerms` are ignored even when sent, and the three lists that the offer
    // lacks come back empty.
    const tidy = parseStoreProductInput({ ...offer, owned: 'yes', purchaseTerms: TERMS });
    expect(tidy).toEqual({
      ...offer,
      title: 'Harbour master',
      supportedProviders: [],
      requiredConnectors: [],
      permissions: [],
    });
    // `toEqual` overlooks members that are undefined, so the absence of `id` needs its own check.
    expect(tidy).not.toHaveProperty('id');
    // Null counts as an id that was sent and becomes 'new'.
    expect(parseStoreProductInput({ ...offer, id: null })?.id).toBe('new');
  });
});
