/*
 * Checks how vault items become titles, drafts and save input, and which countries are offered.
 * The fixtures go through `vaultDraft` and then `vaultSaveInput`, the same way the form takes
 * them, and a null from the latter means that the draft is not complete. Titles use the current
 * text bundle, so the one for the card depends on its wording.
 */
import { expect, test } from 'vitest';
import type { HostVaultItem } from '#/contracts/hosts/host-vault';
import { currentText } from '#/i18n/text-bundle';
import {
  type VaultDraft,
  type VaultKind,
  vaultCountryOptions,
  vaultDraft,
  vaultItemTitle,
  vaultSaveInput,
} from './vault-items';

const { t } = currentText();
/**
 * The draft of a new item. Cases spread it and lay the typed values over it, so it stays unchanged
 * between them.
 */
const NEW = vaultDraft(null);

/**
 * Without a label, so its title has to come from `last4`.
 */
const CARD: HostVaultItem = {
  id: 'travel',
  kind: 'card',
  label: '',
  nameOnCard: '',
  brand: 'visa',
  last4: '1111',
  expMonth: 3,
  expYear: 2029,
  billingContactId: null,
  fillSites: ['trains.example'],
};
/**
 * Label, name and email are empty, which leaves the phone as title. The small `de` is there to be
 * seen turning into `DE` below.
 */
const CONTACT: HostVaultItem = {
  id: 'ada',
  kind: 'contact',
  label: '',
  fullName: '',
  address: '',
  address2: '',
  city: '',
  region: '',
  postalCode: '',
  country: 'de',
  phone: '+49 40 555',
  email: '',
};
const login = (website: string): HostVaultItem => ({
  id: 'trains',
  kind: 'login',
  website,
  username: 'ada',
  notes: '',
  hasPassword: true,
});

test.each<[string, HostVaultItem]>([
  ['trains.example', login(' trains.example/login ')],
  ['trains.example', login('https://trains.example:8080/?a')],
  ['the old site', login(' the old site ')],
  ['Card ending in 1111', CARD],
  ['+49 40 555', CONTACT],
])('"%s" names an item', (title, item) => expect(vaultItemTitle(item, t)).toBe(title));

test('a card opens with its month as people write it, and without its secrets', () => {
  expect(vaultDraft(CARD)).toMatchObject({ expMonth: '3', number: '', securityCode: '' });
});

// The id is null in these cases, so there is no stored secret to fall back on and an empty one
// makes the item incomplete. Blanks alone pass as a password but not as an API key.
test.each<[string, VaultKind, Partial<VaultDraft>, boolean]>([
  ['a login without a password', 'login', { website: 'a.example' }, false],
  ['a password of blanks', 'login', { website: 'a.example', password: { exact: '  ' } }, true],
  ['a login without a site', 'login', { website: ' ', password: { exact: 'x' } }, false],
  ['a card without a year', 'card', { number: '4111', expMonth: '3' }, false],
  ['a month in letters', 'card', { number: '4111', expMonth: 'm3', expYear: '2029' }, false],
  ['blanks around a month', 'card', { number: '4111', expMonth: ' 03 ', expYear: '2029' }, true],
  ['a card without a number', 'card', { number: ' ', expMonth: '3', expYear: '2029' }, false],
  ['a contact with a label alone', 'contact', { label: 'Studio', city: 'Hamburg' }, false],
  ['a contact with a phone', 'contact', { phone: '1' }, true],
  ['a key named in small letters', 'apiKey', { name: 'key', key: 'x' }, false],
  ['a key named with a digit first', 'apiKey', { name: '1_KEY', key: 'x' }, false],
  ['an API key of blanks', 'apiKey', { name: 'KEY', key: ' ' }, false],
  ['a whole API key', 'apiKey', { name: ' KEY_1 ', key: ' x ' }, true],
])('%s', (_, kind, typed, isComplete) => {
  expect(vaultSaveInput(kind, null, { ...NEW, ...typed }) !== null).toBe(isComplete);
});

test('a secret that was left empty stays as the server has it', () => {
  const draft = vaultDraft(login('trains.example'));
  expect(vaultSaveInput('login', 'trains', draft)).toMatchObject({ password: null });
  const typed = { ...draft, password: { exact: ' gulls ' } };
  expect(vaultSaveInput('login', 'trains', typed)).toMatchObject({ password: ' gulls ' });
  // The empty number is accepted because the id is set; a new card without one is refused above.
  // The emptied list of sites is sent as such, since leaving it out would not tell of the removal.
  const card = vaultSaveInput('card', 'travel', { ...vaultDraft(CARD), fillSites: [] });
  expect(card).toMatchObject({ number: null, securityCode: null, fillSites: [] });
  expect(card).toMatchObject({ billingContactId: null, expMonth: 3 });
});

test('a new card leaves its sites to the server, a short year is whole, a country goes in capitals', () => {
  const card = { ...NEW, number: '4111', expMonth: '3', expYear: '2029' };
  expect(vaultSaveInput('card', null, card)).not.toHaveProperty('fillSites');
  // Two digits are taken as a year of this century: 29 gives 2029.
  expect(vaultSaveInput('card', null, { ...card, expYear: '29' })).toHaveProperty('expYear', 2029);
  const contact = vaultSaveInput('contact', 'ada', vaultDraft(CONTACT));
  expect(contact).toMatchObject({ id: 'ada', country: 'DE' });
});

test('a country that the list lacks can be kept', () => {
  const values = (current: string) => vaultCountryOptions(t, current).map(({ value }) => value);
  // The empty choice comes first, then the unlisted current country, then the list itself.
  expect(values('NO').slice(0, 4)).toEqual(['', 'NO', 'AU', 'AT']);
  // `AT` is in the list already, so it is not added a second time.
  expect(values('AT')).toHaveLength(18);
});
