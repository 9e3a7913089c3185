/*
 * Describes the items of a host's vault and turns untyped answers from the host into them.
 * Decoding the state checks the outer record first, then hands each entry to one item decoder,
 * which looks for secrets, reads the id and branches on the kind. Results are built from named
 * members, so unknown ones drop out, and the first bad entry throws, so a caller gets a complete
 * vault or none. The same constant lists feed both the types and the runtime checks, which keeps
 * the two in step.
 */
import {
  decodeList,
  decodeRecord,
  nullableString,
  requiredBoolean,
  requiredNumber,
  requiredString,
} from '../values/decoder-helpers';
import { anyOf, listOf, nullableOf } from '../values/record-guard';
import { type DynamicRecord, isDynamicRecord, isString } from '../values/value-guards';

export const VAULT_TEXT_LIMIT = 512;
export const VAULT_NOTES_LIMIT = 4096;
export const VAULT_PASSWORD_LIMIT = 1024;
export const VAULT_API_KEY_LIMIT = 8192;
export const VAULT_FILL_SITE_LIMIT = 100;

/** The name of an API key, in the form of an environment variable. */
export const API_KEY_NAME_PATTERN = /^[A-Z][A-Z0-9_]{0,63}$/;

/** The countries that a contact can be in. */
export const VAULT_COUNTRY_CODES = [
  ...['AT', 'AU', 'BE', 'CA', 'CH', 'DE', 'DK', 'ES', 'FR'],
  ...['GB', 'IE', 'IT', 'JP', 'NL', 'PL', 'SE', 'US'],
] as const;

export const VAULT_STATUSES = ['ready', 'unavailable', 'unreadable'] as const;
export const CARD_BRANDS = ['visa', 'mastercard', 'amex', 'discover'] as const;
export type CardBrand = (typeof CARD_BRANDS)[number];

/** Secrets go to a host and never come back: an item that holds one is refused. */
const SECRET_FIELDS = ['password', 'number', 'securityCode', 'key'];
/**
 * Anchored at both ends, so "0042" passes and "042" does not.
 */
const LAST_FOUR_DIGITS = /^[0-9]{4}$/;

/**
 * Both the contact type and its decoder follow this list. A name added here becomes a required
 * text in every contact that a host sends, so hosts that do not send it yet would have their vault
 * refused.
 */
const CONTACT_FIELDS = [
  'label',
  'fullName',
  'address',
  'address2',
  'city',
  'region',
  'postalCode',
  'country',
  'phone',
  'email',
] as const;

type VaultItemHead = {
  id: string;
  /** Who added the item. */
  addedBy?: string;
};

/**
 * The flag tells only whether a password is stored; the password itself has no member here, and an
 * item that carries one is refused.
 */
export type VaultLogin = VaultItemHead & {
  kind: 'login';
  website: string;
  username: string;
  notes: string;
  hasPassword: boolean;
};

export type VaultCard = VaultItemHead & {
  kind: 'card';
  label: string;
  nameOnCard: string;
  brand: CardBrand | null;
  last4: string;
  expMonth: number;
  expYear: number;
  /** The contact with the billing address. */
  billingContactId: string | null;
  /** The sites on which agents may fill the card in. */
  fillSites: string[];
};

export type VaultContact = VaultItemHead & { kind: 'contact' } & Record<
    (typeof CONTACT_FIELDS)[number],
    string
  >;

export type VaultApiKey = VaultItemHead & {
  kind: 'apiKey';
  name: string;
  notes: string;
  hasKey: boolean;
};

/**
 * The kind tells the members of this union apart, so a check of it narrows an item to one type.
 */
export type HostVaultItem = VaultLogin | VaultCard | VaultContact | VaultApiKey;

/** A new item has no id yet, and a secret of null stays as the host has it. */
type SavedItem = { id: string | null };

/** An item as a form saves it. */
export type VaultSaveInput = SavedItem &
  (
    | (Pick<VaultLogin, 'kind' | 'website' | 'username' | 'notes'> & { password: string | null })
    | (Omit<VaultCard, 'id' | 'addedBy' | 'brand' | 'last4' | 'fillSites'> & {
        number: string | null;
        securityCode: string | null;
        /** Absent leaves the sites as they are. */
        fillSites?: string[];
      })
    | Omit<VaultContact, 'id' | 'addedBy'>
    | (Pick<VaultApiKey, 'kind' | 'name' | 'notes'> & { key: string | null })
  );

export type HostVaultState = {
  status: (typeof VAULT_STATUSES)[number];
  items: HostVaultItem[];
};

/** How many rows of a file became items, and how many were left out. */
export type HostVaultImportResult = { imported: number; skipped: number };

/**
 * One object shared by all importers: a caller that changed its list would change it for the
 * others too.
 */
export const EMPTY_VAULT: HostVaultState = { status: 'ready', items: [] };

