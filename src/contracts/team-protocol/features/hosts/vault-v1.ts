/*
 * Defines the messages for listing, saving, deleting, revealing and resetting a host's vault
 * items. Items and inputs have separate records: a listed item only hints at its secrets, while an
 * input can carry them to the host. A secret comes back only through the reveal route, one field
 * at a time. The records go into a shared builder, which lets another version supply its own kinds
 * and secrets under the same set of routes.
 */
import {
  CARD_BRANDS,
  VAULT_FILL_SITE_LIMIT,
  VAULT_NOTES_LIMIT,
  VAULT_PASSWORD_LIMIT,
  VAULT_STATUSES,
  VAULT_TEXT_LIMIT,
  type VaultCard,
  type VaultContact,
  type VaultLogin,
  type VaultSaveInput,
} from '../../../hosts/host-vault';
import { integerFrom } from '../../../values/record-guard';
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  guarded,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
  type ValueCodec,
  variant,
} from '../route-codecs';

export const VAULT_CAPABILITY = 'vault-v1';

export const VAULT_ROUTES = {
  list: '/v1/admin/vault/list',
  save: '/v1/admin/vault/save',
  delete: '/v1/admin/vault/delete',
  reveal: '/v1/admin/vault/reveal',
  reset: '/v1/admin/vault/reset',
} as const;

export const VAULT_WIRE_ITEM_LIMIT = 5000;
export const VAULT_WIRE_NAME_LIMIT = VAULT_TEXT_LIMIT;

const text = string(VAULT_WIRE_NAME_LIMIT);
/**
 * Includes both 1 and 12. The label becomes part of the error, "Invalid admin month."
 */
const month = guarded(integerFrom(1, 12), 'admin month');
const fillSites = list(text, VAULT_FILL_SITE_LIMIT);

export const vaultItemId = string(64);
export const vaultNotes = string(VAULT_NOTES_LIMIT);
/**
 * Passed as the second argument of `fields`, which makes the member optional: items without it
 * stay valid.
 */
export const ADDED_BY = { addedBy: text };

const CONTACT = {
  label: text,
  fullName: text,
  address: text,
  address2: text,
  city: text,
  region: text,
  postalCode: text,
  country: text,
  phone: text,
  email: text,
};

/** The items as a host lists them, without their secrets. */
export const VAULT_ITEMS = {
  login: fields(
    {
      id: vaultItemId,
      kind: oneOf('login'),
      website: text,
      username: text,
      notes: vaultNotes,
      hasPassword: boolean,
    } satisfies CodecsOf<VaultLogin, 'addedBy'>,
    ADDED_BY,
  ),
  card: fields(
    {
      id: vaultItemId,
      kind: oneOf('card'),
      label: text,
      nameOnCard: text,
      brand: nullable(oneOf(...CARD_BRANDS)),
      last4: string(4),
      expMonth: month,
      expYear: count,
      billingContactId: nullable(vaultItemId),
      fillSites,
    } satisfies CodecsOf<VaultCard, 'addedBy'>,
    ADDED_BY,
  ),
  contact: fields(
    { id: vaultItemId, kind: oneOf('contact'), ...CONTACT } satisfies CodecsOf<
      VaultContact,
      'addedBy'
    >,
    ADDED_BY,
  ),
};

/** The items as a form saves them. The id of a new one is null, and so is a secret that stays. */
export const VAULT_INPUTS = {
  login: fields({
    kind: oneOf('login'),
    id: nullable(vaultItemId),
    website: text,
    username: text,
    notes: vaultNotes,
    password: nullable(string(VAULT_PASSWORD_LIMIT)),
  } satisfies CodecsOf<Extract<VaultSaveInput, { kind: 'login' }>>),
  card: fields(
    {
      kind: oneOf('card'),
      id: nullable(vaultItemId),
      label: text,
      nameOnCard: text,
      expMonth: month,
      expYear: count,
      billingContactId: nullable(vaultItemId),
      number: nullable(string(32)),
      securityCode: nullable(string(8)),
    } satisfies CodecsOf<Extract<VaultSaveInput, { kind: 'card' }>, 'fillSites'>,
    { fillSites },
  ),
  contact: fields({ kind: oneOf('contact'), id: nullable(vaultItemId), ...CONTACT }),
};

/**
 * These names must match the members of the inputs, because a reveal request names its secret by
 * them.
 */
export const VAULT_SECRETS = ['password', 'number', 'securityCode'] as const;

type VaultRecords = {
  /**
   * In both records the key must equal the item's `kind`, since the kind selects the codec. A kind
   * that is listed but has no input could be shown but not saved.
   */
  items: Readonly<Record<string, ValueCodec<unknown>>>;
  inputs: Readonly<Record<string, ValueCodec<unknown>>>;
  /** The members of the inputs that a host reveals. */
  secrets: readonly string[];
  /**
   * One limit serves every revealed field, so it has to fit the longest secret that the inputs
   * accept.
   */
  secretLength: number;
};

/** Both versions of the vault have the same routes. */
export function vaultCodecs(
  routes: Readonly<Record<keyof typeof VAULT_ROUTES, string>>,
  { items, inputs, secrets, secretLength }: VaultRecords,
): RouteCodecs {
  // List, save, delete and reset all answer with this whole state, so a caller can replace what it
  // holds instead of merging a change.
  const state = fields({
    status: oneOf(...VAULT_STATUSES),
    items: list(variant(items), VAULT_WIRE_ITEM_LIMIT),
  });
  // The reveal request has an id and a field but no kind. The codec therefore accepts
  // `securityCode` with the id of a login, and whether the item has such a secret is not checked
  // here.
  return new Map([
    [routes.list, adminRoute(empty, state)],
    [routes.save, adminRoute(variant(inputs), state)],
    [routes.delete, adminRoute(fields({ id: vaultItemId }), state)],
    [
      routes.reveal,
      adminRoute(
        fields({ id: vaultItemId, field: oneOf(...secrets) }),
        fields({ value: string(secretLength) }),
      ),
    ],
    [routes.reset, adminRoute(empty, state)],
  ]);
}

export const VAULT_CODECS = vaultCodecs(VAULT_ROUTES, {
  items: VAULT_ITEMS,
  inputs: VAULT_INPUTS,
  secrets: VAULT_SECRETS,
  secretLength: VAULT_PASSWORD_LIMIT,
});

/** Both versions of the vault send it. */
export const vaultEvent = eventDecoder('vault-changed', empty);
