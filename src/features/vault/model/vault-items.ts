/*
 * Turns vault items into what pages show and what a form edits, and turns a form's draft back into
 * what is sent. vaultDraft spreads an item over one flat draft that serves all four kinds;
 * vaultSaveInput then reads only the fields of the given kind, trims most of them and answers null
 * while a needed one is missing. The titles fall back from one field to the next until one has
 * text. Nothing here keeps state or calls the server: the results depend on the arguments and the
 * translated texts.
 */
import {
  API_KEY_NAME_PATTERN,
  type HostVaultItem,
  VAULT_COUNTRY_CODES,
  type VaultCard,
  type VaultContact,
  type VaultLogin,
  type VaultSaveInput,
} from '#/contracts/hosts/host-vault';
import { parseWebAddress } from '#/contracts/values/web-address';
import type { TextBundle } from '#/i18n/text-bundle';
import type { ExactText } from '#/shared/lib/form-rules';
import type { PickerOption } from '#/ui/blocks/picker-row';

type Lookup = TextBundle['t'];

export const VAULT_KINDS = ['login', 'card', 'contact', 'apiKey'] as const;
export type VaultKind = (typeof VAULT_KINDS)[number];

/**
 * Compares with some(), since includes() on this tuple of literals would not accept an unknown
 * value in TypeScript.
 */
export const isVaultKind = (value: unknown): value is VaultKind =>
  VAULT_KINDS.some((kind) => kind === value);

/** What a form holds of an item, whatever its kind. Secrets begin empty: the server never tells them. */
export type VaultDraft = {
  label: string;
  fullName: string;
  address: string;
  address2: string;
  city: string;
  region: string;
  postalCode: string;
  country: string;
  phone: string;
  email: string;
  website: string;
  username: string;
  notes: string;
  /**
   * Goes out exactly as typed: " a " keeps both spaces, where number and key lose theirs.
   */
  password: ExactText;
  nameOnCard: string;
  number: string;
  expMonth: string;
  expYear: string;
  securityCode: string;
  /**
   * Empty stands for no contact; the item and the save input have null for that.
   */
  billingContactId: string;
  /**
   * Sent only for a card that already exists; vaultSaveInput leaves it out of a new one.
   */
  fillSites: string[];
  name: string;
  key: string;
};

/**
 * vaultDraft hands out this very object for a new item, and the spread copies share its fillSites
 * array, so a draft has to be replaced and never changed in place.
 */
const EMPTY_DRAFT: VaultDraft = {
  label: '',
  fullName: '',
  address: '',
  address2: '',
  city: '',
  region: '',
  postalCode: '',
  country: '',
  phone: '',
  email: '',
  website: '',
  username: '',
  notes: '',
  password: { exact: '' },
  nameOnCard: '',
  number: '',
  expMonth: '',
  expYear: '',
  securityCode: '',
  billingContactId: '',
  fillSites: [],
  name: '',
  key: '',
};

/**
 * Keeps Number from guessing: without this test, an empty text would become 0 and "1a" NaN.
 */
const EXPIRY_PATTERN = /^[0-9]{1,4}$/;

/** Cards themselves say "29" for 2029. */
const fullYear = (digits: string): number => Number(digits.length === 2 ? `20${digits}` : digits);

/** The site without the rest of its address. */
export function vaultLoginTitle(login: Pick<VaultLogin, 'website'>): string {
  const website = login.website.trim();
  const address = website.includes('://') ? website : `https://${website}`;
  return parseWebAddress(address)?.hostname || website;
}

export const vaultCardTitle = (
  { label, nameOnCard, last4 }: Pick<VaultCard, 'label' | 'nameOnCard' | 'last4'>,
  t: Lookup,
): string => label || nameOnCard || t('mobile.server.vault.cardEnding', { last4 });

export const vaultContactTitle = (
  { label, fullName, email, phone }: Pick<VaultContact, 'label' | 'fullName' | 'email' | 'phone'>,
  t: Lookup,
): string => label || fullName || email || phone || t('mobile.server.vault.contactUntitled');

export function vaultItemTitle(item: HostVaultItem, t: Lookup): string {
  switch (item.kind) {
    case 'login':
      return vaultLoginTitle(item);
    case 'card':
      return vaultCardTitle(item, t);
    case 'contact':
      return vaultContactTitle(item, t);
    case 'apiKey':
      return item.name;
  }
}