const isVaultStatus = anyOf(VAULT_STATUSES);
/**
 * Null is a valid brand, but an absent one is refused, so a host has to say that it does not know
 * the brand.
 */
const isBrand = nullableOf(anyOf(CARD_BRANDS));
const isTextList = listOf(isString);

function invalidResponse(): Error {
  return new Error('Invalid Vault response.');
}

/**
 * Gives an object to spread, so an item without an author gets no such key at all instead of an
 * undefined one. Null is not taken for absent and throws.
 */
function decodeAuthor({ addedBy }: DynamicRecord): { addedBy?: string } {
  if (addedBy === undefined) return {};
  if (!isString(addedBy)) throw invalidResponse();
  return { addedBy };
}

function decodeCard(id: string, record: DynamicRecord): VaultCard {
  // Taken out as constants so that the guards below narrow their types for the returned card.
  const { brand, fillSites } = record;
  if (!isBrand(brand)) throw invalidResponse();
  const last4 = requiredString(record, 'last4');
  if (!LAST_FOUR_DIGITS.test(last4) || !isTextList(fillSites)) throw invalidResponse();
  // The list of sites is copied, so a later change to the input does not reach the card.
  return {
    id,
    ...decodeAuthor(record),
    kind: 'card',
    label: requiredString(record, 'label'),
    nameOnCard: requiredString(record, 'nameOnCard'),
    brand,
    last4,
    expMonth: requiredNumber(record, 'expMonth'),
    expYear: requiredNumber(record, 'expYear'),
    billingContactId: nullableString(record, 'billingContactId'),
    fillSites: [...fillSites],
  };
}

function decodeContact(id: string, record: DynamicRecord): VaultContact {
  // The cast promises text members that only the loop below fills in. If one of them is missing
  // the loop throws, so a half-filled contact never leaves the function.
  const contact = { id, ...decodeAuthor(record), kind: 'contact' } as VaultContact;
  for (const field of CONTACT_FIELDS) contact[field] = requiredString(record, field);
  return contact;
}

function decodeItem(record: DynamicRecord): HostVaultItem {
  // The presence of the key counts, not its value: "password: null" is refused as well. This runs
  // before anything else is read, whatever the kind of the item.
  if (SECRET_FIELDS.some((field) => Object.hasOwn(record, field))) throw invalidResponse();
  const id = requiredString(record, 'id');
  switch (record.kind) {
    case 'login':
      return {
        id,
        ...decodeAuthor(record),
        kind: 'login',
        website: requiredString(record, 'website'),
        username: requiredString(record, 'username'),
        notes: requiredString(record, 'notes'),
        hasPassword: requiredBoolean(record, 'hasPassword'),
      };
    case 'card':
      return decodeCard(id, record);
    case 'contact':
      return decodeContact(id, record);
    case 'apiKey':
      return {
        id,
        ...decodeAuthor(record),
        kind: 'apiKey',
        name: requiredString(record, 'name'),
        notes: requiredString(record, 'notes'),
        hasKey: requiredBoolean(record, 'hasKey'),
      };
    // A kind that is not listed above refuses the whole vault instead of being skipped, so a new
    // kind needs its case here before hosts send it.
    default:
      throw invalidResponse();
  }
}

export function decodeHostVaultState(value: unknown): HostVaultState {
  // The outer record and the status share one message; the list and its entries are checked only
  // after both have passed.
  if (!isDynamicRecord(value) || !isVaultStatus(value.status)) throw invalidResponse();
  return { status: value.status, items: decodeList(value.items, 'Vault item', decodeItem) };
}

export function decodeHostVaultImport(value: unknown): HostVaultImportResult {
  const record = decodeRecord(value, 'Vault import response');
  return {
    imported: requiredNumber(record, 'imported'),
    skipped: requiredNumber(record, 'skipped'),
  };
}

export function decodeHostVaultSecret(value: unknown): string {
  return requiredString(decodeRecord(value, 'Vault response'), 'value');
}

/**
 * No two patterns match the same number, so their order does not matter. In the series that starts
 * with 2, 2300 and 2699 match "2[3-6][0-9]", 2710 matches "27[01]", 2720 is spelled out, and 2721
 * matches nothing.
 */
const BRAND_NUMBERS: readonly [CardBrand, RegExp][] = [
  ['visa', /^4/],
  ['mastercard', /^(?:5[1-5]|22[2-9]|2[3-6][0-9]|27[01]|2720)/],
  ['amex', /^3[47]/],
  ['discover', /^(?:6011|65|64[4-9])/],
];

/** The brand that a card number belongs to by its first digits. */
export function cardBrand(cardNumber: string): CardBrand | null {
  // The first digits are enough, so this also works while a number is being typed: "6" gives null,
  // "65" gives discover. Empty text gives null, and so does a number with a space in front,
  // because the patterns are anchored at the start.
  return BRAND_NUMBERS.find(([, start]) => start.test(cardNumber))?.[0] ?? null;
}
