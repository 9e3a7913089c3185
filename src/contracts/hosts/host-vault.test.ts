/*
 * Checks that a vault answer from a host decodes to exactly the known members of its items, and
 * that one bad item makes the whole answer throw. The constants below are one valid item of each
 * kind, which the tests spread and spoil in one place. Card brands and API key names have their
 * own tests, built around values at the edges of the patterns.
 */
import { expect, test } from 'vitest';
import { API_KEY_NAME_PATTERN, cardBrand, decodeHostVaultState } from './host-vault';

const login = {
  id: 'item-1',
  addedBy: 'Kim',
  kind: 'login',
  website: 'https://example.com',
  username: 'kim',
  notes: '',
  hasPassword: true,
};
/**
 * No author here, unlike the login, so both forms of the optional member are covered. The digits
 * are text because a number would lose the zeros of "0042".
 */
const card = {
  id: 'item-2',
  kind: 'card',
  label: 'Travel',
  nameOnCard: 'Kim Doe',
  brand: null,
  last4: '0042',
  expMonth: 12,
  expYear: 2030,
  billingContactId: null,
  fillSites: ['example.com'],
};
const contact = {
  id: 'item-3',
  kind: 'contact',
  label: 'Home',
  fullName: 'Kim Doe',
  address: 'Main Street 1',
  address2: '',
  city: 'Bern',
  region: '',
  postalCode: '3000',
  country: 'CH',
  phone: '',
  email: 'kim@example.com',
};
const apiKey = { id: 'item-4', kind: 'apiKey', name: 'SEARCH_KEY', notes: '', hasKey: false };

test('every kind of item comes out as it was, without unknown members', () => {
  const state = { status: 'ready', items: [login, card, contact, apiKey] };
  const items = state.items.map((item) => ({ ...item, color: 'red' }));
  // Strict equality also tells an absent member from an undefined one, so the items without an
  // author must come back without that key.
  expect(decodeHostVaultState({ ...state, items })).toStrictEqual(state);
});

// Rows with two faults pin the order of the checks: a secret is refused before the id is read,
// even when its value is undefined, and the id is read before the kind.
test.each([
  ['a secret, even an empty one', { ...login, password: null }, 'Invalid Vault response.'],
  ['a key', { ...apiKey, key: undefined, id: 1 }, 'Invalid Vault response.'],
  ['an id that is no text', { ...login, id: 1, kind: 'note' }, 'Invalid id.'],
  ['another kind', { ...login, kind: 'note' }, 'Invalid Vault response.'],
  ['a null author', { ...login, addedBy: null }, 'Invalid Vault response.'],
  ['a login without website', { ...login, website: undefined }, 'Invalid website.'],
  ['a card without brand', { ...card, brand: undefined }, 'Invalid Vault response.'],
  ['three digits', { ...card, last4: '042' }, 'Invalid Vault response.'],
  ['no billing contact', { ...card, billingContactId: undefined }, 'Invalid billingContactId.'],
  ['no record', 5, 'Invalid Vault item.'],
])('%s refuses the vault', (_, item, message) => {
  expect(() => decodeHostVaultState({ status: 'ready', items: [login, item] })).toThrow(message);
});

test.each([
  ['visa', '4111'],
  ['mastercard', '5500 2221 2300 2699 2710 2720'],
  ['amex', '3782 3400'],
  ['discover', '6011 6445 6500'],
  [null, '2721 2219 5600 6430 6012 3800'],
])('card numbers of %s', (brand, numbers) => {
  // The set folds equal answers together, so one number with another brand adds a second member
  // and fails the row.
  expect(new Set(numbers.split(' ').map(cardBrand))).toStrictEqual(new Set([brand]));
});

test('the name of an API key is that of an environment variable', () => {
  const names = ['A', `A${'_'.repeat(63)}`, '1A', '_A', 'Ab', 'A'.repeat(65), 'A\n'];
  // Only the first two names pass: 64 characters is the longest allowed, and without the m flag
  // "$" does not match before a final line break.
  expect(names.filter((name) => API_KEY_NAME_PATTERN.test(name))).toStrictEqual(names.slice(0, 2));
});