/** No country, then the current one where the list lacks it, then the list by its names. */
export function vaultCountryOptions(t: Lookup, current: string): PickerOption<string>[] {
  // The order follows the translated names, so it changes with the language. map() has made a new
  // array, so sort() leaves the shared list of codes alone.
  const known = VAULT_COUNTRY_CODES.map((code) => ({
    value: code as string,
    label: t(`mobile.server.vault.countryName.${code}`),
  })).sort((one, other) => one.label.localeCompare(other.label));
  // The empty value already has its own row. Another unknown one gets a row labelled with itself,
  // or the picker would have no option for what the item holds.
  const isOther = current !== '' && !known.some(({ value }) => value === current);
  return [
    { value: '', label: t('mobile.server.vault.countryNone') },
    ...(isOther ? [{ value: current, label: current }] : []),
    ...known,
  ];
}

export function vaultDraft(item: HostVaultItem | null): VaultDraft {
  switch (item?.kind) {
    case 'login': {
      const { website, username, notes } = item;
      return { ...EMPTY_DRAFT, website, username, notes };
    }
    case 'card': {
      // The numbers become text for the fields: 4 and 2029 turn into "4" and "2029", which
      // vaultSaveInput reads back as the same numbers.
      const { label, nameOnCard, expMonth, expYear, billingContactId, fillSites } = item;
      return {
        ...EMPTY_DRAFT,
        label,
        nameOnCard,
        expMonth: String(expMonth),
        expYear: String(expYear),
        billingContactId: billingContactId ?? '',
        fillSites,
      };
    }
    case 'contact': {
      // Takes out what a draft has no field for. The rest is spread by name, so a contact's fields
      // must be called the same in VaultDraft.
      const { id: _, kind: __, addedBy: ___, ...fields } = item;
      return { ...EMPTY_DRAFT, ...fields };
    }
    case 'apiKey':
      return { ...EMPTY_DRAFT, name: item.name, notes: item.notes };
    default:
      return EMPTY_DRAFT;
  }
}

/**
 * What is sent; null while something is missing. A secret that was left empty goes as null, which keeps the one
 * that the server has: an empty text would replace it.
 */
export function vaultSaveInput(
  kind: VaultKind,
  id: string | null,
  draft: VaultDraft,
): VaultSaveInput | null {
  // Only an existing item may go without its secret, because a new one has nothing on the server
  // to keep.
  const isNew = id === null;
  const notes = draft.notes.trim();
  const label = draft.label.trim();
  switch (kind) {
    case 'login': {
      const website = draft.website.trim();
      const password = draft.password.exact || null;
      if (!website || (isNew && password === null)) return null;
      return { kind, id, website, username: draft.username.trim(), notes, password };
    }
    case 'card': {
      const [expMonth = '', expYear = ''] = [draft.expMonth, draft.expYear].map((text) =>
        text.trim(),
      );
      const number = draft.number.trim() || null;
      // Runs on the trimmed texts, so " 4 " passes. For the year, "29" and "2029" both end up as
      // 2029.
      if (!EXPIRY_PATTERN.test(expMonth) || !EXPIRY_PATTERN.test(expYear)) return null;
      if (isNew && number === null) return null;
      return {
        kind,
        id,
        label,
        nameOnCard: draft.nameOnCard.trim(),
        expMonth: Number(expMonth),
        expYear: fullYear(expYear),
        billingContactId: draft.billingContactId || null,
        number,
        securityCode: draft.securityCode.trim() || null,
        ...(!isNew && { fillSites: draft.fillSites }),
      };
    }
    case 'contact': {
      const contact = {
        label,
        fullName: draft.fullName.trim(),
        address: draft.address.trim(),
        address2: draft.address2.trim(),
        city: draft.city.trim(),
        region: draft.region.trim(),
        postalCode: draft.postalCode.trim(),
        country: draft.country.trim().toUpperCase(),
        phone: draft.phone.trim(),
        email: draft.email.trim(),
      };
      // One of these four is enough, but a label or a city alone is not.
      const { fullName, address, phone, email } = contact;
      return fullName || address || phone || email ? { kind, id, ...contact } : null;
    }
    case 'apiKey': {
      const name = draft.name.trim();
      const key = draft.key.trim() || null;
      if (!API_KEY_NAME_PATTERN.test(name) || (isNew && key === null)) return null;
      return { kind, id, name, notes, key };
    }
  }
}
