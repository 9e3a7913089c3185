/*
 * Tests the vault's messages in both versions, together with the CSV import, the Bitwarden
 * connector and the event that tells of a change. The samples at the top are built from shared
 * field records, so that a listed item and its input differ only in the id and the secrets. The
 * tests check that valid data passes unchanged, that secrets in answers are dropped, and that
 * refusals do not quote what was refused.
 */
import { expect, test } from 'vitest';
import { decodeHostVaultState } from '../../../hosts/host-vault';
import { BITWARDEN_CONNECTOR_CODECS, BITWARDEN_CONNECTOR_ROUTES } from './bitwarden-connector-v1';
import { VAULT_IMPORT_CODECS, VAULT_IMPORT_ROUTES } from './vault-import-v1';
import { VAULT_CODECS, VAULT_ROUTES, vaultEvent } from './vault-v1';
import { VAULT_V2_CODECS, VAULT_V2_ROUTES } from './vault-v2';

const contactFields = {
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
const loginFields = { kind: 'login', website: 'https://example.com', username: 'kim', notes: '' };
const cardFields = {
  kind: 'card',
  label: 'Travel',
  nameOnCard: 'Kim Doe',
  expMonth: 12,
  expYear: 2030,
  billingContactId: null,
};
const keyFields = { kind: 'apiKey', name: 'SEARCH_KEY', notes: '' };

const card = {
  id: 'item-2',
  ...cardFields,
  brand: null,
  last4: '0042',
  fillSites: ['example.com'],
};
/**
 * The login has `addedBy` and the others lack it, so both forms of this optional member are
 * covered.
 */
const items = [
  { id: 'item-1', ...loginFields, hasPassword: true, addedBy: 'Kim' },
  card,
  { id: 'item-3', kind: 'contact', ...contactFields },
];
const apiKey = { id: 'item-4', ...keyFields, hasKey: false };

/**
 * A null id stands for a new item, and the null security code shows that a secret may be null
 * beside one that is set.
 */
const cardInput = { id: null, ...cardFields, number: '4111111111111111', securityCode: null };
/**
 * The card appears with and without `fillSites`, which is optional on input. The login must stay
 * first, since the test of refused secrets builds on `inputs[0]`.
 */
const inputs = [
  { id: 'item-1', ...loginFields, password: null },
  cardInput,
  { ...cardInput, fillSites: [] },
  { id: null, kind: 'contact', ...contactFields },
];
/**
 * The key has 8192 characters and must be accepted; the refused one further down has 14,000.
 */
const apiKeyInput = { id: null, ...keyFields, key: 'k'.repeat(8192) };

const first = { codecs: VAULT_CODECS, routes: VAULT_ROUTES };
const second = { codecs: VAULT_V2_CODECS, routes: VAULT_V2_ROUTES };

test.each([
  ['the first vault', first, items, inputs],
  ['the vault with API keys', second, [...items, apiKey], [...inputs, apiKeyInput]],
])('%s lists and saves every kind of item', (_, { codecs, routes }, listed, saved) => {
  const state = { status: 'ready', items: listed };
  const received = codecs.get(routes.list)?.response(200, state);
  expect(received).toStrictEqual(state);
  // What the codec lets through must also suit the app's own decoder, or a list could cross the
  // wire and still be unreadable.
  expect(decodeHostVaultState(received)).toStrictEqual(state);
  const save = codecs.get(routes.save);
  expect(saved.map((input) => save?.request(input))).toStrictEqual(saved);
});

test('an answer loses the secrets that a host should not have sent', () => {
  // A listed card has `last4` but no `number`, so the full number must vanish while the rest of
  // the item stays.
  const state = { status: 'ready', items: [{ ...card, number: '4111111111111111' }] };
  const received = VAULT_CODECS.get(VAULT_ROUTES.save)?.response(200, state);
  expect(received).toStrictEqual({ status: 'ready', items: [card] });
});

test('the first vault knows no API keys', () => {
  const { codecs, routes } = first;
  const state = { status: 'ready', items: [apiKey] };
  // The kind picks the codec, so an unknown one fails before any member is looked at. The reveal
  // request has no kind and fails on the field's name instead.
  expect(() => codecs.get(routes.list)?.response(200, state)).toThrow('Invalid kind.');
  expect(() => codecs.get(routes.save)?.request(apiKeyInput)).toThrow('Invalid kind.');
  const reveal = { id: 'item-4', field: 'key' };
  expect(() => codecs.get(routes.reveal)?.request(reveal)).toThrow('Invalid choice.');
  expect(second.codecs.get(second.routes.reveal)?.request(reveal)).toStrictEqual(reveal);
});

// 0 and 13 lie just outside the range, 6.5 is not whole, and the text '6' shows that nothing is
// converted to a number.
test.each([
  [1, true],
  [0, false],
  [13, false],
  [6.5, false],
  ['6', false],
])('a card that ends in month %j: %s', (expMonth, accepted) => {
  // The month is tried both in a saved card and in a listed one, because each has its own codec
  // record.
  const save = VAULT_CODECS.get(VAULT_ROUTES.save);
  const attempts = [
    () => save?.request({ ...cardInput, expMonth }),
    () => save?.response(200, { status: 'ready', items: [{ ...card, expMonth }] }),
  ];
  for (const attempt of attempts) {
    if (accepted) expect(attempt).not.toThrow();
    else expect(attempt).toThrow('Invalid admin month.');
  }
});

const bitwarden = {
  serverUrl: 'https://vault.example',
  clientId: 'user.1',
  clientSecret: 'secret',
  masterPassword: 'm'.repeat(1024),
};

test('a file of logins and the access to a password manager arrive whole', () => {
  const importRoute = VAULT_IMPORT_CODECS.get(VAULT_IMPORT_ROUTES.import);
  // Exactly the limit, which must still pass.
  const body = { csv: 'a'.repeat(262_144) };
  expect(importRoute?.request(body)).toStrictEqual(body);
  const counts = { imported: 12, skipped: 1 };
  expect(importRoute?.response(200, counts)).toStrictEqual(counts);

  const connect = BITWARDEN_CONNECTOR_CODECS.get(BITWARDEN_CONNECTOR_ROUTES.connect);
  expect(connect?.request(bitwarden)).toStrictEqual(bitwarden);
  const status = { state: 'connecting', serverUrl: bitwarden.serverUrl, error: null };
  expect(connect?.response(200, status)).toStrictEqual(status);
});

const SECRET = 'hunter2';

// Each secret is made too long by repeating a known word: the card number has 35 characters where
// 32 are allowed, and the CSV has 280,000 where 262,144 are. The undefined password is refused
// too, since only null means that it stays.
test.each([
  ['password', VAULT_ROUTES.save, { ...inputs[0], password: SECRET.repeat(200) }],
  ['card number', VAULT_ROUTES.save, { ...cardInput, number: SECRET.repeat(5) }],
  ['absent password', VAULT_ROUTES.save, { ...inputs[0], password: undefined }],
  ['API key', VAULT_V2_ROUTES.save, { ...apiKeyInput, key: SECRET.repeat(2000) }],
  ['file', VAULT_IMPORT_ROUTES.import, { csv: SECRET.repeat(40_000) }],
  [
    'master password',
    BITWARDEN_CONNECTOR_ROUTES.connect,
    { ...bitwarden, masterPassword: SECRET.repeat(200) },
  ],
])('a refused %s is not repeated in the error', (_, path, body) => {
  // Joining the maps by path lets a row name just its route. It relies on the paths being
  // distinct, as a later map would replace an equal path.
  const codecs = new Map([
    ...VAULT_CODECS,
    ...VAULT_V2_CODECS,
    ...VAULT_IMPORT_CODECS,
    ...BITWARDEN_CONNECTOR_CODECS,
  ]);
  // The anchors matter: without them a message that went on to quote the secret would also match.
  expect(() => codecs.get(path)?.request(body)).toThrow(/^Invalid text\.$/);
});

test('the event of a vault says only that it changed', () => {
  // The items are dropped, so a listener has to fetch the list to learn what changed.
  expect(vaultEvent({ type: 'vault-changed', items })).toStrictEqual({ type: 'vault-changed' });
  expect(vaultEvent({ type: 'workflows-changed' })).toBeNull();
  expect(vaultEvent(null)).toBeNull();
});
